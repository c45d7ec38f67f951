import {ChevronRight, Clock} from 'lucide-react-native';
import {useEffect} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {Event_ToMainPage, emit} from '../../../host/events';
import {GoToRoot, PushToPage} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import type {WaitingOrders} from '../api';

interface Props {
  /** Orders in the pool that nobody has taken; undefined until it is known. */
  waiting?: WaitingOrders;
  toReceiveList: () => void;
}
/** Whether it had something to say the last time: so long its place is kept, for the orders below it can be tapped already. */
let hadWords = true;

/** Orders that are getting late; without any, how many wait in the pool. */
export const TimeoutOrderBanner = ({waiting, toReceiveList}: Props) => {
  const {wait_send_count, send_count} = useStore(({zqData}) => zqData.timeoutOrder);
  const userType = useStore(({zqData}) => zqData.userType);
  const [late, unsure] = [Number(wait_send_count) || 0, Number(send_count) || 0];
  const texts = [late > 0 && `${late}笔订单即将超时`, unsure > 0 && `${unsure}笔订单未确认是否送达`].filter(Boolean);
  const toPool = () => {
    if (userType !== 'OLDER' && userType !== 'RECEIVE')
      return PushToPage('WaitReceiveOrdersTabPage', {isChildPage: true});
    GoToRoot();
    emit(Event_ToMainPage, {index: 1, pageIndex: 0, isGetUserCityData: true});
  };
  const words = texts.length ? `您有${texts.join('，')}` : Number(waiting?.all_count) > 0 && waiting?.show_txt;
  useEffect(() => {
    if (waiting) hadWords = !!words;
  }, [waiting, words]);
  if (!words) return !waiting && hadWords ? <View style={styles.strip} /> : null;
  return (
    <Touch onPress={texts.length ? toReceiveList : toPool} style={[s.flexRow, s.aCenter, s.gap_8, styles.strip]}>
      <Clock size={15} color={s.colorTheme} />
      <Text style={[s.flex1, s.fs_13, {color: s.colorWarn, lineHeight: 18}]}>{words}</Text>
      <ChevronRight size={15} color={s.colorWarn} />
    </Touch>
  );
};

const styles = StyleSheet.create({strip: {backgroundColor: '#FFF4E8', paddingHorizontal: 12, minHeight: 40}});
