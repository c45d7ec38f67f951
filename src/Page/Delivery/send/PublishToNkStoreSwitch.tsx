/*
 * Draws a card with a switch that offers an order's flowers for sale, along with a price and
 * categories while it is on. It sends nothing itself: the page that holds it reads the entries
 * through a ref by calling _backData when an order is made. Everything entered lives in this
 * component's state, so switching off hides the fields without losing their contents.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {type NkCategory, NkStoreCategoryPicker} from '../../../Component/NkStoreCategoryPicker';
import {TextInput} from '../../../Component/TextInput';
import {Toggle} from '../../../Component/Toggle';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {TEXT_NK} from '../../../model/names';
import * as s from '../../../style';
import {cents, type Flag, MONEY_RULE} from '../../../util';

interface State {
  is_open: '0' | '1';
  price: string;
  cate: NkCategory[];
}
/**
 * Kept as text because it goes straight into the field; its seven characters also fit the field's
 * maxLength.
 */
const HIGHEST = '9999.99';
const TITLE = `转为商品并上传到您的${TEXT_NK}`;

/** Puts the finished flowers of an order into the shop's micro-store as well. */
export class PublishToNkStoreSwitch extends Acting<{data: {to_nk_price?: Flag}}, State> {
  /**
   * The suggested price is read once, when the card is created; a later change of the prop does
   * not overwrite what the user typed. A missing price starts as an empty field.
   */
  state: State = {is_open: '1', price: String(this.props.data.to_nk_price ?? ''), cate: []};
  private categories = createRef<NkStoreCategoryPicker>();

  /**
   * Price and categories are returned even while the switch is off, so the caller must look at
   * is_open first. The price stays text and may be empty.
   */
  _backData = () => {
    const {is_open, cate, price} = this.state;
    return {is_open, cate, to_nk_price: price};
  };

  /**
   * The text passes MONEY_RULE before it is compared, and the comparison is made in cents. 12345.6
   * becomes 9999.99, while 9999.99 itself is left as typed.
   */
  private typed = (text: string) => {
    const price = MONEY_RULE(text);
    this.setState({price: cents(price) > cents(HIGHEST) ? HIGHEST : price});
  };

  /**
   * The category picker is drawn outside the part that depends on the switch, so it stays mounted
   * and its ref stays valid while the fields come and go.
   */
  render() {
    const {is_open, price, cate} = this.state;
    const isOpen = is_open === '1';
    return (
      <View style={[s.card, s.gap_8]}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <View style={[s.flex1, s.flexRow, s.flexWrap, s.aCenter, {columnGap: 8}]}>
            <Text style={[s.fs_15, s.fw_b, s.c_3, {lineHeight: 22}]}>{TITLE}</Text>
            <Touch
              onPress={() => void this.tell({title: `${TEXT_NK}介绍`, more: <Intro />, ok: '我知道了'})}
              hitSlop={10}
            >
              <Text style={[s.fs_13, {color: s.colorLink, textDecorationLine: 'underline'}]}>了解{TEXT_NK}&gt;</Text>
            </Touch>
          </View>
          <Toggle label={TITLE} on={isOpen} onChange={on => this.setState({is_open: on ? '1' : '0'})} />
        </View>
        <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
          开启后，该订单将以完工实拍图作为主图上架至您的{TEXT_NK}
          商品；若店铺存在同款商品，平台则仅更新其分类与价格而不会重复上架。
        </Text>
        {isOpen && (
          <View style={[s.flexRow, s.flexWrap, s.br_t, {columnGap: 12, paddingTop: 4}]}>
            <Touch onPress={() => this.categories.current?._show()} style={[styles.part, styles.category]}>
              <Text style={[s.fs_13, s.c_3]}>店铺中分类</Text>
              <Text numberOfLines={1} style={[s.flex1, s.ta_r, s.fs_13, cate.length ? s.c_3 : s.c_9]}>
                {cate.map(({cat_name}) => cat_name).join('、') || '请选择'}
              </Text>
              <ChevronRight size={14} color={s.color9} />
            </Touch>
            <View style={[styles.part, styles.price]}>
              <Text style={[s.fs_13, s.c_3]}>
                售卖价<Text style={s.c_t}>*</Text>
              </Text>
              <TextInput
                accessibilityLabel="售卖价"
                value={price}
                onChangeText={this.typed}
                keyboardType="decimal-pad"
                maxLength={7}
                placeholder="请输入"
                placeholderTextColor={s.color9}
                style={[s.flex1, s.minH, s.ta_r, s.fs_13, s.c_3, {minWidth: 0, padding: 0}]}
              />
              <Text style={[s.fs_13, s.c_3]}>元</Text>
            </View>
          </View>
        )}
        <NkStoreCategoryPicker ref={this.categories} callback={chosen => this.setState({cate: chosen})} />
      </View>
    );
  }
}

/**
 * The texts double as React keys in the list below, so no two may be the same.
 */
const points = [
  `${TEXT_NK}是专为您打造的花店小程序，帮您在微信里轻松卖花`,
  `您可通过Zinquo下方导航栏进入“${TEXT_NK}”。建议您定期更新商品库，吸引更多客户下单`,
];

/** What the micro-store is good for. */
const Intro = () => (
  <View style={[s.gap_8, s.ph_16]}>
    {points.map(text => (
      <View key={text} style={[s.flexRow, s.gap_8]}>
        <View style={styles.dot} />
        <Text style={[s.flex1, s.fs_14, s.c_6, {lineHeight: 21}]}>{text}</Text>
      </View>
    ))}
    <Image source={{uri: imageUrl('ThirdDelivery_Nkd_Example.png')}} style={styles.example} />
  </View>
);

/**
 * The picture's height follows from this width at a ratio of 533 to 375: a screen 375 wide gives
 * 281 by about 399.
 */
const EXAMPLE = s.SCREEN_WIDTH - 94;
/**
 * The two parts need 160 + 12 + 130 = 302 of width to share a row; on less, the price wraps below.
 * Spare width is split 1.5 to 1, so a row of 402 gives 220 to the category and 170 to the price.
 */
const styles = StyleSheet.create({
  // Beside each other only where the price is read whole.
  category: {flexGrow: 1.5, flexShrink: 1, flexBasis: 160},
  price: {flexGrow: 1, flexShrink: 1, flexBasis: 130},
  part: {...s.flexRow, ...s.aCenter, ...s.minH, gap: 4},
  dot: {width: 6, height: 6, borderRadius: 3, marginTop: 8, backgroundColor: s.colorTheme},
  example: {alignSelf: 'center', width: EXAMPLE, height: (EXAMPLE * 533) / 375, borderRadius: 6},
});
