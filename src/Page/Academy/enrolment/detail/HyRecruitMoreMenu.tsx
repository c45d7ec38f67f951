/*
 * Shows a small dark menu of the actions that moreActions offers for a class, and reports the
 * chosen one through `callback`. The class comes in with _show, which puts it into the state
 * before opening the card; the rows are built from that state. A tap hides the card and leaves the
 * callback to hide, so the menu carries out no action itself.
 */
import {CirclePause, CirclePlay, type LucideIcon, Pencil, Share2, Trash2} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../../Component/Living';
import {ModalCard} from '../../../../Component/ModalCard';
import {Touch} from '../../../../Component/Touch';
import type {RecruitDetail} from '../../../../model/enrolment';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import {moreActions, moreType} from '../recruitActions';

/**
 * The table is built at each call because the icon for RECRUIT depends on the status: pause while
 * it is on, play otherwise.
 */
const iconOf = (type: moreType, status: unknown): LucideIcon =>
  ({
    [moreType.EDIT]: Pencil,
    [moreType.RECRUIT]: isOn(status) ? CirclePause : CirclePlay,
    [moreType.SHARE]: Share2,
    [moreType.DEL]: Trash2,
  })[type];

/** What the organisation can do with its class, below the button at the end of the bar. */
export class HyRecruitMoreMenu extends Living<{callback: (type: moreType) => void}, {recruit: RecruitDetail}> {
  /**
   * An empty class until the first _show, so moreActions and iconOf must cope with missing fields
   * at the first render.
   */
  state: {recruit: RecruitDetail} = {recruit: {}};
  private frame = createRef<ModalCard>();

  /**
   * A call while the card is up is dropped, so the rows cannot change under the finger.
   */
  _show = (recruit: RecruitDetail): void => {
    if (this.frame.current?.isShown) return;
    this.setState({recruit});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  render() {
    const {recruit} = this.state;
    return (
      <ModalCard ref={this.frame} dim={0.1} closesOutside style={styles.menu}>
        <View style={styles.pointer} />
        <View style={styles.panel}>
          {moreActions(recruit).map(([type, name], at) => {
            const Icon = iconOf(type, recruit.status);
            return (
              <Touch
                key={type}
                onPress={() => this.frame.current?.hide(() => this.props.callback(type))}
                style={[s.flexRow, s.aCenter, styles.row, at > 0 && styles.line]}
              >
                <Icon size={17} color={s.colorW} />
                <Text style={[s.fs_14, s.c_w]}>{name}</Text>
              </Touch>
            );
          })}
        </View>
      </ModalCard>
    );
  }
}

/**
 * The pointer is a triangle made of borders, 12 wide and 7 high. Its tip lies 10 + 11 + 6 = 27
 * from the right edge, about below the middle of the header's button at 4 + 22 = 26.
 */
const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    right: 10,
    top: s.NavBarHeight,
    width: 132,
    borderRadius: 0,
    overflow: 'visible',
    backgroundColor: 'transparent',
  },
  pointer: {
    alignSelf: 'flex-end',
    marginRight: 11,
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderBottomWidth: 7,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: '#333333F2',
  },
  panel: {borderRadius: 8, backgroundColor: '#333333F2'},
  row: {height: 46, gap: 10, paddingHorizontal: 16},
  line: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#FFFFFF33'},
});
