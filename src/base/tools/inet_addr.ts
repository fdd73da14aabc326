/** An address like 192.168.1.2 as a number with its first part in the lowest byte; 0 for anything else. */
export function inet_addr(text: string) {
  const parts = text.split('.');
  if (parts.length !== 4) return 0;
  return parts.reduceRight((sum, part) => sum * 256 + (Number.parseInt(part, 10) || 0), 0) >>> 0;
}
