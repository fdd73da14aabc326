import { Component } from '../../engine';

/** Hears how the download of a replay goes; each overrides what it cares for. */
export class class_record_callback extends Component {
  on_notice_connect_success(): void {}
  on_notice_resprecord(): void {}
  on_notice_socket_close(_code: number): void {}
  on_notice_socket_timeout(_code: number): void {}
  on_notice_error(_text: string): void {}
}
