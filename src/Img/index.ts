/*
 * Collects the imported pictures in one map from file name to image source, so that code can look
 * them up by name. `imageSource` first brings the three forms an import can have into one that
 * `Image` accepts, and `localImageUri` goes the other way and gives an address as text. The
 * constants at the end are entries of the same map, read once when the module loads, so they have
 * to stand below it. A further picture needs both an import and an entry, as nothing is found by
 * its file alone.
 */
import type {ImageSourcePropType} from 'react-native';
import {Image} from 'react-native';
import appLaunchZinquolaunch from './AppLaunch_zinquolaunch.png';
import avatarDefaultBlue from './avatar_default_blue.png';
import back from './back.png';
import backWhite from './back_white.png';
import emptyNetwork from './empty_network.png';
import emptyOrg from './empty_org.png';
import hyOrganizationDefaultAvatar from './hy_organization_default_avatar.png';
import iconControlSlider from './icon_control_slider.png';
import iconZhushiOrange from './icon_zhushi_orange.png';
import nKStoreDefaultUserAvatar from './NKStore_default_user_avatar.png';
import newcomerIcon from './newcomer_icon.png';
import noData from './no_data.png';
import rightArrow from './right_arrow.png';
import tabHcsc from './tab_hcsc.png';
import tabHome from './tab_home.png';
import tabHomeSelect from './tab_home_select.png';
import tabHyHomeSelect from './tab_hy_home_select.png';
import tabHyManageSelect from './tab_hy_manage_select.png';
import tabHyMessageSelect from './tab_hy_message_select.png';
import tabHyMineSelect from './tab_hy_mine_select.png';
import tabManage from './tab_manage.png';
import tabManageSelect from './tab_manage_select.png';
import tabMessage from './tab_message.png';
import tabMine from './tab_mine.png';
import tabMineSelect from './tab_mine_select.png';
import tabNk from './tab_nk.png';
import tabReceiveOrder from './tab_receiveOrder.png';
import tabReceiveOrderSelect from './tab_receiveOrder_select.png';
import tabSupplierHomePublish from './tab_supplier_home_publish.png';
import tabSupplierHomeSelect from './tab_supplier_home_select.png';
import tabSupplierManageSelect from './tab_supplier_manage_select.png';
import tabSupplierMessageSelect from './tab_supplier_message_select.png';
import tabSupplierMineSelect from './tab_supplier_mine_select.png';
import tabbarFifthCommon from './tabbar_fifth_common.png';
import tabbarFifthSelected from './tabbar_fifth_selected.png';
import tabbarFirstCommon from './tabbar_first_common.png';
import tabbarFirstSelected from './tabbar_first_selected.png';
import tabbarForthCommon from './tabbar_forth_common.png';
import tabbarForthSelected from './tabbar_forth_selected.png';
import tabbarHyHomePublish from './tabbar_hy_home_publish.png';
import tabbarIconAddbg from './tabbar_icon_addbg.png';
import tabbarSecondCommon from './tabbar_second_common.png';
import tabbarSecondSelected from './tabbar_second_selected.png';
import zinquoPlaceholder from './zinquoPlaceholder.jpg';

/** Any kind of imported picture as the `source` of an `Image`. */
function imageSource(picture: BuiltInPicture): ImageSourcePropType {
  // In the phone's bundle the import is already the number of an asset, which `Image` takes as it
  // is; wrapped in an object with `uri` it would no longer be found.
  if (typeof picture === 'number') return picture;
  // An address from the browser, or the `testUri` of Jest, becomes `{uri: …}`, the form in which
  // pictures from the network are given as well.
  return {uri: typeof picture === 'string' ? picture : picture.testUri};
}

