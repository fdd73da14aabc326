/** The types of wire fields, with the bytes of one element; a nested record has a size of its own. */
export const elementSize = {
  class: 0,
  double: 8,
  float: 4,
  int: 4,
  long: 4,
  uint: 4,
  ulong: 4,
  longlong: 8,
  ulonglong: 8,
  short: 2,
  ushort: 2,
  char: 1,
  uchar: 1,
  bool: 1,
};
export type TypeName = keyof typeof elementSize;
