import type {HcsCartonSize} from '../records';

/** "30cm*20cm*15cm"; a side that is not known is left out. */
export const sizeText = ({lengths, widths, heights}: HcsCartonSize): string =>
  [lengths, widths, heights].map((side, at) => (Number(side) > 0 ? `${side}cm${at < 2 ? '*' : ''}` : '')).join('');
