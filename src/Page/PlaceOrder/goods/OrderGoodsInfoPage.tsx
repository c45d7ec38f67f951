/*
 * Edits the goods of an order above a paged list of offers that can be taken over into them. The
 * entries in state are the single source: the editors patch them, toggling an offer adds or
 * removes goods, and each row's mark is worked out from them. The list reloads by its query of
 * list and category. Saving checks every entry first, then hands the goods back to the page that
 * opened this one.
 */
import isEqual from 'fast-deep-equal';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {type Answer, ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {FormFrame} from '../../../Component/forms';
import {Gradient} from '../../../Component/Gradient';
import {showPictures} from '../../../Component/ImagePagerModal';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import type {PictureGrid} from '../../../Component/PictureGrid';
import {Tabs} from '../../../Component/Tabs';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {goodsOf} from '../../../model/order';
import * as s from '../../../style';
import {readJson, recordsIn} from '../../../util';
import type {PlaceOrderRoutes} from '../routes';
import {
  entriesOf,
  type GoodsEntry,
  goodsIn,
  isTaken,
  newEntry,
  type Offer,
  pastOffers,
  recommendedOffers,
  toggleOffer,
} from './entries';
import {GoodsEditor} from './GoodsEditor';
import {GoodsExampleModal} from './GoodsExampleModal';
import {OfferCard} from './OfferCard';

/** Where goods can be taken from: past orders, or what is recommended. */
const [PAST, RECOMMENDED] = [1, 2];
const lists: [title: string, list: number][] = [
  ['下单记录', PAST],
  ['智能推荐', RECOMMENDED],
];
/** Around the entries. */
const GAP = 12;
/**
 * Ids may come as numbers or text, so they are turned into text before they are compared.
 */
interface Category {
  cat_id: string | number;
  cat_name?: string;
}
/**
 * What the offers depend on besides the page number; it is handed to load as its third argument.
 */
interface Query {
  list: number;
  category: string;
}
interface State {
  entries: GoodsEntry[];
  list: number;
  categories: Category[];
  /** '': the first one. */
  category: string;
}

/** What an order is for: written by hand, or taken from past orders and recommendations. */
export default class OrderGoodsInfoPage extends Page<PlaceOrderRoutes['OrderGoodsInfoPage'], State> {
  /**
   * A shopMsg of 2, as text or number, opens the recommendations; anything else, even none, opens
   * the past orders.
   */
  state: State = {
    entries: entriesOf(this.given('choosePlaceData')),
    list: Number(this.params.shopMsg) === RECOMMENDED ? RECOMMENDED : PAST,
    categories: [],
    category: '',
  };
  /**
   * The entries as they were on opening, for holdsWork to compare with. It must stand below state,
   * since fields are set in order.
   */
  private before = this.state.entries;
  private list = createRef<PagedList<Offer>>();
  private example = createRef<GoodsExampleModal>();
  /**
   * The picture grid of each entry by its key. A removed entry leaves null here, hence the
   * optional call in isWhole.
   */
  private pictures = new Map<number, PictureGrid | null>();

  /**
   * One request shared by the mount and the first load of recommendations, whichever comes first.
   */
  private firstCategory?: Promise<string>;

  componentDidMount() {
    void this.findCategory();
  }
  private findCategory = () => {
    // Keeps the promise, not its result, so a second caller during the request waits for it
    // instead of sending another.
    this.firstCategory ??= this.loadCategories();
    return this.firstCategory;
  };
  private async loadCategories(): Promise<string> {
    const {ok, data, msg} = await ask('get_category');
    if (!ok) {
      toast(msg || '获取失败');
      // The categories are asked for again when the recommendations are opened the next time.
      this.firstCategory = undefined;
    }
    // A failed request counts as no categories, which hides the tabs and makes the returned id
    // '0'.
    const categories = ok ? recordsIn(readJson<Category[]>(data, [])) : [];
    if (!this.gone) this.setState({categories});
    return String(categories[0]?.cat_id ?? 0);
  }

  /**
   * Serves both lists. Past orders need no category; recommendations without a chosen one wait for
   * the first category's id before they ask.
   */
  private load = async (page: number, size: number, {list, category}: Query) => {
    // Turns either answer into offers while keeping its other fields. Data is read only on
    // success; a failure gets a message if it has none.
    const offers = <T,>(answer: Answer<T>, read: (data: T) => Offer[]) =>
      answer.ok ? {...answer, data: read(answer.data)} : {...answer, msg: answer.msg || '获取失败'};
    if (list === PAST) return offers(await ask('buyer/get_order_his', {page, size}), pastOffers);
    const cat_id = category || (await this.findCategory());
    return offers(await ask('get_all_goods', {page, size, cat_id}), recommendedOffers);
  };

  /**
   * Compares by content, so a word typed and deleted again does not count as work.
   */
  protected holdsWork(): boolean {
    return !isEqual(goodsIn(this.state.entries), goodsIn(this.before));
  }

  /** A tap on the chosen category asks for its recommendations anew. */
  private toCategory = (category: string) => {
    // Setting the same category would leave the query as it is and load nothing, so the list is
    // told to reload.
    if (category === this.state.category) void this.list.current?.reload();
    else this.setState({category});
  };
  private change = (key: number, patch: Partial<GoodsEntry>) =>
    this.setState(({entries}) => ({entries: entries.map(entry => (entry.key === key ? {...entry, ...patch} : entry))}));
  /**
   * The entries are read after the answer, inside the update, so changes made meanwhile are kept.
   * Removing the last entry puts an empty one in its place, so one editor is left to write in.
   */
  private remove = async (key: number) => {
    const question = {title: '温馨提示', text: '请确定是否删除该商品？', ok: '是', cancel: '否'};
    if (!(await this.confirm(question))) return;
    this.setState(({entries}) => {
      const others = entries.filter(entry => entry.key !== key);
      return {entries: others.length ? others : [newEntry()]};
    });
  };

  /** Whether every entry has its words and its pictures. */
  private isWhole = (noText: string) => {
    // Stops at the first entry that fails, so later ones are not checked and the page scrolls to
    // that one. Pictures still unsent are reported before missing ones.
    const lacking = this.state.entries.find(({key, goods_material, goods_image}) => {
      const unsent = this.pictures.get(key)?.unsent();
      return !this.checks([
        [goods_material.trim(), noText],
        [!unsent, unsent ?? ''],
        [goods_image.length, '请上传图片'],
      ]);
    });
    if (lacking) this.bringIntoView(lacking.key);
    return !lacking;
  };
  private add = () => {
    if (!this.isWhole('请完善商品描述')) return;
    const entry = newEntry();
    // Noted before the entry is drawn, because place compares each layout with this key.
    this.added = entry.key;
    this.setState(({entries}) => ({entries: [...entries, entry]}));
  };

  /** How far down each entry begins, and the one that was added and is not drawn yet. */
  private places = new Map<number, number>();
  private added?: number;
  /**
   * Stops one gap above the entry: one that begins at 200 scrolls to 188. An entry without a known
   * place scrolls to the top.
   */
  private bringIntoView = (key: number) => this.list.current?.scrollTo((this.places.get(key) ?? GAP) - GAP);
  /**
   * Runs at each layout of an entry, also when one above it grows, so the places stay current.
   */
  private place = (key: number, y: number) => {
    this.places.set(key, y);
    if (key !== this.added) return;
    // Cleared before scrolling, so that later layouts of the same entry do not move the page
    // again.
    this.added = undefined;
    this.bringIntoView(key);
  };
  private save = () => {
    if (!this.isWhole('请填写商品描述')) return;
    // A quantity of 0 or an empty one is saved as 1.
    const goods = goodsIn(this.state.entries).map(entry => ({...entry, quantity: entry.quantity || 1}));
    this.finish({give: [goodsOf(goods), false]});
  };

  /**
   * The mark comes from rowState, which is worked out from the entries, so a toggle shows without
   * loading the offers again.
   */
  private renderOffer = (offer: Offer, {on}: {on: boolean}) => (
    <OfferCard
      offer={offer}
      on={on}
      onPress={() => showPictures([{url: offer.image}])}
      onToggle={() => this.setState(({entries}) => ({entries: toggleOffer(entries, offer)}))}
    />
  );

  /**
   * Scrolls with the offers as the head of their list, which is why an entry's y serves as a
   * scroll position. An unknown or empty category falls back to the first tab, as findIndex gives
   * -1 and the maximum makes it 0.
   */
  private renderHead() {
    const {entries, list, categories, category} = this.state;
    return (
      <View style={styles.head}>
        {entries.map((entry, at) => (
          <View key={entry.key} onLayout={({nativeEvent}) => this.place(entry.key, nativeEvent.layout.y)}>
            <GoodsEditor
              entry={entry}
              number={entries.length > 1 ? at + 1 : 0}
              onChange={patch => this.change(entry.key, patch)}
              onDelete={() => void this.remove(entry.key)}
              onExample={() => this.example.current?._show()}
              pictures={grid => void this.pictures.set(entry.key, grid)}
            />
          </View>
        ))}
        <View accessibilityRole="tablist" style={styles.switch}>
          {lists.map(([title, value]) => (
            <Touch
              key={value}
              role="tab"
              selected={list === value}
              onPress={() => this.setState({list: value})}
              style={s.flex1}
            >
              <Gradient colors={list === value ? s.themeColors : [s.colorW, s.colorW]} style={styles.half}>
                <Text style={[s.fs_14, s.fw_m, list === value ? s.c_w : s.c_6]}>{title}</Text>
              </Gradient>
            </Touch>
          ))}
        </View>
        {list === RECOMMENDED && categories.length > 0 && (
          <Tabs
            tabs={categories.map(({cat_name = ''}) => cat_name)}
            index={Math.max(
              0,
              categories.findIndex(({cat_id}) => String(cat_id) === category),
            )}
            repeats
            onChange={at => this.toCategory(String(categories[at]?.cat_id))}
            textColor={s.color3}
          />
        )}
      </View>
    );
  }

  /**
   * The frame does not scroll itself, as the list does. The category is blanked for past orders,
   * so the query stays the same whichever one was chosen.
   */
  render() {
    const {entries, list, category} = this.state;
    return (
      <FormFrame
        ref={this.form}
        scrolls={false}
        head={<NavBar title="商品信息" showRightTouch rightText="+添加商品" rightAction={this.add} />}
        foot={<BottomActionBar data={[{name: '确定', callback: this.save}]} />}
        {...this.waysBack}
      >
        <PagedList<Offer, Query, {on: boolean}>
          ref={this.list}
          load={this.load}
          query={{list, category: list === PAST ? '' : category}}
          keyOf={({id, material}) => `${id} ${material}`}
          rowState={offer => ({on: isTaken(entries, offer)})}
          renderRow={this.renderOffer}
          header={this.renderHead()}
          emptyText="暂无下单记录"
          columns={2}
          contentStyle={{paddingBottom: 16}}
        />
        <GoodsExampleModal ref={this.example} />
      </FormFrame>
    );
  }
}

/**
 * The padding equals the gap taken off in bringIntoView, so the first entry, at 12, scrolls to
 * exactly 0.
 */
const styles = StyleSheet.create({
  head: {padding: GAP, paddingBottom: 0, gap: GAP},
  switch: {...s.flexRow, ...s.bgc_w, height: 40, borderRadius: 20, overflow: 'hidden'},
  half: {...s.center, height: 40, borderRadius: 20},
});
