/*
 * Lists the member's academy orders under three tabs. Each tab draws its own list, which asks the
 * same request with a different status, and each row leads to the page of what was bought. The tab
 * titles and the lists are matched by position alone.
 */
import {StyleSheet, Text, View} from 'react-native';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {TabScreen} from '../../../Component/TabScreen';
import {Touch} from '../../../Component/Touch';
import {GoodsType} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {SwipeRefreshList} from '../SwipeRefreshList';
import type {AcademyOrder} from './api';

/**
 * Sent to the servers as `status`, so these strings must stay as the request expects them.
 */
const HyOrderType = {All: '0', Group: '1', Complete: '2'} as const;
const tabs = [
  {title: '全部', status: HyOrderType.All},
  {title: '拼团中', status: HyOrderType.Group},
  {title: '已完成', status: HyOrderType.Complete},
];

/** Where the things that were bought are. */
const opens: Record<string, (id?: string) => void> = {
  // Each page takes the id under its own parameter name. The entries for the VIP card and for the
  // class ignore the id, as their pages are opened without one.
  [GoodsType.VIDEO_LESSON]: id => PushToPage('ZurIvLessonDetailPage', {id}),
  [GoodsType.COLLECTION_LESSON]: id => PushToPage('ZurIvCollectLessonDetailPage', {collection_id: id}),
  [GoodsType.TOPIC_LESSON]: id => PushToPage('ZurIvTopicDetailPage', {topic_id: id}),
  [GoodsType.ACTIVE_LESSON]: id => PushToPage('ZurIvLessonActivityPage', {id}),
  [GoodsType.VIP_FEE]: () => PushToPage('ZurIvVipOpenPage'),
  [GoodsType.VIP_FEE_99]: () => PushToPage('ZurIvVipOpenPage'),
  [GoodsType.HY_RECRUIT]: () => PushToPage('ZurIvMyRegistrationPage'),
};

/**
 * A type without an entry in `opens` gives undefined, and the optional call then makes the tap do
 * nothing instead of throwing.
 */
const drawOrder = ({goods_type, id, title, img, amount, add_time}: AcademyOrder) => (
  <Touch onPress={() => opens[String(goods_type)]?.(id)} style={styles.row}>
    <PlaceholderImage url={img} style={styles.picture} />
    <View style={[s.flex1, s.between]}>
      <Text numberOfLines={2} style={[s.fs_14, s.c_3, {lineHeight: 20}]}>
        {title}
      </Text>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text style={[s.fs_12, s.c_6]}>{add_time}</Text>
        <Text style={[s.fs_15, s.fw_m, s.c_t]}>￥{amount}</Text>
      </View>
    </View>
  </Touch>
);
/**
 * `index` is the place in `tabs`, so 1 asks for status '1'. Titles come from the same array, which
 * keeps both in step when tabs are moved.
 */
const drawTab = (index: number) => (
  <SwipeRefreshList
    url="hy_order_getList"
    params={{status: tabs[index]!.status}}
    keyOf={({order_id}) => order_id}
    renderRow={drawOrder}
    empty={<EmptyDataView hideBtn promptText="暂无订单" />}
  />
);

/** What the member has bought in the academy. */
export default function ZurIvMyOrderPage() {
  return <TabScreen title="我的订单" tabs={tabs.map(({title}) => title)} renderPage={drawTab} />;
}

const styles = StyleSheet.create({
  row: {...s.bgc_w, ...s.flexRow, gap: 10, margin: 12, marginBottom: 0, padding: 12, borderRadius: 10},
  picture: {width: 110, height: 72, borderRadius: 8},
});
