/*
 * Draws one purchase need as a card and leads on from it: a tap on the card opens the offer page,
 * a tap on the address or a known distance opens the map. The need comes in whole through the
 * props; the card itself keeps only whether its goods are unfolded. What happens after an offer
 * reaches the list through the refresh callback given to the offer page, not through this card's
 * state.
 */
import {ChevronDown, Clock3} from 'lucide-react-native';
import {useState} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {useDialogs} from '../../../Component/Acting';
import {Gradient} from '../../../Component/Gradient';
import {DeliveryWhen} from '../../../Component/orders/DeliveryWhen';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {hasShop} from '../../../globals';
import {imageUrl, zq_image_default_url} from '../../../host/images';
import {gradeWithSize} from '../../../model/flowerGrade';
import {PushToPage} from '../../../navigation';
import type {Question} from '../../../services/appDialog';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {OrderPageType} from '../codes';
import {refreshPool} from '../events';
import type {PoolAreaFilter, PoolPurchaseNeed, PurchaseGoods} from '../records';
import {AddressLine} from './AddressLine';
import {PoolDistanceLabel} from './PoolDistanceLabel';
import {useMultiple} from './scale';

/**
 * Rows shown while the list is folded. The same number decides whether the fold button appears and
 * what it counts: five goods give two rows and "展开3个商品", while two goods give no button.
 */
const SHOWN = 2;

interface Props {
  item: PoolPurchaseNeed;
  /**
   * Only city.area_id is read here, to choose which area fields of the need are shown.
   */
  cityInfo?: PoolAreaFilter | null;
  localPermission?: boolean;
  showLocalModal?: () => void;
  showStoreLocalErrModal?: () => void;
  /**
   * Without it the address line leaves out its navigation button.
   */
  toNavi?: () => void;
}

/** A need for flower material among the orders: whoever has it can quote in the mall. */
export const HcPurchaseNeedCard = ({
  item,
  cityInfo,
  localPermission,
  showLocalModal,
  showStoreLocalErrModal,
  toNavi,
}: Props) => {
  // Read from the store rather than from a prop, so a change of login redraws the card. The
  // distance needs both a login and a shop, as it is measured from the shop.
  const loginState = useStore(({user}) => user.loginState);
  const m = useMultiple();
  // Kept per card, so a card that is mounted anew starts folded.
  const [isOpen, setIsOpen] = useState(false);
  const {tell} = useDialogs();
  // A need without a list counts as empty, which keeps slice and length below from failing.
  const goods = item.goods_list ?? [];
  // With a city chosen, the narrower area_name is preferred and city_name is the fallback;
  // otherwise area_info is shown. It may stay undefined: the address below turns that into an
  // empty text and trims the space left over.
  const area = cityInfo?.city?.area_id ? item.area_name || item.city_name || '' : item.area_info;

  // Missing ids go out as empty strings. The green "前往报价" label has no handler of its own; a tap
  // on it counts as a tap on the card and ends here.
  const offer = () =>
    PushToPage('HcPurchaseNeedOfferPage', {
      order_id: item.order_id || '',
      bidding_id: item.bidding_id || '',
      bidding_bt_type: item.bidding_bt_type || '',
      // Handed over for the offer page to call. It refreshes the Normal pool, whichever list shows
      // the card.
      callback: () => refreshPool(OrderPageType.Normal),
    });
  // Passes the whole need, with a flag that tells the map page it is not an ordinary order.
  const toMap = () => PushToPage('OrderAddressMapPage', {isHcPurchaseRequire: true, order: item});

  // The two pictures come first so that the texts are drawn over them. The state badge is 84 wide
  // and sits at the card's right edge; the time row keeps 84 free inside the card's padding of 12,
  // so a long date ends 12 before the badge.
  return (
    <Touch card onPress={offer} style={[styles.card, s.bgc_w, s.shadow, s.gap_8]}>
      <Image
        source={{uri: imageUrl('zq_waitReceiveOrderList/WaitReceiveOrders_Hc_Order_Bg.jpg')}}
        style={[s.fill, {opacity: 0.08}]}
      />
      <Image
        source={{uri: imageUrl('zq_waitReceiveOrderList/WaitReceiveOrders_Hc_Order_State_Offer.png')}}
        resizeMode="contain"
        style={styles.state}
      />
      <View style={[s.flexRow, s.aCenter, s.gap_4, {paddingRight: 84}]}>
        <Clock3 size={14 * m} color={s.color3} />
        <Text numberOfLines={1} style={[s.c_3, s.fw_m, {fontSize: 15 * m}]}>
          <DeliveryWhen date={item.expect_receiving_time_date} /> 送达
        </Text>
      </View>
      <AddressLine
        address={`${area ?? ''} ${item.address_info ?? ''}`.trim()}
        multiple={m}
        toNavi={toNavi}
        onPress={toMap}
        style={{backgroundColor: '#FFFFFFB3'}}
      >
        {loginState && hasShop() && (
          <PoolDistanceLabel
            item={item}
            isHcPurchaseRequireOrder
            localPermission={localPermission}
            showLocalModal={showLocalModal}
            showStoreLocalErrModal={showStoreLocalErrModal}
            toDetail={toMap}
          />
        )}
      </AddressLine>
      <View style={[s.bgc_bg, styles.goods]}>
        {(isOpen ? goods : goods.slice(0, SHOWN)).map((each, at) => (
          <GoodsRow key={at} goods={each} />
        ))}
        {goods.length > SHOWN && (
          <Touch
            quick
            onPress={() => setIsOpen(!isOpen)}
            hitSlop={6}
            style={[s.flexRow, s.center, s.gap_4, {height: 26}]}
          >
            <Text style={[s.fs_12, s.c_9]}>
              {isOpen ? '收起' : '展开'}
              {goods.length - SHOWN}个商品
            </Text>
            <ChevronDown size={12} color={s.color9} style={isOpen && {transform: [{rotate: '180deg'}]}} />
          </Touch>
        )}
      </View>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Touch onPress={() => void tell(RULES)} hitSlop={8} style={s.flex1}>
          <Text style={[s.fs_12, {color: s.colorHcTheme}]}>
            *此订单为花材需求订单<Text style={{color: s.colorLink}}> 了解此功能&gt;</Text>
          </Text>
        </Touch>
        <Gradient colors={[s.colorHcTheme, '#0BB852']} style={[s.center, styles.offer]}>
          <Text style={[s.fs_14, s.fw_m, s.c_w]}>前往报价</Text>
        </Gradient>
      </View>
    </Touch>
  );
};

