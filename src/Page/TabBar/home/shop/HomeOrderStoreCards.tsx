/*
 * Draws two cards of equal height side by side: a carousel of the latest orders, which leads to
 * the pool, and a summary of the member's micro-store. Orders and store data come from two hooks,
 * and both cards share one frame. When there are no orders the store card has the row to itself.
 * Narrow screens and large system fonts lose the secondary words, which `useRoom` decides for the
 * frame and the order rows alike.
 */
import {ChevronRight, ClipboardList, type LucideIcon, Package, UsersRound} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Image, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {BannerSwiper} from '../../../../Component/BannerSwiper';
import {Gradient} from '../../../../Component/Gradient';
import {Touch} from '../../../../Component/Touch';
import {imageUrl, zq_image_default_url} from '../../../../host/images';
import type {LatestOrder} from '../../../../model/home';
import {TEXT_NK} from '../../../../model/names';
import {needLogin, PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {chunkArray, isOn} from '../../../../util';
import {latestPrice, useLatestOrders} from './latestOrders';
import {useMicroStore} from './microStore';

/**
 * Tied to the card's fixed height; see the sum at the styles.
 */
const ROWS = 3;

interface CardProps {
  title: string;
  more: string;
  colour: string;
  onPress: () => void;
  children: ReactNode;
}
/** The smallest phones, and large text, have room only for what matters. */
const useRoom = () => {
  const {width, fontScale} = useWindowDimensions();
  // Dividing by the font scale measures the width in terms of the text it must hold. A width of
  // 390 has room at scale 1, but at 1.2 it counts as 325 and has not. The hook follows changes of
  // window size and font scale while the screen is open.
  return width / fontScale > 350;
};

/**
 * `flex1` shares the row equally, so a card that stands alone fills it. Without room the words
 * beside the title go, while the arrow stays as a sign that the card can be pressed.
 */
const Card = ({title, more, colour, onPress, children}: CardProps) => {
  const hasRoom = useRoom();
  return (
    <Touch onPress={onPress} style={s.flex1}>
      <Gradient colors={[colour, s.colorW]} angle={180} style={styles.card}>
        <View style={[s.flexRow, s.aCenter, s.between, s.gap_4, {height: 36}]}>
          <Text numberOfLines={1} style={[s.fs_15, s.fw_b, s.c_3, {flexShrink: 1}]}>
            {title}
          </Text>
          <View style={[s.flexRow, s.aCenter]}>
            {hasRoom && <Text style={[s.fs_11, s.c_9]}>{more}</Text>}
            <ChevronRight size={11} color={s.color9} />
          </View>
        </View>
        {children}
      </Gradient>
    </Touch>
  );
};

/**
 * Without room the time is left out and the price stays. An order without a time is shown as
 * having just been taken.
 */
const OrderRow = ({goods_thumb, goods_material_short, order_amount, accept_time}: LatestOrder) => {
  const hasRoom = useRoom();
  return (
    <View style={[s.flexRow, s.aCenter, styles.row]}>
      <Image source={{uri: goods_thumb || zq_image_default_url}} style={styles.thumb} />
      <View style={s.flex1}>
        <Text numberOfLines={1} style={[s.fs_12, s.c_3]}>
          {goods_material_short}
        </Text>
        <View style={[s.flexRow, s.between, s.gap_4]}>
          <Text style={[s.fs_12, s.fw_m, s.c_t]}>{latestPrice(order_amount)}</Text>
          {hasRoom && <Text style={[s.fs_11, s.c_6]}>{accept_time || '刚刚'}</Text>}
        </View>
      </View>
    </View>
  );
};

/**
 * `count` is a finished text, so the caller decides how an unknown number looks.
 */
const Figure = ({Icon, name, count}: {Icon: LucideIcon; name: string; count: string}) => (
  <View style={[s.flexRow, s.aCenter, s.gap_8, {height: 30}]}>
    <Icon size={16} color="#E09A3C" />
    <Text style={[s.flex1, s.fs_12, s.c_6]}>{name}</Text>
    <Text style={[s.fs_13, s.fw_b, s.c_3]}>{count}</Text>
  </View>
);

/**
 * Keyed by the status as text. Each entry holds the label and the colour shared by the dot, the
 * words and the tinted background.
 */
const states: Record<string, [text: string, colour: string]> = {1: ['营业中', '#2FA866'], 2: ['休息中', s.colorTheme]};
const StoreState = ({status}: {status: unknown}) => {
  // A missing, zero or unreadable status draws nothing at all.
  if (!(Number(status) > 0)) return null;
  // Going through `Number` makes 1 and "1" find the same entry. A positive status without an
  // entry, such as 3, gives the dot in the theme colour and no words. The two digits appended to
  // the colour below set its opacity, so each colour must be written with six hex digits.
  const [text, colour] = states[String(Number(status))] ?? ['', s.colorTheme];
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_4, styles.state, {backgroundColor: `${colour}14`}]}>
      <View style={{width: 5, height: 5, borderRadius: 3, backgroundColor: colour}} />
      {!!text && <Text style={[s.fs_11, {color: colour}]}>{text}</Text>}
    </View>
  );
};

