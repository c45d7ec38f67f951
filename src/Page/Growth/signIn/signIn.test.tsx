/*
 * Drives the daily sign-in page with a fake clock and checks the points it grants, their running
 * sum and the days it marks as signed.
 */
import {openApp} from '../../../../test/openApp';

const DAY = 24 * 3600;

test('days in a row bring more points, once a day, and a missed day begins anew', async () => {
  jest.setSystemTime(new Date(2026, 11, 20, 10));
  const app = await openApp({as: 'newShop'});
  const points = [1, 2, 3, 4, 5, 6, 7, 7];
  let sum = 0;
  for (const point of points) {
    await app.open('DailySignInPage');
    await app.sees(`签到成功！恭喜您+${point}积分`);
    sum += point;
    await app.sees(String(sum));
    jest.setSystemTime(Date.now() + DAY * 1000);
  }
  await app.open('DailySignInPage');
  await app.sees('签到成功！恭喜您+7积分');
  await app.sees('第9天');
  await app.sees('十二月 2026');
  await app.open('DailySignInPage');
  await app.sees('今日已签到！');
  expect(app.screen.getAllByLabelText(/已签到/)).toHaveLength(9);
  // The ninth sign-in fell on 28 December, so two days on leaves the 29th empty.
  jest.setSystemTime(Date.now() + 2 * DAY * 1000);
  await app.open('DailySignInPage');
  await app.sees('签到成功！恭喜您+1积分');
});
