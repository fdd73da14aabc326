import { elementSize, type TypeName } from './elements';
import { byteList } from './text';

/** How the codec reads and writes a field. */
type Form = 'element' | 'array' | 'text' | 'record' | 'unknown';

/** One field of a wire record: where it lies in the body, and its current value. */
export class FieldType {
  /** A number, flag, text, array, rows, nested record or records; the record class declares which. */
  // biome-ignore lint/suspicious/noExplicitAny: see above
  Value: any;
  readonly form: Form;
  /** Bytes of one element. */
  readonly width: number;
  readonly is64Bit: boolean;
  private secondForm: unknown;
  private secondFormIsText = false;

  /** `Size` is the length of an array in bytes, `Col` the number of elements in a row; 0 if there is none. */
  constructor(
    readonly Type: TypeName,
    readonly Offset: number,
    readonly Size = 0,
    readonly Col = 0,
  ) {
    this.form = formOf(Type, Size);
    this.width = elementSize[Type];
    this.is64Bit = Type === 'longlong' || Type === 'ulonglong';
  }

  /** After decoding: the bytes of a text, or the halves of a 64-bit number, in decimal and joined by ",". */
  // biome-ignore lint/suspicious/noExplicitAny: a text, or an array of texts beside an array of numbers
  get Value2(): any {
    if (this.secondFormIsText) this.SetValue2(byteList(this.secondForm as string));
    return this.secondForm;
  }

  SetValue(value: unknown) {
    this.Value = value;
    this.SetValue2(value);
  }

  SetValue2(value: unknown) {
    this.secondForm = value;
    this.secondFormIsText = false;
  }

  /** Sets a decoded text. Its byte list is made on demand, because few readers need it. */
  setText(text: string) {
    this.Value = text;
    this.secondForm = text;
    this.secondFormIsText = true;
  }
}

function formOf(type: TypeName, size: number): Form {
  if (!Object.hasOwn(elementSize, type)) return 'unknown';
  if (type === 'class') return 'record';
  if (size <= 0) return 'element';
  return type === 'char' ? 'text' : 'array';
}
