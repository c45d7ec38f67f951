/*
 * Keeps a yes or no for each kind of permission and answers the app's permission calls from it. A
 * kind without an answer goes to `askFor`, which takes a preset from `outcomes` or shows a
 * question, then stores the result in `answers`. `openSettings` changes several answers at once
 * and afterwards signals that the app is in front again. Replies to the app's callbacks go through
 * `later`.
 */
import {EventName_OnResume} from '../../src/host/events';
import type {HostApi, HostPosition} from '../../src/host/HostApi';
import {later} from './later';
import {outcomes} from './outcomes';
import {placeLabel, position, samplePlaces} from './position';
import {settingsSheet} from './sheets/SettingsSheet';
import {signal} from './signal';
import {kept, onForget} from './storage';
import {ask, tell} from './surfaces';

export const LOCATION = 4;
const names: Record<number, string> = {1: '相机', 2: '相册和存储', 3: '通讯录', [LOCATION]: '位置信息', 5: '麦克风'};

/** What the user answered, by kind; missing: never asked. */
const answers = kept<Record<string, boolean>>('permissions', {});
/** Notices may show at the top of the screen. */
export const pushAllowed = kept('push', true);

async function askForPlace(): Promise<boolean> {
  const chosen = await ask<HostPosition | null>({
    title: '允许 Zinquo 获取你的位置？',
    text: '手机会用定位找到你。选一个地方作为现在的位置：',
    choices: [...samplePlaces.map(value => ({label: placeLabel(value), value})), {label: '不允许', value: null}],
  });
  // The place is stored before the permission is granted, so a caller that waits for the answer
  // reads the chosen place and not the one before.
  if (chosen) position.set(chosen);
  return !!chosen;
}

const running = new Map<number, Promise<boolean>>();
onForget(() => running.clear());
/** Asks the user; two callers at a time share one question. */
function askFor(type: number): Promise<boolean> {
  const already = running.get(type);
  if (already) return already;
  // A preset `false` is an answer too; only `undefined` leads to a question.
  const settled = outcomes.permission?.[type];
  const answer = (
    settled !== undefined
      ? Promise.resolve(settled)
      : type === LOCATION
        ? askForPlace()
        : ask<boolean>({
            title: `允许 Zinquo 使用${names[type] ?? '此功能'}？`,
            text: '手机会记住你的选择，之后可以在系统设置里更改。',
            choices: [
              {label: '允许', value: true, main: true},
              {label: '不允许', value: false},
            ],
          })
  ).then(granted => {
    // `answers` is read again here because another kind may have been answered while this question
    // was open; a copy taken earlier would drop that answer.
    answers.set({...answers.get(), [type]: granted});
    running.delete(type);
    return granted;
  });
  // Even a preset answer runs its `then` step only after this line, so the entry is always set
  // before it is deleted.
  running.set(type, answer);
  return answer;
}

/** Asks only when this kind was never asked for. */
export const isAllowed = async (type: number): Promise<boolean> => answers.get()[type] ?? askFor(type);

export async function openSettings() {
  if (outcomes.permission) answers.set({...answers.get(), ...outcomes.permission});
  else {
    const rows = Object.entries(names).map(([type, label]) => ({label, on: answers.get()[type] ?? false, key: type}));
    const chosen = await ask(
      settingsSheet([...rows, {label: '消息通知', on: pushAllowed.get(), key: 'push'}], position),
    );
    const {push, ...permissions} = chosen;
    pushAllowed.set(push);
    // A permission that was never asked for and stays off remains unanswered, so the app can still ask for it.
    const before = answers.get();
    // With `{1: true}` stored, and a sheet that returns 1 off, 2 off and 3 on, this keeps 1 as
    // false and 3 as true, and leaves 2 out.
    const answered = Object.entries(permissions).filter(([type, on]) => on || type in before);
    answers.set({...before, ...Object.fromEntries(answered)});
  }
  signal(EventName_OnResume);
}

export const permissionOperations = {
  checkAppPermisionAuth: (type, done) => void isAllowed(type).then(granted => later(() => done(type, granted))),
  async getAppPermisionAuth(type, done) {
    // `||` asks again after a stored refusal, whereas `isAllowed` with its `??` takes that refusal
    // as final.
    const granted = answers.get()[type] || (await askFor(type));
    later(() => done(type, granted));
  },
  // Never asks: a kind without an answer is reported as not allowed.
  checkAppPermissionAuthOnlyCheck: (type, done) => later(() => done(type, !!answers.get()[type])),
  gotoSystemSetting: () => void openSettings(),
  toAPPSystemSetting: () => void openSettings(),
  checkPushPermission: done => later(() => done(pushAllowed.get())),
  toPushWeb: () => void tell('消息通知', '手机会打开“如何开启通知”的帮助页面。'),
} satisfies Partial<HostApi>;
