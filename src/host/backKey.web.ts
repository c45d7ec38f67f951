const handlers: (() => boolean)[] = [];

/** In a browser the escape key is the back key. */
export const watchBackKey = (handler: () => boolean): (() => void) => {
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
  };
};

/** True when a handler has taken the key; open dialogs take it before anybody is asked. */
export const pressBackKey = (): boolean =>
  !!document.querySelector('[aria-modal="true"]') || [...handlers].reverse().some(handler => handler());
