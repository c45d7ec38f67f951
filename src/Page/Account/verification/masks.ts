/** 苏*遥: only the ends of a name, of a short one the beginning. */
export const maskName = (name = ''): string =>
  name.length < 2 ? name : name.length === 2 ? `${name[0]}*` : `${name[0]}*${name.at(-1)}`;

/** A card's number without the birthday. */
export function maskIdCard(card: string | number = ''): string {
  const number = String(card);
  return /^\d{14}/.test(number) ? `${number.slice(0, 6)}********${number.slice(14)}` : number;
}
