/*
 * Shows a wholesaler's name and opening hours, and a tap on the hours calls the parent's
 * `callback`. New hours come back through `_setTime`, whose text covers those of the record until
 * another `data` object arrives.
 */
import {ChevronDown, Store, TriangleAlert} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import type {SupplierRecord} from '../../../model/home';
import * as s from '../../../style';

interface Props {
  data: SupplierRecord;
  /** Chooses other hours. */
  callback: () => void;
}

/** A wholesaler's hours, outside of which nobody can buy. */
export class SupplierBusinessHoursCard extends Living<Props, {time: string}> {
  /**
   * Empty means that nothing was set here, so `render` falls back to the record.
   */
  state = {time: ''};
  /**
   * Records are compared by identity, so a redraw with the same object keeps the chosen hours.
   * Clearing the text causes one more update, which finds it empty and stops there.
   */
  componentDidUpdate({data}: Props) {
    // The hours set here count only until a newer record comes, which may be another member's.
    if (data !== this.props.data && this.state.time) this.setState({time: ''});
  }

  /**
   * The hours 8 and 20 become 8点至20点, in the same form as `render` builds from the record.
   */
  _setTime = (start: string, end: string): void => this.setState({time: `${start}点至${end}点`});

  render() {
    const {supplier_name, business_open_time} = this.props.data.supplier_info ?? {};
    // A record without hours reads as 0 to 23.
    const {open = 0, close = 23} = business_open_time ?? {};
    return (
      <View style={[s.card, s.shadow, s.gap_8, {marginTop: 10}]}>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <Store size={16} color={s.colorHcTheme} />
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>{supplier_name}</Text>
        </View>
        <Touch style={[s.flexRow, s.aCenter, s.gap_4]} hitSlop={8} onPress={this.props.callback}>
          <Text style={[s.fs_13, s.c_6]}>营业时间：{this.state.time || `${open}点至${close}点`}</Text>
          <ChevronDown size={13} color={s.color9} />
        </Touch>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <TriangleAlert size={13} color={s.colorTheme} />
          <Text style={[s.fs_12, s.c_t]}>非营业时间内，用户无法在您店铺下单购买花材。</Text>
        </View>
      </View>
    );
  }
}
