/*
 * Keeps what a supplier charges for delivery: freight templates, carton sizes and packing fees,
 * all stored on the stall that ownStall gives for the caller. Areas sent by a form pass through
 * citiesIn, and ruleIn or packIn turns each row into a checked record before it is stored. On the
 * way out, view functions replace the city ids with names or area rows. A freight template is
 * found by company and type together, and the handlers change the stored object directly.
 */
import type {settingsApi} from '../../../src/Page/Supplier/settings/api';
import type {HcsArea, HcsFreightAreaRule} from '../../../src/Page/Supplier/settings/records';
import {done, type HandlersOf, listIn, need, page, type Row} from '../answers';
import {findPlace, isMunicipality, placeName, places} from '../places/tree';
import {newId} from '../world';
import type {CityId, FreightRule, FreightTemplate, PackFee} from './settingsRecords';
import {ownStall} from './stalls';

/**
 * The order matters: companyId counts places in this list, so a name put in the middle would shift
 * the ids of those after it.
 */
const companies = '云程花运 鲜达冷链 花田物流 晨露冷运 青禾速运 南山货运 百里鲜送 远汀快运 木棉专线'.split(' ');

/**
 * Ids start at 1; a name that is not in the list gives -1 + 1 = 0.
 */
export const companyId = (name: string) => companies.indexOf(name) + 1;

/**
 * A municipality is given as its own parent, so that it can stand for both province and city. A
 * place that is not found gets an empty parent.
 */
const areaView = (id: CityId): HcsArea => ({
  area_id: id,
  area_parent_id: isMunicipality(id) ? id : (findPlace(id)?.area_parent_id ?? ''),
  area_name: placeName(id),
});
/**
 * Takes area_id, or else city_id, which is the key that packView sends out. Repeated cities merge
 * into one. An empty list passes here, so the callers check for that themselves.
 */
const citiesIn = (areas: unknown): CityId[] => {
  const ids = listIn<Row>(areas).map(({area_id, city_id}) => String(area_id ?? city_id ?? ''));
  need(
    ids.every(id => findPlace(id)),
    '选择的城市不存在',
  );
  return [...new Set(ids)];
};

/** A number that the form shows must be there, and a step that is counted must lead somewhere. */
const amount = (sent: Row, name: string, message: string, isStep = false) => {
  // The trimmed text is what gets stored, not a number. It has to be tested for being empty, since
  // Number('') is 0 and would pass; "0" itself passes unless isStep is set.
  const text = String(sent[name] ?? '').trim();
  need(text && Number(text) >= 0, message);
  need(!isStep || Number(text) > 0, message);
  return text;
};

/**
 * Messages name the area by its place counted from 1, so the row at 0 is reported as 第1个.
 */
function ruleIn(sent: HcsFreightAreaRule & Row, at: number): FreightRule {
  const of = `第${at + 1}个配送区域`;
  const cities = citiesIn(sent.area_data);
  need(cities.length, `${of}请选择城市`);
  // Anything but 1, 2 or 3 counts as 0, which asks for no exemption figures.
  const exempt_type = [1, 2, 3].includes(Number(sent.exempt_type)) ? Number(sent.exempt_type) : 0;
  // All prices start empty and only those of the chosen way are filled in below, so figures sent
  // for the other way are not stored.
  const rule: FreightRule = {
    cities,
    valuation_type: Number(sent.valuation_type) === 2 ? 2 : 1,
    first_weight: '',
    first_weight_price: '',
    every_weight: '',
    every_weight_price: '',
    carton_id: '',
    carton_data: '',
    carton_one_price: '',
    exempt_type,
    exempt_goods_nums: '',
    exempt_goods_amount: '',
    payment_method: 0,
  };
  // This type needs neither prices nor a payment method, so the rule ends here with payment_method
  // 0.
  if (exempt_type === 1) return rule;
  if (exempt_type === 2) rule.exempt_goods_nums = amount(sent, 'exempt_goods_nums', `${of}请输入包邮件数`, true);
  if (exempt_type === 3) rule.exempt_goods_amount = amount(sent, 'exempt_goods_amount', `${of}请输入包邮金额`, true);
  if (rule.valuation_type === 2) {
    rule.carton_id = String(sent.carton_id ?? '');
    rule.carton_data = String(sent.carton_data ?? '');
    need(rule.carton_data, `${of}请选择纸箱尺寸`);
    rule.carton_one_price = amount(sent, 'carton_one_price', `${of}请输入运费`);
  } else {
    const missing = `${of}请输入完整的运费`;
    rule.first_weight = amount(sent, 'first_weight', missing);
    rule.first_weight_price = amount(sent, 'first_weight_price', missing);
    rule.every_weight = amount(sent, 'every_weight', missing);
    // amount lets a zero through here, so that it gets this message instead of the one for a
    // missing figure. A step of 0 would never get through the remaining weight.
    need(Number(rule.every_weight) > 0, `${of}每增加的重量必须大于0`);
    rule.every_weight_price = amount(sent, 'every_weight_price', missing);
  }
  // A missing method becomes 3, which the next line refuses. Without that, Number(undefined) would
  // fail as well, but null would turn into a valid 0.
  rule.payment_method = Number(sent.payment_method ?? 3);
  need([0, 1, 2].includes(rule.payment_method), `${of}请选择付款方式`);
  return rule;
}

