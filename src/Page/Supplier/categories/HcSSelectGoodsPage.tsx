/*
 * Lets a wholesaler pick the category of new goods and passes it on to the publishing form. On
 * arrival `gate` checks the shop's settings and leads to the first missing one, or closes the page
 * if the member declines. A city supplier sees one list of flower categories, others get tabs for
 * flowers and packing. The chosen category lives inside the lists, so `fillIn` and `search` reach
 * them through refs, while this page keeps the kind and the typed words.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {SearchField} from '../../../Component/SearchField';
import {TabPages} from '../../../Component/TabPages';
import {Tabs} from '../../../Component/Tabs';
import {Touch} from '../../../Component/Touch';
import {HcUserIdentify} from '../../../globals';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {CategoryType, type HcCategoryNode, kindOf} from '../goods/records';
import type {GoodsRoutes} from '../goods/routes';
import type {HcSupplierDetail} from '../settings/api';
import {isCitySupplier} from '../supplier';
import {HcSGoodsCategoryList} from './HcSGoodsCategoryList';
import {nameTopCategories, topCategories} from './topCategories';

interface State {
  tabs: HcCategoryNode[];
  /**
   * The open tab follows from this through `at`; no index is stored that could disagree with it.
   */
  kind: CategoryType;
  keywords: string;
}
/** What a shop needs before its goods can be ordered, in the order in which it is asked for. */
const setUp: {
  /**
   * The field of `supplier_info` that must be on for this step to count as done.
   */
  flag: keyof HcSupplierDetail;
  page: 'HcSStoreAddressPage' | 'HcSDeliveryOptionsPage' | 'HcSPackagFeeSettingsPage';
  text: string;
  /**
   * Asked of city suppliers alone; others skip the step.
   */
  isOfCity?: boolean;
}[] = [
  {
    flag: 'is_set_address',
    page: 'HcSStoreAddressPage',
    text: '完成店铺地址设置，即可发布管理商品，接取海量花材订单！',
    isOfCity: true,
  },
  {
    flag: 'is_open_delivery_config',
    page: 'HcSDeliveryOptionsPage',
    text: '完成并开启配送设置，即可发布管理商品，接取海量花材订单！',
  },
  {
    flag: 'is_set_package',
    page: 'HcSPackagFeeSettingsPage',
    text: '完成打包费设置，即可发布管理商品，接取海量花材订单！',
  },
];

/**
 * The first step of publishing goods: chooses their category. Wholesalers who have not set up the shop are led there
 * first.
 */
export default class HcSSelectGoodsPage extends Page<GoodsRoutes['HcSSelectGoodsPage'], State> {
  /** Read each time, for right after the start it is not known yet. */
  private get isOfCity() {
    return isCitySupplier();
  }
  /**
   * City suppliers start with flowers whatever `type` the route names, for they have no tabs to
   * switch with.
   */
  state: State = {
    tabs: topCategories,
    kind: this.isOfCity ? CategoryType.Flowers : kindOf(this.params.type),
    keywords: '',
  };
  /**
   * Place 0 is flowers and place 1 packing, as in `at` and `renderList`. A ref stays null until
   * its list is mounted.
   */
  private lists = [createRef<HcSGoodsCategoryList>(), createRef<HcSGoodsCategoryList>()] as const;

  /**
   * The tabs show the built-in top categories until `nameTopCategories` delivers its own.
   */
  componentDidMount() {
    void nameTopCategories(this, tabs => this.setState({tabs}));
    this.beginsWith(this.gate);
  }

  /** Leads to the first setting that is missing, and checks again when the member comes back. */
  private gate = async (): Promise<void> => {
    const {supplier_id = ''} = HcUserIdentify;
    const {ok, data} = await this.latest('gate', ask('hc_supplier_user_supplierDetail', {supplier_id}));
    // When the request fails nobody is sent to a setting, and the page stays open.
    if (!ok) return;
    // The first gap wins. If a city supplier lacks both address and packing fee, the address page
    // comes first; its callback runs `gate` again, which then finds the fee.
    const missing = setUp.find(
      ({flag, isOfCity}) => (!isOfCity || this.isOfCity) && !isOn(data?.supplier_info?.[flag]),
    );
    if (!missing) return;
    if (await this.confirm({title: '提示', text: missing.text, ok: '去开启'}))
      PushToPage(missing.page, {callback: () => void this.gate()});
    else this.close();
  };

