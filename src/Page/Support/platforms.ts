import * as s from '../../style';

/** Which of the platform's three parts a report belongs to. */
export const ComplaintPlatformType = {ZINQUO: 1, HC_MALL: 2, HY_SCHOOL: 3} as const;
/** What kind of thing is reported. */
export const ComplaintType = {NONE: 0, DYNAMIC: 1, ZQ_ORDER: 2, HC_GOODS: 3, HY_COURSE: 4} as const;

/** A report wears the colours of the part it is about. */
export function platformTheme(type: unknown): {color: string; button: readonly string[]} {
  if (type === ComplaintPlatformType.HC_MALL) return {color: s.colorHcTheme, button: ['#0BB852', '#048F40']};
  if (type === ComplaintPlatformType.HY_SCHOOL) return {color: s.hyStyleColor, button: ['#00b28b', '#00b28b']};
  return {color: s.colorTheme, button: ['#FA3A3E', '#FD5F53']};
}
