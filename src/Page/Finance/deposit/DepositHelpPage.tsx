/*
 * Explains the deposit in three cards of fixed text, without any request of its own. `Section`
 * draws a card with its title plate and `Words` a paragraph in it, while the table of amounts
 * comes from `DepositLevels`. The scroll position goes straight to the bar through a ref. Whether
 * the member has a shop is asked at each render and decides if the note on the credit score
 * appears.
 */
import {TriangleAlert} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {Image, ImageBackground, ScrollView, StyleSheet, Text, View} from 'react-native';
import {FadingBar} from '../../../Component/FadingBar';
import Page from '../../../Component/Page';
import {hasShop} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {FinanceRoutes} from '../routes';
import {DepositLevels} from './DepositLevels';

/**
 * Each text is also its React key, so no two may be alike. The numbers are part of the texts:
 * whoever inserts a line must renumber the rest, and the sentence above the list, which speaks of
 * three conditions.
 */
const conditions = [
  '1、没有正在进行中的交易（包含售后订单）；',
  '2、距离最后一笔订单完成的时间超过三天；',
  '3、保证金未被冻结。',
];
/**
 * The second note refers to the conditions above it, so this list has to be drawn after
 * `conditions`.
 */
const notes = [
  '1、您可自由选择是否缴纳保证金，但退还保证金后，该账号将不再具备接单功能。如需继续接单，务必按保证金缴纳规则进行补交后，方可继续接单。',
  '2、Zinquo商城批发商提取保证金，需同时满足上述条件并且完成退店申请。',
];

/** Why a shop pays a deposit, how much, and how it gets it back. */
export default class DepositHelpPage extends Page<FinanceRoutes['DepositHelpPage']> {
  /**
   * The bar is told of the scroll offset by a method call and not through state, so scrolling does
   * not render the whole page again.
   */
  private bar = createRef<FadingBar>();

  /**
   * The bar stands after the `ScrollView`, so it is painted over the banner where the two overlap.
   * The cards are pulled up by 24 over the lower edge of the banner: on a screen 390 wide the
   * banner is 260 high and the first card begins at 236.
   */
  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <ScrollView
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
          contentContainerStyle={{paddingBottom: s.BottomInset + 24}}
        >
          <ImageBackground source={{uri: imageUrl('deposit_help_top.png')}} style={[s.center, styles.banner]}>
            <Image
              source={{uri: imageUrl('deposit_help_topText.png')}}
              resizeMode="contain"
              style={{width: 220, height: 60}}
            />
          </ImageBackground>
          <View style={[s.ph_12, s.gap_12, {marginTop: -24}]}>
            <Section title="为什么要缴纳保证金？" ground="deposit_help_longTextBg.png" width={180}>
              <Words text="为保证Zinquo平台订单交易安全，花店需缴纳保证金后才可在平台进行抢单。花店缴纳保证金后，将成为优质店铺，有效提升店铺诚信度及排名，展示接单实力，在平台中更具竞争力，从而获得鲜花经销商的信赖，让鲜花经销商安心下单给您，获得更多订单。" />
            </Section>
            <Section title="缴纳标准是什么？">
              <Words text="不同额度的保证金，可担保不同金额范围内的订单。保证金最低额度为1000元，即保证金余额达1000元时，可担保10000元内的订单。保证金额度越高，可担保订单的额度越高。" />
              <Words text="具体可担保订单额度见下表：" />
              <DepositLevels />
              {hasShop() && (
                <Text style={styles.words}>
                  注：花店最低缴纳的保证金额度与信用分有关，
                  <Text
                    accessibilityRole="link"
                    style={{color: s.colorLink}}
                    onPress={() => PushToPage('CreditPointsPage', {isScrollBottom: '1'})}
                  >
                    前往查看详情
                  </Text>
                  。
                </Text>
              )}
            </Section>
            <Section title="保证金如何提取？">
              <Words text="保证金可随时申请退还，但需要满足三个条件：" />
              {conditions.map(line => (
                <Words key={line} text={line} />
              ))}
              <View style={[s.gap_4, s.mt_8, styles.notice]}>
                <View style={[s.flexRow, s.aCenter, s.gap_4]}>
                  <TriangleAlert size={15} color={s.colorWarn} />
                  <Text style={[s.fs_14, s.fw_m, {color: s.colorWarn}]}>注意：</Text>
                </View>
                {notes.map(line => (
                  <Words key={line} text={line} />
                ))}
              </View>
            </Section>
          </View>
        </ScrollView>
        <FadingBar ref={this.bar} title="为什么要缴纳保证金？" />
      </View>
    );
  }
}

/**
 * `width` is the least width of the title plate, not a fixed one, so a longer title still widens
 * it.
 */
interface SectionProps {
  title: string;
  ground?: string;
  width?: number;
  children: ReactNode;
}
/**
 * The picture is stretched to whatever size the title gives the plate. `alignSelf: 'flex-start'`
 * in its style keeps the plate from running across the whole card.
 */
const Section = ({title, ground = 'deposit_help_textBg.png', width = 148, children}: SectionProps) => (
  <View style={[s.card, s.gap_4, {paddingTop: 16}]}>
    <ImageBackground
      source={{uri: imageUrl(ground)}}
      resizeMode="stretch"
      style={[s.jCenter, styles.title, {minWidth: width}]}
    >
      <Text accessibilityRole="header" style={[s.fs_15, s.fw_b, s.c_3]}>
        {title}
      </Text>
    </ImageBackground>
    {children}
  </View>
);
/**
 * Takes a plain string only. The note with the link nests a `Text` inside its text, so it uses
 * `styles.words` directly; a change of look belongs in that style to reach both.
 */
const Words = ({text}: {text: string}) => <Text style={styles.words}>{text}</Text>;

const styles = StyleSheet.create({
  banner: {width: s.SCREEN_WIDTH, height: (s.SCREEN_WIDTH * 2) / 3},
  title: {minHeight: 28, alignSelf: 'flex-start', marginBottom: 4},
  words: {...s.fs_14, ...s.c_6, lineHeight: 23},
  notice: {backgroundColor: '#FFF6F0', borderRadius: 8, padding: 12},
});
