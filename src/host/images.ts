import type {ImageURISource} from 'react-native';
import * as builtIn from '../Img';
import {getCurrentDateTimeString, getTodayDate} from '../util';
import {zq_img_static_url, zq_static_oss_url} from './settings';

export * from '../Img';

// Shown while a remote picture loads: `defaultSource` takes a single source only.
export const placeHolderImage = builtIn.placeHolderImage as ImageURISource;
export const placeHolderAvatarImage = builtIn.placeHolderAvatarImage as ImageURISource;
export const placeHolderHyOrgAvatarImage = builtIn.placeHolderHyOrgAvatarImage as ImageURISource;

/** Address of a picture by its file name: built into the app, else in the remote picture folder. */
export const imageUrl = (name = ''): string => builtIn.localImageUri(name) || zq_img_static_url + name;

/** For chats and shares, which others see: a picture that is built into this app has its address on the web there. */
export function webPicture(address: string): string {
  if (/^https?:/i.test(address)) return address;
  const name = Object.keys(builtIn.localImageAssetMap).find(each => builtIn.localImageUri(each) === address);
  return name ? zq_img_static_url + name : address;
}

/** Address of a static resource; with `addVersion` it is fetched anew every day, without `dayOnly` every time. */
export const ossImageUrl = (name: string, addVersion = false, dayOnly = true): string =>
  zq_static_oss_url + name + (addVersion ? `?v=${dayOnly ? getTodayDate() : getCurrentDateTimeString()}` : '');

/** An uploaded picture as a square of so many pixels. */
export const thumbnail = (address: string, side: number): string =>
  address && !address.includes('?') ? `${address}?x-oss-process=image/resize,m_fill,h_${side},w_${side}` : address;

/** Where a record has no picture of its own. */
export const zq_image_default_url = imageUrl('zinquoPlaceholder.jpg');
export const zq_image_default_avatar_url = imageUrl('avatar_default_blue.png');
export const hy_image_default_avatar_url = zq_image_default_avatar_url;
export const hy_org_default_avatar_url = imageUrl('hy_organization_default_avatar.png');
