/*
 * Shows the flash sale as turning pages of four goods, with a countdown beside the title. On
 * mounting, or when the parent calls _getData, it takes the goods kept on the device if they are
 * recent enough and otherwise asks the server. A usable answer is shown and then kept for the next
 * time. When the countdown ends the list is emptied, and the whole part disappears with it.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {AvatarName} from '../../../../Component/AvatarName';
import {BannerSwiper} from '../../../../Component/BannerSwiper';
import {Living} from '../../../../Component/Living';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_url} from '../../../../host/images';
import {LocalStorage, recall} from '../../../../host/LocalStorage';
import type {MallGoods} from '../../../../model/mall';
import * as s from '../../../../style';
import {chunkArray, linkValue, recordsIn} from '../../../../util';
import {hc_pagesFlashSaleIndex, PushToHCSC} from '../../../../webProjects';
import {SecondsKillCountdown} from './SecondsKillCountdown';
import {WholesalePart} from './WholesalePart';

export interface SecondsKillGoods extends MallGoods {
  acg_sale_price?: string;
  acg_end_time?: number | string;
}
/**
 * Serves both as the name of the request and as the key in LocalStorage; TAG is added to the
 * request only, so changing it leaves the stored goods in use.
 */
const KEY = 'hc_active_getLimitPromotionList';
const TAG = '?v=HomeFlowersMallTimeLimitSecondsKillNew';
/**
 * Five minutes in milliseconds, the unit of Date.now().
 */
const FRESH = 300_000;
const PAGE = 4;

/** Fills the last page with the first goods. A single full page comes twice, so that the goods turn. */
export function fillPages<T>(goods: T[]): T[][] {
  // Six goods lack two, so the second page holds the fifth, sixth, first and second. Eight lack
  // none: the outer remainder turns 4 - 0 back into 0. Exactly four get four more, which makes two
  // equal pages.
  const missing = goods.length === PAGE ? PAGE : (PAGE - (goods.length % PAGE)) % PAGE;
  return chunkArray([...goods, ...goods.slice(0, missing)], PAGE);
}
/** ￥12.00: whole yuan and cents, each with what stands for a missing one. */
export function priceParts(price = '0.00'): [yuan: string, cents: string] {
  // '12.5' gives '12' and '5', and '12' gives '12' and '00'. The default covers only undefined, so
  // the || is there for null and an empty text; String lets a number through as well.
  const [yuan, cents] = String(price || '0.00').split('.');
  return [yuan || '00', cents || '00'];
}

/**
 * Without an id, as from the title's link, the address names only the tab; with one it names the
 * goods too.
 */
const openSale = (goodsId?: string) =>
  void PushToHCSC({
    goPath: `${hc_pagesFlashSaleIndex}?tabIndex=1${goodsId === undefined ? '' : `&goods_id=${linkValue(goodsId)}`}`,
  });

const Cell = ({goods}: {goods: SecondsKillGoods}) => {
  const [yuan, cents] = priceParts(goods.acg_sale_price);
  return (
    <Touch onPress={() => openSale(goods.goods_id ?? '')} style={[s.flexRow, s.gap_8, styles.cell]}>
      <PlaceholderImage url={goods.thumbnail_url || zq_image_default_url} style={styles.picture} />
      <View style={[s.flex1, s.between]}>
        <Text numberOfLines={1} style={[s.c_3, {fontSize: s.SCREEN_WIDTH < 375 ? 12 : 13}]}>
          {goods.goods_name ?? ''}
        </Text>
        <AvatarName url={goods.supplier_avatar} name={goods.supplier_name} style={[s.fs_11, s.c_6]} />
        <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[s.fs_15, s.fw_b, s.c_t]}>
          <Text maxFontSizeMultiplier={1} style={s.fs_12}>
            ￥
          </Text>
          {yuan}
          <Text maxFontSizeMultiplier={1} style={s.fs_12}>
            .{cents}
          </Text>
        </Text>
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={1}
          style={[s.fs_11, s.c_9, {textDecorationLine: 'line-through'}]}
        >
          原价:￥{goods.goods_amount || '0.00'}
        </Text>
      </View>
    </Touch>
  );
};

/** The mall's flash sale, four goods at a time; it is there only while it runs. */
export class SecondsKillGoodsList extends Living<object, {list: SecondsKillGoods[]}> {
  state = {list: [] as SecondsKillGoods[]};

  componentDidMount() {
    void this._getData();
  }

  /**
   * Goods kept 299 seconds ago are shown without a request; at 300 seconds the server is asked.
   */
  _getData = async () => {
    const kept = await this.latest('goods', recall<{data?: SecondsKillGoods[]; time?: number}>(KEY));
    const stored = recordsIn(kept?.data);
    if (kept?.time && stored.length && Date.now() - kept.time < FRESH) return this.show(stored);
    const {ok, data} = await this.latest('goods', ask(`${KEY}${TAG}`, {active_id: 2, type: 1}, {forAnybody: true}));
    const list = recordsIn(data);
    // A failure or fewer than four goods changes neither the screen nor the store, so goods
    // already shown stay.
    if (!ok || list.length < PAGE) return;
    this.show(list);
    void LocalStorage.keep(KEY, {data: list, time: Date.now()});
  };
  private show(list: SecondsKillGoods[]) {
    // fillPages can repeat only what it is given: a single article would make a page of two, not
    // four. Shorter lists are therefore not shown.
    if (list.length >= PAGE) this.setState({list});
  }
  /**
   * Without a first article render returns null, so title, countdown and pages go together.
   */
  private end = () => this.setState({list: []});

  render() {
    const {list} = this.state;
    // The countdown follows the first article alone, and its end clears the others too.
    const [first] = list;
    if (!first) return null;
    return (
      <WholesalePart
        title="限时秒杀"
        mark={
          !!first.goods_id &&
          !!first.acg_end_time && <SecondsKillCountdown data={first.acg_end_time} callback={this.end} />
        }
        onMore={() => openSale()}
      >
        <BannerSwiper autoplay autoplayTimeout={5} showsPagination={false} containerStyle={styles.pages}>
          {fillPages(list).map((goods, page) => (
            <View key={page} style={[s.flexRow, s.flexWrap, s.between, styles.page]}>
              {goods.map((one, index) => (
                <Cell key={index} goods={one} />
              ))}
            </View>
          ))}
        </BannerSwiper>
      </WholesalePart>
    );
  }
}

/**
 * Two rows of 78 and the gap of 10 make the 166 of pages, so these numbers must change together.
 * Two cells take 97% of the width, and the rest is the space between them.
 */
const styles = StyleSheet.create({
  pages: {height: 166},
  page: {rowGap: 10},
  cell: {width: '48.5%', height: 78},
  // On the smallest phones the former price needs the room.
  picture: {width: s.SCREEN_WIDTH < 350 ? 46 : 64, height: 78, borderRadius: 5, backgroundColor: '#F2F2F4'},
});
