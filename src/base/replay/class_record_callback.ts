import { Component } from '../../engine';

/** The same methods for an object that is not a component. */
export type DownloadListener = Omit<class_record_callback, keyof Component>;

/** Gets the events of a replay's download. Subclasses override what they need. */
export class class_record_callback extends Component {
  on_notice_connect_success() {}
  on_notice_resprecord() {}
  on_notice_socket_close(_code: number) {}
  on_notice_socket_timeout(_code: number) {}
  on_notice_error(_text: string) {}
}
