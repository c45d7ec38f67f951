import {NUM_RULE} from '../../util';

/** Typed digits and points; "00" is a zero, not the beginning of a number. */
export function amountText(text: string): string {
  const typed = NUM_RULE(text);
  return typed.length > 1 && !typed.includes('.') && !Number(typed) ? '0' : typed;
}
