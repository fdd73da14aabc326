const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const checkDigits = '10X98765432';

/** Whether this can be an identity card's number: the old 15 digits, or 18 whose last one fits the others. */
export function isIdentityNumber(text: string) {
  if (/^\d{15}$/.test(text)) return true;
  if (!/^\d{17}[\dXx]$/.test(text)) return false;
  const sum = weights.reduce((sum, weight, i) => sum + weight * Number(text[i]), 0);
  return checkDigits[sum % 11] === text[17].toUpperCase();
}
