import {getRoutesLength} from '../src/navigation';

/**
 * The browser's back button is the back key as well: for each open screen one step stands ready to be gone back. Browsers
 * count only steps that follow a tap or a key.
 */
export function watchBackButton(): void {
  let ready = Number(history.state) || 0;
  const prepare = () => {
    // A web page on the screen has steps of its own; one between them would be gone back with them.
    const frames = [...document.querySelectorAll('iframe')];
    if (!frames.some(frame => frame.checkVisibility({visibilityProperty: true, opacityProperty: true})))
      while (ready < getRoutesLength()) history.pushState(++ready, '');
  };
  addEventListener('pointerdown', prepare, true);
  addEventListener('keydown', prepare, true);
  addEventListener('popstate', ({state}) => {
    const isBack = (Number(state) || 0) < ready;
    ready = Number(state) || 0;
    if (isBack) document.dispatchEvent(new KeyboardEvent('keyup', {key: 'Escape', bubbles: true}));
  });
}
