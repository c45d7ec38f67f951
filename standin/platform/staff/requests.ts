/*
 * Answers the requests by which a member manages sub-accounts, permission groups and regions, and
 * reads figures of their work. Handlers pick rows from `world` by the caller's `member_id` through
 * `own`. Forms pass `sentAccount`, `sentGroup` or `saveTeam`, where a failed `need` ends the
 * request before a row changes. Edits write into the stored row, while a deletion puts a new array
 * into `world` and clears the ids that pointed to the deleted group or region. Figures are worked
 * out from the orders anew for each request.
 */
import {OrderState, OrderStates} from '../../../src/model/order';
import {type Call, done, type HandlersOf, need, page, type Row} from '../answers';
import {needSmsCode} from '../members/account';
import type {PermissionGroup, SubAccount, Team} from '../members/records';
import {needPayPassword} from '../money/account';
import type {Order} from '../orders/records';
import {pictureUrl} from '../pictures';
import {placeName, places} from '../places/tree';
import {DAY, dateText, flag, newId, now, startOfDay, world} from '../world';
import {groupOf, isRight, rightTrees, rolesOf} from './rights';

/** The fixed group of those who bring the orders; it keeps its name and its right to them. */
const DELIVERY = '配送员';

/**
 * The array is new but its rows are those of `world`, so assigning to a row found here changes the
 * stored one.
 */
const own = <T extends {member_id: string}>(rows: T[], {me}: Call) =>
  rows.filter(({member_id}) => member_id === me.member_id);
function accountOf(call: Call): SubAccount {
  const account = own(world.accounts, call).find(({account_id}) => account_id === call.text('account_id'));
  need(account, '子账号不存在');
  return account;
}
function askedGroup(call: Call): PermissionGroup {
  const group = own(world.groups, call).find(({group_id}) => group_id === call.text('group_id'));
  need(group, '权限组不存在');
  return group;
}
function teamOf(call: Call): Team {
  const team = own(world.teams, call).find(({team_id}) => team_id === call.text('team_id'));
  need(team, '区域不存在');
  return team;
}

function accountView(account: SubAccount): Row {
  const group = groupOf(account);
  const {account_id, account_name, real_name, account_phone, avatar, team_id, enabled} = account;
  return {
    account_id,
    account_name,
    real_name,
    account_phone,
    account_avatar: avatar,
    account_avatar_url: pictureUrl(avatar),
    group_id: group?.group_id ?? '',
    group_name: group?.group_name ?? '',
    role: group?.role_ids ?? [],
    team_id,
    team_name: world.teams.find(team => team.team_id === team_id)?.team_name ?? '',
    status: flag(enabled),
  };
}
const groupView = ({group_id, group_name, role_ids}: PermissionGroup): Row => ({
  group_id,
  group_name,
  role: role_ids,
  user_count: world.accounts.filter(account => account.group_id === group_id).length,
});

/** What the form sends of an employee, checked. */
function sentAccount(call: Call, old?: SubAccount): Partial<SubAccount> {
  const {text, me} = call;
  const [real_name, account_phone, group_id] = [text('real_name'), text('account_phone'), text('group_id')];
  need(real_name, '请输入姓名');
  // Whose group was deleted can be switched off without another one.
  const hasGroup = group_id === old?.group_id || own(world.groups, call).some(group => group.group_id === group_id);
  need(hasGroup, '请选择权限组');
  need(/^1[3-9]\d{9}$/.test(account_phone), '请输入正确的手机号');
  // `old` is left out by identity, so an unchanged number does not clash with itself. Numbers are
  // compared within one member, not across shops.
  need(
    !own(world.accounts, call).some(other => other !== old && other.account_phone === account_phone),
    '该手机号已有子账号',
  );
  need(account_phone !== me.mobile, '该手机号是主账号的登录手机号');
  needPayPassword(me, text('pay_password'));
  // An unchanged number needs no SMS code. The pay password is checked first, so a wrong one fails
  // before the code is looked at.
  if (account_phone !== old?.account_phone) needSmsCode(account_phone, text('sms_code'));
  // A picture left empty keeps the old one, and a new employee gets the default. Any `status` but
  // '0' means enabled.
  return {
    real_name,
    account_phone,
    group_id,
    team_id: text('team_id'),
    avatar: text('account_avatar') || old?.avatar || 'avatars/default',
    enabled: text('status') !== '0',
  };
}

