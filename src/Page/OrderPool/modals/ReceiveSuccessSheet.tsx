/*
 * Confirms that an order was taken and offers two ways on: the order's detail, or more grabbing.
 * `_show` fills the sheet with the check result and, if given, the order. Both lower buttons use
 * `choose`, which closes the sheet and then lets `WaitToDo` run the navigation, if there is any.
 * Every closing made in this class goes through `_hide`, so the owner's `callback` is passed along
 * each time.
 */
import {X} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {WaitToDo} from '../../../host/toast';
import {GoBack, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {DeductionRebateCard} from '../rebate/DeductionRebateCard';
import type {AcceptCheckResult, PoolOrder} from '../records';
import {TakenOrder} from '../TakenOrder';

interface Props {
  /** The sheet belongs to an order's detail: going on grabbing leaves it. */
  inOrderDetail?: boolean;
  /** On every closing. */
  callback?: () => void;
}
/**
 * Everything is optional, since `_show` may be called without a result; the parts that depend on
 * it are then left out or get undefined.
 */
type Result = Partial<AcceptCheckResult & {order_id: string}>;

/** An assigned order was accepted: on to it, or back to grabbing. */
export class ReceiveSuccessSheet extends Living<Props, {result: Result; order?: PoolOrder}> {
  state: {result: Result; order?: PoolOrder} = {result: {}};
  private frame = createRef<ModalCard>();

  _show = (result: Result = {}, order?: PoolOrder) => {
    // `order` is written even when undefined; otherwise the order of an earlier opening would
    // still be shown beside the new result.
    this.setState({result, order});
    this.frame.current?.show();
  };
  /**
   * Also given to the rebate card below, so that a closing from there reaches the owner in the
   * same way.
   */
  _hide = () => this.frame.current?.hide(this.props.callback);

  /**
   * The follow-up of `hide` is already taken by the owner's `callback`, so `go` takes its own way
   * through `WaitToDo`. Without `go` the sheet only closes: that is '继续抢单' outside an order's
   * detail, where the shop is already in the right place.
   */
  private choose = (go?: () => void) => {
    this._hide();
    if (go) WaitToDo('', go, 0.5);
  };

  render() {
    const {order, result} = this.state;
    // The id for the detail page comes from the result, not from `order`, which may be missing.
    const {order_id, show_txt} = result;
    return (
      <ModalCard ref={this.frame} place="bottom" keepsOnBack>
        <Gradient
          colors={['#FFE3E0', s.colorW, s.colorW]}
          angle={180}
          style={[s.aCenter, s.gap_12, styles.sheet, {paddingBottom: s.BottomInset + (s.isIOS() ? 30 : 20)}]}
        >
          <Touch label="关闭" onPress={this._hide} style={styles.close}>
            <X size={20} color={s.color9} />
          </Touch>
          <Text accessibilityRole="header" style={[styles.title, s.fw_m, s.c_3]}>
            接单成功
          </Text>
          <Image
            source={{uri: imageUrl('ReceiveOrderSuccessModal_Success.png')}}
            resizeMode="contain"
            style={{width: 106, height: 74}}
          />
          <Text style={[{fontSize: 17}, s.fw_b, s.c_t]}>恭喜您，成功抢到一笔订单！</Text>
          {order && <TakenOrder order={order} />}
          {!!show_txt && (
            <Gradient colors={['#FFECEC00', '#FFECEC', '#FFECEC00']} style={styles.band}>
              <Text style={[s.fs_14, s.c_t]}>{show_txt}</Text>
            </Gradient>
          )}
          <DeductionRebateCard data={this.state.result} inSuccessModal callback={this._hide} />
          <View style={[s.flexRow, s.gap_12, styles.buttons]}>
            <Button
              look="line"
              text="查看订单详情"
              style={s.flex1}
              onPress={() => this.choose(() => PushToPage('ReceiveOrderDetailPage', {order_id}))}
            />
            <Button
              text="继续抢单"
              style={s.flex1}
              onPress={() => this.choose(this.props.inOrderDetail ? () => GoBack() : undefined)}
            />
          </View>
        </Gradient>
      </ModalCard>
    );
  }
}

/**
 * `close` is placed absolutely, so the cross takes no room in the column and the title keeps its
 * place in the middle.
 */
const styles = StyleSheet.create({
  sheet: {paddingTop: 18, paddingHorizontal: 16},
  title: {fontSize: 18},
  buttons: {alignSelf: 'stretch', marginTop: 8},
  close: {...s.center, position: 'absolute', right: 0, top: 0, width: 50, height: 50},
  band: {...s.center, alignSelf: 'stretch', minHeight: 32, paddingHorizontal: 40},
});
