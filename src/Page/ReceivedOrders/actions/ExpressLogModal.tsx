/*
 * Asks for the express log of one order when it mounts and shows the stops of the parcel as a
 * timeline. The answer ends up in `state` either as `log` or as `failure`, and `render` derives
 * everything else from these two. There is no second attempt from within the sheet: the button of
 * the load state is hidden.
 */
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {SheetModal} from '../../../Component/SheetModal';
import type {Answers} from '../../../Component/screen/Opened';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {ExpressLog} from '../api';

/**
 * While neither field is set the request counts as running, so a finished request has to set one
 * of them or the loading state stays.
 */
interface State {
  log?: ExpressLog;
  /** Why there is none. */
  failure?: string;
}

/** Where a parcel has been. */
export class ExpressLogModal extends Living<Answers & {order_id: string}, State> {
  state: State = {};

  async componentDidMount() {
    const {ok, data, msg} = await this.latest('log', ask('zq_seller_order_kd_log', {order_id: this.props.order_id}));
    this.setState(ok ? {log: data} : {failure: msg || '数据获取失败'});
  }

  render() {
    const {log, failure} = this.state;
    // An empty list leads to the load state, which also covers waiting and failure. The stop at
    // index 0 gets the theme colour and darker text, and a line is drawn below each stop but the
    // last: three stops give three dots and two lines.
    const stops = recordsIn(log?.list);
    return (
      <SheetModal title="物流信息">
        {!!log?.kd_sn && (
          <Text selectable style={[s.ph_16, s.fs_13, s.c_6, s.mb_12]}>
            {log.kd_company} {log.kd_sn}
          </Text>
        )}
        {stops.length ? (
          <ScrollView style={{maxHeight: s.SCREEN_HEIGHT * 0.5}} contentContainerStyle={s.ph_16}>
            {stops.map(({time, context}, at) => (
              <View key={at} style={[s.flexRow, s.gap_12]}>
                <View style={s.aCenter}>
                  <View style={[styles.dot, !at && {backgroundColor: s.colorTheme}]} />
                  {at < stops.length - 1 && <View style={styles.line} />}
                </View>
                <View style={[s.flex1, s.gap_4, {paddingBottom: 18}]}>
                  <Text style={[s.fs_14, at ? s.c_6 : [s.c_3, s.fw_m]]}>{context}</Text>
                  <Text style={[s.fs_12, s.c_6]}>{time}</Text>
                </View>
              </View>
            ))}
          </ScrollView>
        ) : (
          <View style={{height: 200}}>
            <LoadStateView isLoading={!log && !failure} promptText={failure || '暂无物流信息'} hideBtn />
          </View>
        )}
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  dot: {width: 9, height: 9, borderRadius: 5, marginTop: 5, backgroundColor: '#D5D5D5'},
  line: {flex: 1, width: 1, marginTop: 4, backgroundColor: s.colorLine},
});