/** What the form sends of a permission group. */
function sentGroup(call: Call, old?: PermissionGroup): Omit<PermissionGroup, 'group_id' | 'member_id'> {
  const {text, ids} = call;
  const group_name = text('group_name');
  need(group_name, '请输入权限组名称');
  // The delivery group is recognised by its name alone, here as in `sub_account_role_del` and
  // `sub_account_role_add_assign`; a new name would cut it off from them.
  need(old?.group_name !== DELIVERY || group_name === DELIVERY, '配送员权限组不能修改名称');
  need(!own(world.groups, call).some(other => other !== old && other.group_name === group_name), '权限组名称已存在');
  const open = rolesOf(call.me).filter(({is_open}) => is_open === '1');
  const role_ids = ids('role_ids').filter(id => open.some(role => role.id === id));
  need(role_ids.length, '请选择权限角色');
  // `isRight` drops unknown pairs silently: of `app_store|seller,made|up` the first stays. One
  // right in either client is enough, so a group for the phone alone can be saved.
  const [applimits, pclimits] = [ids('applimits').filter(isRight), ids('newlimits').filter(isRight)];
  need(applimits.length + pclimits.length, '请至少选择一个权限');
  return {
    group_name,
    role_ids,
    applimits,
    pclimits,
    show_order: flag(text('show_order') === '1'),
    is_ban_account_edit_order_amount: flag(text('is_ban_account_edit_order_amount') === '1'),
  };
}

/** Provinces with those of their cities that a region holds. */
const areasOf = ({city_ids}: Team) =>
  places.flatMap(({area_id, children}) => {
    // A province without a held city is left out. With two of its three cities held, `child` has
    // two ids and `is_all` is 0; with all three it is 1.
    const child = children.filter(city => city_ids.includes(city.area_id)).map(city => city.area_id);
    return child.length ? [{province: area_id, child, is_all: child.length === children.length ? 1 : 0}] : [];
  });
/**
 * Shared by adding and editing. The name is checked before the first write, so a refused request
 * leaves both the team and the accounts as they were.
 */
function saveTeam(call: Call, team: Team) {
  const {text, ids, params} = call;
  const team_name = text('team_name');
  need(team_name, '请输入区域名称');
  need(!own(world.teams, call).some(other => other !== team && other.team_name === team_name), '区域名称已存在');
  Object.assign(team, {team_name, team_remark: text('team_remark')});
  // A list that the form leaves out stays as it was.
  if ('area_ids' in params) team.city_ids = ids('area_ids').filter(placeName);
  // The list sent is the whole staff of the region: those named move in, even from another region,
  // and those of this region not named are left without one. An empty list thus clears the region.
  if ('account_ids' in params)
    for (const account of own(world.accounts, call)) {
      if (ids('account_ids').includes(account.account_id)) account.team_id = team.team_id;
      else if (account.team_id === team.team_id) account.team_id = '';
    }
  return team.team_id;
}

const hasState =
  (...states: string[]) =>
  (order: Order) =>
    states.includes(order.order_state);
const isBidOn = ({order_id}: Order) => world.bids.some(bid => bid.order_id === order_id && bid.state === 'running');
/** Where the orders of an employee stand, by the name of the figure. */
const counted: Record<string, (order: Order) => boolean> = {
  order_three_nosend_count: hasState(...OrderStates.unpublished),
  order_40_count: hasState(OrderState.open),
  order_50_count: hasState(OrderState.toCooperating, OrderState.toAssigned),
  order_baojia_count: order => order.order_state === OrderState.open && isBidOn(order),
  order_huatu_nocheck_count: order => order.order_state === OrderState.taken && order.examine_status === '2',
  order_5_11_count: hasState(OrderState.refundAsked, OrderState.appeal),
  order_7_12_count: hasState(OrderState.refunded, OrderState.appealDone),
};
/**
 * The figures summed into `pend_total`. `order_baojia_count` stays out because its orders are
 * already in `order_40_count`: five open orders, two of them with a running bid, add 5 and not 7.
 */
const pending = [
  'order_three_nosend_count',
  'order_40_count',
  'order_50_count',
  'order_huatu_nocheck_count',
  'order_5_11_count',
];

