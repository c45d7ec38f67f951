import {platform} from '../standin/platform';

/**
 * The servers send the same figure as a number here and as a text there. With `FIGURES=other` each comes in its other
 * form, with `FIGURES=numbers` or `FIGURES=texts` those that can. What is compared by `toEqual` and its like is the same
 * figure in either form.
 */
const {FIGURES} = process.env;
/** These are always numbers, and a text in their place means something else to the app. */
const alwaysNumbers = new Set([
  'able_complain',
  'auto_invoice_status',
  'can_appeal',
  'city_delivery_type',
  'deep',
  'effective_time_type',
  'is_Ai',
  'is_add_voucher',
  'is_allow_change_supplier_type',
  'is_city_order',
  'is_identity',
  'is_notice',
  'is_recruit',
  'is_selected',
  'is_sem',
  'is_sf',
  'is_skdd',
  'purchase_conditions',
  'supplier_type',
  'type',
]);

const other = (value: unknown, name = ''): unknown => {
  if (typeof value === 'number') return FIGURES === 'numbers' || alwaysNumbers.has(name) ? value : String(value);
  if (typeof value === 'string')
    return FIGURES !== 'texts' && /^(0|[1-9]\d{0,10})$/.test(value) ? Number(value) : value;
  if (Array.isArray(value)) return value.map(each => other(each));
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, other(each, key)]));
};
const {answer, loginRecord} = platform;
platform.loginRecord = (...who) => other(loginRecord(...who)) as ReturnType<typeof loginRecord>;
platform.answer = request => {
  const {ok, text} = answer(request);
  if (!text) return {ok, text};
  const {code, status, ...rest} = JSON.parse(text);
  return {ok, text: JSON.stringify({code, status, ...(other(rest) as object)})};
};

const sameFigure = (one: unknown, another: unknown) =>
  [typeof one, typeof another].sort().join() === 'number,string' ? String(one) === String(another) : undefined;
// Jest's types lack it.
(expect as unknown as {addEqualityTesters(testers: (typeof sameFigure)[]): void}).addEqualityTesters([sameFigure]);
