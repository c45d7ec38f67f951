/*
 * Shows the member's flower credit, if there is some, and below it a standing offer to sell for
 * others. The figures come from the store, which the component watches, so the credit row appears
 * by itself once they arrive. Both parts are drawn by Row, and their buttons lead into the mall
 * through PushToHCSC. The one piece of local state records that the countdown has run out.
 */
import {ChevronRight, Coins, Info, Share2} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {useState} from 'react';
import {Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {zq_hc_dec_rule_url} from '../../../host/settings';
import {WebViewType} from '../../../model/webPage';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {
  hc_pagesCoupon_zqCoupon_index,
  hc_pagesFlashSaleIndex,
  hc_pagesFlowerFarmerIndex,
  PushToHCSC,
  PushToWebPage,
} from '../../../webProjects';
import {DeductionCountdown} from '../../OrderPool';

/** What the mall offers to do with money and credit. */
export const HcModule = () => {
  // Set by the countdown when it ends, which removes the line about the expiry; the credit row
  // itself stays.
  const [isOver, setIsOver] = useState(false);
  const mine = useStore(({hcData}) => hcData.hcMineData);
  // Missing or unreadable figures become 0, and the row is left out. A value of '12.5' gives a
  // title with 12.5元.
  const credit = Number(mine.deduction_show_amount) || 0;
  // Decides both the words of the button and its target: above 0 it says 买花材 and opens the flower
  // farmers' page, else it says 去查看 and opens the coupons.
  const waits = Number(mine.deduction_wait_use) > 0;
  // Without a time this is 0, and the line with the countdown is not drawn.
  const expires = Number(mine.deduction_expire_time) || 0;
  return (
    <View style={s.card}>
      {credit > 0 && (
        <View style={s.border_b}>
          <Row
            icon={<Coins size={28} color="#F5A623" />}
            title={`花材抵扣金剩余${credit}元未使用`}
            after={
              <Touch
                label="抵扣金规则"
                hitSlop={10}
                onPress={() => PushToWebPage({url: zq_hc_dec_rule_url, type: WebViewType.Type_ShowStatusBar})}
              >
                <Info size={14} color={s.color9} />
              </Touch>
            }
            text={
              expires > 0 &&
              !isOver && (
                <Text style={[s.fs_11, s.c_6]}>
                  最早一笔抵扣金将在
                  <DeductionCountdown
                    countdownTime={expires}
                    timeTextStyle={[s.fs_11, s.c_t]}
                    callback={() => setIsOver(true)}
                  />
                  后过期
                </Text>
              )
            }
            button={waits ? '买花材' : '去查看'}
            onPress={() =>
              void PushToHCSC({
                goPath: waits ? `${hc_pagesFlowerFarmerIndex}?show_back=1&tabIndex=1` : hc_pagesCoupon_zqCoupon_index,
              })
            }
          />
        </View>
      )}
      <Row
        icon={<Share2 size={26} color={s.colorHcTheme} />}
        title="帮卖花材赚钱"
        text={<Text style={[s.fs_11, s.c_9]}>分享批发商团购商品给同行，成交即可赚钱</Text>}
        button="去帮卖"
        onPress={() => void PushToHCSC({goPath: `${hc_pagesFlashSaleIndex}?tabIndex=3`})}
      />
    </View>
  );
};

/**
 * The parts of one row; after stands right beside the title, text below it.
 */
interface RowProps {
  icon: ReactNode;
  title: string;
  /**
   * Can hold a Touch of its own, as the rule button of the credit row does. Its presence also
   * switches the row's Touch to card.
   */
  after?: ReactNode;
  text?: ReactNode;
  button: string;
  onPress: () => void;
}
/**
 * The title may shrink, so that a long one does not push after out of the row. Pressing the row
 * does what its button says, for the button is plain text without a handler.
 */
const Row = ({icon, title, after, text, button, onPress}: RowProps) => (
  <Touch card={!!after} onPress={onPress} style={[s.flexRow, s.aCenter, s.gap_8, s.pv_8, {minHeight: 64}]}>
    {icon}
    <View style={[s.flex1, s.gap_4]}>
      <View style={[s.flexRow, s.aCenter, s.gap_4]}>
        <Text style={[s.fs_14, s.c_3, {flexShrink: 1}]}>{title}</Text>
        {after}
      </View>
      {text}
    </View>
    <Text style={[s.fs_13, {color: s.colorHcTheme}]}>{button}</Text>
    <ChevronRight size={14} color={s.colorHcTheme} />
  </Touch>
);
