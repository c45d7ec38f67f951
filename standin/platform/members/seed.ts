/*
 * Builds the records that the members subject starts with: ten members written out by hand, the
 * neighbours from their table, and the shops, staff, groups, teams and relations around them.
 * Small builders fill in defaults and let each entry override what sets it apart. Dates are
 * counted back from `start`, so the records keep the same age whenever seeding happens. Records
 * refer to each other by id text alone, and nothing here checks that the other end exists.
 */
import {areaId, districtsAround, provinceId} from '../places/tree';
import {DAY} from '../world';
import {neighbours} from './neighbours';
import type {Certification, Member, MemberRecords, Shop, SubAccount} from './records';

type Place = [x: string, y: string, city: string, district: string, address: string];
/**
 * Members and shops both read their place here, so an id without an entry makes the destructuring
 * in the builders throw. The four entries with an empty address belong to members without a shop.
 * Neighbours are merged in under their numeric ids.
 */
const places: Record<string, Place> = {
  10001: ['120.130210', '30.259480', '杭州市', '西湖区', '文二西路218号'],
  10002: ['120.150380', '30.319600', '杭州市', '拱墅区', '丽水路66号'],
  10003: ['102.801440', '24.885580', '昆明市', '呈贡区', '斗南街道花市路9号'],
  10004: ['120.211980', '30.208330', '杭州市', '滨江区', '江晖路301号'],
  10005: ['120.170000', '30.274000', '杭州市', '西湖区', ''],
  10006: ['120.203000', '30.266000', '杭州市', '上城区', ''],
  10007: ['120.155000', '30.280000', '杭州市', '西湖区', ''],
  10008: ['120.162000', '30.290000', '杭州市', '拱墅区', ''],
  10009: ['120.108900', '30.272200', '杭州市', '西湖区', '古墩路77号'],
  10010: ['116.486410', '39.921490', '北京市', '朝阳区', '望京西路12号'],
  ...Object.fromEntries(neighbours.map(({id, place}) => [id, place])),
};

