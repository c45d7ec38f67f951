/*
 * Draws the management card of the member's micro-store: who it is, whether it is open, what it
 * sold today and a row of tools. Presses on the buttons and tools go through one function, `act`,
 * which turns an action into a store page, a preview or a share. `StoreRow` receives that function
 * and reads the store from the same hook as the card. On a home the card has side margins and
 * leaves out the service fee; elsewhere it has a shadow and may show the fee. For a visitor a
 * transparent layer covers the card and turns a press into a login.
 */
import {Clock} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {BadgeView} from '../../../../Component/BadgeView';
import {Gradient} from '../../../../Component/Gradient';
import {Touch} from '../../../../Component/Touch';
import {imageUrl, zq_image_default_url} from '../../../../host/images';
import {NativeApi} from '../../../../host/NativeApi';
import {MINI_PROGRAM_MICRO, zq_web_url} from '../../../../host/settings';
import {TEXT_NK} from '../../../../model/names';
import {haveLimit} from '../../../../navigation';
import {useStore} from '../../../../store';
import * as s from '../../../../style';
import {isOn, linkValue} from '../../../../util';
import {app_to_share_nk_store_url, NKPagePath, PushToNKCustomer} from '../../../../webProjects';
import {useMicroStore} from './microStore';

/**
 * `as const` keeps the exact texts as types, from which `Action` is derived. A value added here
 * becomes a valid action without further typing.
 */
export const NkStoreToolAction = {
  ORDER: 'order_manage',
  GOODS: 'goods_manage',
  DATA: 'store_data',
  CUSTOMER: 'customer_manage',
  MORE: 'store_more',
  PREVIEW: 'store_preview',
  SHARE: 'store_share',
} as const;
type Action = (typeof NkStoreToolAction)[keyof typeof NkStoreToolAction];

/** State of the micro-store's service fee. */
export const NkStoreFeeState = {OPEN: '0', NORMAL: '1', EXPIRED: '2', WILL_EXPIRED: '3'} as const;
/**
 * Looked up by `vip_status`. The first text describes the state, the second labels the way to act
 * on it and also decides whether the strip can be pressed.
 */
const fees: Record<string, [text: string, link: string]> = {
  [NkStoreFeeState.OPEN]: ['开通服务，解锁全部营销功能', '去开通'],
  [NkStoreFeeState.NORMAL]: ['服务使用中', ''],
  [NkStoreFeeState.EXPIRED]: ['服务已到期，续费后恢复全部功能', '去续费'],
  [NkStoreFeeState.WILL_EXPIRED]: ['服务即将到期，请及时续费', '去续费'],
};

const {ORDER, GOODS, DATA, CUSTOMER, MORE, PREVIEW, SHARE} = NkStoreToolAction;
/**
 * The order here is the order on the screen. Preview and share are missing because they have their
 * own buttons in `StoreRow`.
 */
const tools: [action: Action, title: string, picture: string][] = [
  [ORDER, '订单', 'person_saas_tool_order.png'],
  [GOODS, '商品', 'person_saas_tool_goods.png'],
  [DATA, '数据', 'person_saas_tool_data.png'],
  [CUSTOMER, '客户', 'person_saas_tool_customer.png'],
  [MORE, '更多', 'person_saas_tool_more.png'],
];
/**
 * Partial on purpose: `MORE` has no page of its own, so `open` is called for it without one.
 * `PREVIEW` and `SHARE` have none either and reach `open` just when the store has no usable id.
 */
const pages: Partial<Record<Action, string>> = {
  [ORDER]: NKPagePath.ORDER_MANAGE,
  [GOODS]: NKPagePath.GOODS_MANAGE,
  [DATA]: NKPagePath.SHOP_DATA,
  [CUSTOMER]: NKPagePath.CUSTOMER_MANAGE,
};

type Act = (action: Action) => void;

const SmallButton = ({title, picture, onPress}: {title: string; picture: string; onPress: () => void}) => (
  <Touch onPress={onPress} style={[s.center, styles.small]}>
    <Image source={{uri: imageUrl(picture)}} style={{width: 24, height: 24}} />
    <Text style={[s.fs_11, s.c_6]}>{title}</Text>
  </Touch>
);

/** Which store it is, and how it goes today. */
const StoreRow = ({act}: {act: Act}) => {
  // Logo, name and buttons are drawn before the data is there, while the line about today waits
  // for `isKnown`.
  const {isLogin, isKnown, store, name, logo} = useMicroStore();
  // A missing status also counts as closed. The `isKnown` test around the label keeps a store from
  // being called closed while its data is still on the way.
  const isOpen = isOn(store.business_status);
  const enter = () => act(MORE);
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_8, {marginTop: 4}]}>
      <Touch label="进入店铺" onPress={enter}>
        <Image source={logo} style={styles.avatar} />
      </Touch>
      <View style={[s.flex1, {gap: 5}]}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text numberOfLines={1} onPress={enter} style={[s.fs_15, s.fw_m, s.c_3, {flexShrink: 1}]}>
            {name}
          </Text>
          {isLogin && isOn(store.is_join_cv) && (
            <Image source={{uri: imageUrl('zq_userCenter/icon_cv_store.png')}} style={{width: 60, height: 17}} />
          )}
        </View>
        {isKnown && (
          <View style={[s.flexRow, s.flexWrap, s.aCenter, s.gap_4]}>
            <View style={[s.flexRow, s.aCenter, styles.state, {backgroundColor: isOpen ? '#ED2D22' : '#B2B2B2'}]}>
              <Clock size={11} color={s.colorW} />
              <Text style={[s.fs_11, s.c_w]}>{isOpen ? '营业中' : '休息中'}</Text>
            </View>
            <Text style={[s.fs_11, {color: isOpen ? s.colorTheme : '#8A8A8A'}]}>
              今日售出：{store.today_order_count || 0}单
            </Text>
          </View>
        )}
      </View>
      <SmallButton title="预览" picture="person_saas_tool_store_preview.png" onPress={() => act(PREVIEW)} />
      <SmallButton title="分享" picture="person_saas_tool_store_share.png" onPress={() => act(SHARE)} />
    </View>
  );
};

