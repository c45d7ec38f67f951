/*
 * Shows up to four recent photos of finished orders, or a hint with a link when there are none to
 * show. The store's `orderRealPicture` decides between the two through `no_send_img_txt_type`: '0'
 * stands for photos, while 1 to 3 pick an entry of `hints`. Photos and the "more" link open web
 * pages through the shared `open` helper, and the hint's link runs the action stored beside its
 * text. Tapping the title explains what such a photo is.
 */
import {ChevronRight} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {useDialogs} from '../../../Component/Acting';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {TitledCard} from '../../../Component/TileGrid';
import {Touch} from '../../../Component/Touch';
import {Event_ToMainPage, emit} from '../../../host/events';
import {imageUrl, zq_image_default_url} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {type Flag, keyValueNotNull, recordsIn} from '../../../util';
import {PushToNewZinquo, pagesShop_realPhotoAlbum_index, pagesShop_shootingDetail_index} from '../../../webProjects';

interface PhotoOrder {
  order_id?: string;
  send_time?: string;
  send_img_all?: {img_url?: string}[];
}
const ABOUT =
  '       完工实拍图是指您在订单花束制作完成、尚未配送前，使用手机对成品拍摄的多角度、清晰、真实原图。需真实反映花材品种、数量、新鲜度、包装效果及整体形态，不得使用滤镜、美颜或过度修图处理。该图片将作为订单交付的核心实物凭证，与订单信息一并留存。';

type Hint = [text: string, link: string, open: (page: number) => void];
/**
 * Keyed by `no_send_img_txt_type`. Object keys are strings, so the lookup by `String(...)` finds
 * an entry whether the server sends 1 or '1'. Only the second action uses the page number it is
 * handed.
 */
const hints: Record<string, Hint> = {
  1: ['近3个月您未接任何订单，暂无实拍图记录，\n快去接单吧～', '去接单>>', () => emit(Event_ToMainPage, {index: 1})],
  2: ['订单制作完成后，请先上传实拍\n图再配送', ' 去上传>>', page => PushToPage('OrderListMainPage', {page})],
  3: ['您有已送达的订单尚未上传实拍图\n', '去查看>>', () => PushToPage('OrderListMainPage')],
};

/** Photos of the shop's finished flowers, or how to come by some. */
export const FinishedPhotoCard = () => {
  const {tell} = useDialogs();
  const isLogin = useStore(({user}) => user.loginState);
  const photos = useStore(({zqData}) => zqData.orderRealPicture);
  // Without a login or without any photo data the whole card is left out, title included.
  if (!isLogin || !keyValueNotNull(photos)) return null;
  const {no_send_img_txt_type, no_send_status_type, orderlist} = photos as {
    no_send_img_txt_type?: Flag;
    no_send_status_type?: Flag;
    orderlist?: PhotoOrder[];
  };
  // Compared as a string, so 0 and '0' both count. A missing value becomes 'undefined', which
  // means no photos.
  const hasPhotos = String(no_send_img_txt_type) === '0';
  // Four at most, since each photo takes 25% of the row's width. If the type says there are photos
  // but the list is empty, neither the row nor the hint is drawn and only the title line remains.
  const orders = recordsIn(orderlist).slice(0, 4);
  // Returns a handler rather than opening at once, so it can be given to `onPress` while
  // rendering. The detail page's path is completed by appending the order id directly.
  const open = (goPath: string) => () =>
    isLogin ? void PushToNewZinquo({goPath, isMustLogin: 1}) : NativeApi.getLoginfo();
  // An unknown type yields an empty array, hence an undefined text, and the hint is skipped while
  // its picture stays. On a tap `act` receives `no_send_status_type` as a number, with 1 in place
  // of a missing, zero or non-numeric value: '2' opens page 2, undefined opens page 1.
  const [text, link, act] = hints[String(no_send_img_txt_type)] ?? [];
  return (
    <TitledCard
      title={
        <Text onPress={() => void tell({title: '什么是完工实拍图？', text: ABOUT, align: 'left'})}>
          多角度完工实拍图 <Image source={{uri: imageUrl('findShop_zhushi.png')}} style={styles.mark} />
        </Text>
      }
      right={
        hasPhotos ? (
          <Touch style={[s.flexRow, s.aCenter]} hitSlop={8} onPress={open(pagesShop_realPhotoAlbum_index)}>
            <Text style={[s.fs_12, s.c_9]}>查看更多</Text>
            <ChevronRight size={13} color={s.color9} />
          </Touch>
        ) : (
          <Text numberOfLines={1} style={[s.flex1, s.ta_r, s.fs_11, s.c_9]}>
            可作为交易纠纷判赔凭证及实力水平展示
          </Text>
        )
      }
    >
      {hasPhotos && orders.length > 0 && (
        <View style={{padding: 8, paddingTop: 0}}>
          <Text style={[s.fs_11, s.c_9, s.mb_8, {paddingLeft: 4}]}>交易纠纷判赔凭证及实力水平展示</Text>
          <View style={s.flexRow}>
            {orders.map(({order_id, send_time, send_img_all}) => (
              <Touch
                key={order_id}
                label={`实拍图，${send_time}`}
                style={styles.photo}
                onPress={open(`${pagesShop_shootingDetail_index}${order_id}`)}
              >
                <PlaceholderImage url={send_img_all?.[0]?.img_url || zq_image_default_url} style={styles.picture} />
                <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[s.fs_11, s.c_9, s.ta_c, s.mt_4]}>
                  {send_time}
                </Text>
              </Touch>
            ))}
          </View>
        </View>
      )}
      {!hasPhotos && (
        <View style={[s.flexRow, s.center, s.gap_12, s.pv_12]}>
          <Image
            source={{uri: imageUrl('zq_userCenter/userCenter_orderPicture_noData.png')}}
            style={{width: 45, height: 41}}
          />
          {!!text && (
            <Text style={[s.fs_12, s.c_6, {lineHeight: 18}]}>
              {text}
              <Text style={s.c_t} onPress={() => act?.(Number(no_send_status_type) || 1)}>
                {link}
              </Text>
            </Text>
          )}
        </View>
      )}
    </TitledCard>
  );
};

const styles = StyleSheet.create({
  mark: {width: 12, height: 12},
  photo: {width: '25%', padding: 4},
  picture: {width: '100%', aspectRatio: 1, borderRadius: 6},
});
