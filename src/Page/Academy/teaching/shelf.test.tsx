/*
 * Drives the lesson pages through the words on the screen and compares the result with the records
 * behind them. A test opens the app in one role, taps and types, then looks at the screen, at
 * app.world, or at both. Opening it with `again: true` starts the app anew over the same world,
 * which is how one role gets to see what another has changed. Where a review has to end,
 * app.platform.decide ends it at a chosen moment.
 */
import {act} from '@testing-library/react-native';
import {openApp} from '../../../../test/openApp';

test('an organisation takes its lessons off the shelf in one go, and no others', async () => {
  const app = await openApp({as: 'school', route: 'ZurIvLessonManagerPage'});
  const onSale = (org: string) => app.world.lessons.filter(({org_id, is_sale}) => org_id === org && is_sale).length;
  const others = onSale('');
  // With nothing ticked the button answers with a request to choose; the same button acts once 全选
  // has ticked the rows.
  await app.tap('下架');
  await app.sees('请选择要操作的课程');
  await app.tap('全选');
  await app.tap('下架');
  await app.sees('操作成功');
  // The second count was taken before the first tap, so a change that reached beyond organisation
  // 501 would lower it and fail here.
  expect([onSale('501'), onSale('')]).toEqual([0, others]);
  await app.sees('已下架');
});

test('an organisation finds lessons by the florist who has made them', async () => {
  const app = await openApp({as: 'school', route: 'ZurIvLessonManagerPage'});
  await app.sees(/两米也不倒的骨架/);
  await app.type(/花艺师昵称/, '季南星');
  await app.submit(/花艺师昵称/);
  await app.seesNot(/两米也不倒的骨架/);
  await app.sees(/瓶插三主枝/);
  await app.sees('季南星');
});

test('lessons are bundled in the order of their choice, and the collection waits for its review', async () => {
  const app = await openApp({as: 'florist', route: 'ZurIvCreatCollectPage'});
  const choose = async (row: string, entry: string) => {
    await app.tap(row);
    await app.press(entry);
    await app.tap('确定');
  };
  await app.wait(1);
  await choose('请选择(必填)', '花艺师');
  await choose('合集分类', '婚礼花艺');
  await choose('请选择（必选）', '整套售卖');
  await app.type('请输入(必填)', '99.9');
  await app.type('请输入（必填）', '新娘的花');
  await app.type('请输入（必填，100字以内）', '手捧花和它的保鲜');
  // All fields are filled by now, so the missing lessons are what holds the form back.
  await app.tap('创建');
  await app.sees('请添加课程');
  await app.tap('添加课程');
  await app.press(/新娘手捧花/);
  await app.press(/韩式圆形花束/);
  await app.tap('确定(2)');
  await app.sees(/^合集内作品\(2\)/);
  await app.tap('创建');
  await app.sees(/成功/);
  // 99.9 is typed and 9990 is kept, a hundred times as much. The ids stand as the lessons were
  // ticked, 5106 before 5101, so sorting them upwards on the way would fail.
  expect(app.world.collections.at(-1)).toMatchObject({
    title: '新娘的花',
    price: 9990,
    lession_ids: ['5106', '5101'],
    review: 'review',
  });
});

test('who changes its role sees the other lessons at once, and after a restart', async () => {
  let app = await openApp({as: 'school', route: 'ZurIvIdentifyChangePage'});
  await app.tap('切换为“学员/花艺师”角色');
  await app.sees('切换成功');
  await app.open('ZurIvLessonManagerPage');
  await app.sees('上传课程');
  // Signs in as the same school again, yet the page must still name the role chosen before the
  // restart.
  app = await openApp({as: 'school', again: true, route: 'ZurIvIdentifyChangePage'});
  await app.sees('你当前的身份是“学员/花艺师”');
  await app.tap('切换为“培训机构”角色');
  await app.sees('切换成功');
  await app.open('ZurIvLessonManagerPage');
  await app.sees(/两米也不倒的骨架/);
});

