/**
 * Collects the pieces of a multipart body in `_result` and joins them at the end, as bytes or as
 * one text. Parts go in by `append` and `appendFile`; reading the body adds the closing boundary
 * to the same list, so all parts must be in before that.
 */
const LINE = '\r\n';

/** A multipart form body, put together part by part and taken once. */
export class TestFormData {
  _boundary_key = 'testformdata';
  /**
   * The initialisers run from top to bottom: the key must stand before the boundary, and that
   * before the end boundary.
   */
  _boundary = `--${this._boundary_key}`;
  _end_boundary = `${this._boundary}--`;
  _result: (string | number | Uint8Array)[] = [];

  append(name: string, value: string | number) {
    this._result.push(
      this._boundary,
      LINE,
      `Content-Disposition: form-data; name="${name}"`,
      LINE,
      LINE,
      value,
      LINE,
    );
  }

  appendFile(name: string, data: Uint8Array, extension: string) {
    const file = `upload.${extension}`;
    console.log(file);
    const type = extension === 'mp3' ? 'audio/mp3' : 'image/jpeg';
    this._result.push(
      this._boundary,
      LINE,
      `Content-Disposition: form-data; name="${name}"; filename="${file}"`,
      LINE,
      `Content-Type: ${type}`,
      LINE,
      LINE,
      data,
      LINE,
    );
  }

  /** Texts give one byte per character. */
  getArrayBuffer() {
    const bytes = this.close().map((part) => (part instanceof Uint8Array ? part : bytesOf(String(part))));
    // A byte array cannot grow, so the sizes are added up first.
    const body = new Uint8Array(bytes.reduce((size, part) => size + part.length, 0));
    let at = 0;
    for (const part of bytes) {
      body.set(part, at);
      at += part.length;
    }
    return body;
  }

  getStrBuffer() {
    return this.close().join('');
  }

  get arrayBuffer() {
    return this.getArrayBuffer();
  }

  /**
   * Changes the list, so a second read, even through the `arrayBuffer` getter, would carry two
   * endings.
   */
  private close() {
    this._result.push(LINE, this._end_boundary);
    return this._result;
  }
}

const bytesOf = (text: string) => Uint8Array.from({ length: text.length }, (_, i) => text.charCodeAt(i));
