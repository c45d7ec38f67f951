/*
 * Shows, page by page, the shops that the user has stopped trading with, and lets a shop be taken
 * off that list or another be added. `PagedList` holds the loaded rows; the page itself keeps no
 * copy and reaches the list through a ref when something has changed. Taking a shop off goes
 * through `write`, which asks first and then has the list read again. Adding happens on another
 * page, which receives `reload` as its callback.
 */
import {Lightbulb, X} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

/**
 * A shop as the platform lists it. Any field may be missing, so the page has a substitute where it
 * matters: `nameOf` for the names and a picture with a text for a missing reason.
 */
export interface NotCooperativeStore {
  member_id?: string;
  store_id?: string;
  store_id_new?: string;
  store_label?: string;
  store_name?: string;
  member_name?: string;
  black_time?: string;
  black_reason?: string;
}
/**
 * Uses `||` and not `??`, so an empty `store_name` also falls through to `member_name`, and two
 * empty names give the dashes.
 */
const nameOf = ({store_name, member_name}: NotCooperativeStore) => store_name || member_name || '-- --';

/** Shops that one does not trade with: neither takes the other's orders. */
export default class NotCooperativeStorePage extends Page<object, {isShow: boolean}> {
  /**
   * Kept in the page's state alone: a closed tip stays closed while this page lives and is back
   * when the page is opened anew.
   */
  state = {isShow: true};
  /**
   * Null until the list is mounted and again after it is gone, hence the `?.` wherever it is used.
   */
  private list = createRef<PagedList<NotCooperativeStore>>();

  private load = (page: number) => ask('store_not_cooperative_list', {page});
  /**
   * An arrow function held in a field, because `FindShopPage` calls it later without this page as
   * its receiver.
   */
  private reload = () => this.list.current?.reload();

  /**
   * Asks with the shop's name in the question, then sends its `member_id` as `store_member_id`.
   * This is the same id that serves as the row's key, not one of the store ids used for
   * navigation.
   */
  private remove = (store: NotCooperativeStore) =>
    this.write({
      path: 'store_not_cooperative_cancel',
      params: {store_member_id: store.member_id ?? ''},
      question: {
        title: '取消不合作店铺',
        ok: '确认',
        text: (
          <Text>
            您确定要将“<Text style={{color: s.colorLink}}>{nameOf(store)}</Text>”取消不合作吗？
          </Text>
        ),
      },
      says: () => '已取消不合作店铺',
      fails: '操作失败',
      // The row is not removed here; it disappears because the list is read again and the platform
      // no longer returns it.
      reload: () => this.list.current?.readAgain(),
    });

  /**
   * Draws one shop. The row as a whole opens the shop's page, while the two inner touches take it
   * off the list and show the reason. A shop without `store_id` gets no press action of its own,
   * but its inner touches still work.
   */
  private row = (store: NotCooperativeStore) => (
    <Touch
      card
      style={[s.flexRow, s.aCenter, s.gap_12, s.bgc_w, s.border_b, styles.row]}
      onPress={store.store_id ? () => PushToPage('ShopDetailPage', {store_id: store.store_id_new}) : undefined}
    >
      <PlaceholderImage url={store.store_label} style={styles.picture} />
      <View style={[s.flex1, s.gap_8]}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.fw_b, s.c_3]}>
            {nameOf(store)}
          </Text>
          <Touch hitSlop={8} onPress={() => this.remove(store)}>
            <Text style={styles.tag}>取消不合作</Text>
          </Touch>
        </View>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <Text numberOfLines={1} style={[s.flex1, s.fs_11, s.c_6]}>
            添加不合作时间：{store.black_time}
          </Text>
          <Touch
            style={[s.flexRow, s.aCenter]}
            hitSlop={8}
            onPress={() => void this.tell({title: '', more: <Reason store={store} />})}
          >
            <Lightbulb size={13} color="#FFB020" />
            <Text style={[s.fs_12, s.c_6]}>查看原因</Text>
          </Touch>
        </View>
      </View>
    </Touch>
  );

  render() {
    const {isShow} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="不合作店铺管理" />
        {isShow && (
          <View style={[s.flexRow, s.gap_8, styles.tip]}>
            <Text style={[s.flex1, s.fs_12, styles.tipText]}>
              您可以随时将信誉不好的商家加入不合作，加入后商家将无法接您的任何订单，已被加入不合作的商家如需解除，点击“取消不合作”按钮即可。
            </Text>
            <Touch label="关闭提示" hitSlop={12} onPress={() => this.setState({isShow: false})}>
              <X size={15} color="#B07A1E" />
            </Touch>
          </View>
        )}
        <PagedList
          ref={this.list}
          load={this.load}
          size={10}
          keyOf={({member_id}) => member_id}
          renderRow={this.row}
          empty={<Empty />}
          renderEnd={() => null}
        />
        <BottomActionBar
          data={[
            {
              name: '添加不合作店铺',
              // The flag tells the search page that it was opened to add a shop to this list, and
              // the callback lets it refresh the list below it.
              callback: () => PushToPage('FindShopPage', {isAddNotCoop: '1', callback: this.reload}),
            },
          ]}
        />
      </View>
    );
  }
}

/**
 * The content of the dialog behind 查看原因. Both branches use the same box height, so the dialog is
 * equally tall with and without a reason, and a long reason scrolls inside the box.
 */
const Reason = ({store}: {store: NotCooperativeStore}) => (
  <>
    <Text style={[s.fs_13, s.c_6]}>添加不合作时间：{store.black_time}</Text>
    <Text style={[s.fs_13, s.c_6, s.mt_12, s.mb_8]}>不合作原因：</Text>
    {store.black_reason ? (
      <ScrollView style={styles.reason}>
        <Text style={[s.fs_14, s.c_3, {lineHeight: 21}]}>{store.black_reason}</Text>
      </ScrollView>
    ) : (
      <View style={[s.center, styles.reason]}>
        <Image source={{uri: imageUrl('no_data.png')}} style={{width: 100, height: 80}} />
        <Text style={[s.fs_13, s.c_9]}>无不合作原因哦~</Text>
      </View>
    )}
  </>
);

/**
 * Stands in for the rows when there are none, and explains that the block works in both
 * directions.
 */
const Empty = () => (
  <View style={[s.aCenter, {paddingTop: 90, paddingHorizontal: 40}]}>
    <Image source={{uri: imageUrl('no_data.png')}} style={{width: 160, height: 130}} />
    <Text style={[s.fs_15, s.c_3, s.mt_12]}>暂无不合作的店铺</Text>
    <Text style={[s.fs_12, s.c_9, s.ta_c, s.mt_8, {lineHeight: 18}]}>
      不合作的店铺不能接收您发布的订单，并且您也不能接收对方的订单
    </Text>
  </View>
);

/**
 * The height of `reason` follows the screen width: 170 on a screen 375 wide, 340 on one 750 wide.
 * Rows have a fixed height of 84, which is why the name and the time are each cut to one line.
 */
const styles = StyleSheet.create({
  tip: {backgroundColor: '#FFF6E8', padding: 12},
  tipText: {color: '#B07A1E', lineHeight: 18},
  row: {height: 84, paddingHorizontal: 15},
  picture: {width: 50, height: 50, borderRadius: 25},
  tag: {
    ...s.fs_11,
    color: s.colorLink,
    borderWidth: 0.5,
    borderColor: s.colorLink,
    borderRadius: 10,
    paddingHorizontal: 8,
    paddingVertical: 3,
  },
  reason: {height: (s.SCREEN_WIDTH * 170) / 375, backgroundColor: s.colorBg, borderRadius: 6, padding: 10},
});