test('what has passed stands until its change has, and the lesson stays the florist’s', async () => {
  let app = await openApp({
    as: 'school',
    world: ({lessons}) => {
      // The lesson goes to organisation 501 before the app opens, so that the school can change
      // what a florist has made.
      lessons.find(({lession_id}) => lession_id === '5106')!.org_id = '501';
    },
  });
  const before = '新娘手捧花：瀑布形与自然系';
  const sends = async (title: string) => {
    app = await openApp({as: 'school', again: true, route: 'ZurIvLessonUpLoadPage', params: {id: '5106'}});
    await app.type('请输入(必填)', title);
    await app.tap('提交');
    await app.sees('提交审核成功');
    await app.open('ZurIvLessonManagerPage');
    await app.sees(new RegExp(title));
    await app.sees('审核中');
  };
  const buyerSees = async (title: string) => {
    app = await openApp({as: 'buyer', again: true, route: 'ZurIvLessonDetailPage', params: {id: '5106'}});
    await app.sees(new RegExp(title));
  };
  // The buyer looks three times: while the first change waits, after its refusal, and after the
  // second has passed. The old title has to hold for the first two.
  await sends('手捧花第一版');
  await buyerSees(before);
  app.platform.decide('lession:5106', 'refuse');
  await buyerSees(before);
  await sends('手捧花第二版');
  app.platform.decide('lession:5106', 'pass');
  await buyerSees('手捧花第二版');
  // The school sent both changes, but the lesson must keep its maker, 10005, beside its
  // organisation.
  const {title, member_id, org_id} = app.world.lessons.find(({lession_id}) => lession_id === '5106')!;
  expect({title, member_id, org_id}).toEqual({title: '手捧花第二版', member_id: '10005', org_id: '501'});
});

test('a lesson whose change was refused leaves the shelf and comes back as it was', async () => {
  const app = await openApp({as: 'florist', route: 'ZurIvLessonUpLoadPage', params: {id: '5108'}});
  const lesson = app.world.lessons.find(({lession_id}) => lession_id === '5108')!;
  await app.type('请输入(必填)', '更大的抱抱桶');
  await app.tap('提交');
  await app.sees('提交审核成功');
  app.platform.decide('lession:5108', 'refuse');
  await app.open('ZurIvLessonDetailPage', {id: '5108'});
  // The refused title must not come back with either step: off the shelf and on it again, the
  // record still has the old one.
  for (const [action, is_sale] of [
    ['下架', false],
    ['上架', true],
  ] as const) {
    await app.tap('更多');
    await app.tap(action);
    // Taking a lesson off asks for a confirmation, putting it back does not.
    if (!is_sale) await app.tap('确认');
    await app.sees(`${action}成功`);
    expect(lesson).toMatchObject({title: '抱抱桶：小桶也有大体量', is_sale});
  }
});

test('nothing can be ticked where a choice has left no lesson', async () => {
  const app = await openApp({as: 'florist', route: 'ZurIvLessonManagerPage', params: {currentIndex: 1}});
  // Seen first, so that its absence at the end is due to the filter and not to a page still
  // loading.
  await app.sees('全选');
  await app.tap('付费模式');
  await app.tap('整套收费');
  await app.sees('暂无数据');
  await app.seesNot('全选');
});

test.each(['ZurIvMyLessonManager', 'ZurIvLessonManagerPage'] as const)(
  'whoever looks at %s sees at once that a review has ended',
  async route => {
    const app = await openApp({as: 'florist', route});
    await app.sees('审核不通过');
    app.platform.decide('lession:5111', 'refuse');
    // The decision alone changes just the platform's record; the push is what makes an open page
    // read its list again.
    await act(async () => app.host.receivePush('审核未通过', ''));
    await app.wait(1);
    // The words were on the screen before the push too, so their number is what proves the
    // refresh.
    expect(app.screen.getAllByText('审核不通过')).toHaveLength(2);
  },
);

test('lessons that are being ticked stay ticked, whatever else happens', async () => {
  const app = await openApp({as: 'florist', route: 'ZurIvLessonManagerPage'});
  await app.tap('选择认识花材：二十种常用配叶');
  await app.sees('已选1个');
  await act(async () => app.host.receivePush('审核通过', ''));
  // Leaves time for a refresh to do its harm; without it the ticks would be counted before
  // anything could have cleared them.
  await app.wait(1);
  await app.sees('已选1个');
});
