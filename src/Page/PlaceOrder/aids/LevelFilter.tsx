/*
 * A small card with a pointer that offers levels, of which one is marked. The owner opens it
 * through its ref with _show; a tap marks the row, hides the card and reports the level with its
 * position. The mark lives in this component's own state, and an index prop, where given, sets it
 * at first and again when it changes to another number.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

export interface Level {
  title: string;
  /** As the platform numbers it; '0' for all. */
  code: string;
}
interface Props {
  data: readonly Level[];
  /** The chosen one. */
  index?: number;
  callback: (level: Level, index: number) => void;
}

/** The levels that an area may be asked for, hung below the filter bar. */
export class LevelFilter extends Living<Props, {index: number}> {
  state = {index: this.props.index ?? 0};
  private frame = createRef<ModalCard>();

  componentDidUpdate({index}: Props) {
    // Compared with the previous prop, not with the state: a choice made by tapping survives
    // redraws in which the owner passes the same index, or none.
    if (this.props.index !== undefined && this.props.index !== index) this.setState({index: this.props.index});
  }
  _show = () => this.frame.current?.show();
  _hide = () => this.frame.current?.hide();

  private choose = (level: Level, index: number) => {
    this.setState({index});
    // The callback is handed to hide instead of being called here, so the card decides when the
    // owner hears of the choice.
    this.frame.current?.hide(() => this.props.callback(level, index));
  };

  render() {
    return (
      <ModalCard ref={this.frame} closesOutside dim={0} style={styles.hung}>
        <View style={styles.pointer} />
        <View style={styles.list}>
          {this.props.data.map((level, at) => {
            const isChosen = at === this.state.index;
            return (
              <Touch
                key={level.code}
                role="radio"
                selected={isChosen}
                onPress={() => this.choose(level, at)}
                style={[s.center, styles.row, isChosen && styles.chosen]}
              >
                <Text style={[s.fs_14, isChosen ? s.c_t : s.c_3]}>{level.title}</Text>
              </Touch>
            );
          })}
        </View>
      </ModalCard>
    );
  }
}

/**
 * At a width of 375 the first term of top gives 250 - 35 = 215, at 320 about 178; the larger of it
 * and NavBarHeight + 160 counts. The pointer is a square turned by 45 degrees whose lower half the
 * list covers, hence its margin of -6.
 */
const styles = StyleSheet.create({
  hung: {
    position: 'absolute',
    // Below the filter bar, which on narrow phones and under a high status bar ends further down.
    top: Math.max((s.SCREEN_WIDTH * 250) / 375 - 35, s.NavBarHeight + 160),
    right: 45,
    width: 'auto',
    backgroundColor: 'transparent',
    overflow: 'visible',
  },
  pointer: {
    alignSelf: 'center',
    width: 12,
    height: 12,
    marginBottom: -6,
    backgroundColor: s.colorW,
    transform: [{rotate: '45deg'}],
  },
  list: {...s.bgc_w, ...s.radius, ...s.shadow, overflow: 'hidden'},
  row: {height: 44, minWidth: 120, paddingHorizontal: 16},
  chosen: {backgroundColor: '#FFF0EE'},
});
