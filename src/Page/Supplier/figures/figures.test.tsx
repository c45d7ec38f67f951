/*
 * Runs the figures page in the test app: a purchase appears after a reload, a failed change of
 * period clears the old figures, and the limit on own days holds at its edge.
 */
import {buys} from '../../../../test/mall';
import {openApp} from '../../../../test/openApp';
import {daysAhead} from '../../../services/days';
import {dateYMD} from '../../../util';

test('a purchase stands in the figures of its day; no more than 150 days are counted at once', async () => {
  // What was sold in the last hours was sold today.
  jest.setSystemTime(new Date().setHours(12));
  const app = await openApp({as: 'supplier', route: 'HcSOperationDataPage'});
  await app.sees('4笔');
  const buyer = app.world.members.find(({member_id}) => member_id === '10002')!;
  // Copied before the purchase, so that the difference to the later balance is what was paid.
  const {balance} = buyer;
  expect(buys('10002', {goods_id: '9001', count: 2})).toBe('');
  await app.tap(/^已选日期/);
  await app.sees('5笔');
  await app.sees(`¥${((56000 + balance - buyer.balance) / 100).toFixed(2)}`);

  app.platform.weather.mode = 'failing';
  await app.tap('近7天');
  await app.seesNot('5笔');
  app.platform.weather.mode = 'fine';
  await app.tap('点击重新加载');
  await app.tap('今天');
  await app.sees('5笔');

  // Sets what the day picker will answer, then opens it.
  const since = async (days: number) => {
    app.host.outcomes.days = {start: dateYMD(daysAhead(-days)), end: dateYMD(daysAhead(0))};
    await app.tap('自定义');
  };
  await since(151);
  await app.sees('仅能查询150天内的数据');
  await app.sees('5笔');
  await since(150);
  await app.seesNot('5笔');
});
