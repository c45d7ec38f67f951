/*
 * Shows the tip, the agreement and the pay button for a choice that is made elsewhere. Areas,
 * price and consent come in as props, and taps go back through onAgree and callback. Only whether
 * the tip is still open is kept here.
 */
import {Lightbulb, X} from 'lucide-react-native';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {RadioMark} from '../../../Component/Choice';
import {Gradient} from '../../../Component/Gradient';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {moneyText} from '../../../util';

interface Props {
  /** How many areas are chosen. */
  areas: number;
  /** What is to be paid; '' while no price is known for this choice. */
  total: string;
  /** What the duration saves, in cents. */
  saving: number;
  /**
   * Must already hold a query, since '&app=1' is put at its end when the page is opened.
   */
  agreement: string;
  agreed: boolean;
  /**
   * Gets the opposite of agreed; the mark changes only when the owner passes the new value back.
   */
  onAgree: (agreed: boolean) => void;
  /**
   * The button is blocked only while no area is chosen. Consent and a known price are not checked
   * here, so they are up to whoever handles the call.
   */
  callback: () => void;
}

/** At the foot: what was chosen, what it costs, and the way to pay. */
export const FastPushBuyBar = ({areas, total, saving, agreement, agreed, onAgree, callback}: Props) => {
  // Closing the tip lasts as long as this bar stays mounted.
  const [showsTip, setShowsTip] = useState(true);
  // Whole amounts lose their cents: '12.00' becomes '12', while '12.50' stays. A total of '0.00'
  // is left as it is, and '' stays empty, so that '--' is shown in its place.
  const sum = Number(total) ? total.replace(/\.00$/, '') : total;
  // The label with the saving lies over the edge of the button and lets touches through, so that
  // it does not take taps meant for paying. It waits for a price, as a saving without one would
  // say little.
  return (
    <View style={[s.bgc_w, s.shadow, styles.bar]}>
      {showsTip && (
        <View style={[s.flexRow, s.aCenter, s.gap_4, styles.tip]}>
          <Lightbulb size={14} color={s.colorWarn} />
          <Text style={[s.flex1, s.fs_12, {color: s.colorWarn}]}>可同时购买多个区域，享叠加优惠</Text>
          <Touch label="关闭提示" onPress={() => setShowsTip(false)} style={[s.center, styles.close]}>
            <X size={14} color={s.colorWarn} />
          </Touch>
        </View>
      )}
      <View style={[s.flexRow, s.aCenter, s.ph_12, s.minH]}>
        <Touch
          role="checkbox"
          quick
          selected={agreed}
          label="我已阅读并同意优先抢单服务协议"
          onPress={() => onAgree(!agreed)}
          style={[s.flexRow, s.aCenter, s.gap_4, s.minH]}
        >
          <RadioMark on={agreed} size={16} />
          <Text style={[s.fs_12, s.c_6]}> 我已阅读并同意</Text>
        </Touch>
        <Touch
          role="link"
          onPress={() => PushToPage('FlowerWebView', {url: `${agreement}&app=1`, title: '服务协议'})}
          style={[s.jCenter, s.minH]}
        >
          <Text style={[s.fs_12, {color: s.colorLink}]}>《优先抢单服务协议》</Text>
        </Touch>
      </View>
      <View style={s.ph_12}>
        <Touch disabled={!areas} onPress={callback}>
          <Gradient colors={s.themeColors} style={[s.flexRow, s.center, styles.button, !areas && {opacity: 0.5}]}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_14, s.c_w, {flexShrink: 1}]}>
              {areas ? `${areas}个区域总共${sum || '--'}元` : '请先选择开通区域'}
            </Text>
            {areas > 0 && <Text style={[s.fs_17, s.fw_m, s.c_w]}>{'  立即支付'}</Text>}
          </Gradient>
        </Touch>
        {areas > 0 && !!total && saving > 0 && (
          <View pointerEvents="none" style={styles.saving}>
            <Text style={[s.fs_11, s.c_w]}>套餐已省{Number(moneyText(saving))}元</Text>
          </View>
        )}
      </View>
    </View>
  );
};

/**
 * The negative top lifts the label half out of the button. The bar adds the bottom inset to its
 * padding to keep the button clear of the screen's edge.
 */
const styles = StyleSheet.create({
  bar: {paddingBottom: 10 + s.BottomInset},
  tip: {minHeight: 34, paddingLeft: 12, backgroundColor: '#FFF3EC'},
  close: {width: 44, height: 34},
  button: {height: 46, borderRadius: 23, paddingHorizontal: 16},
  saving: {
    position: 'absolute',
    right: 12,
    top: -10,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 9,
    borderBottomLeftRadius: 0,
    borderWidth: 1,
    borderColor: s.colorW,
    backgroundColor: '#EF2228',
  },
});
