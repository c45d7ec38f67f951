// Numbers of Chinese resident identity cards.

const provinces =
  '11 12 13 14 15 21 22 23 31 32 33 34 35 36 37 41 42 43 44 45 46 50 51 52 53 54 61 62 63 64 65 71 81 82';
const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

/** The last sign of a card's number, which follows from the 17 digits before it (GB 11643). */
export const idCardSign = (digits: string): string =>
  '10X98765432'[weights.reduce((sum, weight, at) => sum + weight * Number(digits[at]), 0) % 11]!;

/** Whether a number can be one of a Chinese identity card: its area, the birthday and, in the long form, the last sign. */
export function isIdCard(number = ''): boolean {
  if (!/^(?:\d{15}|\d{17}[\dXx])$/.test(number) || !provinces.split(' ').includes(number.slice(0, 2))) return false;
  const birthday = number.length === 18 ? number.slice(6, 14) : `19${number.slice(6, 12)}`;
  const [year, month, day] = [birthday.slice(0, 4), birthday.slice(4, 6), birthday.slice(6)].map(Number) as [
    number,
    number,
    number,
  ];
  const date = new Date(2000, 0, 1);
  date.setFullYear(year, month - 1, day);
  if (date.getFullYear() !== year || date.getMonth() !== month - 1 || date.getDate() !== day) return false;
  return number.length === 15 || idCardSign(number) === number[17]!.toUpperCase();
}
