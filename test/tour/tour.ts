import {act} from '@testing-library/react-native';

import {pathInfo} from '../../src/api/contract';
import {NativeApi} from '../../src/host/NativeApi';
import {NO_LIMIT} from '../../src/model/limits';
import type {RouteName} from '../../src/navigation';
import {
  GoToRoot,
  getCurrentRoutName,
  getRoutesLength,
  mayOpen,
  PushToPage,
  popRoutes,
  pushRoute,
} from '../../src/navigation';
import {type App, openApp, people, settle} from '../openApp';

/**
 * What an area's screens are usually opened with; they must survive to be opened with nothing, too. One that needs
 * parameters has a line here, else nobody would press its buttons.
 */
export type Usual<Routes> = {[N in keyof Routes as {} extends Routes[N] ? never : N]: Partial<Routes[N]>} & {
  [N in keyof Routes]?: Partial<Routes[N]>;
};

/** A link that names every parameter there is, each as this text. */
const everyParameter = (text: string, known: object = {}) =>
  new Proxy(Object.fromEntries(Object.keys(known).map(name => [name, text])), {
    get: (_, name) => (typeof name === 'string' ? text : undefined),
  });

interface Node {
  type: unknown;
  props: Record<string, unknown>;
  children?: (Node | string)[];
}
const textOf = (node: Node | string): string =>
  typeof node === 'string' ? node : (node.children ?? []).map(textOf).join('');
/** The text of a button without figures, so that the equal buttons of a list's rows count as one kind. */
const nameOf = (button: Node) => String(button.props.accessibilityLabel ?? textOf(button)).replace(/\d+/g, '');
const buttons = (app: App): Node[] =>
  app.screen.root.findAll(
    ({type, props: {onClick, accessibilityLabel}}: Node) =>
      typeof type === 'string' && onClick && accessibilityLabel !== '返回',
  );

const MOST_PRESSES = 40;
/** Presses each kind of button that the screen shows, or shows later, and comes back from wherever that leads. */
async function pressAll(app: App) {
  const name = getCurrentRoutName();
  const depth = getRoutesLength();
  const pressed = new Set<string>();
  for (let count = 0; count < MOST_PRESSES; count++) {
    const shown = buttons(app).map((button, at) => ({button, name: nameOf(button) || `#${at}`}));
    const next = shown.find(({name}) => !pressed.has(name));
    if (!next) return;
    pressed.add(next.name);
    await act(async () => void (next.button.props.onClick as (touch: object) => void)({nativeEvent: {}}));
    await settle(600);
    if (getRoutesLength() > depth) await act(async () => popRoutes(getRoutesLength() - depth));
    if (getCurrentRoutName() !== name) return;
  }
}

const textProps = ['accessibilityLabel', 'accessibilityHint', 'placeholder', 'nativeID', 'testID'];
/** What must be text: over a number Android ends the app, or leaves the field empty. */
function wrongProps(app: App): string[] {
  const found = new Set<string>();
  app.screen.root.findAll(({type, props}: Node) => {
    const checked = typeof type !== 'string' ? [] : type === 'TextInput' ? [...textProps, 'value'] : textProps;
    for (const name of checked)
      if (typeof (props[name] ?? '') !== 'string') found.add(`${name} of ${type} is no text: ${props[name]}`);
    return false;
  });
  return [...found];
}

/** Opens one screen, lets it load and act for a while, and goes back. What it throws is returned. */
async function visit(app: App, name: string, params: object, stay?: (app: App) => Promise<void>): Promise<string[]> {
  const faults: string[] = [];
  const report = jest.spyOn(console, 'error').mockImplementation((...words) => {
    const text = words.map(word => (word instanceof Error ? word.stack : String(word))).join(' ');
    if (!text.includes('not wrapped in act')) faults.push(text.slice(0, 1500));
  });
  await act(async () => pushRoute(name, params as Record<string, unknown>));
  await settle(4000);
  await stay?.(app);
  faults.push(...wrongProps(app));
  if (app.screen.queryByText('页面出了点问题')) faults.push('shows the broken page');
  await act(async () => GoToRoot());
  await settle(100);
  if (getCurrentRoutName() !== 'TabBarPage') faults.push(`back leads to ${getCurrentRoutName()}`);
  report.mockRestore();
  return faults;
}

