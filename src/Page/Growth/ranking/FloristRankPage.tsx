/*
 * Shows three rankings in tabs: shops, provinces and cities. Each tab is a paged list with its own
 * ref; the shop list also brings the member's own place, which is kept in state and drawn as a bar
 * below the first tab. Following a shop changes its row in place and tells the rest of the app
 * through an event. The status bar is coloured for the red head on entry and set back at the end.
 */
import {createRef} from 'react';
import {Image, StatusBar, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {TabPages} from '../../../Component/TabPages';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import {EventName_LoginStatusListener, emit} from '../../../host/events';
import {icon_back_white, imageUrl, zq_image_default_avatar_url} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {needLogin, PushToPage} from '../../../navigation';
import {shows} from '../../../services/proof';
import {toggleMark} from '../../../services/toggleMark';
import * as s from '../../../style';
import {type Flag, isOn} from '../../../util';
import {EventName_PostsChanged, followed} from '../../Feed';
import {AreaRankRow, type FloristRankRecord, FloristRankRow} from './FloristRankRows';

/**
 * Comes as self_rank in the same answer as the shop list.
 */
interface OwnPlace {
  rank?: Flag;
  store_name?: string;
  member_avatar?: string;
  order_num?: Flag;
}
export interface FloristRanking {
  rank?: FloristRankRecord[];
  self_rank?: OwnPlace;
}

/**
 * The order matters: position 0 is the shop list, while 1 and 2 are also sent as the type of the
 * area rankings.
 */
const titles = ['花店排行', '省排行', '城市排行'];
const askFlorists = () => ask('order_receive_month_ranking_new', {type: 2});

/** Places above 99 are shown as "99+". */
function placeText(rank: Flag | undefined): string {
  // A missing rank parses to NaN, which fails both comparisons and ends as ''. Otherwise '120'
  // gives '99+', '0' gives 暂无排名 and '7' stays '7'.
  const place = Number.parseInt(String(rank), 10);
  if (place > 99) return '99+';
  return place <= 0 ? '暂无排名' : String(rank ?? '');
}

/** The busiest shops, provinces and cities. */
export default class FloristRankPage extends Page<object, {index: number; own: OwnPlace}> {
  /**
   * An empty own place has no store_name, and without that the bar is not drawn.
   */
  state = {index: 0, own: {} as OwnPlace};
  private lists = titles.map(() => createRef<PagedList<FloristRankRecord>>());

  componentDidMount() {
    // Each change of the bar registers its own undoing at once, so that it does not outlast the
    // page.
    StatusBar.setBarStyle('light-content');
    this.atEnd(() => StatusBar.setBarStyle('dark-content'));
    if (!s.isIOS()) {
      NativeApi.setAndroidStateBar('#F94132');
      this.atEnd(() => NativeApi.setAndroidStateBar(s.colorW));
    }
    // At a login change the old member's place is removed.
    this.listen(EventName_LoginStatusListener, () => this.setState({own: {}}));
  }

  /** A list that has nothing yet is asked for again each time it is seen. */
  private turn = (index: number) => {
    this.setState({index});
    // Pages are drawn lazily, so a tab seen for the first time may have no list in its ref yet;
    // then nothing is asked here. The check for loading keeps a second request from joining one
    // under way.
    const list = this.lists[index]!.current;
    if (list && !list.loader.rows.length && !list.loader.loading) void list.reload();
  };

  private follow = async (shop: FloristRankRecord) => {
    if (!needLogin()) return;
    const {to_id: member_id = '', to_name: member_name} = shop;
    // The state wanted after the tap, the opposite of what the row shows. The request, the check,
    // the new row and the message all follow from it.
    const on = !isOn(shop.is_follow);
    // The key holds the member's id, so marks of different members stay apart. The last argument
    // compares what the server tells about this member with the wanted state.
    const answer = await toggleMark(
      `follow_${member_id}`,
      () => behindHud(ask(on ? 'circle_new/follow_add' : 'circle_new/follow_cancel', {member_id, member_name})),
      shows('circle_new/my_circle_new', {member_id}, ({is_follow}) => isOn(is_follow) === on),
    );
    // Without an answer the row stays as it was and no message appears.
    if (!answer || this.gone) return;
    if (!answer.ok) return toast(answer.msg || `${on ? '' : '取消'}关注失败，请稍后再试`, 1);
    // Only the first list has shops to follow. Rows of the same member get 1 or 0 and the others
    // are returned unchanged, so the list need not be loaded again.
    this.lists[0]!.current?.update(row => (row.to_id === member_id ? {...row, is_follow: Number(on)} : row));
    emit(EventName_PostsChanged, followed(member_id, on, AppLoginInfo?.member_id));
    toast(on ? '已关注' : '已取消关注', 1);
  };

  /**
   * One request serves both the list and the bar: the own place is taken out here and the whole
   * answer goes on to the list, which reads its rows under 'rank'. A good answer without self_rank
   * empties the bar.
   */
  private loadShops = async () => {
    const answer = await askFlorists();
    if (answer.ok && !this.gone) this.setState({own: answer.data?.self_rank ?? {}});
    return answer;
  };
  private drawShop = (shop: FloristRankRecord, {index}: {index: number}) => (
    <FloristRankRow shop={shop} index={index} onFollow={this.follow} />
  );

  /**
   * Position 0 is falsy and picks the shop variant in each choice below. The lists end after their
   * first answer, as endsWith is always true. For the key the city comes before the province,
   * since cities of one province would share its name.
   */
  private renderPage = (at: number) => (
    <PagedList<FloristRankRecord>
      ref={this.lists[at]}
      load={at ? () => ask('order_order_rank', {date_type: 1, type: at as 1 | 2}) : this.loadShops}
      rows={at ? undefined : 'rank'}
      keyOf={({to_id, city_name, province_name}) => to_id ?? city_name ?? province_name}
      endsWith={() => true}
      rowState={(_, index) => ({index})}
      renderRow={at ? drawArea : this.drawShop}
    />
  );

  /**
   * Goes to the shop page only if needLogin() lets the member through.
   */
  private toOwnShop = () => {
    if (needLogin()) PushToPage('ShopDetailPage', {store_id: AppLoginInfo?.store_id ?? ''});
  };
  private renderOwn() {
    const {own} = this.state;
    return (
      <Touch card onPress={this.toOwnShop} style={[s.flexRow, s.aCenter, s.gap_12, styles.own]}>
        <View style={s.aCenter}>
          <Text style={[s.fs_16, s.fw_b, s.c_t]}>{placeText(own.rank)}</Text>
          <Text style={[s.fs_11, s.c_9]}>我的排名</Text>
        </View>
        <PlaceholderImage url={own.member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={2} style={[s.fs_15, s.fw_m, s.c_3]}>
            {own.store_name}
          </Text>
          <Text style={[s.fs_12, s.c_6]}>近三月接单量：{own.order_num ?? ''}</Text>
        </View>
        <Text style={[s.fs_13, s.c_t]}>我的花店</Text>
      </Touch>
    );
  }

  render() {
    // The bar belongs to the shop ranking, so the other two tabs leave it out even when the own
    // place is known.
    const {index, own} = this.state;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <View style={styles.head}>
          <Image source={{uri: imageUrl('zq_img/newRank_header.png')}} style={styles.picture} />
          <NavBar
            title="月度排行榜"
            titleColor={s.colorW}
            backgroundColor={s.colorClear}
            lineColor={s.colorClear}
            leftSource={icon_back_white}
          />
          <Text style={[s.fs_12, s.c_w, styles.source]}>*以下为Zinquo平台真实数据</Text>
        </View>
        <TabPages titles={titles} index={index} onChange={this.turn} lazy renderPage={this.renderPage} />
        {index === 0 && !!own.store_name && this.renderOwn()}
      </View>
    );
  }
}

/**
 * Needs nothing from the page, so it stands outside the class and stays the same function on every
 * render.
 */
const drawArea = (area: FloristRankRecord, {index}: {index: number}) => <AreaRankRow area={area} index={index} />;

/**
 * The head is 0.68 of the width, 255 on a screen 375 wide. The picture fills it from behind, and
 * space-between puts the bar at its top and the note at its bottom.
 */
const styles = StyleSheet.create({
  head: {width: s.SCREEN_WIDTH, height: s.SCREEN_WIDTH * 0.68, justifyContent: 'space-between'},
  picture: StyleSheet.absoluteFill,
  source: {padding: 12},
  avatar: {width: 44, height: 44, borderRadius: 22},
  own: {...s.bgc_w, ...s.shadow, paddingHorizontal: 12, paddingTop: 12, paddingBottom: 12 + s.BottomInset},
});