const listView = ({logistics_company, is_recommend, is_enabled, rules}: FreightTemplate) => ({
  logistics_company,
  is_recommend: is_recommend ? 1 : 0,
  status: is_enabled ? 1 : 0,
  child: rules.map(({cities, ...rule}) => ({...rule, area_ids: cities.map(placeName).join('、')})),
});

/** A carrier has one template for flowers, which the list recommends and switches off, and one for consumables. */
const find = (templates: readonly FreightTemplate[], company: string, type: string) => {
  // This is the stored template and no copy: callers change it in place.
  const template = templates.find(each => each.logistics_company === company && each.type === type);
  need(template, '该运费配置不存在或已删除');
  return template;
};

/**
 * The province is the parent from areaView, so for a municipality both ids are the same.
 */
const packView = ({cities, ...fee}: PackFee) => ({
  ...fee,
  area_names: cities.map(placeName).join(','),
  area_data: cities.map(areaView).map(({area_id, area_parent_id, area_name}) => ({
    province_id: area_parent_id,
    city_id: area_id,
    area_name,
  })),
});
/**
 * Serves adding and changing alike and leaves out the id, so that the caller decides on it. The
 * measures stay text, and an empty one counts as 0 and is refused.
 */
function packIn(sent: Row): Omit<PackFee, 'pack_fee_id'> {
  const number = (name: string, message: string) => {
    const text = String(sent[name] ?? '').trim();
    need(Number(text) > 0, message);
    return text;
  };
  const cities = citiesIn(sent.area_data);
  need(cities.length, '请选择城市');
  const fee = {
    cities,
    lengths: number('lengths', '请输入纸箱尺寸长度'),
    widths: number('widths', '请输入纸箱尺寸宽度'),
    heights: number('heights', '请输入纸箱尺寸高度'),
    min_weight: number('min_weight', '请输入容量范围最小公斤'),
    max_weight: number('max_weight', '请输入容量范围最大公斤'),
    cost_fee: number('cost_fee', '请输入费用'),
  };
  // Compared as numbers, because as text "10" would come before "9".
  need(Number(fee.min_weight) < Number(fee.max_weight), '容量范围最大公斤必须大于最小公斤');
  return fee;
}

