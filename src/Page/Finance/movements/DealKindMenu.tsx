/*
 * Lets the member pick a kind of movement from a small panel that drops down over the page. The
 * owner opens it through `_show` with the present code, which marks the matching row. A tap closes
 * the panel first and then reports the kind, unless it is the present one.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {DealKind} from './DealKind';

interface Props {
  /** Runs when the member chooses another kind than the present one. */
  callback: (kind: DealKind) => void;
  /** From the top of the screen; under the balance card when absent. */
  marginTop?: number;
}

/**
 * The card's width is the screen less 15 on either side. On a screen 375 wide that is 345, which
 * gives a height of 140.
 */
export const CARD_HEIGHT = (28 / 69) * (s.SCREEN_WIDTH - 30);
/**
 * The 12 is the card's top margin on the page that shows it.
 */
const UNDER_CARD = CARD_HEIGHT + 12 + s.NavBarHeight + (s.isIOS() ? 44 : 0);

/** All kinds of movements at a glance, dropping down at the right. */
export class DealKindMenu extends Living<Props, {code: string}> {
  state = {code: ''};
  private frame = createRef<ModalCard>();

  /** `code` of the present kind. */
  _show = (code: string): void => {
    // The menu does not update this after a choice; the owner passes the present code at each
    // opening.
    this.setState({code});
    this.frame.current?.show();
  };

  /**
   * The check and the callback run from `hide`, so the owner is told through the closing, not
   * directly by the tap.
   */
  private choose = (kind: DealKind) =>
    this.frame.current?.hide(() => kind.code !== this.state.code && this.props.callback(kind));

  render() {
    const {marginTop = UNDER_CARD} = this.props;
    return (
      <ModalCard ref={this.frame} dim={0.2} closesOutside style={[styles.place, {top: marginTop}]}>
        <View style={styles.pointer} />
        <View style={styles.panel}>
          {DealKind.map(kind => {
            const isChosen = kind.code === this.state.code;
            return (
              <Touch
                key={kind.code}
                role="radio"
                selected={isChosen}
                onPress={() => this.choose(kind)}
                style={[s.center, {height: 35}, isChosen && {backgroundColor: `${s.colorTheme}14`}]}
              >
                <Text style={[s.fs_14, isChosen ? s.c_t : s.c_3]}>{kind.title}</Text>
              </Touch>
            );
          })}
        </View>
      </ModalCard>
    );
  }
}

/**
 * The pointer is a triangle made of borders: the view has no content, and only its bottom border
 * is coloured.
 */
const styles = StyleSheet.create({
  place: {position: 'absolute', right: 15, width: 130, backgroundColor: 'transparent', borderRadius: 0},
  pointer: {
    alignSelf: 'flex-end',
    marginRight: 16,
    borderLeftWidth: 7,
    borderRightWidth: 7,
    borderBottomWidth: 7,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: s.colorW,
  },
  panel: {...s.bgc_w, borderRadius: 8, paddingVertical: 6, overflow: 'hidden'},
});
