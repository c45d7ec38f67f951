/*
 * Runs one operation on several saved specs at once. _show takes the operation and the full list,
 * keeps the specs that the operation fits and opens the card with all of them ticked. Touching a
 * row changes the ticks, and the confirm button sends the ids of the ticked specs through write,
 * with the caller's callback as the reload. operations.ts decides which specs fit and what is
 * sent.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {Button} from '../../../../Component/Button';
import {RadioMark} from '../../../../Component/Choice';
import {ModalCard} from '../../../../Component/ModalCard';
import {Touch} from '../../../../Component/Touch';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import type {HcGoodsSku} from '../records';
import {appliesTo, deletion, OpType, opWords, shelving} from './operations';
import {SpecLine} from './SpecLine';

interface State {
  type: OpType;
  specs: HcGoodsSku[];
  /**
   * Holds the same objects as specs, since a tick is found by identity and not by id.
   */
  ticked: HcGoodsSku[];
}
/**
 * Greatest height of the list; a longer one scrolls inside the card, so the title and buttons stay
 * in view.
 */
const MOST = 408;

/** Puts specs of one goods item on sale, takes them off or deletes them: all that are ticked in one go. */
export class HcSBatchOperateModal extends Acting<{callback: () => unknown}, State> {
  state: State = {type: OpType.ShelfGoods, specs: [], ticked: []};
  private frame = createRef<ModalCard>();

  /** Offers those of `all` that the operation applies to. */
  _show = (type: OpType, all: readonly HcGoodsSku[]): void => {
    const specs = all.filter(sku => appliesTo(type, sku));
    this.setState({type, specs, ticked: specs});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  /**
   * Keeps a spec when just one of "was ticked" and "is the touched one" is true. With A, B, C
   * listed and A, C ticked, touching B gives A, B, C, and touching A gives C. Filtering specs
   * keeps the order of the list.
   */
  private toggle = (sku: HcGoodsSku) =>
    this.setState(({specs, ticked}) => ({
      ticked: specs.filter(each => ticked.includes(each) !== (each === sku)),
    }));
  private get title() {
    return `请选择需要${opWords[this.state.type]}的规格`;
  }

  private operate = async () => {
    const {type, ticked} = this.state;
    const ids = ticked.map(({goods_id = ''}) => goods_id);
    // With nothing ticked no request is made; the title is shown again as the hint.
    if (!ids.length) return toast(this.title);
    const {outcome} = await this.write({
      ...(type === OpType.DeleteGoods ? deletion(ids) : shelving(type, ids)),
      reload: this.props.callback,
    });
    // Closes also when no answer came: the page below is read again and shows the result.
    if (outcome === 'done' || outcome === 'silent') this._hide();
  };

  render() {
    // A list that came out empty shows a line naming the operation in place of the rows.
    const {type, specs, ticked} = this.state;
    return (
      <ModalCard ref={this.frame} style={styles.card}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3, s.ta_c, s.mb_12]}>
          {this.title}
        </Text>
        <ScrollView style={{flexGrow: 0, maxHeight: MOST}} bounces={false}>
          {specs.map((sku, at) => (
            <Touch
              key={sku.goods_id ?? at}
              role="checkbox"
              selected={ticked.includes(sku)}
              quick
              onPress={() => this.toggle(sku)}
              style={[styles.row, at > 0 && styles.line]}
            >
              <RadioMark on={ticked.includes(sku)} />
              <SpecLine sku={sku} side={42} />
            </Touch>
          ))}
          {!specs.length && <Text style={[s.fs_14, s.c_9, s.ta_c, s.pv_24]}>暂无可{opWords[type]}的规格</Text>}
        </ScrollView>
        <View style={[s.flexRow, s.gap_12, s.mt_16]}>
          <Button text="取消" look="grey" onPress={this._hide} style={s.flex1} />
          <Button text={`一键${opWords[type]}`} onPress={this.operate} style={s.flex1} />
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {paddingHorizontal: 16, paddingVertical: 20, width: s.SCREEN_WIDTH - 40},
  row: {...s.flexRow, ...s.aCenter, gap: 10, paddingVertical: 10},
  line: {borderTopWidth: 1, borderTopColor: s.colorLine, borderStyle: 'dashed'},
});
