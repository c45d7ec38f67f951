/*
 * One page class serves both lists: the flag in its params decides which cards are requested, the
 * title, whether the link to the expired list shows, and how rows are coloured. PagedList asks for
 * the cards page by page through `load` and draws each one as a row that folds on its own.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Gradient} from '../../../Component/Gradient';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {type Flag, isOn} from '../../../util';
import type {Card} from '../api';

/** The member's cards and coupons, those that still count or the expired ones. */
export default class CardsPage extends Page<{type?: Flag}> {
  /**
   * Read once, when the page is created. The link in the bar pushes this same page with `type` 1,
   * and that second page hides the link.
   */
  private isOver = isOn(this.params.type);
  /**
   * The request says 2 for expired cards and 1 for the others; the page number comes from
   * PagedList.
   */
  private load = (page: number) => ask('kabaw_lists', {is_overtime: this.isOver ? 2 : 1, page});

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title={this.isOver ? '已过期卡券' : '我的卡券包'}
          showRightTouch={!this.isOver}
          rightText="已过期"
          rightAction={() => PushToPage('CardsPage', {type: 1})}
        />
        <PagedList
          load={this.load}
          keyOf={({id}) => id}
          renderRow={this.isOver ? drawOver : drawCard}
          emptyText="暂无卡券信息"
          contentStyle={{paddingBottom: 20 + s.BottomInset}}
        />
      </View>
    );
  }
}
/**
 * Both drawers stand outside the class, so PagedList gets the same function at each render of the
 * page.
 */
const drawCard = (card: Card) => <CardRow card={card} />;
const drawOver = (card: Card) => <CardRow card={card} isOver />;

const CardRow = ({card, isOver}: {card: Card; isOver?: boolean}) => {
  // Each row starts folded and holds its own state, so opening one card leaves its neighbours as
  // they are.
  const [isFold, setFold] = useState(true);
  const {title, value, unit, valid_time, content} = card;
  // The arrow shows what a tap will do: down unfolds the instructions, up folds them.
  const Arrow = isFold ? ChevronDown : ChevronUp;
  return (
    <View style={styles.card}>
      <View style={[s.flexRow, {minHeight: 96}]}>
        <Gradient colors={isOver ? ['#C9C9C9', '#B5B5B5'] : s.themeColors} style={[s.center, styles.worth]}>
          <Text style={styles.value}>
            {value}
            <Text style={s.fs_12}>{unit}</Text>
          </Text>
        </Gradient>
        <View style={[s.flex1, s.jCenter, s.gap_8, {padding: 12}]}>
          <Text style={[s.fs_15, s.fw_m, isOver ? s.c_9 : s.c_3]}>{title}</Text>
          {!!valid_time && <Text style={[s.fs_11, s.c_6]}>有效期：{valid_time}</Text>}
        </View>
      </View>
      <Touch style={[s.flexRow, s.aCenter, s.between, s.br_t, styles.fold]} onPress={() => setFold(!isFold)}>
        <Text style={[s.fs_12, s.c_6]}>使用说明</Text>
        <Arrow size={14} color={s.color9} />
      </Touch>
      {!isFold && <Text style={styles.content}>{content || '暂无使用说明'}</Text>}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, marginHorizontal: 12, marginTop: 10, overflow: 'hidden'},
  worth: {width: 104, paddingHorizontal: 6},
  value: {...s.c_w, ...s.fw_b, fontSize: 26},
  fold: {height: 40, paddingHorizontal: 12},
  content: {...s.fs_12, ...s.c_6, lineHeight: 19, paddingHorizontal: 12, paddingBottom: 12},
});