/** The pictures that are built into the app, by file name; all others come from the app's picture folder. */
export const localImageAssetMap: Record<string, ImageSourcePropType> = {
  'AppLaunch_zinquolaunch.png': imageSource(appLaunchZinquolaunch),
  'NKStore_default_user_avatar.png': imageSource(nKStoreDefaultUserAvatar),
  'zinquoPlaceholder.jpg': imageSource(zinquoPlaceholder),
  'avatar_default_blue.png': imageSource(avatarDefaultBlue),
  'hy_organization_default_avatar.png': imageSource(hyOrganizationDefaultAvatar),
  'no_data.png': imageSource(noData),
  'back.png': imageSource(back),
  'back_white.png': imageSource(backWhite),
  'right_arrow.png': imageSource(rightArrow),
  'icon_control_slider.png': imageSource(iconControlSlider),
  'icon_zhushi_orange.png': imageSource(iconZhushiOrange),
  'empty_network.png': imageSource(emptyNetwork),
  'empty_org.png': imageSource(emptyOrg),
  'tabbar_first_common.png': imageSource(tabbarFirstCommon),
  'tabbar_first_selected.png': imageSource(tabbarFirstSelected),
  'tabbar_second_common.png': imageSource(tabbarSecondCommon),
  'tabbar_second_selected.png': imageSource(tabbarSecondSelected),
  'tabbar_icon_addbg.png': imageSource(tabbarIconAddbg),
  'tabbar_forth_common.png': imageSource(tabbarForthCommon),
  'tabbar_forth_selected.png': imageSource(tabbarForthSelected),
  'tabbar_fifth_common.png': imageSource(tabbarFifthCommon),
  'tabbar_fifth_selected.png': imageSource(tabbarFifthSelected),
  'tab_home.png': imageSource(tabHome),
  'tab_home_select.png': imageSource(tabHomeSelect),
  'tab_receiveOrder.png': imageSource(tabReceiveOrder),
  'tab_receiveOrder_select.png': imageSource(tabReceiveOrderSelect),
  'tab_hcsc.png': imageSource(tabHcsc),
  'tab_nk.png': imageSource(tabNk),
  'tab_mine.png': imageSource(tabMine),
  'tab_mine_select.png': imageSource(tabMineSelect),
  'tab_manage.png': imageSource(tabManage),
  'tab_manage_select.png': imageSource(tabManageSelect),
  'tab_hy_home_select.png': imageSource(tabHyHomeSelect),
  'tab_hy_manage_select.png': imageSource(tabHyManageSelect),
  'tabbar_hy_home_publish.png': imageSource(tabbarHyHomePublish),
  'tab_message.png': imageSource(tabMessage),
  'tab_hy_message_select.png': imageSource(tabHyMessageSelect),
  'tab_hy_mine_select.png': imageSource(tabHyMineSelect),
  'tab_supplier_home_select.png': imageSource(tabSupplierHomeSelect),
  'tab_supplier_manage_select.png': imageSource(tabSupplierManageSelect),
  'tab_supplier_home_publish.png': imageSource(tabSupplierHomePublish),
  'tab_supplier_message_select.png': imageSource(tabSupplierMessageSelect),
  'tab_supplier_mine_select.png': imageSource(tabSupplierMineSelect),
  'newcomer_icon.png': imageSource(newcomerIcon),
};

/** Address of a built-in picture as text, '' when it is not built in. */
export function localImageUri(name: string): string {
  // Asks for own keys only. A plain object also inherits names such as 'constructor', and a simple
  // lookup would give a function for them instead of a picture. The name has to match in full,
  // with capitals and ending: 'back.png' is found, 'back' is not.
  const source = Object.hasOwn(localImageAssetMap, name) ? localImageAssetMap[name] : undefined;
  // The empty text lets a caller tell a picture that is not built in from one that is, without an
  // exception.
  if (source === undefined) return '';
  // The case of the browser and of Jest, where `imageSource` has made an object. The type also
  // allows a list of sources, which has no `uri` of its own and so passes on to the next line.
  if (typeof source === 'object' && 'uri' in source) return source.uri ?? '';
  // The case of the phone: React Native turns the asset number into an address, which depends on
  // how the app is run, from the development server or from its own bundle. If it cannot be
  // resolved, the result is '' as for an unknown name.
  return Image.resolveAssetSource(source)?.uri ?? '';
}

/**
 * Keys are plain strings to the compiler, so a misspelled file name here or below would still
 * compile and give `undefined` at run time.
 */
export const image_launch = localImageAssetMap['AppLaunch_zinquolaunch.png'];
/**
 * Capitals count in this key, which begins with 'NKStore'.
 */
export const NKDefautAvatar = localImageAssetMap['NKStore_default_user_avatar.png'];
/**
 * The ending is part of the key, and this is the one picture in the map that is a jpg.
 */
export const placeHolderImage = localImageAssetMap['zinquoPlaceholder.jpg'];
export const placeHolderAvatarImage = localImageAssetMap['avatar_default_blue.png'];
export const placeHolderHyOrgAvatarImage = localImageAssetMap['hy_organization_default_avatar.png'];
/**
 * The same object as the map entry, not a copy, so a comparison with the looked-up source holds.
 */
export const image_no_data = localImageAssetMap['no_data.png'];
export const icon_back = localImageAssetMap['back.png'];
export const icon_back_white = localImageAssetMap['back_white.png'];
export const icon_right_arrow = localImageAssetMap['right_arrow.png'];
export const icon_slider = localImageAssetMap['icon_control_slider.png'];
export const icon_tip = localImageAssetMap['icon_zhushi_orange.png'];
/**
 * Being built in, this picture can be drawn without a connection.
 */
export const icon_empty_network = localImageAssetMap['empty_network.png'];
