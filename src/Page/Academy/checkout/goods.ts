import {ask} from '../../../api/ask';
import {zq_image_default_url} from '../../../host/images';
import {hy_static_oss_url} from '../../../host/settings';
import {type Code, GoodsType} from '../../../model/academy';
import {entryOf, recordIn, recordsIn} from '../../../util';
import {reviewToken} from '../reviewToken';

export interface HyPayParams {
  /** Of what is bought; a class goes by its `recruit_id`, the VIP card by its plan. */
  id?: Code;
  /** A `GoodsType`; a single lesson when absent. */
  goods_type?: Code;
  vip_type?: string;
  recruit_id?: Code;
  /** Runs after the payment, so that the opener shows it. */
  callback?: () => void;
}
export interface Goods {
  img?: string;
  name?: string;
  /** The price that shows until the order is made. */
  amount?: string;
}
interface Told {
  ok: boolean;
  msg: string;
  goods: Goods;
}
const {VIDEO_LESSON, COLLECTION_LESSON, TOPIC_LESSON, ACTIVE_LESSON, VIP_FEE, VIP_FEE_99, HY_RECRUIT} = GoodsType;
const FAILED = '数据获取失败';
const LATER = '信息获取失败，请稍后再试!';

interface Kind {
  read: (params: Partial<HyPayParams>) => Promise<Told>;
  /** What is said when it could not be read. */
  fails: string;
}
const vip: Kind = {
  fails: '',
  read: async () => ({ok: true, msg: '', goods: {img: `${hy_static_oss_url}vip_thumb.png`, name: 'VIP会员'}}),
};
const kinds: Record<string, Kind> = {
  [VIP_FEE]: vip,
  [VIP_FEE_99]: vip,
  [VIDEO_LESSON]: {
    fails: FAILED,
    async read({id = ''}) {
      const {ok, msg, data} = await ask('hy_buy_getLessionBuyInfo', {
        lession_id: id,
        is_activity: false,
        ...reviewToken(),
      });
      const {lession_img: img, lession_name: name, lession_price: amount} = recordIn(data?.lession);
      return {ok, msg, goods: {img, name, amount}};
    },
  },
  [TOPIC_LESSON]: {
    fails: FAILED,
    async read({id = ''}) {
      const {ok, msg, data} = await ask('hy_lesson_getTopicInfo', {topic_id: id, ...reviewToken()});
      return {ok, msg, goods: {img: data?.img, name: data?.title, amount: data?.amount}};
    },
  },
  [ACTIVE_LESSON]: {
    fails: LATER,
    async read({id = ''}) {
      const {ok, msg, data} = await ask('hy_Festival_getList', {id, ...reviewToken()});
      const [activity] = recordsIn(data);
      return {ok, msg, goods: {img: recordsIn(activity?.list)[0]?.path_img, name: activity?.title}};
    },
  },
  [COLLECTION_LESSON]: {
    fails: LATER,
    async read({id = ''}) {
      const {ok, msg, data} = await ask('hy_lession_get_collection_info', {collection_id: id, ...reviewToken()});
      return {ok, msg, goods: {img: data?.img, name: data?.title}};
    },
  },
  [HY_RECRUIT]: {
    fails: '',
    async read({recruit_id = ''}) {
      const {ok, msg, data} = await ask('hy_org_recruit_recruit_dateil', {recruit_id});
      const {recruit_img, recruit_title: name, recruit_price: amount} = recordIn(data);
      return {ok, msg, goods: {img: recruit_img || zq_image_default_url, name, amount}};
    },
  },
};
/** For a type that a link names wrongly; the servers refuse the order. */
const unknown: Kind = {fails: '', read: async () => ({ok: true, msg: '', goods: {}})};
export const kindOf = ({goods_type}: Partial<HyPayParams>): Kind =>
  entryOf(kinds, goods_type || VIDEO_LESSON) ?? unknown;
export const isVipCard = ({goods_type}: Partial<HyPayParams>): boolean =>
  [VIP_FEE, VIP_FEE_99].some(code => code === String(goods_type));
