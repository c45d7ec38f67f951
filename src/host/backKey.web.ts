const handlers = new Set<() => boolean>();

/** In a browser the escape key is the back key. */
export const watchBackKey = (handler: () => boolean): (() => void) => {
  handlers.add(handler);
  return () => void handlers.delete(handler);
};

/** True when a handler has taken the key; open dialogs take it before anybody is asked. */
export function pressBackKey(): boolean {
  if (!document.querySelector('[aria-modal="true"]')) return [...handlers].reverse().some(handler => handler());
  // This one is still coming up and hears no keys yet. A phone's dialog does.
  setTimeout(() => document.dispatchEvent(new KeyboardEvent('keyup', {key: 'Escape', bubbles: true})), 50);
  return true;
}