/** What carriers and cartons cost the buyers. */
export const freightHandlers: HandlersOf<typeof settingsApi> = {
  hcs_basics_getFreightList({me, text}) {
    return done(
      ownStall(me)
        .freight.filter(({type}) => type === text('type'))
        .map(listView),
    );
  },
  hcs_basics_getFreightDetail({me, text}) {
    const {logistics_company, rules} = find(ownStall(me).freight, text('logistics_company'), text('type'));
    return done({
      logistics_company,
      freight_appoint: rules.map(({cities, ...rule}) => ({...rule, area_data: cities.map(areaView)})),
    });
  },
  hcs_basics_saveFreight({me, params, text, number}) {
    const stall = ownStall(me);
    const [logistics_company, type] = [text('logistics_company'), text('type')];
    need(logistics_company, '请选择物流公司');
    need(['1', '2'].includes(type), '请选择运费类型');
    const rules = listIn<HcsFreightAreaRule & Row>(params.freight_appoint).map(ruleIn);
    need(rules.length, '请添加配送区域');
    const cities = rules.flatMap(rule => rule.cities);
    // citiesIn has merged repeats within a rule, so a repeat here means two rules. Areas [A, B]
    // and [B, C] flatten to A, B, B, C, where the B at 2 is first found at 1.
    const twice = cities.find((city, at) => cities.indexOf(city) < at);
    need(!twice, `${placeName(twice ?? '')}不能同时出现在两个配送区域中`);
    if (number('is_edit') === 1) {
      // Only the rules are replaced; whether the template is recommended or enabled stays as it
      // was.
      find(stall.freight, logistics_company, type).rules = rules;
      return done(undefined, '修改成功');
    }
    const isNew = !stall.freight.some(each => each.logistics_company === logistics_company && each.type === type);
    need(isNew, '该物流公司的运费已配置，请直接修改');
    need(companies.includes(logistics_company), '请选择物流公司');
    // Type 2 is limited to one template per stall, whichever carrier it has, while type 1 allows
    // one for each carrier.
    need(type === '1' || !stall.freight.some(each => each.type === '2'), '耗材运费只能配置一个');
    stall.freight.push({logistics_company, type, is_recommend: false, is_enabled: true, rules});
    return done(undefined, '创建成功');
  },
  hcs_basics_getCompanyList: () => done({list: companies.map(logistics_name => ({logistics_name}))}),
  hcs_basics_setRecommend({me, text, number}) {
    const {freight} = ownStall(me);
    // Looked up before the flags are cleared, so an unknown company is refused with the present
    // recommendation intact.
    const chosen = find(freight, text('logistics_company'), '1');
    // Clearing all flower templates first leaves at most one recommended, or none if
    // recommend_type is not 1.
    for (const template of freight) if (template.type === '1') template.is_recommend = false;
    chosen.is_recommend = number('recommend_type') === 1;
    return done(undefined, '设置成功');
  },
  hcs_basics_setStatus({me, text, number}) {
    find(ownStall(me).freight, text('logistics_company'), '1').is_enabled = number('status') === 1;
    return done(undefined, '设置成功');
  },
  hcs_basics_setDelete({me, text}) {
    const stall = ownStall(me);
    // Only a template of type 2 is looked for, so one for flowers cannot be deleted this way.
    const gone = find(stall.freight, text('logistics_company'), '2');
    stall.freight = stall.freight.filter(each => each !== gone);
    return done(undefined, '已删除');
  },
  /** Provinces with their cities; a municipality has but itself. */
  hcs_basics_getAreaTree: () =>
    done({
      list: places.map(({children, ...province}) => {
        // The municipality is repeated one level down with itself as parent, so the tree has two
        // levels everywhere.
        const own = [{...province, area_deep: '2', area_parent_id: province.area_id}];
        // Whatever lies below a city is cut off.
        const cities = children.map(({children: _, ...city}) => city);
        return {...province, children: isMunicipality(province.area_id) ? own : cities};
      }),
    }),

  hcs_basics_getCartonList: ({me}) => done({list: ownStall(me).cartons}),
  hcs_basics_saveCarton({me, text}) {
    const {cartons} = ownStall(me);
    const [lengths = '', widths = '', heights = ''] = ['lengths', 'widths', 'heights'].map(text);
    need(
      [lengths, widths, heights].every(side => Number(side) > 0),
      '请输入完整的纸箱尺寸',
    );
    const size = {lengths, widths, heights, weight: text('weight')};
    const old = cartons.find(({carton_id}) => carton_id === text('carton_id'));
    // An id that matches nothing is refused; only a form without an id makes a new carton.
    need(old || !text('carton_id'), '该纸箱尺寸不存在或已删除');
    // size holds no id, so a changed carton keeps its own.
    const carton = old ? Object.assign(old, size) : {carton_id: newId(), ...size};
    if (!old) cartons.push(carton);
    return done({carton_id: carton.carton_id}, '保存成功');
  },
  hcs_basics_delCarton({me, text}) {
    const stall = ownStall(me);
    need(
      stall.cartons.some(({carton_id}) => carton_id === text('carton_id')),
      '该纸箱尺寸不存在或已删除',
    );
    stall.cartons = stall.cartons.filter(({carton_id}) => carton_id !== text('carton_id'));
    return done(undefined, '已删除');
  },

  hc_supplier_api_getPackFeeList(call) {
    const {pack_fees, sells_unpacked} = ownStall(call.me);
    return done({...page(call, pack_fees, packView), pack_fee_switch: sells_unpacked ? 1 : 0});
  },
  hc_supplier_api_getPackFeeDetail({me, text}) {
    const fee = ownStall(me).pack_fees.find(({pack_fee_id}) => pack_fee_id === text('pack_fee_id'));
    need(fee, '该打包费不存在或已删除');
    return done(packView(fee));
  },
  hc_supplier_api_addPackFee({me, params}) {
    // All rows are checked before the first is stored, so one bad row means that none is added.
    const fees = listIn<Row>(params.pack_fee_data).map(packIn);
    need(fees.length, '请输入打包费信息');
    ownStall(me).pack_fees.push(...fees.map(fee => ({pack_fee_id: newId(), ...fee})));
    return done(undefined, '创建成功');
  },
  hc_supplier_api_updatePackFee({me, params, text}) {
    const fee = ownStall(me).pack_fees.find(({pack_fee_id}) => pack_fee_id === text('pack_fee_id'));
    need(fee, '该打包费不存在或已删除');
    // packIn finishes its checks before the assignment starts, so a refused form leaves the fee
    // unchanged, and its pack_fee_id stays in any case.
    Object.assign(fee, packIn(params));
    return done(undefined, '修改成功');
  },
  hc_supplier_api_delPackFee({me, text}) {
    const stall = ownStall(me);
    need(
      stall.pack_fees.some(({pack_fee_id}) => pack_fee_id === text('pack_fee_id')),
      '该打包费不存在或已删除',
    );
    stall.pack_fees = stall.pack_fees.filter(({pack_fee_id}) => pack_fee_id !== text('pack_fee_id'));
    return done(undefined, '已删除');
  },
};
