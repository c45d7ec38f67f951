import {ComplaintPlatformType} from '../../model/complaint';
import type {ScreenTheme} from '../../navigation';

/** A report wears the colours of the part it is about. */
export const platformTheme: ScreenTheme = ({platformType}) => {
  const platform = Number(platformType);
  if (platform === ComplaintPlatformType.HC_MALL) return 'mall';
  return platform === ComplaintPlatformType.HY_SCHOOL ? 'academy' : 'usual';
};
