/*
 * Spoils answers on request, so that the app can be tried against servers that behave badly.
 * distort is the way in: "empty" removes the content, "nonsense" changes types and mixes wrong
 * entries into lists, and any other mode returns the answer untouched.
 */
import type {Answer} from './answers';

/**
 * change gets the outermost list on each path; lists nested inside its rows are not visited.
 */
const lists = (value: unknown, change: (list: unknown[]) => unknown): unknown => {
  if (Array.isArray(value)) return change(value);
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, lists(entry, change)]));
};

/** Phones, ids and amounts as numbers, where texts are usual. */
function numbers(value: unknown): unknown {
  // Turns "150" into 150 and "12.50" into 12.5, so leading and trailing zeros are lost. Texts with
  // a sign, a space or a letter stay texts.
  if (typeof value === 'string') return /^\d+(\.\d+)?$/.test(value) ? Number(value) : value;
  if (Array.isArray(value)) return value.map(numbers);
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, numbers(entry)]));
}

/** Bad days of the servers: answers without rows, or with rows and fields of the wrong kind. */
export function distort(mode: string, answer: Answer): Answer {
  if (mode === 'empty') {
    const empty = Array.isArray(answer.data) ? [] : {};
    return {...answer, ok: true, status: 1, msg: '', data: empty, beside: undefined};
  }
  if (mode !== 'nonsense') return answer;
  // A list [a, b] becomes [null, {}, 'x', a]: three wrong rows, then one real one. A refused
  // answer has its data replaced by a plain text.
  const data = answer.ok ? lists(numbers(answer.data), list => [null, {}, 'x', ...list.slice(0, 1)]) : 'nonsense';
  // Spoils every third top-level field, at positions 2, 5 and so on: objects and lists become 'x',
  // other values null.
  const wrong =
    data && typeof data === 'object' && !Array.isArray(data)
      ? Object.fromEntries(
          Object.entries(data).map(([key, value], at) => [
            key,
            at % 3 === 2 ? (typeof value === 'object' ? 'x' : null) : value,
          ]),
        )
      : data;
  return {ok: true, status: 1, msg: '', data: wrong};
}