function workOf(call: Call): Row[] {
  // Midnight of the day sent, in seconds and in local time because the text carries no zone. An
  // unreadable day gives NaN, which `||` below turns into the start of today.
  const day = (name: string) =>
    Math.floor(new Date(`${call.text(name) || dateText(now(), 10)}T00:00:00`).getTime() / 1000);
  // `to` is exclusive and lies one day after the start of the last day, so the 1st to the 3rd
  // covers three full days.
  const [from, to] = [day('start_time') || startOfDay(), (day('end_time') || startOfDay()) + DAY];
  const staff = own(world.accounts, call).map(account => {
    const orders = world.orders.filter(
      order =>
        order.member_id === call.me.member_id &&
        order.account_id === account.account_id &&
        order.add_time >= from &&
        order.add_time < to,
    );
    // Orders refunded later stay in `placed`, since `charge_back_order_lv` is measured against it;
    // the profit below leaves them out.
    const placed = orders.filter(order => !hasState(...OrderStates.unpublished, OrderState.toPay)(order));
    // Sums are in hundredths until `devote_value` divides by 100: `sales_price` 12000 less
    // `order_amount` 9500 gives 2500, shown as 25.00.
    const profit = placed
      .filter(order => !hasState(OrderState.cancelled, OrderState.expired, OrderState.refunded)(order))
      .reduce((sum, order) => sum + order.sales_price - order.order_amount, 0);
    return {account, orders, placed, profit};
  });
  // Losses count as nothing, otherwise the other shares would add up to more than 100%. Profits of
  // 3000, 1000 and -500 make a whole of 4000 and shares of 75%, 25% and 0%.
  const whole = staff.reduce((sum, {profit}) => sum + Math.max(0, profit), 0);
  // Rounds to one decimal place: 1 of 3 gives 333 / 10, so 33.3%. A whole of zero gives '0%'
  // instead of a division by zero.
  const share = (part: number, all: number) =>
    all > 0 ? `${Math.round((Math.max(0, part) / all) * 1000) / 10}%` : '0%';
  const rows = staff.map(({account, orders, placed, profit}) => {
    const counts = Object.fromEntries(Object.entries(counted).map(([key, fits]) => [key, orders.filter(fits).length]));
    return {
      account_id: account.account_id,
      real_name: account.real_name,
      account_avatar_url: pictureUrl(account.avatar),
      is_online: flag(account.enabled && (account.seen_at ?? 0) + 300 > now()),
      ...counts,
      pend_total: pending.reduce((sum, key) => sum + counts[key]!, 0),
      effect_count: placed.length,
      devote_value: (profit / 100).toFixed(2),
      devote_value_ratio: share(profit, whole),
      charge_back_order_lv: share(counts.order_7_12_count!, placed.length),
    } as Row;
  });
  const key = call.text('type') || 'devote_value';
  const sign = call.text('isDesc') === '0' ? 1 : -1;
  // Some figures are texts such as '9.00', '10.00' or '33.3%'. `parseFloat` compares them as
  // numbers and stops at the percent sign; as plain text '9.00' would rank above '10.00'.
  return rows.sort((one, other) => sign * (parseFloat(String(one[key])) - parseFloat(String(other[key]))));
}

