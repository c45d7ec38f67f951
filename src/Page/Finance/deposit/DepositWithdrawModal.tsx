/*
 * Lists the amounts that keep a deposit back, with their total on top. `parts` ties each kind to
 * its label and to the field of the balance that holds its amount, and `render` draws a row for
 * those above 0. A tapped row closes the card and passes its kind to `callback`, so the owner
 * decides where it leads. The owner opens the card with `show`.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {formatNum} from '../../../util';
import {PushToDepositRule} from '../../../webProjects';
import type {DepositBalance} from './DepositBalance';

/** What keeps a part of the deposit back. */
export const HeldKind = {fresh: 0, unfinished: 1, mall: 2, invoice: 3, frozen: 9} as const;
/**
 * The union 0 | 1 | 2 | 3 | 9, taken from the values above. It needs their `as const`; without it
 * the type would widen to `number`.
 */
export type HeldKind = (typeof HeldKind)[keyof typeof HeldKind];

/**
 * The order here is the order on the screen, whatever the numbers of the kinds. A kind is also the
 * key of its row, so it may appear once only.
 */
const parts: [kind: HeldKind, label: string, amount: keyof DepositBalance][] = [
  [HeldKind.fresh, '订单完成时间未满3天的金额', 'to_day_amount'],
  [HeldKind.unfinished, '未完成订单的金额', 'order_ing_amount'],
  [HeldKind.frozen, '冻结的保证金金额', 'freeze_security_deposit'],
  [HeldKind.mall, '未完结Zinquo商城订单的金额', 'hc_order_ing_amount'],
  [HeldKind.invoice, '未完成发票开具的订单金额', 'invoice_amount'],
];

/** Why a part of the deposit can't be taken back yet, with the way to what keeps it. */
export class DepositWithdrawModal extends Living<{data: DepositBalance; callback: (kind: HeldKind) => void}> {
  private frame = createRef<ModalCard>();

  show = () => this.frame.current?.show();
  hide = () => this.frame.current?.hide();

  render() {
    const {data, callback} = this.props;
    // `yu_security_deposit` leaves out the orders of the mall, so they are added back: 200 there
    // and 50 for the mall make 250. The casts are for the compiler only; either value may be a
    // number or be missing.
    const held = formatNum(data.hc_order_ing_amount as string, data.yu_security_deposit as string, '+', 2);
    // A missing amount gives NaN, and NaN > 0 is false, so its row is left out just like one of 0.
    // The row for the frozen amount has no arrow because it leads nowhere: `DepositWithdrawPage`
    // has no branch for that kind, and a tap on it merely closes the card.
    return (
      <ModalCard ref={this.frame} style={{padding: 20}}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3, s.mb_8]}>
          不可提取部分：<Text style={s.c_t}>￥{held}</Text>
        </Text>
        {parts
          .filter(([, , field]) => Number(data[field]) > 0)
          .map(([kind, label, field]) => (
            <Touch
              key={kind}
              onPress={() => this.frame.current?.hide(() => callback(kind))}
              style={[s.flexRow, s.aCenter, s.gap_8, {minHeight: 44}]}
            >
              <View style={{width: 5, height: 5, borderRadius: 3, backgroundColor: s.colorTheme}} />
              <Text style={[s.flex1, s.fs_14, s.c_6, {lineHeight: 20}]}>
                {label}：¥{Number(data[field])}
              </Text>
              {kind !== HeldKind.frozen && <ChevronRight size={16} color={s.color9} />}
            </Touch>
          ))}
        <Button text="知道啦" onPress={this.hide} style={s.mt_12} />
        <Touch
          onPress={() => this.frame.current?.hide(PushToDepositRule)}
          style={[s.flexRow, s.center, s.mt_4, {height: 40}]}
        >
          <Text style={[s.fs_13, {color: s.colorLink}]}>提取规则</Text>
          <ChevronRight size={14} color={s.colorLink} />
        </Touch>
      </ModalCard>
    );
  }
}
