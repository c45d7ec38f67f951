import type {Flag} from '../../util';

/** How long a quote stays valid, as a shop keeps it for reuse. */
export interface QuoteValidityPreset {
  id: string;
  is_default?: Flag;
  expire_hour?: string;
  expire_minute?: string;
}
/** A shop without presets quotes for twelve hours. */
export const defaultPreset: QuoteValidityPreset = {id: '0', is_default: '1', expire_hour: '12', expire_minute: ''};

const part = (value: string | undefined, unit: string) => (Number(value) > 0 ? `${Number(value)}${unit}` : '');
export const validityText = ({expire_hour, expire_minute}: QuoteValidityPreset) =>
  part(expire_hour, '小时') + part(expire_minute, '分钟');
