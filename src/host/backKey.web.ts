const handlers = new Set<() => boolean>();

/** In a browser the escape key is the back key. */
export const watchBackKey = (handler: () => boolean): (() => void) => {
  handlers.add(handler);
  return () => void handlers.delete(handler);
};

/** True when a handler has taken the key; open dialogs take it before anybody is asked. */
export const pressBackKey = (): boolean =>
  !!document.querySelector('[aria-modal="true"]') || [...handlers].reverse().some(handler => handler());
