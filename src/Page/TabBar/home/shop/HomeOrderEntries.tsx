/*
 * Draws the large cards with which a shop starts its main work. Releasing shops get cards for
 * finding a shop and placing an order, receiving shops get cards for the order pool and their own
 * orders. Both views choose from fixed `Entry` objects according to the rights of the account and
 * hand the result to `Entries`, which adapts the layout to the number of cards.
 */
import {memo} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../../Component/Gradient';
import {Touch} from '../../../../Component/Touch';
import {useAccountRights} from '../../../../Component/useAccountRights';
import {imageUrl} from '../../../../host/images';
import {PushToPage} from '../../../../navigation';
import {useStore} from '../../../../store';
import * as s from '../../../../style';
import {isOn, recordsIn} from '../../../../util';
import {toReceiveOrder} from '../../../../webProjects';
import type {SectionProps} from '../sectionTypes';

export const OrderEntryType = {
  FindStore: 'FindStore',
  PlaceOrder: 'PlaceOrder',
  CameraPlaceOrder: 'CameraPlaceOrder',
} as const;

/**
 * `title` also serves as the React key in `Entries`, so two cards in one row must not share it.
 */
interface Entry {
  title: string;
  text: string;
  picture: string;
  colours: [string, string];
  open: () => void;
}
/**
 * Typed by the keys of `OrderEntryType`, so a new key there does not compile until it has a card
 * here.
 */
const releasing: Record<keyof typeof OrderEntryType, Entry> = {
  FindStore: {
    title: '找花店',
    text: '全国50W+花店',
    picture: 'zq_home/ZqHome_FindStore.png',
    colours: ['#FEF6F6', '#FDE9E7'],
    open: () => PushToPage('FindShopPage'),
  },
  PlaceOrder: {
    title: '下订单',
    text: '花店最快1秒接单',
    picture: 'zq_home/ZqHome_PlaceOrder.png',
    colours: ['#F0F8FF', '#D5EAFF'],
    open: () => PushToPage('PlaceOrderPage'),
  },
  CameraPlaceOrder: {
    title: '拍照下单',
    text: 'AI识别订单信息',
    picture: 'zq_home/ZqHome_CameraPlaceOrder.png',
    colours: ['#F0FCFA', '#DBFEF7'],
    // Opens the same page as the card for placing an order; the parameter alone tells them apart.
    open: () => PushToPage('PlaceOrderPage', {isToAi: '1'}),
  },
};

/** Two or three large cards in a row; with three their pictures stand over the corner. */
const Entries = ({entries}: {entries: Entry[]}) => {
  // One or two cards keep the picture beside the words. With three, the type is smaller, the title
  // no longer grows with the system's font size, and the picture leaves the row's flow so that the
  // words get the full width.
  const isNarrow = entries.length > 2;
  return (
    <View style={[s.flexRow, styles.row]}>
      {entries.map(({title, text, picture, colours, open}) => (
        <Touch key={title} onPress={open} style={s.flex1}>
          <Gradient colors={colours} style={[s.flexRow, s.aCenter, s.between, styles.card, isNarrow && styles.narrow]}>
            <View style={{flexShrink: 1}}>
              <Text
                maxFontSizeMultiplier={isNarrow ? 1 : s.BAR_GROWTH}
                style={[isNarrow ? s.fs_15 : s.fs_16, s.fw_b, s.c_3]}
              >
                {title}
              </Text>
              <Text style={[isNarrow ? s.fs_11 : s.fs_12, s.c_6, {marginTop: 3}]}>{text}</Text>
            </View>
            <Image source={{uri: imageUrl(picture)}} style={[styles.picture, isNarrow && styles.corner]} />
          </Gradient>
        </Touch>
      ))}
    </View>
  );
};

/** Where a releasing shop begins an order. */
export const HomeOrderEntries = memo(({home}: SectionProps) => {
  const withPhoto = useStore(({zqData}) => isOn(zqData.aiKeyData.is_open));
  // Without the right to open the order page just the card for finding a shop remains. The photo
  // card goes too, even when the photo service is on, because it leads to that same page.
  const {mayOpen} = useAccountRights();
  const {FindStore, PlaceOrder, CameraPlaceOrder} = releasing;
  // When the home has adverts, the background runs from white into the page colour below them.
  // Without adverts it is transparent.
  const joinsBanner = recordsIn(home.adv).length > 0;
  return (
    <Gradient colors={joinsBanner ? [s.colorW, s.colorBg] : [s.colorClear, s.colorClear]} angle={180}>
      <Entries
        entries={
          mayOpen('PlaceOrderPage') ? [FindStore, PlaceOrder, ...(withPhoto ? [CameraPlaceOrder] : [])] : [FindStore]
        }
      />
    </Gradient>
  );
});

const pool: Entry = {
  title: '去接单',
  text: '附近新订单等您接',
  picture: 'zq_home/ZqHome_ReceiveOrder.png',
  colours: ['#FFF1F0', '#FFDBD8'],
  open: toReceiveOrder,
};
const own: Entry = {
  title: '我的接单',
  text: '制作、配送、完成',
  picture: 'zq_home/ZqHome_OrderTruck.png',
  colours: ['#FFF8EC', '#FFEBCB'],
  open: () => PushToPage('OrderListMainPage', {isMustLogin: '1'}),
};
/** Where a receiving shop goes for work: the pool, and the orders it has taken. */
export const HomeReceiveEntries = memo(() => {
  // An account without the seller right still sees the pool, but not the card for orders it has
  // taken.
  const {haveLimit} = useAccountRights();
  return <Entries entries={haveLimit('seller') ? [pool, own] : [pool]} />;
});

/** The smallest phones need the room for the words. */
const CORNER = s.SCREEN_WIDTH < 350 ? 26 : 34;
/**
 * `corner` comes after `picture` in the style list and so overrides its size of 40: the picture
 * measures 26 on a width of 320 and 34 on 375. Its negative offsets let it stand out over the
 * card's edge.
 */
const styles = StyleSheet.create({
  row: {paddingHorizontal: 10, paddingTop: 10, gap: 10},
  card: {flexGrow: 1, minHeight: 66, borderRadius: 10, paddingHorizontal: 12, paddingVertical: 6},
  picture: {width: 40, height: 40},
  narrow: {paddingHorizontal: 7},
  corner: {position: 'absolute', right: -2, top: -8, width: CORNER, height: CORNER},
});
