/*
 * Draws a row with the state of the monthly application, and opens the day picker when it is
 * pressed. The settings come from the store and are handed to the picker at the moment of the tap;
 * the picker saves them and refreshes the store, which redraws the row. A member who is not logged
 * in gets nothing.
 */
import {ChevronRight, CircleHelp} from 'lucide-react-native';
import {useRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {useDialogs} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {keyValueNotNull} from '../../../util';
import {AutoApplyDayPicker} from './AutoApplyDayPicker';

/** Whether invoices are applied for each month by themselves, and on which day. `isCard`: it stands on the page by itself. */
export const AutoApplyInvoiceCard = ({isCard}: {isCard?: boolean}) => {
  const loginState = useStore(({user}) => user.loginState);
  const config = useStore(({zqData}) => zqData.releaseInvoiceConfig);
  const {tell} = useDialogs();
  const picker = useRef<AutoApplyDayPicker>(null);
  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render, logged in or not.
  if (!loginState) return null;
  const explain = () =>
    void tell({
      title: '自动批量申请开票',
      text: '开启并设置时间后，系统每月会在该设定时间，自动为已完结但未申请开票的订单批量申请开票。',
      align: 'left',
    });
  // The picker is mounted beside the row from the start, so its ref is ready for the first tap.
  // The row falls back to day 1 when none is stored, just as the picker does.
  return (
    <>
      <Touch
        card
        onPress={() => picker.current?._show({...config})}
        style={[s.flexRow, s.aCenter, s.gap_4, isCard ? s.bgc_w : s.bgc_bg, s.radius, styles.row]}
      >
        <View style={[s.flex1, s.flexRow, s.flexWrap, s.aCenter, s.between]}>
          <View style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Text style={[s.fs_13, s.c_3]}>自动批量申请订单开票</Text>
            <Touch label="自动批量申请开票说明" hitSlop={12} onPress={explain}>
              <CircleHelp size={14} color={s.color9} />
            </Touch>
          </View>
          {Number(config.is_auto_month_invoice ?? 0) === 1 ? (
            <Text style={[s.fs_13, s.fw_m, s.c_t]}>开票时间：每月{String(config.day || 1)}日</Text>
          ) : (
            <Text style={[s.fs_13, s.c_9]}>{keyValueNotNull(config) && '去开启'}</Text>
          )}
        </View>
        <ChevronRight size={15} color={s.color9} />
      </Touch>
      <AutoApplyDayPicker ref={picker} />
    </>
  );
};

const styles = StyleSheet.create({row: {minHeight: 44, paddingHorizontal: 12, paddingVertical: 6}});