/**
 * Stands below the component because it is read only on a tap, when the module has long been
 * evaluated.
 */
const RULES: Question = {
  title: '花材需求订单',
  align: 'left',
  text: '附近有买家正在求购花材。如果您的店里有合适的花材，可以点击“前往报价”给出价格；买家选中您的报价后，您按约定时间送达即可。',
};

/**
 * The name takes the width that is left, the grade at most 120, and the number a fixed 60 aligned
 * right, so the numbers of all rows stand in one column. These texts don't grow with the row's
 * multiple.
 */
const GoodsRow = ({goods}: {goods: PurchaseGoods}) => (
  <View style={[s.flexRow, s.aCenter, s.gap_8, {minHeight: 30}]}>
    <PlaceholderImage
      url={goods.goods_image_url || zq_image_default_url}
      style={{width: 22, height: 22, borderRadius: 4}}
    />
    <Text numberOfLines={1} style={[s.flex1, s.fs_13, s.c_3]}>
      {goods.goods_name}
    </Text>
    <Text numberOfLines={1} style={[s.fs_12, s.c_6, {maxWidth: 120}]}>
      {gradeWithSize(goods)}
    </Text>
    <Text numberOfLines={1} style={[s.fs_13, s.c_3, s.ta_r, {width: 60}]}>
      {goods.goods_number}扎
    </Text>
  </View>
);

/**
 * overflow cuts the background picture off at the rounded corners; without it the picture's square
 * corners would show.
 */
const styles = StyleSheet.create({
  card: {marginHorizontal: 8, marginTop: 8, borderRadius: 10, padding: 12, overflow: 'hidden'},
  state: {position: 'absolute', right: 0, top: 5, width: 84, height: 27},
  goods: {borderRadius: 8, paddingHorizontal: 8, paddingVertical: 4},
  offer: {width: 90, height: 32, borderRadius: 16},
});
