import type {ConsigneeAddress} from '../../../model/address';
import {joinArea} from '../../../model/area';
import {type DateInfo, goodsOf, pickedDate} from '../../../model/order';
import {fetchAreaId, getPoiList} from '../../../services/places';
import {extractJsonFromMarkdown, getDashcopeResult} from '../../../services/recognition';
import {dateFtt, dateWithString, dateYMD, MONEY_RULE} from '../../../util';
import type {PlaceFields} from './fields';

/** The platform's key to the vision model, and what to ask of it. */
export interface AiKey {
  is_open?: string | number;
  api_key?: string;
  text?: string;
}
/** What the model found on a photo; each of it may be missing. */
interface Found {
  goods_info?: string;
  goods_num?: string;
  delivery_time?: string;
  card?: string;
  name?: string;
  phone?: string;
  province?: string;
  city?: string;
  area?: string;
  address?: string;
  price?: string;
}

const HOUR = 3_600_000;
/** The slot for the whole day. */
const ANY_TIME = '1';
/** A shop needs an hour to make and bring the flowers. */
function dateOf(time: string): DateInfo | undefined {
  const due = dateWithString(time);
  if (!(due.getTime() > Date.now() + HOUR)) return undefined;
  const [day, clock] = [dateYMD(due), dateFtt('hh:mm', due)];
  const chosen = {delivery_date: day, status: '1'};
  // Who names only the day does not want the flowers at midnight.
  return time.trim().includes(' ')
    ? pickedDate({...chosen, dateString: `${day} ${clock}`, delivery_time: clock, istimer: '1'})
    : pickedDate({...chosen, dateString: day, delivery_time: ANY_TIME, istimer: '0'});
}

/** The place of the address, with its ids and its position; nothing when the platform does not know the area. */
async function placeOf(found: Found): Promise<Partial<ConsigneeAddress> | undefined> {
  const {province = '', city = '', area = '', address = ''} = found;
  const [place] = await getPoiList({province, city, area, keywords: address});
  const {latitude = '', longitude = ''} = place?.pt ?? {};
  return new Promise(resolve =>
    fetchAreaId(
      {province, city, area},
      ({province_id = '', city_id = '', area_id = ''}) =>
        resolve({
          province_id,
          city_id,
          area_id,
          area: joinArea(province, city || province, area),
          address,
          address_detail: '',
          latitude: String(latitude),
          longitude: String(longitude),
        }),
      () => resolve(undefined),
    ),
  );
}

/** What a photo says about an order, as changes to the form; nothing when it says nothing. Rejects when it cannot be read. */
export async function readOrderPhoto(
  {api_key, text}: AiKey,
  base64: string,
  {selectAddress}: PlaceFields,
): Promise<Partial<PlaceFields> | undefined> {
  const reply = await getDashcopeResult(api_key, text, base64);
  const written = extractJsonFromMarkdown(reply.choices?.[0]?.message?.content);
  if (!written) throw new Error('unreadable');
  // A model writes a phone as a number at times, and null for what it does not see.
  const found: Found = Object.fromEntries(Object.entries(written).map(([name, value]) => [name, String(value ?? '')]));

  const changes: Partial<PlaceFields> = {};
  if (found.goods_info) {
    // The model may name the unit too, like "2束".
    const [quantity = '1'] = found.goods_num?.match(/\d+/) ?? [];
    changes.choosePlaceData = {
      ...goodsOf([{goods_material: found.goods_info, goods_image: [], quantity}]),
      isAiGoods: true,
    };
  }
  const date = found.delivery_time ? dateOf(found.delivery_time) : undefined;
  if (date) changes.dateInfo = date;
  if (found.card) changes.card = {text: found.card};
  const {name = '', phone = ''} = found;
  const isNamed = !!(name || phone);
  // Another receiver, or another place, than the one in the address book, whose entry stays as it is.
  const receiver = {...selectAddress, id: '', address_id: '', ...(isNamed && {name, phone})};
  if (isNamed) changes.selectAddress = receiver;

  const place = found.province && found.address ? await placeOf(found) : undefined;
  if (place) {
    changes.selectAddress = {...receiver, ...place};
    if (found.price) changes.salePrice = MONEY_RULE(found.price);
  }
  return Object.keys(changes).length ? changes : undefined;
}