/** The shop's own web store: its state today, and the tools to run it. `isHome` '1': on a home. */
export const NkStoreToolCard = ({isHome}: {isHome?: string}) => {
  const isReview = useStore(({zqData}) => zqData.isReview);
  const {isLogin, store, open} = useMicroStore();
  // Comes after the hooks, since React needs them to run in the same order at each drawing.
  if (isReview || !haveLimit('my_shop')) return null;

  // Does not test the login itself: for a visitor the layer drawn last lies above the tools and
  // receives the press first.
  const act: Act = action => {
    const {nk_shop_id, shop_name, shop_logo} = store;
    // Preview and share need a store id, because their link is built from it. Without a positive
    // one they fall back to `open`, just as the remaining actions do. So `ORDER` opens the order
    // page, `MORE` opens no particular page, and `SHARE` with id 0 behaves like `MORE`.
    if (!(Number(nk_shop_id) > 0) || !(action === PREVIEW || action === SHARE)) return open(pages[action]);
    // `linkValue` wraps the id before it enters the query. The path has no leading slash: the
    // preview takes it as it is, and the shared mini program gets one added.
    const path = `${app_to_share_nk_store_url}?ways=self&shop_k=${linkValue(nk_shop_id)}`;
    if (action === PREVIEW) return void PushToNKCustomer({goPath: path});
    const title = `【${shop_name || TEXT_NK}】为您传递心意，鲜花速递到家，欢迎选购！`;
    // A store without a logo is shared with the default picture, just as one without a name is
    // shared under the general name in the title.
    const picture = shop_logo || zq_image_default_url;
    NativeApi.shareMiniProgram(MINI_PROGRAM_MICRO, `/${path}`, picture, zq_web_url, title, '');
  };
  // Any failed condition, or a state that `fees` does not know, ends in the empty array. Both
  // names are then undefined and the strip is not drawn.
  const [fee, feeLink] = (isLogin && isHome !== '1' && fees[store.vip_status ?? '']) || [];
  return (
    <View style={[styles.card, isHome === '1' ? styles.onHome : s.shadow]}>
      <Gradient colors={['#FFF0F0', s.colorW]} angle={180} style={styles.inside}>
        <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 32}]}>
          <Text style={[s.fs_16, s.fw_b, s.c_3]}>{TEXT_NK}</Text>
          <Touch label={`${TEXT_NK}进店管理`} hitSlop={8} onPress={() => act(MORE)}>
            <Gradient colors={['#FD5F53', '#FA3B3F']} style={[s.center, styles.enter]}>
              <Text style={[s.fs_12, s.c_w]}>进店管理</Text>
            </Gradient>
          </Touch>
        </View>
        <StoreRow act={act} />
        <View style={styles.line} />
        <View style={s.flexRow}>
          {tools.map(([action, title, picture]) => (
            <Touch
              key={action}
              label={`${TEXT_NK}${title}${action === ORDER && Number(store.afoot_count) ? `，${store.afoot_count}` : ''}`}
              onPress={() => act(action)}
              style={[s.flex1, s.aCenter, {gap: 4}]}
            >
              <Image source={{uri: imageUrl(picture)}} style={styles.tool} />
              <Text style={[s.fs_13, s.c_3]}>{title}</Text>
              {action === ORDER && isLogin && BadgeView(store.afoot_count, styles.badge)}
            </Touch>
          ))}
        </View>
        {fee && (
          <Touch onPress={() => act(MORE)} disabled={!feeLink} style={[s.flexRow, s.aCenter, s.between, styles.fee]}>
            <Text style={[s.fs_12, s.c_6, {flexShrink: 1}]}>{fee}</Text>
            <Text style={[s.fs_12, s.fw_m, {color: s.colorTheme, flexShrink: 0}]}>{feeLink}</Text>
          </Touch>
        )}
      </Gradient>
      {!isLogin && <Touch label={`登录后查看${TEXT_NK}`} onPress={() => NativeApi.getLoginfo()} style={s.fill} />}
    </View>
  );
};

/**
 * `badge` is placed against the tool's own cell, not the picture: starting at 58% of the width
 * puts it just right of the centre, over the upper corner of the 36 wide picture. `onHome` clips
 * its content to the rounded corners and takes the place of the shadow used elsewhere.
 */
const styles = StyleSheet.create({
  card: {...s.radius, marginTop: 10, backgroundColor: '#FFF4F4'},
  onHome: {marginHorizontal: 10, overflow: 'hidden'},
  inside: {paddingVertical: 12, paddingHorizontal: 12, borderRadius: 10},
  enter: {minWidth: 70, minHeight: 26, borderRadius: 13, paddingHorizontal: 8},
  avatar: {width: 46, height: 46, borderRadius: 23},
  state: {minHeight: 20, borderRadius: 10, paddingHorizontal: 6, gap: 3},
  small: {minWidth: 40, minHeight: 40},
  line: {height: 0.5, backgroundColor: '#FB3C3F30', marginVertical: 12},
  tool: {width: 36, height: 36},
  badge: {position: 'absolute', top: -4, left: '58%'},
  fee: {minHeight: 36, marginTop: 10, paddingHorizontal: 10, borderRadius: 8, backgroundColor: '#FFF4F4'},
});
