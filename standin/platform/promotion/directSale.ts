/*
 * Handles a shop's application for direct sale, the districts in which it takes those orders, and
 * the shop profile whose fields the form shares. The application and the districts live on one
 * entry per member, read with `directSaleOf` and created or moved on with `enter`; either can be
 * saved first. The view falls back to the shop's profile until an application has been saved. Some
 * requests use other names for the parts of an address, which `sent` translates.
 */
import type {promotionApi} from '../../../src/Page/Promotion/api';
import {done, type HandlersOf, need} from '../answers';
import type {Member} from '../members/records';
import {standing} from '../members/standing';
import {yuan} from '../money/account';
import {pictureNames, pictureUrl} from '../pictures';
import {pointOf} from '../places/spots';
import {areaText, districtsAround, findPlace, sentPlace} from '../places/tree';
import {addressState, changeShop} from '../shops/requests';
import {flag, shopOf} from '../world';
import {directSaleOf, enter, hasSigned} from './programmes';

/**
 * A member without an entry is shown as `none`, so the form gets 0 in both cases.
 */
const directSaleCodes: Record<string, number> = {none: 0, review: 1, passed: 2, refused: 3};
/** What the direct-sale form shows; it begins with what the shop's profile says. */
function directSaleView(me: Member) {
  // A saved application replaces the profile as a whole, not field by field: later changes to the
  // profile no longer show in this form.
  const entry = directSaleOf(me.member_id);
  const profile = shopOf(me.member_id);
  const shop = entry?.shop ?? {
    store_name: profile?.store_name ?? '',
    contact_name: me.truename,
    store_logo: profile?.store_label ?? '',
    store_environment: profile?.store_environment ?? [],
    province_id: profile?.province_id ?? '',
    city_id: profile?.city_id ?? '',
    area_id: profile?.area_id ?? '',
    store_address: profile?.store_address ?? '',
    store_desc: profile?.store_description ?? '',
  };
  // Forms name a municipality twice.
  const area = shop.area_id || !shop.city_id ? shop : {...shop, city_id: shop.province_id, area_id: shop.city_id};
  // The shifted ids go into the answer alone; the stored application keeps its own. Pictures go
  // out twice, as plain names to be sent back on saving and as addresses to be displayed.
  return {
    ...shop,
    province_id: area.province_id,
    city_id: area.city_id,
    area_id: area.area_id,
    area_info: areaText(area.province_id, area.city_id, area.area_id),
    store_label: pictureUrl(shop.store_logo),
    environment_list: shop.store_environment.map(pictureUrl),
    store_environment: shop.store_environment.join(','),
    store_area_list: (entry?.areas ?? []).join(','),
    status: directSaleCodes[entry?.state ?? 'none']!,
    fail: entry?.reason ?? '',
  };
}

