/*
 * Lets the user tick up to four flowers in a sheet and hands the result to a callback. _show
 * copies the caller's flowers into the state with their ticks, and taps change only these copies.
 * Confirming sends the ticked ones; closing the sheet otherwise sends back the choice that _show
 * was given.
 */
import {Component, createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ModalCard} from '../../../../Component/ModalCard';
import {Touch} from '../../../../Component/Touch';
import {imageUrl} from '../../../../host/images';
import {toast} from '../../../../host/toast';
import type {Flower} from '../../../../model/home';
import * as s from '../../../../style';

type Callback = (chosen: Flower[]) => void;
const MOST = 4;

/** A sheet to choose some flower materials from a list. */
export class FlowerSelectModal extends Component<{callback?: Callback}, {list: Flower[]}> {
  state = {list: [] as Flower[]};
  private frame = createRef<ModalCard>();
  /**
   * A copy of the choice at opening, so that later changes to the caller's array do not alter what
   * a cancelled sheet gives back.
   */
  private before: Flower[] = [];
  private callback?: Callback;
  private isDecided = false;

  _show = (list: Flower[], chosen?: Flower[] | null, callback?: Callback) => {
    this.before = [...(chosen ?? [])];
    // Settled anew at each opening; a callback passed here wins over the one in the props.
    this.callback = callback ?? this.props.callback;
    this.isDecided = false;
    // Compares ids, since the chosen flowers may be other objects than those in the list. An
    // earlier choice overrules the list's own isSelect marks: if it holds only id 7, a flower 3
    // that is marked still opens unticked. The marks count only when nothing was chosen before.
    const isChosen = ({id}: Flower) => this.before.some(flower => flower.id === id);
    this.setState({
      list: list.map(flower => ({...flower, isSelect: this.before.length ? isChosen(flower) : !!flower.isSelect})),
    });
    this.frame.current?.show();
  };
  _hide = () => this.frame.current?.hide();

  private toggle = (flower: Flower) => {
    const {list} = this.state;
    // Only ticking is limited. With four ticked, a tap on a fifth shows the toast and changes
    // nothing, while a tap on a ticked one still leaves three.
    if (!flower.isSelect && list.filter(({isSelect}) => isSelect).length >= MOST) return toast('最多只能选择4种花材!');
    this.setState({list: list.map(one => (one === flower ? {...one, isSelect: !one.isSelect} : one))});
  };
  private confirm = () => {
    const chosen = this.state.list.filter(({isSelect}) => isSelect);
    // Has to be set before the sheet hides: closed reads it, and would otherwise send the earlier
    // choice as well as the new one.
    this.isDecided = true;
    this.frame.current?.hide(() => this.callback?.(chosen));
  };
  /** However the sheet is left without "确定", the earlier choice stays. */
  private closed = () => {
    if (!this.isDecided) this.callback?.(this.before);
  };

  render() {
    return (
      <ModalCard ref={this.frame} place="bottom" dim={0.5} closesOutside onClosed={this.closed}>
        <View style={[s.flexRow, s.aCenter, s.between, s.border_b, {height: 52}]}>
          <Touch onPress={this._hide} style={[s.center, styles.side]}>
            <Text style={[s.fs_15, s.c_6]}>取消</Text>
          </Touch>
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>请选择花材（最多4款）</Text>
          <Touch onPress={this.confirm} style={[s.center, styles.side]}>
            <Text style={[s.fs_15, s.fw_m, {color: s.colorHcTheme}]}>确定</Text>
          </Touch>
        </View>
        <ScrollView contentContainerStyle={{paddingBottom: s.BottomInset + 12}}>
          {this.state.list.map(flower => (
            <Touch
              key={flower.id}
              role="checkbox"
              selected={!!flower.isSelect}
              quick
              onPress={() => this.toggle(flower)}
              style={[s.flexRow, s.aCenter, s.gap_12, s.ph_16, {height: 48}]}
            >
              <Image
                source={{uri: imageUrl(flower.isSelect ? 'icon_select_yes_green.png' : 'icon_select_no.png')}}
                style={styles.tick}
              />
              <Text numberOfLines={1} style={[s.fs_15, s.c_3]}>
                {flower.name}
              </Text>
            </Touch>
          ))}
        </ScrollView>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  side: {width: 64, height: 52},
  tick: {width: 20, height: 20},
});