/** An employee of each kind of member. */
const employees: Partial<Record<keyof typeof people, 'deliverer' | 'dispatcher' | 'goodsKeeper' | 'classKeeper'>> = {
  releaser: 'dispatcher',
  supplier: 'goodsKeeper',
  school: 'classKeeper',
};
/** Records that anybody may change who works there: what was read, one's own feedback, and what one learns with. */
const everybodys = `
  last_id notices feedbacks interactions sign_ins pay_orders
  academy_notices academy_profiles academy_follows academy_orders academy_studies academy_words academy_posts
  academy_articles course_marks course_ratings course_shares study_days kept_articles live_classes
`.split(/\s+/);

/** Tells which records of the platform change with a request, beyond what anybody may change. */
function watchChanges({platform}: App, tell: (change: string) => void) {
  const {answer} = platform;
  // Each request notes when the employee was last there.
  const read = (text: string) => JSON.parse(text, (key, value) => (key === 'seen_at' ? undefined : value));
  platform.answer = request => {
    // Changes that time makes do not count as the employee's.
    platform.tick();
    const before = platform.save();
    const given = answer(request);
    const after = platform.save();
    if (after === before) return given;
    const [old, now] = [read(before), read(after)];
    for (const name of Object.keys(now))
      if (!everybodys.includes(name) && JSON.stringify(old[name]) !== JSON.stringify(now[name]))
        tell(`${request.path} changes ${name}`);
    return given;
  };
  return () => {
    platform.answer = answer;
  };
}

/** Whose records a screen shows, where that is not the member that its area is opened with. */
const owners: Partial<Record<RouteName, keyof typeof people>> = {
  ZurIvCreatCollectPage: 'florist',
  ZurIvLessonUpLoadPage: 'florist',
  ZurIvPublishEnrollmentPage: 'school',
  ZurIvRecruitManagerPage: 'school',
  ZurIvSelectTeacherPage: 'school',
  ZurIvStudentManagerPage: 'school',
  InvoiceDetailPage: 'releaser',
  ReleaseInvoiceDetailPage: 'releaser',
  ApplyRefundPage: 'releaser',
  RegionAddPage: 'releaser',
  FlowerPhotoExaminePage: 'releaser',
  NewOrderRefundDetailPage: 'releaser',
};
const USUALLY = 'while the servers answer';
/** Refused where there is nothing to tell: of a purchase nobody knows beforehand whether there is a refund. */
const ASKS_WHETHER = ['printer/get_refund_info'];
/** Tells which questions the platform does not answer. */
function watchRefusals({platform}: App, tell: (refusal: string) => void) {
  const {answer} = platform;
  platform.answer = request => {
    const given = answer(request);
    if (!given.ok && !ASKS_WHETHER.includes(request.path))
      tell(`${request.path} is refused: ${JSON.parse(given.text || '{}').msg}`);
    return given;
  };
  return () => {
    platform.answer = answer;
  };
}

/** Read for the whole app, whatever screen is open, or again as soon as somebody needs it. */
const ELSEWHERE = new Set([
  'delivery_area',
  'hy_get_lession_category',
  'hy_user_centerV202011',
  'index_area_list',
  'index_get_system_msg',
  'member_cancel_check_member_cancel',
  'newfinance_get_info',
  'seller_new_get_order_remind',
  'store_shortvideo_app_sign_check',
]);
/** It reads when it is told to. */
const ON_DEMAND = ['DeliveryConfirmMoreDataPage'];
/** What was missing when a screen was opened, and came only later. */
type Late = 'the line' | 'the login';
/** Opens a screen and tells which questions of it were answered; undefined when it did not open, or closed by itself. */
async function readBy(app: App, name: string, params: object, late?: Late): Promise<Set<string> | undefined> {
  const read = new Set<string>();
  const {answer} = app.platform;
  const who = app.host.currentLogin()!;
  app.platform.answer = request => {
    const given = answer(request);
    if (given.ok && !pathInfo(request.path)?.isChange) read.add(request.path.replaceAll('/', '_'));
    return given;
  };
  const open = () => act(async () => PushToPage(name as RouteName, {...params, isNotSingle: true} as never));
  if (late === 'the line') await act(async () => app.host.setOnline(false));
  if (late === 'the login') await act(async () => app.host.logOut());
  await open();
  await settle(3000);
  const opened = getCurrentRoutName() === name;
  if (late === 'the line') await act(async () => app.host.setOnline(true));
  // By the phone's own sheet, on which the screen may be waiting.
  if (late === 'the login')
    await act(async () => NativeApi.selectAccountLogin({member_id: who.member_id, account_id: who.account_id}));
  if (late) await settle(3000);
  // Many a record closes its screen when it can't be read.
  const stays = opened && getCurrentRoutName() === name;
  await act(async () => GoToRoot());
  await settle(100);
  app.platform.answer = answer;
  return stays ? read : undefined;
}