/** Shops that sell for the partner brand at its prices. */
export const directSaleHandlers: HandlersOf<typeof promotionApi> = {
  store_business_get_corvane_store: ({me}) => done({corvane: directSaleView(me)}),
  store_business_save_corvane(call) {
    const {me, text} = call;
    const entry = directSaleOf(me.member_id);
    // Open for a first application, for an entry that so far holds just districts, and after a
    // refusal. A passed application is as fixed as one under review.
    need(!entry || entry.state === 'none' || entry.state === 'refused', '申请审核中，暂时无法修改');
    // The form is filled with pictures already stored, from an earlier application or the profile,
    // and sends their names back when they are kept, so `pictureNames` is given them.
    const known = [...(entry?.shop?.store_environment ?? []), entry?.shop?.store_logo ?? ''];
    const profile = shopOf(me.member_id);
    if (profile) known.push(profile.store_label, ...profile.store_environment);
    const store_environment = pictureNames(text('store_environment'), known);
    // One logo is kept, the first; with none sent the empty name fails the check below.
    const [store_logo = ''] = pictureNames(text('store_logo'), known);
    const place = sentPlace(text);
    need(text('store_name') && text('contact_name') && store_logo, '请完善店铺资料');
    need(place.city_id && text('store_address'), '请完善店铺地址资料');
    need(store_environment.length === 4, '请上传4张店铺照片');
    enter('direct_sale', me.member_id, 'review');
    // Read again after `enter`, since a first application had no entry before it.
    const saved = directSaleOf(me.member_id)!;
    saved.shop = {
      ...place,
      store_name: text('store_name'),
      contact_name: text('contact_name'),
      store_logo,
      store_environment,
      store_address: text('store_address'),
      store_desc: text('store_desc'),
    };
    // Districts chosen earlier survive a new address only if they lie around it. A move within the
    // same city keeps them; a move to another city drops them.
    const around = districtsAround(place).map(({area_id}) => area_id);
    saved.areas = saved.areas.filter(id => around.includes(id));
    return done(undefined, '提交成功');
  },
  store_business_settledapply({me}) {
    // The deposit goes out as an amount, while the other three conditions are flags.
    const {realName, licence} = standing(me);
    return done({
      name_auth: flag(realName),
      store_auth: flag(licence),
      security_deposit: yuan(me.deposit),
      is_hezuoagree: flag(hasSigned(me.member_id, 'direct_sale')),
    });
  },

  /** The districts around an address, with those in which the shop takes the programme's orders. */
  store_receive_areas_list_city({me, text}) {
    // `sentPlace` asks for `province_id` and the like, and the map turns that into `provinceid`.
    // The map stands at the end of the module, which works because it is read when a request
    // comes, not while the handlers are defined.
    const place = sentPlace(name => text(sent[name]!));
    const districts = districtsAround(place);
    need(districts.length, '请先完善店铺地址资料');
    const chosen = directSaleOf(me.member_id)?.areas ?? [];
    return done({
      districts: districts.map(({area_id, area_name}) => ({area_id, area_name, check: flag(chosen.includes(area_id))})),
    });
  },
  store_receive_areas_save(call) {
    const ids = call.ids('area_ids');
    // The length is checked too, because `every` is true for an empty list.
    need(ids.length && ids.every(findPlace), '请选择接单区域');
    const {member_id} = call.me;
    // State `none` makes an entry to hold the districts without applying;
    // `store_business_save_corvane` still accepts it afterwards.
    if (!directSaleOf(member_id)) enter('direct_sale', member_id, 'none');
    directSaleOf(member_id)!.areas = ids;
    return done(undefined, '保存成功');
  },

  /** The member's own shop, for forms that take its address. */
  index_store({me}) {
    const shop = shopOf(me.member_id);
    need(shop, '您尚未开通店铺');
    // The ids leave under the older names, the same that `member_set_info` reads back.
    const {store_id, store_name, store_address, province_id, city_id, area_id, x_axis, y_axis} = shop;
    return done({
      store: {
        store_id,
        store_name,
        store_address,
        provinceid: province_id,
        cityid: city_id,
        areaid: area_id,
        x_axis,
        y_axis,
        ...addressState(shop),
      },
    });
  },
  /** The form's fields become the shop's profile. */
  member_set_info({me, text}) {
    const shop = shopOf(me.member_id);
    need(shop, '您尚未开通店铺');
    const known = [
      shop.store_label,
      ...shop.store_environment,
      ...(directSaleOf(me.member_id)?.shop?.store_environment ?? []),
    ];
    const [store_label = ''] = pictureNames(text('store_label'), known);
    const store_environment = pictureNames(text('store_environment'), known);
    // One shop photo is enough for the profile, whereas the application asks for exactly four.
    need(text('store_name') && text('area_info') && store_label && store_environment.length, '请完善店铺资料');
    const place = {...sentPlace(name => text(sent[name]!)), store_address: text('store_address')};
    // True if any id or the street address differs from the stored one. Only then is a new
    // position worked out; otherwise spreading `false` adds nothing and the shop keeps its
    // `x_axis` and `y_axis`.
    const moves = Object.entries(place).some(([name, value]) => shop[name as keyof typeof place] !== value);
    changeShop(shop, {
      store_name: text('store_name'),
      store_label,
      store_environment,
      store_description: text('description'),
      ...place,
      // The form sends no position.
      ...(moves && pointOf(text('area_info'), place.store_address)),
    });
    // The contact is the member's name, not part of the shop; an empty field leaves it unchanged.
    if (text('store_contact')) me.truename = text('store_contact');
    return done(undefined, '保存成功');
  },
};
/** Some requests name an area in the older way. */
const sent: Record<string, string> = {province_id: 'provinceid', city_id: 'cityid', area_id: 'areaid'};
