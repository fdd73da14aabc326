/*
 * Posts the user's id, password hash and picture as one multipart form, and turns the outcome into
 * the reply shape that gate callers know.
 */
import { g_the_global_data } from '../../base/class_global_data';
import type { WebReply } from '../../base/gate/gate';
import { NO_ANSWER } from '../../base/gateChannel/PendingRequests';
import { TestFormData } from '../../ios/TestFormData';
import { hosts } from '../../platform/hosts';

/** Sends the new picture to the web services directly, because it is too long for the gate. */
export async function uploadPicture(picture: Uint8Array): Promise<WebReply> {
  const { _int_user_id, _str_password_md5 } = g_the_global_data._the_user_data;
  const form = new TestFormData();
  form.append('numid', _int_user_id);
  form.append('password', _str_password_md5);
  form.appendFile('face', picture, 'jpg');
  // The boundary must be the one the form writes between its parts, or the server cannot split the
  // body.
  const headers = { 'content-type': `multipart/form-data; boundary=${form._boundary_key}` };
  const address = g_the_global_data.make_url2(g_the_global_data._str_face_upload_url);
  try {
    const body = form.getArrayBuffer();
    const { status, text } = await hosts.request(address, { method: 'POST', headers, body });
    // Any 2xx status becomes flag 0; others pass through, so 404 gives flag 404.
    return { flag: status >= 200 && status < 300 ? 0 : status, result: text, tag: '' };
  } catch {
    // A failure while building the body or sending it becomes a reply too, so callers check the
    // flag.
    return { flag: NO_ANSWER, result: '', tag: '' };
  }
}
