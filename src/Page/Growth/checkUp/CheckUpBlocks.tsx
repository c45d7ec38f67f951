/*
 * Turns one check-up result into three white cards that fade in one after another. The result is
 * first mapped to plain blocks of title, headline figure, sentences and tiles; the drawing then
 * works on those blocks alone. The opacities belong to the component and run once, on mount. A new
 * result therefore fades in only when the component is mounted anew, which the page brings about
 * by leaving it out while its dial turns.
 */
import {Animated, Easing, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {type ArticleTile, ArticleTiles} from '../tiles';
import type {CheckUpResult} from './ShopCheckUpPage';

/** Texts with their figures, which are blue. */
type Words = (string | {figure: string})[];
interface Block {
  title: string;
  /**
   * Stands beside the title, already formatted, fallback included.
   */
  figure: string;
  /**
   * An entry without words is a sentence that does not apply; it gets no line in the card.
   */
  lines: Words[];
  tiles?: ArticleTile[];
}

/**
 * With `||` an empty string falls back just as a missing value does: `rate('')` gives '0.00%'.
 */
const rate = (value?: string) => ({figure: value || '0.00%'});
const count = (value: unknown) => ({figure: String(value || '0')});
/** Urges a shop on, unless no other one does better. */
const behind = (before: string, value: string | undefined, after: string): Words =>
  value && Number.parseFloat(value) === 0 ? [] : [before, rate(value), after];
/**
 * The order here is the order on the screen, and `render` relies on it through the index. A
 * sentence from `behind` vanishes at a rate of '0.00%', which parses to 0, while '12.5%' keeps it
 * with the rate in blue.
 */
const blocksOf = (result: CheckUpResult): Block[] => [
  {
    title: '1. 订单响应率：',
    figure: rate(result.response_odds).figure,
    lines: [
      ['近3天，系统推送订单', count(result.push_nums), '单，点击抢单次数', count(result.read_num), '次！'],
      behind('整体响应率低于附近', result.response_difference_set_odds, '的花店，请及时点击抢单。'),
    ],
    tiles: result.response_difference_set_list,
  },
  {
    title: '2. 订单报价次数：',
    figure: count(result.source_offer_orders_num).figure,
    lines: [
      ['近3天，您参与报价', count(result.source_offer_orders_num), '次!'],
      behind('报价次数低于附近', result.source_offer_orders_odds, '花店，请多多参与报价。'),
    ],
    tiles: result.source_offer_orders_list,
  },
  {
    title: '3. 订单得单率：',
    figure: rate(result.order_odds).figure,
    lines: [
      ['根据近3天的抢单次数、报价次数、接单次数综合计算'],
      behind('您订单得单率低于附近', result.order_difference_set_odds, '花店，请多多参与抢单/报价。'),
    ],
    tiles: result.order_difference_set_list,
  },
];

/**
 * Plain strings stay bare children of the outer text, so the sentence wraps as one paragraph; only
 * the figures are nested texts of their own. Position can serve as key because the words are never
 * reordered.
 */
const Line = ({words}: {words: Words}) => (
  <Text style={[s.fs_13, s.c_6, {lineHeight: 21}]}>
    {words.map((word, at) =>
      typeof word === 'string' ? (
        word
      ) : (
        <Text key={at} style={styles.figure}>
          {word.figure}
        </Text>
      ),
    )}
  </Text>
);

/** What a check-up has found; the blocks appear one after another. */
export class CheckUpBlocks extends Living<{result: CheckUpResult}> {
  /**
   * One opacity for each block, matched by index, so a fourth block would need a fourth value
   * here.
   */
  private shown = [0, 1, 2].map(() => new Animated.Value(0));

  /**
   * Each block fades for 700 ms, with a pause of 500 ms before the second and the third: 3 × 700 +
   * 2 × 500 = 3100 ms until all stand.
   */
  componentDidMount() {
    const appearing = Animated.sequence(
      this.shown.flatMap((opacity, at) => [
        Animated.delay(at ? 500 : 0),
        Animated.timing(opacity, {toValue: 1, duration: 700, easing: Easing.linear, useNativeDriver: !s.isWeb()}),
      ]),
    );
    appearing.start();
    this.atEnd(() => appearing.stop());
  }

  render() {
    const {result} = this.props;
    // Titles are fixed and distinct, so they serve as keys. The link to the grabbing tips belongs
    // to the third block only, index 2, and needs its flag to be on.
    return blocksOf(result).map(({title, figure, lines, tiles}, at) => (
      <Animated.View key={title} style={[s.bgc_w, s.gap_12, styles.block, {opacity: this.shown[at]}]}>
        <Text style={[s.fs_16, s.fw_b, s.c_3]}>
          {title}
          <Text style={styles.figure}>{figure}</Text>
        </Text>
        <View style={styles.frame}>
          {lines.map((words, line) => words.length > 0 && <Line key={line} words={words} />)}
          {at === 2 && isOn(result.is_open_fastPush) && (
            <Touch onPress={() => PushToPage('FastPushMainPage')} style={[s.jCenter, s.minH]}>
              <Text style={[s.fs_13, s.c_t, {textDecorationLine: 'underline'}]}>平台送您一份抢单秘籍，点击查看</Text>
            </Touch>
          )}
        </View>
        <ArticleTiles list={tiles} side={(s.SCREEN_WIDTH - 100) / 3} />
      </Animated.View>
    ));
  }
}

const styles = StyleSheet.create({
  block: {borderRadius: 12, padding: 15},
  frame: {...s.border, borderRadius: 8, padding: 10},
  figure: {...s.fw_m, color: '#3478F6'},
});
