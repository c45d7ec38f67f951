/*
 * Shows the terms of the direct-sale programme in a card with a tick, a button to go on and a way
 * to leave. The tick belongs to the owner: it comes in as `agreed`, and `onAgree` only asks for a
 * change. `show` opens the card, and when it has closed without the tick, `declined` tells the
 * owner.
 */
import {createRef} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import * as s from '../../../style';

export const NAME = '《Corvane直卖/一手单》';
export const AGREE_FIRST = `请先同意${NAME}协议`;
const paragraphs = [
  ['合作内容', '花店按约定的价格制作并配送指定花束，Corvane负责推广、接待客户和结算。'],
  ['接单与配送', '花店应在派单后及时确认，按图片制作，并在约定时间内送达。无法完成的订单，请尽早联系客服转单。'],
  ['质量与售后', '花材应新鲜，数量与订单一致。因花店原因产生的售后，由花店承担。'],
  ['结算', '订单完成后，货款转入花店的Zinquo余额，可随时提现。'],
  ['终止合作', '任何一方可以提前7天通知对方终止合作，未完成的订单应继续履行。'],
];

interface Props {
  agreed: boolean;
  onAgree: (agreed: boolean) => void;
  /** Runs when the dialog has closed without a yes. */
  declined: () => void;
}

/** The programme's agreement: it closes with a yes, or with leaving it. */
export class AgreementModal extends Living<Props> {
  private card = createRef<ModalCard>();
  show = () => this.card.current?.show();

  /**
   * Going on without the tick only toasts and keeps the card open. The text link below the button
   * hides it in either case.
   */
  private _closeAgrment = () => (this.props.agreed ? this.card.current?.hide() : toast(AGREE_FIRST));

  render() {
    const {agreed, onAgree, declined} = this.props;
    // `onClosed` reads `this.props.agreed` when it runs and not the `agreed` of this drawing, so
    // it goes by the tick as it stands at closing.
    return (
      <ModalCard ref={this.card} dim={0.5} onClosed={() => this.props.agreed || declined()} style={{padding: 16}}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3, s.ta_c]}>
          {NAME}协议
        </Text>
        <ScrollView style={{maxHeight: s.SCREEN_HEIGHT * 0.45, marginVertical: 12}}>
          {paragraphs.map(([title, text]) => (
            <View key={title} style={[s.gap_4, s.mb_12]}>
              <Text style={[s.fs_14, s.fw_m, s.c_3]}>{title}</Text>
              <Text style={[s.fs_13, s.c_6, {lineHeight: 20}]}>{text}</Text>
            </View>
          ))}
        </ScrollView>
        <Choice text="我已阅读并同意以上协议" on={agreed} onPress={() => onAgree(!agreed)} />
        <Button text="继续" onPress={this._closeAgrment} style={s.mt_8} />
        <Touch onPress={() => this.card.current?.hide()} style={[s.center, s.minH]}>
          <Text style={[s.fs_13, s.c_9]}>{agreed ? '关闭' : '暂不同意'}</Text>
        </Touch>
      </ModalCard>
    );
  }
}
