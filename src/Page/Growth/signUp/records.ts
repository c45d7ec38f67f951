import type {Picture} from '../../../Component/PictureGrid';
import {zq_static_oss_url} from '../../../host/settings';
import type {Flag} from '../../../util';
import {getCurrentDateTimeString} from '../../../util';

/** A shop's application for a programme, with all that it has sent. */
export interface SignUpJoinInfo {
  /** 1 to fill in, 2 sent, 3 signed up. */
  join_status?: Flag;
  /** 1: what was sent was turned down. */
  sh_status?: Flag;
  sh_fail_info?: string;

  business_img_url?: string;
  business_img_big_url?: string;
  business_img_name?: string;
  /** Who the licence is for, and its code. */
  business_name?: string;
  business_number?: string;
  front_img_url?: string;
  front_img_big_url?: string;
  front_img_name?: string;
  card_name?: string;
  card_number?: string;
  back_img_url?: string;
  back_img_big_url?: string;
  back_img_name?: string;

  /** From far and from near. */
  store_img_url?: string[];
  store_big_img_url?: string[];
  store_img_name?: string[];
  store_environment_img_url?: string[];
  store_environment_big_img_url?: string[];
  store_environment_img_name?: string[];
}

/** What is sent: papers for the one programme, photos of the shop for the others; pictures by their names. */
export type SignUpMaterial =
  | (Pick<SignUpJoinInfo, 'card_name' | 'card_number' | 'business_name' | 'business_number'> & {
      business_img: string;
      front_img: string;
      back_img: string;
      is_new: '1';
    })
  | {store_img: string; store_environment_img: string};

export const SignUpViewStatus = {IMPROVE_INFORMATION: 1, DATA_REVIEW: 2, DATA_REVIEW_FAIL: 3, SIGN_SUCCESS: 4} as const;
export type SignUpViewStatus = (typeof SignUpViewStatus)[keyof typeof SignUpViewStatus];
export function viewStatusOf({join_status, sh_status}: SignUpJoinInfo): SignUpViewStatus {
  const {IMPROVE_INFORMATION, DATA_REVIEW, DATA_REVIEW_FAIL, SIGN_SUCCESS} = SignUpViewStatus;
  if (Number(join_status) === 2) return Number(sh_status) === 1 ? DATA_REVIEW_FAIL : DATA_REVIEW;
  return Number(join_status) === 3 ? SIGN_SUCCESS : IMPROVE_INFORMATION;
}

/** Photos of the shop: from far, from near, and two from within. */
export const photoKeys = ['far_img', 'near_img', 'env_img1', 'env_img2'] as const;
export type PhotoKey = (typeof photoKeys)[number];
export type ShopPhotos = Partial<Record<PhotoKey, Picture>>;

export function shopPhotosIn(info: SignUpJoinInfo): ShopPhotos {
  const photo = (big: string[] = [], urls: string[] = [], names: string[] = [], at = 0): Picture | undefined => {
    const url = big[at] || urls[at];
    return url ? {url, name: names[at] ?? ''} : undefined;
  };
  const front = [info.store_big_img_url, info.store_img_url, info.store_img_name] as const;
  const within = [
    info.store_environment_big_img_url,
    info.store_environment_img_url,
    info.store_environment_img_name,
  ] as const;
  return {
    far_img: photo(...front, 0),
    near_img: photo(...front, 1),
    env_img1: photo(...within, 0),
    env_img2: photo(...within, 1),
  };
}

/** The programme that wants papers in place of photos. */
export const HOURLY = 'hourlyReach';

/** The pictures of a programme's pages; `stamp` has them fetched anew on each visit. */
export function signUpPictures(type: string, stamp = getCurrentDateTimeString()) {
  const own = `SignUp/${encodeURIComponent(type)}/`;
  const common = 'SignUp/';
  const isHourly = type === HOURLY;
  const main = isHourly ? 'NewSignUp/' : own;
  const at = (folder: string, name: string) => `${zq_static_oss_url}${folder}SignUpPage_${name}.png?v=${stamp}`;
  const progress = isHourly ? main : common;
  return {
    page_bg: at(main, 'sign_page_bg'),
    content_bg: at(main, 'sign_content_bg'),
    top_title: at(own, 'sign_icon_title1'),
    content_title: at(main, 'sign_icon_title2'),
    second_title: at(common, 'sign_icon_title3'),
    progress_img1: at(progress, 'sign_icon_porgress1'),
    progress_img2: at(progress, 'sign_icon_porgress2'),
    progress_img3: at(progress, 'sign_icon_porgress3'),
    far_img: at(common, 'sign_icon_up_img1'),
    near_img: at(common, 'sign_icon_up_img2'),
    env_img1: at(common, 'sign_icon_up_img3'),
    env_img2: at(common, 'sign_icon_up_img3'),
    apply_img: at(main, 'sign_icon_apply'),
    back_img: at(main, 'sign_icon_back'),
    waiting_for_review: at(main, 'sign_icon_await'),
    success_img: at(main, 'sign_icon_success'),
    fail_img: at(main, 'sign_icon_fail'),
    two_code: at(common, 'sign_icon_2code'),
    replay_img: at(main, 'sign_icon_replay'),
  };
}
export type SignUpPictures = ReturnType<typeof signUpPictures>;
