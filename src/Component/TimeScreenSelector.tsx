/*
 * Offers a short list of periods on a floating card and hands the tapped one to whoever opened it.
 * The owner calls `_show` through a ref, with the period to highlight, a callback and perhaps a
 * position. The callback kept in `onPick` also marks an unanswered question: `pick` clears it
 * before closing, so a close that still finds it set counts as a dismissal.
 */
import {createRef} from 'react';
import {type StyleProp, StyleSheet, Text, type ViewStyle} from 'react-native';
import * as s from '../style';
import {Living} from './Living';
import {ModalCard} from './ModalCard';
import {Touch} from './Touch';

export const TimeScreenType = {
  TODAY: 'TODAY',
  YESTERDAY: 'YESTERDAY',
  THREE_DAYS: 'THREE_DAYS',
  SEVEN_DAYS: 'SEVEN_DAYS',
} as const;
export type TimeScreenType = (typeof TimeScreenType)[keyof typeof TimeScreenType];
export interface TimeScreenEntry {
  title: string;
  type: TimeScreenType;
}

/**
 * The order here is the order on screen; `timeData` only filters, so ['SEVEN_DAYS', 'TODAY'] still
 * shows 今日 first.
 */
const all: TimeScreenEntry[] = [
  {title: '今日', type: 'TODAY'},
  {title: '昨日', type: 'YESTERDAY'},
  {title: '近3日', type: 'THREE_DAYS'},
  {title: '近7日', type: 'SEVEN_DAYS'},
];

interface Props {
  /** What is offered; everything when absent. */
  timeData?: readonly TimeScreenType[];
  /** It was dismissed without a choice. */
  closeCallback?: () => void;
}
interface State {
  current: TimeScreenType;
  position?: StyleProp<ViewStyle>;
}

/** A small menu of periods that hangs from the thing that opened it. */
export class TimeScreenSelector extends Living<Props, State> {
  state: State = {current: 'TODAY'};
  private frame = createRef<ModalCard>();
  private onPick?: (entry: TimeScreenEntry) => void;

  _show = (
    current: Partial<TimeScreenEntry> | undefined,
    onPick: (entry: TimeScreenEntry) => void,
    position?: StyleProp<ViewStyle>,
  ): void => {
    this.onPick = onPick;
    // An absent position overwrites the one from the last opening, so the card falls back to the
    // corner set in `styles.card`.
    this.setState({current: current?.type ?? 'TODAY', position});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  private pick = (entry: TimeScreenEntry) => {
    // Taken out before the field is cleared, since the entry is reported only after hiding.
    const {onPick} = this;
    this.onPick = undefined;
    this.frame.current?.hide(() => onPick?.(entry));
  };

  render() {
    const {timeData} = this.props;
    const {current, position} = this.state;
    // Without `timeData` the test yields undefined for each entry and nothing is left; the list
    // below then falls back to all four, as it does for an empty array.
    const offered = all.filter(({type}) => timeData?.includes(type));
    return (
      <ModalCard
        ref={this.frame}
        dim={0}
        closesOutside
        onClosed={() => this.onPick && this.props.closeCallback?.()}
        style={[styles.card, position]}
      >
        {(offered.length ? offered : all).map(entry => (
          <Touch
            key={entry.type}
            selected={entry.type === current}
            onPress={() => this.pick(entry)}
            style={[styles.entry, entry.type === current && {backgroundColor: `${this.theme.color}1A`}]}
          >
            <Text style={[s.fs_13, entry.type === current ? this.theme.c_t : s.c_6]}>{entry.title}</Text>
          </Touch>
        ))}
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.shadow, position: 'absolute', top: 78, right: 10, width: 75, borderRadius: 6, shadowOpacity: 0.2},
  entry: {...s.center, width: 75, height: 25},
});
