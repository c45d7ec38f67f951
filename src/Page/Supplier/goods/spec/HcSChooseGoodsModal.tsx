/*
 * Asks which of the given specs a batch setting is meant for. _show clears the ticks and opens the
 * sheet, the rows change them, and the button closes the sheet and hands the result to the
 * callback. A choice is kept as places in data, not as ids, so it is only good while data keeps
 * its order.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text} from 'react-native';
import {Button} from '../../../../Component/Button';
import {RadioMark} from '../../../../Component/Choice';
import {Living} from '../../../../Component/Living';
import {SheetModal} from '../../../../Component/SheetModal';
import {Touch} from '../../../../Component/Touch';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {type HcGoodsSku, specName} from '../records';

interface Props {
  data: readonly HcGoodsSku[];
  /** Is given the places of the ticked specs. */
  callback: (chosen: number[]) => void;
}

/** Which specs a batch setting is for. */
export class HcSChooseGoodsModal extends Living<Props, {chosen: number[]}> {
  /**
   * Places in the order of ticking: touching the third row and then the first gives [2, 0].
   */
  state = {chosen: [] as number[]};
  private sheet = createRef<SheetModal>();

  _show = (): void => {
    this.setState({chosen: []});
    this.sheet.current?.show();
  };
  _hide = (): void => this.sheet.current?.hide();

  private toggle = (at: number) =>
    this.setState(({chosen}) => ({
      chosen: chosen.includes(at) ? chosen.filter(other => other !== at) : [...chosen, at],
    }));
  /**
   * No place is in the list twice, so equal lengths mean that all are ticked. Of three specs with
   * [1] chosen, a touch gives [0, 1, 2] and the next one [].
   */
  private toggleAll = () =>
    this.setState(({chosen}, {data}) => ({chosen: chosen.length === data.length ? [] : data.map((_, at) => at)}));
  private confirm = () => {
    const {chosen} = this.state;
    if (!chosen.length) return toast('请选择商品');
    // The callback is handed to hide instead of being called here, so closing comes first.
    this.sheet.current?.hide(() => this.props.callback(chosen));
  };

  render() {
    const {data} = this.props;
    const {chosen} = this.state;
    // Draws the row for all and the row of one spec alike; the row for all is left out when there
    // is just one spec.
    const row = (key: number | string, text: string, on: boolean, onPress: () => void) => (
      <Touch key={key} role="checkbox" selected={on} quick onPress={onPress} style={styles.row}>
        <Text numberOfLines={3} style={[s.flex1, s.fs_14, s.c_3]}>
          {text}
        </Text>
        <RadioMark on={on} />
      </Touch>
    );
    return (
      <SheetModal ref={this.sheet} title="选择需批量设置的商品">
        <ScrollView style={{maxHeight: s.SCREEN_HEIGHT * 0.5}}>
          {data.length > 1 && row('all', '全部', chosen.length === data.length, this.toggleAll)}
          {data.map((sku, at) => row(at, specName(sku), chosen.includes(at), () => this.toggle(at)))}
        </ScrollView>
        <Button text="设置价格和库存" onPress={this.confirm} style={styles.button} />
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, minHeight: 48, paddingVertical: 6, paddingHorizontal: 16, gap: 12},
  button: {marginHorizontal: 16, marginTop: 12},
});