export function seedMembers(start: number): MemberRecords {
  // Papers that were sent in are dated 200 days back, well past the week in which requests.ts
  // calls a member newly certified. 'none' keeps the time at 0, since nothing was submitted.
  const checked = (state: Certification['state'], remark = ''): Certification => ({
    state,
    remark,
    time: state === 'none' ? 0 : start - 200 * DAY,
  });
  // The defaults describe a member with a verified name, no licence, no money and a single
  // identity equal to `user_type`. Whatever `own` holds wins, because it is spread last.
  const member = (id: number, member_name: string, user_type: string, own: Partial<Member> = {}): Member => {
    const [x_axis, y_axis, city, district] = places[id];
    // The last two digits number the phone and the picture: 10001 gives '01' for the phone, and
    // Number drops the zero for avatars/1. Two ids with the same ending would share a login
    // number.
    const last = String(id).slice(-2);
    const made: Member = {
      member_id: String(id),
      member_name,
      truename: member_name,
      mobile: `138000000${last}`,
      avatar: `avatars/${Number(last)}`,
      qq: '',
      wechat: `zq_${id}`,
      login_password: 'flower123',
      pay_password: '123456',
      pay_tries: 0,
      pay_locked_until: 0,
      spare_phones: [],
      user_type,
      identities: [user_type],
      province_id: provinceId(city),
      city_id: areaId(city, district).city_id,
      x_axis,
      y_axis,
      balance: 0,
      deposit: 0,
      deposit_since: 0,
      real_name: checked('passed'),
      licence: checked('none'),
      is_Ai: 0,
      follows_account: true,
      cancel_count: 0,
      name_changed: false,
      supplier_id: '',
      supplier_type: 0,
      org_id: '',
      works_as_org: false,
      joined_org_id: '',
      new_messages: true,
      invoice_assistant: 0,
      closing_at: 0,
      joined_at: start - 300 * DAY,
      ...own,
    };
    // Must come after the spread, when the final `truename` and `real_name` are known. The copy in
    // the form is what `verifiedName` reads, so the verified name stays put when the member later
    // changes `truename`. Members whose name was refused or never sent get no form.
    if (made.real_name.state === 'passed') made.real_name.form = {realname: made.truename};
    return made;
  };
  // Sets the sum and its date together, so that a deposit never stands without the time it was
  // paid. Members who don't spread this keep 0 for both.
  const paidDeposit = (deposit: number) => ({deposit, deposit_since: start - 180 * DAY});

  // Sums are in cents: a balance of 500000 is 5000.00. Among the neighbours, spreading `false`
  // adds nothing, so the extras for 10022 and for one shop name touch only that entry, and a
  // deposit of 0 leaves the date at 0 too. Their login password is empty, unlike that of the
  // members above.
  const members: Member[] = [
    member(10001, '苔与云雀', 'RECEIVE', {
      truename: '苏芷遥',
      identities: ['RECEIVE', 'RELEASE'],
      balance: 500000,
      licence: checked('passed'),
      ...paidDeposit(300000),
      invoice_assistant: 3,
      spare_phones: [{mobile: '13900000001', is_default: false}],
    }),
    member(10002, '纸鸢三月', 'RELEASE', {
      truename: '叶闻溪',
      identities: ['RELEASE', 'RECEIVE'],
      balance: 800000,
      licence: checked('passed'),
      ...paidDeposit(100000),
    }),
    member(10003, '南坡木槿', 'SUPPLIER', {
      truename: '段木槿',
      licence: checked('passed'),
      ...paidDeposit(500000),
      supplier_id: '301',
      supplier_type: 1,
    }),
    member(10004, '小堤花材', 'SUPPLIER', {
      truename: '傅小堤',
      licence: checked('passed'),
      ...paidDeposit(500000),
      supplier_id: '302',
      supplier_type: 2,
    }),
    member(10005, '林栀遥', 'HYTEACHER', {joined_org_id: '501'}),
    member(10006, '青穗花艺学堂', 'HYORG', {
      truename: '顾青穗',
      licence: checked('passed'),
      org_id: '501',
      works_as_org: true,
    }),
    member(10007, '周禾', 'BUYER', {balance: 50000}),
    member(10008, '陆灯', 'OLDER', {
      real_name: checked('refused', '照片模糊'),
      is_Ai: 2,
      follows_account: false,
      new_messages: false,
    }),
    member(10009, '初芽', 'RECEIVE', {
      truename: '江初芽',
      pay_password: '',
      real_name: checked('none'),
      is_Ai: -1,
      follows_account: false,
      joined_at: start - 2 * DAY,
    }),
    member(10010, '北岸雏菊', 'RECEIVE', {
      spare_phones: [{mobile: '13900000020', is_default: false, awaits_check: true}],
      truename: '程北岸',
      licence: checked('passed'),
      ...paidDeposit(100000),
      is_Ai: 1,
      invoice_assistant: 4,
    }),
    ...neighbours.map(({id, name, deposit}) =>
      member(id, name, 'RECEIVE', {
        login_password: '',
        licence: checked('passed'),
        invoice_assistant: id === 10021 ? 6 : 0,
        ...(id === 10022 && {truename: '季南星', joined_org_id: '501'}),
        ...(name === '青禾鲜花' && {supplier_id: '303', supplier_type: 2}),
        ...(deposit ? paidDeposit(deposit) : {}),
      }),
    ),
  ];

  // Shop ids are the member's id plus 10000, so 10001 owns shop 20001. Its pictures are 1, 21 and
  // 41, while neighbour 10021 has 21, 41 and 61; pictures are therefore shared between shops.
  const shop = (id: number, store_name: string, own: Partial<Shop> = {}): Shop => {
    const [x_axis, y_axis, city, district, store_address] = places[id];
    // `areaId` supplies the province, city and district ids in one spread. New orders are
    // announced for the districts that `districtsAround` gives for that place. `own` comes last,
    // so a neighbour's row can close its shop or lower its points.
    return {
      store_id: String(id + 10000),
      member_id: String(id),
      store_name,
      store_label: `shops/${id - 10000}`,
      store_environment: [`shops/${id - 10000}`, `shops/${id - 9980}`, `shops/${id - 9960}`],
      store_description: '每日鲜花到店，用心做好每一束。',
      store_type: '0',
      ...areaId(city, district),
      store_address,
      x_axis,
      y_axis,
      store_mobile: `138000000${String(id).slice(-2)}`,
      working_start_time: '08:30',
      working_end_time: '21:00',
      complete: true,
      door_photo: checked('passed'),
      selected: false,
      closed: false,
      deal_point: 36,
      refund_point: 18,
      idle_point: 0,
      trading_score: 90,
      praise: 98,
      nk_shop_id: 0,
      order_areas: districtsAround(areaId(city, district)).map(({area_id}) => area_id),
      ...own,
    };
  };
  // 10005 to 10008 have no shop, which gives the handlers members for whom `shopOf` finds nothing.
  // Each id here needs a member of the same id above.
  const shops: Shop[] = [
    shop(10001, '苔与云雀花店', {deal_point: 44, trading_score: 96, nk_shop_id: 701, sends_outside: true}),
    shop(10002, '纸鸢三月花礼', {deal_point: 40, refund_point: 16, trading_score: 94, nk_shop_id: 702}),
    shop(10003, '南坡木槿花仓'),
    shop(10004, '小堤同城花材'),
    shop(10009, '初芽花店', {
      deal_point: 30,
      refund_point: 20,
      idle_point: 12,
      one_courier: true,
    }),
    shop(10010, '北岸雏菊花房', {address_changed_at: start - 20 * DAY, refund_point: 16}),
    ...neighbours.map(({id, name, own}) => shop(id, name, own)),
  ];

  // `group_id` has to name a group of the same member, as the menu and rights of the account come
  // from there. Only staff of 10002 are put in a team, the one seeded as '91'.
  const account = (id: string, member_id: string, real_name: string, group_id: string): SubAccount => ({
    account_id: id,
    member_id,
    account_name: `staff${id}`,
    real_name,
    account_phone: `139000000${id}`,
    avatar: `avatars/${id}`,
    group_id,
    team_id: member_id === '10002' ? '91' : '',
    password: 'flower123',
    enabled: true,
  });
  // Whether staff are barred from editing order amounts hangs on the group's name: only 派单专员 gets
  // '1', so renaming it here also lifts the bar. `codes` are "group|code" pairs, which
  // `accountMenu` splits at the bar; the computer's menus start empty.
  const group = (group_id: string, member_id: string, group_name: string, role: string, codes: string[]) => ({
    group_id,
    member_id,
    group_name,
    role_ids: [role],
    applimits: codes,
    pclimits: [],
    show_order: '1',
    is_ban_account_edit_order_amount: group_name === '派单专员' ? '1' : '0',
  });
  // The ids tie the parts together: account 61 belongs to member 10002, group 81 and team 91,
  // which are that member's too. Relations run one way, so 10002 cooperates with 10001 while 10001
  // has no relation of its own. Each call makes new arrays and records, so changes to one seeded
  // world don't reach the next.
  return {
    members,
    shops,
    accounts: [
      account('61', '10002', '唐小雨', '81'),
      {...account('62', '10001', '陈阿杰', '82'), avatar: 'avatars/man-62'},
      {...account('63', '10003', '罗志远', '83'), avatar: 'avatars/man-63'},
      account('64', '10006', '许知夏', '84'),
    ],
    groups: [
      group(
        '81',
        '10002',
        '派单专员',
        '1',
        ['buyer', 'goods', 'store', 'im_msg'].map(code => `app_member|${code}`),
      ),
      group('82', '10001', '配送员', '2', ['app_store|seller', 'app_store|im_msg']),
      // Keeps the goods, and has nothing to do with the orders.
      group('83', '10003', '商品管理员', '3', ['app_supplier|supplier_goods', 'app_supplier|im_msg']),
      // Runs the classes, and has nothing to do with lessons and money.
      group(
        '84',
        '10006',
        '教务',
        '4',
        ['hy_org_recruit', 'hy_org_student', 'im_msg'].map(code => `app_zuriv_org|${code}`),
      ),
    ],
    teams: [
      {
        team_id: '91',
        member_id: '10002',
        team_name: '华东组',
        team_remark: '浙江、上海一带',
        city_ids: [areaId('杭州市', '西湖区').city_id, areaId('上海市', '黄浦区').city_id],
        time: start - 60 * DAY,
      },
    ],
    contact_looks: [],
    relations: [
      {member_id: '10002', other_id: '10001', kind: 'cooperates', time: start - 90 * DAY, reason: ''},
      {member_id: '10002', other_id: '10010', kind: 'avoids', time: start - 30 * DAY, reason: '配送超时'},
    ],
  };
}
