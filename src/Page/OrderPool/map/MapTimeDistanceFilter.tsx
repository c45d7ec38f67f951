/*
 * Lets the user pick a delivery time and a range, and reports the two together. A tap on a chip
 * changes only this component's own state; the callback runs on 确定 or 重置. A missing entry in
 * `chosen` means no choice, which is kept apart from today, whose value is '0'.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Chips} from '../../../Component/Chips';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';
import {TwoButtons} from '../modals/TwoButtons';

/**
 * These numbers are keys within `chosen` and do not reach the callback.
 */
export const MapFilterGroup = {TIME: 1, DISTANCE: 2} as const;
type Group = (typeof MapFilterGroup)[keyof typeof MapFilterGroup];
/** The server has no code for today: '0' means any day there, and `onlyToday` tells the difference. */
const TODAY = '0';
const groups: [title: string, group: Group, options: {value: string; label: string}[]][] = [
  [
    '送达时间',
    MapFilterGroup.TIME,
    [
      {value: TODAY, label: '今天'},
      {value: '1', label: '7天内'},
      {value: '2', label: '14天内'},
    ],
  ],
  [
    '配送范围',
    MapFilterGroup.DISTANCE,
    [
      {value: '5', label: '5公里'},
      {value: '10', label: '10公里'},
      {value: '20', label: '20公里'},
    ],
  ],
];

interface Props {
  /** '0' for a group without a choice; `onlyToday` tells that from the choice of today. */
  callback: (timeId: string, distanceId: string, onlyToday: boolean) => void;
}
type Chosen = Partial<Record<Group, string>>;

/** Until when, and how far the shop will deliver. */
export class MapTimeDistanceFilter extends Living<Props, {chosen: Chosen}> {
  state: {chosen: Chosen} = {chosen: {}};

  /**
   * Takes the choice as an argument so that `reset` can report an empty one. Today with 10 km
   * gives '0', '10' and true; nothing chosen gives '0', '0' and false.
   */
  private tell = ({chosen}: {chosen: Chosen}) =>
    this.props.callback(
      chosen[MapFilterGroup.TIME] ?? '0',
      chosen[MapFilterGroup.DISTANCE] ?? '0',
      chosen[MapFilterGroup.TIME] === TODAY,
    );
  private reset = () => {
    this.setState({chosen: {}});
    // The empty choice is passed explicitly, because `this.state` may still hold the old one at
    // this point.
    this.tell({chosen: {}});
  };

  render() {
    const {chosen} = this.state;
    return (
      <View style={styles.panel}>
        {groups.map(([title, group, options]) => (
          <View key={group} style={s.gap_12}>
            <Text style={[s.fs_13, s.c_6]}>{title}</Text>
            <Chips
              columns={3}
              options={options}
              value={chosen[group]}
              onChange={value => this.setState({chosen: {...chosen, [group]: value}})}
            />
          </View>
        ))}
        <TwoButtons cancel="重置" ok="确定" onCancel={this.reset} onOk={() => this.tell(this.state)} />
      </View>
    );
  }
}

const styles = StyleSheet.create({panel: {padding: 16, gap: 16}});