/** The latest orders, into the pool; beside them the member's micro-store. */
export const HomeOrderStoreCards = () => {
  const {isLogin, isKnown, store, name, logo, open} = useMicroStore();
  const orders = useLatestOrders();
  // Separates "not known yet" from "none": a member whose store data has not arrived sees "--",
  // while a missing count in known data becomes "0". A visitor has nothing to wait for and sees
  // "0" as well.
  const figure = (count?: string | number) => (isLogin && !isKnown ? '--' : String(count || 0));
  // Chooses between two badge pictures by `vip_status`. It is computed for visitors too, but drawn
  // for members only.
  const badge = isOn(store.vip_status) ? 'zq_home/home_nkstore_icon.png' : 'zq_home/home_nkstore_icon_pt.png';
  return (
    <View style={[s.flexRow, s.gap_8, styles.cards]}>
      {orders.length > 0 && (
        <Card
          title="接鲜花订单"
          more="去接单赚钱"
          colour="#FFE9EA"
          onPress={() => PushToPage('WaitReceiveOrdersTabPage', {isChildPage: true})}
        >
          <BannerSwiper autoplay autoplayTimeout={6} showsPagination={false} containerStyle={s.flex1}>
            {chunkArray(orders, ROWS).map((page, index) => (
              <View key={index} style={s.flex1}>
                {page.map((row, at) => (
                  <OrderRow key={at} {...row} />
                ))}
              </View>
            ))}
          </BannerSwiper>
        </Card>
      )}
      <Card title={TEXT_NK} more="进店管理" colour="#FFF3DF" onPress={() => needLogin() && open()}>
        <View style={[s.flexRow, s.aCenter, s.gap_8, {height: 44}]}>
          <Image source={logo} style={styles.logo} />
          <View style={[s.flex1, {gap: 4}]}>
            <Text numberOfLines={1} style={[s.fs_13, s.fw_m, s.c_3]}>
              {name}
            </Text>
            {isLogin && (
              <View style={[s.flexRow, s.aCenter, s.gap_4]}>
                <Image source={{uri: imageUrl(badge)}} resizeMode="contain" style={styles.badge} />
                <StoreState status={store.business_status} />
              </View>
            )}
          </View>
        </View>
        <Figure Icon={ClipboardList} name="进行中订单" count={figure(store.afoot_count)} />
        <Figure Icon={Package} name="在售商品" count={figure(store.sale_goods_count)} />
        <Figure Icon={UsersRound} name="我的客户" count={figure(store.custom_count)} />
      </Card>
    </View>
  );
};

/**
 * The heights add up: 190 less the padding of 6 and 10 and the heading of 36 leaves 138, exactly
 * three rows of 46. The store card needs 44 + 3 × 30 = 134. As `overflow` is hidden, a taller row
 * or a fourth one would be cut off, so change `ROWS`, the row height and the card height together.
 */
const styles = StyleSheet.create({
  cards: {marginTop: 10, marginHorizontal: 10},
  card: {...s.radius, height: 190, paddingHorizontal: 9, paddingBottom: 10, paddingTop: 6, overflow: 'hidden'},
  row: {height: 46, gap: 6},
  thumb: {width: 33, height: 33, borderRadius: 5, backgroundColor: '#F2F2F4'},
  logo: {width: 38, height: 38, borderRadius: 19},
  // On the smallest phones it leaves its room to whether the store is open.
  badge: {width: 38, height: 14, flexShrink: 1},
  state: {height: 16, paddingHorizontal: 5, borderRadius: 8},
});