  private at = (kind: CategoryType) => (kind === CategoryType.Packing ? 1 : 0);
  /**
   * Goes from place to category id to kind; a place without an id changes nothing.
   */
  private turn = (index: number) => {
    const {cate_id} = this.state.tabs[index] ?? {};
    if (cate_id) this.setState({kind: kindOf(cate_id)});
  };
  /**
   * Goes to both lists, so the words also hold after a change of tab; one not mounted is passed
   * over. Whitespace is removed throughout: 'red rose' is looked up as 'redrose'.
   */
  private search = (text = this.state.keywords) => {
    for (const list of this.lists) void list.current?._toSearch(text.replace(/\s/g, ''));
  };
  /**
   * Emptying the field ends the search at once, other words wait for submit. '' is passed
   * explicitly because `this.state.keywords` may still hold the old text here.
   */
  private type = (keywords: string) => {
    this.setState({keywords});
    if (!keywords) this.search('');
  };

  /**
   * `_getSelectData` gives {} when nothing is ticked or a search hides the ticked category, so a
   * choice out of sight can't be carried on to the form.
   */
  private fillIn = () => {
    const {kind, tabs} = this.state;
    const {currentCate, thirdCate} = this.lists[this.at(kind)]?.current?._getSelectData() ?? {};
    if (!thirdCate) return toast('请选择商品');
    const top = tabs.find(({cate_id}) => Number(cate_id) === kind);
    // `cate_name` is the path from the top, with absent names dropped: A, B and C give 'A>B>C',
    // without the top one 'B>C'. The last name alone also becomes the first `goods_name`.
    PushToPage('HcSPublishGoodsMainPage', {
      type: kind,
      cate_id: thirdCate.cate_id,
      cate_name: [top, currentCate, thirdCate].flatMap(each => each?.cate_name ?? []).join('>'),
      goods_name: thirdCate.cate_name,
      callback: () => void this.call('callback'),
    });
  };

  /**
   * Serves as a tab's page and, called with 0, as the city supplier's whole list. The list jumps
   * to `cateId` only if it reads as a number other than 0.
   */
  private renderList = (index: number) => (
    <HcSGoodsCategoryList
      ref={this.lists[index]}
      type={index ? CategoryType.Packing : CategoryType.Flowers}
      cateId={String(this.params.cate_id ?? '')}
    />
  );

  render() {
    const {tabs, kind, keywords} = this.state;
    // Two at most, since there are two lists to show.
    const titles = tabs.slice(0, 2).map(({cate_name}) => cate_name);
    const search = (
      <View style={styles.search}>
        <SearchField
          value={keywords}
          onChange={this.type}
          onSubmit={() => this.search()}
          placeholder="请输入关键字进行搜索"
        />
        <Touch onPress={() => this.search()} style={[s.center, s.minH, s.ph_8]}>
          <Text style={[s.fs_14, this.theme.c_t]}>搜索</Text>
        </Touch>
      </View>
    );
    // The same search row stands directly above the single list or inside the bar of the tabs.
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="选择分类" lineColor={s.colorClear} />
        {this.isOfCity ? (
          <>
            {search}
            {this.renderList(0)}
          </>
        ) : (
          <TabPages
            titles={titles}
            index={this.at(kind)}
            onChange={this.turn}
            lazy
            bar={
              <>
                <Tabs tabs={titles} index={this.at(kind)} onChange={this.turn} isEven style={s.bgc_w} />
                {search}
              </>
            }
            renderPage={this.renderList}
          />
        )}
        <BottomActionBar
          data={[{name: `去填写${kind === CategoryType.Flowers ? '花材' : '耗材'}信息`, callback: this.fillIn}]}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  search: {...s.flexRow, ...s.aCenter, ...s.bgc_w, gap: 4, paddingLeft: 12, paddingRight: 4, paddingVertical: 6},
});
