/** The nearest row around the pressed spot that runs sideways. */
const rowAt = (spot: Element | null): Element | null => {
  for (let at = spot; at; at = at.parentElement)
    if (at.scrollWidth > at.clientWidth && /auto|scroll/.test(getComputedStyle(at).overflowX)) return at;
  return null;
};

/** Rows that run sideways follow a mouse as they follow a finger; most mice have no other way to move them. */
export function dragRows(): void {
  let row: Element | null = null;
  let last = 0;
  let way = 0;
  addEventListener('pointerdown', ({pointerType, target, clientX}) => {
    row = pointerType === 'mouse' ? rowAt(target as Element) : null;
    last = clientX;
    way = 0;
  });
  addEventListener('pointermove', ({clientX, buttons}) => {
    if (!row || !buttons) return;
    way += Math.abs(clientX - last);
    if (way > 6) row.scrollLeft -= clientX - last;
    last = clientX;
  });
  // What was only dragged is not pressed.
  addEventListener('click', event => way > 6 && row && event.stopPropagation(), true);
}
