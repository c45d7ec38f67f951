import {fireEvent, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {openComponent} from '../../test/openApp';
import {dateFtt} from '../util';
import {Acting} from './Acting';
import {DateTimePickerModal} from './DateTimePickerModal';
import {WheelSheet} from './WheelSheet';

const limits = {minDate: new Date('2025-05-20T15:00:00'), maxDate: new Date('2027-02-10T09:00:00')};
const hours = [
  ['8点', '9点'],
  ['20点', '21点', '22点'],
];

const heard: unknown[] = [];
class Screen extends Acting {
  private day = new Date('2026-05-06T12:00:00');
  private askDay = async () => {
    this.day = (await this.dialog(DateTimePickerModal, {mode: 'date', defaultDate: this.day, ...limits})) ?? this.day;
    heard.push(this.day);
  };
  private askHours = async () =>
    heard.push(await this.dialog(WheelSheet, {title: '营业时间', lists: hours, start: [1, 2]}));
  render = () => (
    <>
      <Text onPress={this.askDay}>选日期</Text>
      <Text onPress={this.askHours}>选营业</Text>
    </>
  );
}

let app: Awaited<ReturnType<typeof openComponent>>;
beforeEach(async () => {
  app = await openComponent(Screen);
  heard.length = 0;
});
/** What was heard last, once the sheet has gone. */
const answer = async (done: string) => {
  await app.tap(done);
  await app.wait(1);
  return heard.at(-1);
};
const day = async () => dateFtt('yyyy-MM-dd', (await answer('确定')) as Date);

/** The same "random" taps in every run. */
const dice = (seed: number) => () => {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
};
/** Turns any wheel to any entry, `times` times. */
const turnAnything = (times: number, random: () => number) => {
  for (let i = 0; i < times; i++) {
    const rows = screen.getAllByText(/\d[年月日点分]$/);
    fireEvent.press(rows[Math.floor(random() * rows.length)]);
  }
};

test('a day never lies outside its limits, and the present one comes up first', async () => {
  const random = dice(3);
  let before = '2026-05-06';
  for (let round = 0; round < 12; round++) {
    await app.tap('选日期');
    expect(await day()).toBe(before);
    await app.tap('选日期');
    turnAnything(4, random);
    before = await day();
    expect(before >= '2025-05-20' && before <= '2027-02-10').toBe(true);
  }
});

test('plain wheels keep to themselves', async () => {
  await app.tap('选营业');
  await app.tap('20点');
  expect(await answer('确定')).toEqual({entries: ['9点', '20点'], chosen: [1, 0]});
});
