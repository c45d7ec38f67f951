import {Fragment} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {Button} from './Button';
import {Living} from './Living';
import {SheetModal} from './SheetModal';
import type {Answers} from './screen/Opened';
import {Wheel, WheelHeight} from './Wheel';

type Indexes = readonly number[];

/** What the wheels show, as texts and as indexes; null when the mark was tapped. */
type Turned = {entries: string[]; chosen: Indexes} | null;
interface Props extends Answers<Turned> {
  title: string;
  /** The entries of each wheel; they may follow from what the wheels before them show. */
  lists: readonly (readonly string[])[] | ((chosen: Indexes) => readonly (readonly string[])[]);
  /**
   * Wheels that start again from their first entry after another one was turned, always or when their entry `isGone`; the
   * others keep it if they can, or take the nearest one.
   */
  restarts?: (turned: number, wheel: number, isGone: boolean) => boolean;
  /** The entries that stand in the middle at first. */
  start?: Indexes;
  /** A word between the wheels. */
  between?: string;
  doneText?: string;
  /** A word in place of the closing mark, for the way back to what was chosen before. */
  mark?: string;
}

/** The entry itself, else the nearest one by its number, else the one at the same place. */
function nearest(list: readonly string[], entry: string | undefined, index: number): number {
  const same = entry === undefined ? -1 : list.indexOf(entry);
  if (same >= 0) return same;
  const number = parseInt(entry ?? '', 10);
  const ways = list.map(each => Math.abs(parseInt(each, 10) - number));
  const least = Math.min(...ways);
  return Number.isFinite(least) ? ways.indexOf(least) : Math.max(0, Math.min(index, list.length - 1));
}

/** One or more wheels to choose from. */
export class WheelSheet extends Living<Props, {chosen: Indexes}> {
  state = {chosen: this.props.start ?? []};

  private lists(chosen: Indexes) {
    const {lists} = this.props;
    return typeof lists === 'function' ? lists(chosen) : lists;
  }

  private turn = (wheel: number, index: number) =>
    this.setState(({chosen}, {restarts}) => {
      const before = this.lists(chosen);
      const next = before.map((_, at) => (at === wheel ? index : (chosen[at] ?? 0)));
      for (let at = 0; at < next.length; at++) {
        if (at === wheel) continue;
        // One by one: what a wheel offers follows from those before it.
        const list = this.lists(next)[at];
        const entry = before[at][next[at]];
        next[at] = restarts?.(wheel, at, !list.includes(entry)) ? 0 : nearest(list, entry, next[at]);
      }
      return {chosen: next};
    });

  private done = () => {
    const lists = this.lists(this.state.chosen);
    const chosen = lists.map((_, at) => this.state.chosen[at] ?? 0);
    this.props.answer({entries: lists.map((list, at) => list[chosen[at]]), chosen});
  };

  render() {
    const {title, mark, between, answer} = this.props;
    const {chosen} = this.state;
    return (
      <SheetModal title={title} mark={mark} onMark={mark ? () => answer(null) : undefined}>
        <View style={[s.flexRow, s.ph_16]}>
          <View style={styles.band} />
          {this.lists(chosen).map((list, at) => (
            <Fragment key={at}>
              {!!between && at > 0 && <Text style={[s.fs_15, s.c_3, {alignSelf: 'center'}]}>{between}</Text>}
              <Wheel items={list} index={chosen[at] ?? 0} onChange={index => this.turn(at, index)} style={s.flex1} />
            </Fragment>
          ))}
        </View>
        <Button text={this.props.doneText ?? '确定'} onPress={this.done} style={styles.button} />
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 16,
    right: 16,
    top: WheelHeight / 2 - 20,
    height: 40,
    borderRadius: 10,
    backgroundColor: s.colorBg,
  },
  button: {marginHorizontal: 16, marginTop: 12},
});
