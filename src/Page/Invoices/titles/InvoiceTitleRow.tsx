import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Toggle} from '../../../Component/Toggle';
import {Touch} from '../../../Component/Touch';
import type {InvoiceTitle} from '../../../model/invoice';
import {GoBack} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {PushToInvoiceTitle} from '../../../webProjects';
import {TitleMarks} from './TitleMarks';
import {titleSwitch} from './titleSwitch';

interface Props {
  data: InvoiceTitle;
  /** Is given this title when it is tapped; without it a tap edits the title. */
  callback?: (title: InvoiceTitle) => void;
  /** Runs when the title was edited. */
  refresh?: () => void;
  /** Runs when the title's switch was turned. */
  change: (title: InvoiceTitle) => void;
}

/** A saved title, to choose or to edit, with the switch that offers it or not. */
export class InvoiceTitleRow extends Acting<Props> {
  private open = () => {
    const {data, callback, refresh} = this.props;
    if (!callback) return PushToInvoiceTitle(data, refresh);
    callback(data);
    GoBack();
  };
  private turn = () => {
    const {data, change} = this.props;
    const is_open = isOn(data.is_open) ? '0' : '1';
    void this.write({
      ...titleSwitch(data.id, is_open),
      question: is_open === '0' ? '若停用，关联的三方渠道发布订单时将不再自动填充该发票抬头。确认停用？' : undefined,
      done: () => change({...data, is_open}),
    });
  };

  render() {
    const {data} = this.props;
    const {invoice_company = '', invoice_duty} = data;
    const isOpen = isOn(data.is_open);
    return (
      <View style={[s.card, s.flexRow, s.aCenter, s.mb_8]}>
        <Touch onPress={this.open} style={[s.flex1, s.jCenter, styles.title]}>
          <View style={[s.flexRow, s.gap_4]}>
            <TitleMarks title={data} />
          </View>
          <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
            {invoice_company}
          </Text>
          {!!invoice_duty && <Text style={[s.fs_13, s.c_6]}>税号：{invoice_duty}</Text>}
        </Touch>
        <View style={[s.aCenter, s.gap_4]}>
          <Toggle label={`启用${invoice_company}`} on={isOpen} onChange={this.turn} />
          <Text style={[s.fs_12, isOpen ? s.c_t : s.c_9]}>{isOpen ? '已启用' : '已停用'}</Text>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({title: {minHeight: 44, gap: 6}});
