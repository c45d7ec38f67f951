import {type StyleProp, Text, type TextStyle} from 'react-native';
import {type HyRecruitItem, isPaid} from '../../../model/enrolment';
import * as s from '../../../style';

interface Props {
  data: HyRecruitItem;
  /** Of the amount; what stands around it is smaller. */
  size?: number;
  /** Says the days also when nobody knows them. */
  hasDays?: boolean;
  style?: StyleProp<TextStyle>;
}
/** What a class costs, and for how many days. */
export const RecruitPrice = ({data, size = 15, hasDays, style}: Props) => {
  const days = Number(data.day) || 0;
  const small = {fontSize: Math.round(size * 0.72)};
  if (!isPaid(data)) return <Text style={[s.fw_m, s.c_t, {fontSize: size}, style]}>免费</Text>;
  return (
    <Text style={[s.fw_m, s.c_t, {fontSize: size}, style]}>
      <Text style={small}>¥</Text>
      {data.recruit_price || 0}
      {(days > 0 || hasDays) && <Text style={[small, s.fw_n]}>{`/共${days}天`}</Text>}
    </Text>
  );
};
