/*
 * Explains help-selling step by step and illustrates the steps with the real components of the
 * settings page, fed with fixed values. A picture is made by a small function that draws a
 * component and may put a red frame around the part its text is about. The button at the foot
 * leads on to the settings with help-selling switched on, provided the group-buy has goods.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {Button} from '../../../../Component/Button';
import {FormFrame} from '../../../../Component/forms';
import Page from '../../../../Component/Page';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {CommissionType, DistributionType, type HcsGroupGoods} from '../records';
import type {GroupsRoutes} from '../routes';
import {BatchHead} from './BatchHead';
import {CommissionBox, type Frames, ModeBox, OptionalBox, SwitchBox} from './blocks';
import {HelpSaleGoodsRow} from './HelpSaleGoodsRow';
import {usualLimits} from './terms';

/**
 * The real components require handlers, and here they have nothing to do.
 */
const nothing = () => {};
/** A frame around what the words above are about. */
const Framed = ({children}: {children?: ReactNode}) => (
  <View>
    {children}
    <View style={styles.frame} />
  </View>
);
/**
 * Makes a function that a component calls for its named blocks: `framing('batch')` frames the
 * block called "batch" and returns the others unchanged. A name that no block bears draws no frame
 * and raises no error, so the names here must match those in the components.
 */
const framing =
  (name: string): Frames =>
  (each, block) =>
    each === name ? <Framed>{block}</Framed> : block;

/**
 * Goods for show, never sent anywhere. At 20.00 and a scale of 1 %, the earning comes to 0.20.
 */
const example: HcsGroupGoods = {
  goods_name: '卡罗拉红玫瑰',
  goods_type: 1,
  specifications: 'C',
  group_purchase_amount: '20.00',
  commission_scale: 1,
};
const {Share, Copy} = DistributionType;
const {Fixed, Free} = CommissionType;

const _renderHelpSaleSwitch = () => <SwitchBox on onChange={nothing} frames={framing('switch')} />;
const _renderDistributionType = (mode: number) => (
  <ModeBox value={mode} onChange={nothing} frames={framing(String(mode))} />
);
/**
 * The rates per goods belong to the fixed commission, so the free one is drawn without them.
 */
const _renderCommissionType = (type: number) => (
  <CommissionBox mode={Copy} value={type} onChange={nothing}>
    {type === Fixed && (
      <View>
        <BatchHead
          title="设置佣金比例"
          note="发布帮卖后，佣金仅对帮卖团长展示"
          explain={nothing}
          setAll={nothing}
          frames={framing('batch')}
        />
        <HelpSaleGoodsRow goods={example} isFree={false} isControlled={false} limits={usualLimits} change={nothing} />
      </View>
    )}
  </CommissionBox>
);
const _renderOtherOptions = () => <OptionalBox on onChange={nothing} frames={framing('optional')} />;
const _renderContentAction = () => (
  <View style={[s.card, s.flexRow, s.gap_12]}>
    <Button text="取消" look="grey" onPress={nothing} style={s.flex1} />
    <View style={s.flex1}>
      <Framed>
        <Button text="确认设置" onPress={nothing} />
      </Framed>
    </View>
  </View>
);

/**
 * A text and then one or more pictures. The pictures are functions, so they are drawn with the
 * page and not when the module is loaded. The numbers before the texts come from the order here.
 */
const steps: [text: string, ...pictures: (() => ReactNode)[]][] = [
  ['打开“是否开启帮卖”，其他用户就可以帮您售卖团购商品。', _renderHelpSaleSwitch],
  ['分享帮卖：团长转发您的团购，按您设置的比例获得佣金。', () => _renderDistributionType(Share)],
  ['点击“批量设置”，一次设置所有商品的佣金比例，也可以逐个修改。', () => _renderCommissionType(Fixed)],
  [
    '复制帮卖：团长以自己的名义开团，还可以选择自由定价，赚取售价与供货价的差额。',
    () => _renderDistributionType(Copy),
    () => _renderCommissionType(Free),
  ],
  ['复制帮卖时，可以允许团长只卖其中一部分商品。', _renderOtherOptions],
  ['点击“确认设置”，发布团购后帮卖即生效。', _renderContentAction],
];

/** What help-selling is, told with the parts of its settings; at the end it is switched on. */
export default class HcSHelpSaleAboutPage extends Page<GroupsRoutes['HcSHelpSaleAboutPage']> {
  private data = this.given('data') ?? {};

  /**
   * The settings are about goods, so an empty group-buy stops here with a message. Otherwise the
   * data and the opener's callback are passed on, and the settings can answer the form directly.
   */
  private begin = () => {
    if (!recordsIn(this.data.goods_list).length) return void this.tell('请先添加商品');
    const {callback} = this.params;
    this.closeTo('HcSHelpSaleSettingPage', {isDistribution: 1, data: this.data, callback});
  };

  /**
   * The pictures look usable but take no touches and are hidden from screen readers, since the
   * texts above them say the same.
   */
  render() {
    return (
      <FormFrame
        title="了解帮卖"
        foot={<BottomActionBar data={[{name: '我知道了，立即开启帮卖', callback: this.begin}]} />}
      >
        {steps.map(([text, ...pictures], at) => (
          <View key={at} style={s.gap_8}>
            <Text style={[s.fs_14, s.fw_m, s.c_3, {lineHeight: 21}]}>
              {at + 1}. {text}
            </Text>
            <View
              style={[s.gap_8, {pointerEvents: 'none'}]}
              aria-hidden
              importantForAccessibility="no-hide-descendants"
            >
              {pictures.map((picture, place) => (
                <View key={place}>{picture()}</View>
              ))}
            </View>
          </View>
        ))}
      </FormFrame>
    );
  }
}

/**
 * The frame lies over its block and reaches beyond it by 6 above and below and 8 at the sides.
 * Being absolute, it takes no room, so a framed block stays where an unframed one would be.
 */
const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    top: -6,
    bottom: -6,
    left: -8,
    right: -8,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: '#FF4D4F',
  },
});
