import { Component } from '../../engine';

/** Whoever does the same without being a component. */
export type DownloadListener = Omit<class_record_callback, keyof Component>;

/** Hears how the download of a replay goes; each overrides what it cares for. */
export class class_record_callback extends Component {
  on_notice_connect_success(): void {}
  on_notice_resprecord(): void {}
  on_notice_socket_close(_code: number): void {}
  on_notice_socket_timeout(_code: number): void {}
  on_notice_error(_text: string): void {}
}