/** Employees, what they may do, where they work and what comes of it. */
export const staffHandlers: HandlersOf = {
  // An empty `keyword` matches any name, and an empty list of groups means no filter.
  sub_account_user_list(call) {
    const [keyword, groups] = [call.text('keyword'), call.ids('group_id')];
    const rows = own(world.accounts, call).filter(
      ({real_name, group_id}) => real_name.includes(keyword) && (!groups.length || groups.includes(group_id)),
    );
    return done(page(call, rows, accountView));
  },
  /** Whoever asks knows the id already. */
  sub_account_user_info: call => done({...accountView(accountOf(call)), account_id: undefined}),
  sub_account_user_add(call) {
    const sent = sentAccount(call);
    const account_id = newId();
    world.accounts.push({
      account_id,
      member_id: call.me.member_id,
      account_name: `staff${account_id}`,
      password: '',
      ...sent,
    } as SubAccount);
    return done({account_id}, '保存成功');
  },
  sub_account_user_edit(call) {
    const account = accountOf(call);
    // `account_id`, `account_name` and `password` are not among the sent fields and so survive the
    // edit.
    Object.assign(account, sentAccount(call, account));
    return done({account_id: account.account_id}, '保存成功');
  },
  sub_account_user_del(call) {
    const account = accountOf(call);
    world.accounts = world.accounts.filter(other => other !== account);
    return done(undefined, '删除成功');
  },
  sub_account_user_pwd_edit(call) {
    const {me, text} = call;
    const account = accountOf(call);
    need(/^[\x21-\x7e]{6,18}$/.test(text('password')), '登录密码为6-18位字母、数字或符号');
    need(text('password') === text('sub_password'), '两次输入的密码不一致');
    needPayPassword(me, text('transaction'));
    account.password = text('password');
    return done(undefined, '修改成功');
  },
  sub_account_get_account_by_group: call =>
    done(
      own(world.accounts, call)
        .filter(({group_id}) => group_id === call.text('group_id'))
        .map(accountView),
    ),

  sub_account_role_list: call => done(page(call, own(world.groups, call), groupView)),
  sub_account_get_role_config: ({me}) => done(rolesOf(me)),
  /** Without a `group_id` the empty form of a new group. */
  sub_account_role_info(call) {
    // For a new group the `role` list is empty and all rights come unticked.
    const group = call.text('group_id') ? askedGroup(call) : undefined;
    return done({
      group_name: group?.group_name ?? '',
      role: rolesOf(call.me).filter(({id}) => group?.role_ids.includes(id)),
      limits_config: rightTrees(group?.applimits ?? [], group?.pclimits ?? []),
      account_order_status: group?.show_order ?? '0',
      is_ban_account_edit_order_amount: group?.is_ban_account_edit_order_amount ?? '0',
    });
  },
  sub_account_role_add(call) {
    const sent = sentGroup(call);
    const group_id = newId();
    world.groups.push({group_id, member_id: call.me.member_id, ...sent});
    return done({group_id}, '添加成功');
  },
  sub_account_role_update(call) {
    const group = askedGroup(call);
    // Accounts refer to the group by id, so the new rights reach them at once, without a new
    // login.
    Object.assign(group, sentGroup(call, group));
    return done({group_id: group.group_id}, '编辑成功');
  },
  sub_account_role_del(call) {
    const group = askedGroup(call);
    need(group.group_name !== DELIVERY, '配送员权限组不能删除');
    world.groups = world.groups.filter(other => other !== group);
    // The accounts outlive their group. With an empty id `groupOf` finds none, and `holds` grants
    // them nothing but 'everybody'.
    for (const account of own(world.accounts, call)) if (account.group_id === group.group_id) account.group_id = '';
    return done(undefined, '删除成功');
  },
  /** The group for whoever is added in one go: people who deliver have a fixed one. */
  sub_account_role_add_assign(call) {
    const {me, text} = call;
    // `role` '2' with `identity` '2' looks for the fixed group by name; otherwise the first own
    // group with that role is taken. When nothing fits, role '2' gets the delivery group created
    // below, while other roles fail.
    let group = own(world.groups, call).find(({group_name, role_ids}) =>
      text('role') === '2' && text('identity') === '2' ? group_name === DELIVERY : role_ids.includes(text('role')),
    );
    need(group || text('role') === '2', '请先添加权限组');
    if (!group) {
      group = {
        group_id: newId(),
        member_id: me.member_id,
        group_name: DELIVERY,
        role_ids: ['2'],
        applimits: ['app_store|seller', 'app_store|im_msg'],
        pclimits: [],
        show_order: '1',
        is_ban_account_edit_order_amount: '0',
      };
      world.groups.push(group);
    }
    return done(groupView(group));
  },

  sub_account_team_list(call) {
    const rows = own(world.teams, call).filter(({team_name}) => team_name.includes(call.text('team_name')));
    const view = ({team_id, team_name, team_remark, city_ids, time}: Team) => ({
      team_id,
      team_name,
      team_remark,
      area_count: city_ids.length,
      user_count: world.accounts.filter(account => account.team_id === team_id).length,
      created_time: time ? dateText(time) : '',
    });
    return done(page(call, rows, view, ['data', 'total']));
  },
  sub_account_team_area_info(call) {
    const team = teamOf(call);
    return done({
      team: {team_name: team.team_name, team_remark: team.team_remark},
      area_list: areasOf(team),
      account: own(world.accounts, call)
        .filter(({team_id}) => team_id === team.team_id)
        .map(({account_id, real_name}) => ({account_id, real_name})),
    });
  },
  sub_account_team_add(call) {
    const team: Team = {
      team_id: newId(),
      member_id: call.me.member_id,
      team_name: '',
      team_remark: '',
      city_ids: [],
      time: now(),
    };
    // The region joins `world.teams` after `saveTeam` has passed, so a taken name leaves no
    // nameless region behind.
    const team_id = saveTeam(call, team);
    world.teams.push(team);
    return done({team_id}, '添加成功');
  },
  sub_account_team_edit: call => done({team_id: saveTeam(call, teamOf(call))}, '编辑成功'),
  sub_account_team_del(call) {
    const team = teamOf(call);
    world.teams = world.teams.filter(other => other !== team);
    for (const account of own(world.accounts, call)) if (account.team_id === team.team_id) account.team_id = '';
    return done(undefined, '删除成功');
  },

  // `workOf` reckons with the whole staff before `page` gets the rows, since shares and order
  // depend on everyone.
  sub_account_user_statistics: call => done(page(call, workOf(call))),
  sub_account_dispatch_mode_info: ({me}) => done({is_offline_no_distribute: flag(me.keeps_offline_orders)}),
  sub_account_update_account_set({me, text}) {
    me.keeps_offline_orders = text('is_offline_no_distribute') === '1';
    return done();
  },
};
