import {platform} from '../standin/platform';

/**
 * The servers send the same figure as a number here and as a text there. With `FIGURES=numbers` or `FIGURES=texts` each
 * comes in its other form.
 */
const other = (value: unknown): unknown => {
  if (typeof value === 'number') return process.env.FIGURES === 'texts' ? String(value) : value;
  if (typeof value === 'string')
    return process.env.FIGURES === 'numbers' && /^(0|[1-9]\d{0,10})$/.test(value) ? Number(value) : value;
  if (Array.isArray(value)) return value.map(other);
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, other(each)]));
};
const {answer} = platform;
platform.answer = request => {
  const {ok, text} = answer(request);
  if (!text) return {ok, text};
  const {code, status, ...rest} = JSON.parse(text);
  return {ok, text: JSON.stringify({code, status, ...(other(rest) as object)})};
};
