import {ChevronLeft} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import {Wheel} from '../../../Component/Wheel';
import * as s from '../../../style';
import {formatTimeDate, range, twoDigits} from '../../../util';

type Callback = (hour: string, minute: string) => void;
interface Options {
  callback?: Callback;
  /** The day is to be chosen again. */
  back?: () => void;
  date?: Date;
}
interface State extends Options {
  hour: number;
  minute: number;
}
const hours = range(0, 23).map(hour => `${twoDigits(hour)}时`);
const minutes = range(0, 59).map(minute => `${twoDigits(minute)}分`);

/** At what time of the chosen day money was remitted. */
export class RemitTimePickerModal extends Living<{callback?: Callback}, State> {
  state: State = {hour: 0, minute: 0};
  private sheet = createRef<SheetModal>();

  _show = ({callback, back, date = new Date()}: Options = {}) => {
    this.setState({callback, back, date, hour: 0, minute: 0});
    this.sheet.current?.show();
  };
  private save = () => {
    const {hour, minute, callback} = this.state;
    this.sheet.current?.hide(() => (this.props.callback ?? callback)?.(twoDigits(hour), twoDigits(minute)));
  };

  render() {
    const {hour, minute, date, back} = this.state;
    return (
      <SheetModal ref={this.sheet}>
        <View style={[s.flexRow, s.aCenter, s.between, s.ph_12, s.border_b, {height: 52}]}>
          <Touch onPress={() => this.sheet.current?.hide(back)} style={[s.flexRow, s.aCenter, s.minH, {width: 92}]}>
            <ChevronLeft size={18} color={s.color9} />
            <Text style={[s.fs_14, s.c_9]}>选择日期</Text>
          </Touch>
          <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3]}>
            请选择汇款时间
          </Text>
          <Touch onPress={this.save} style={[s.aEnd, s.jCenter, s.minH, {width: 92}]}>
            <Text style={[s.fs_15, s.fw_m, s.c_t]}>保存</Text>
          </Touch>
        </View>
        <Text style={[s.fs_14, s.c_6, s.ph_16, s.pv_8]}>日期：{formatTimeDate(date)}</Text>
        <View style={[s.flexRow, s.ph_16]}>
          <Wheel
            color={s.colorTheme}
            items={hours}
            index={hour}
            onChange={at => this.setState({hour: at})}
            style={s.flex1}
          />
          <Wheel
            color={s.colorTheme}
            items={minutes}
            index={minute}
            onChange={at => this.setState({minute: at})}
            style={s.flex1}
          />
        </View>
      </SheetModal>
    );
  }
}