/** Visits every screen of an area. Each area is a file of its own, so that they run side by side. */
export function tour(routes: object, usual: Record<string, object | undefined>, as: keyof typeof people = 'receiver') {
  const names = Object.keys(routes).filter(name => !['TabBarPage', 'AppLaunchPage'].includes(name));
  const passes: [string, App['platform']['weather']['mode'], (known?: object) => object[], typeof pressAll?][] = [
    [USUALLY, 'fine', known => (known ? [{...known}, {}] : [{}])],
    ['while the servers fail', 'failing', known => [{...known}]],
    ['while there is nothing yet', 'empty', known => [{...known}]],
    ['while the servers answer nonsense', 'nonsense', known => [{...known}]],
    [
      'from a link that fills in everything',
      'fine',
      known => ['x', '1', 'constructor', '[null]'].map(text => everyParameter(text, known)),
    ],
    ['and bears every press while no change is answered', 'swallowing', known => [{...known}], pressAll],
  ];
  for (const [when, weather, paramsFor, stay] of passes)
    test(`every screen opens and closes ${when}`, async () => {
      if (!names.length) return;
      const app = await openApp({as});
      app.platform.weather.mode = weather;
      const faults: Record<string, string[]> = {};
      for (const name of names) {
        const all = paramsFor(usual[name]);
        for (const params of all) {
          // The last screen may have belonged to another member, or have closed the account.
          const {member} = people[owners[name as RouteName] ?? as];
          if (app.host.currentLogin()?.member_id !== member) await act(async () => app.host.logIn(member));
          const refused: string[] = [];
          // With the record that it is usually opened with, a screen asks for nothing that is not there.
          const isUsual = when === USUALLY && !!usual[name] && params === all[0];
          const leave = isUsual ? watchRefusals(app, text => refused.push(text)) : () => {};
          const found = [...(await visit(app, name, params, stay)), ...refused];
          leave();
          if (found.length) faults[name] = [...(faults[name] ?? []), ...found];
        }
      }
      expect(faults).toEqual({});
    }, 600000);
  test.each<Late>(['the line', 'the login'])(
    'what a screen reads comes as soon as %s does',
    async late => {
      const app = await openApp({as});
      await settle(10_000);
      const faults: Record<string, string[]> = {};
      for (const name of names.filter(each => !ON_DEMAND.includes(each))) {
        const {member} = people[owners[name as RouteName] ?? as];
        if (app.host.currentLogin()?.member_id !== member) await act(async () => app.host.logIn(member));
        const then = await readBy(app, name, {...usual[name]}, late);
        const usually = then && (await readBy(app, name, {...usual[name]}));
        const missing = [...(usually ?? [])].filter(path => !ELSEWHERE.has(path) && !then!.has(path));
        if (missing.length) faults[name] = missing;
      }
      expect(faults).toEqual({});
    },
    600000,
  );
  test('an employee without rights changes nothing, whatever he presses', async () => {
    const employee = employees[as] ?? 'deliverer';
    const {member, account} = people[employee];
    const app = await openApp({
      as: employee,
      world({accounts, groups}) {
        const own = accounts.find(({account_id}) => account_id === account);
        for (const group of groups) if (group.group_id === own?.group_id) group.applimits = [];
      },
    });
    const faults: Record<string, string[]> = {};
    let at = '';
    const fault = (text: string) => {
      faults[at] = [...new Set([...(faults[at] ?? []), text])];
    };
    const leave = watchChanges(app, fault);
    for (at of names) {
      const params = {...usual[at]};
      if (!app.host.currentLogin()) await act(async () => app.host.logIn(member, account));
      const isOpen = mayOpen(at, params);
      const found = await visit(app, at, params, async () => {
        if (isOpen && app.screen.queryAllByText(NO_LIMIT).length) fault('is open to him, and refuses him at once');
        await pressAll(app);
      });
      found.forEach(fault);
    }
    leave();
    expect(faults).toEqual({});
  }, 600000);
}
