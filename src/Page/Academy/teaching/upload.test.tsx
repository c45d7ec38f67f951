/*
 * Follows forms with files from the first tap to the stored record: the application to teach, and
 * the lesson with its cover and film. Uploads go to a video server set up here, which a test can
 * make fail through the shared `isBroken`. The tests send forms with gaps on purpose, fill them
 * one by one, and then compare app.world with what was typed. The last one leaves the screen out
 * and puts its requests straight to the platform.
 */
import {host} from '../../../../standin/host';
import {json} from '../../../../standin/host/network';
import {videoServer} from '../../../../standin/host/videoServer';
import {type App, openApp} from '../../../../test/openApp';
import {video_upload_url} from '../../../services/settings';
import {isIOS} from '../../../style/sizes';

/** In tests uploaded films have addresses that begin like this. */
host.serve('file:///phone/', () => new Response(''));
/**
 * Read at each request, so it can be switched while the app is open. It outlives a test: whoever
 * sets it has to set it back, or later uploads fail with status 500.
 */
let isBroken = false;
host.serve(video_upload_url, request => (isBroken ? json({code: 1}, 500) : videoServer(request)), 'as files');

/** Chooses files in the phone's album. */
async function choose(app: App, add: string, ...names: string[]) {
  // The button carries the number of ticked files, such as 确认选择(2) for two names, so a file that
  // was not ticked makes this tap fail.
  await app.tap(add);
  for (const name of names) await app.press(`选择${name}`);
  await app.tap(`确认选择(${names.length})`);
}
const wheel = async (app: App, row: string, entry: string) => {
  await app.tap(row);
  await app.press(entry);
  await app.tap('确定');
};
/**
 * Goes into `outcomes.album` before a picture is added; adding the portrait or the cover then
 * needs no choice by name.
 */
const picture = (app: App) => [`${app.platform.pictureBase}flowers/lily-white-9.png`];

test('a member applies to teach, is refused, reads why and is certified at the second try', async () => {
  const app = await openApp({as: 'buyer', route: 'ZurIvAuthPage'});
  app.host.outcomes.album = picture(app);
  // Each attempt is stopped by the next gap: the sex, then the portrait, then the consent to the
  // rules.
  await app.tap('提交');
  await app.sees('请选择性别');
  await app.press('女');
  await app.tap('提交');
  await app.sees('请上传个人职业头像');
  await app.tap('添加头像');
  await choose(app, '添加作品', 'rose-red-11.png', 'bouquet.mp4');
  await app.tap('提交');
  await app.sees('请先阅读并同意《Zinquo学院花艺课程管理规则》');
  await app.press('我已阅读和同意');
  await app.tap('提交');
  await app.sees('提交成功，请等待审核');
  const florist = app.world.florists.find(({member_id}) => member_id === '10007')!;
  // There the album's files are copied.
  const photo = isIOS() ? expect.stringMatching(/^uploads.*png$/) : 'flowers/rose-red-11';
  // The order counts: the picture was ticked before the film.
  expect(florist.works).toEqual([photo, expect.stringContaining('mp4')]);

  await app.open('ZurIvAuthPage');
  await app.sees('正在审核，请耐心等待审核结果');
  await app.seesNot('提交');
  app.platform.decide('florist:10007', 'refuse', '作品不是本人创作');
  await app.open('ZurIvAuthPage');
  await app.sees('作品不是本人创作');
  await app.seesNot('我已阅读和同意');
  await app.tap('重新申请');
  await app.sees('提交成功，请等待审核');
  // Applying again sends the works that were there already; four would mean that they had been
  // added a second time.
  expect(florist.works).toHaveLength(2);

  await app.open('ZurIvLessonUpLoadPage');
  await app.sees('您尚未完成花艺师认证');
  await app.press('取消');
  // No decision is given for the second application. The wait alone lies between the page that
  // asks for the certification and the one that no longer does.
  await app.wait(61);
  await app.open('ZurIvLessonUpLoadPage');
  // Gives the question time to appear, since its absence would prove nothing right after opening.
  await app.wait(1);
  await app.seesNot('您尚未完成花艺师认证');
});

test('a lesson whose film breaks off on its way keeps what was filled in, and is sent once', async () => {
  const app = await openApp({as: 'florist', route: 'ZurIvLessonUpLoadPage'});
  app.host.outcomes.album = picture(app);
  await app.wait(1);
  await app.tap('提交');
  await app.sees('请选择课程归属');
  await app.tap('课程归属');
  await app.sees(/^课程如果归属于机构，/);
  await app.tap('我知道了');
  // Two rows show the same placeholder. This call fills the one with 精品课程, and the same words then
  // lead to the row with 花艺师.
  await wheel(app, '请选择(必选)', '精品课程');
  await wheel(app, '课程分类', '花篮花礼');
  await wheel(app, '请选择(必选)', '花艺师');
  await app.type('请输入(必填)', '开业花篮一次学会');
  await app.type('请输入(必填，100字以内)', '从搭架到插花，两小时完成');
  // Leaving a form that has been started asks first. That the next attempt complains of the price
  // alone shows that the other fields were kept.
  await app.tap('返回');
  await app.tap('继续填写');
  await app.tap('提交');
  await app.sees('请输入课程价格');
  await app.type('请输入价格(必填)', '39.9');
  await app.tap('添加封面图');
  await choose(app, '添加视频', 'bouquet.mp4');
  const before = app.world.lessons.length;

  isBroken = true;
  await app.tap('提交');
  await app.sees('上传失败');
  expect(app.world.lessons).toHaveLength(before);
  isBroken = false;
  // A refusal for want of the certification offers the way there.
  const florist = app.world.florists.find(({member_id}) => member_id === '10005')!;
  // Set in the record itself while the form stays open, so the refusal comes from the platform at
  // sending.
  florist.review = 'refused';
  await app.tap('提交');
  await app.sees('去认证花艺师');
  await app.press('取消');
  florist.review = 'passed';
  await app.tap('提交');
  await app.sees('提交审核成功');
  // Three attempts were made, the broken upload, the refusal and the success, and they must leave
  // one lesson.
  expect(app.world.lessons).toHaveLength(before + 1);
  const lesson = app.world.lessons.at(-1)!;
  expect(lesson).toMatchObject({title: '开业花篮一次学会', cate_id: '2', price: 3990, duration: 30, review: 'review'});

  // Changed, it keeps its film, cover and labels.
  lesson.label_ids = ['2', '6'];
  // Copied before the change, because `lesson` is the stored record itself and would otherwise be
  // compared with its own new values.
  const {video, img} = lesson;
  await app.open('ZurIvLessonUpLoadPage', {id: lesson.lession_id});
  await app.sees('审核中，请耐心等待');
  await app.sees('花束,开店');
  await app.type('请输入(必填)', '开业花篮一学就会');
  await app.tap('提交');
  await app.sees('提交审核成功');
  expect(lesson).toMatchObject({title: '开业花篮一学就会', video, img, label_ids: ['2', '6'], duration: 30});
});

test('the ready-made group for lessons lets an employee of a school upload, change and pin one', async () => {
  let app = await openApp({as: 'school', route: 'PermissionGroupEditPage'});
  await app.tap('上传课程专员');
  await app.tap('确定');
  await app.wait(1);
  const {group_id} = app.world.groups.at(-1)!;
  // The account must be in the new group before the employee signs in below.
  app.world.accounts.find(({account_id}) => account_id === '64')!.group_id = group_id;

  app = await openApp({as: 'classKeeper', again: true, route: 'ZurIvLessonUpLoadPage'});
  app.host.outcomes.album = picture(app);
  await app.wait(1);
  await wheel(app, '课程分类', '花篮花礼');
  await wheel(app, '请选择(必选)', '免费课程');
  await app.type('请输入(必填)', '开业花篮一次学会');
  await app.type('请输入(必填，100字以内)', '从搭架到插花，两小时完成');
  await app.tap('添加封面图');
  await choose(app, '添加视频', 'bouquet.mp4');
  await app.tap('提交');
  await app.sees('提交审核成功');
  const lesson = app.world.lessons.at(-1)!;
  // The lesson belongs to the school's member 10006 and organisation 501, although an employee
  // sent it.
  expect(lesson).toMatchObject({title: '开业花篮一次学会', member_id: '10006', org_id: '501'});
  // The lesson has to pass its review before the steps that pin it.
  app.platform.decide(`lession:${lesson.lession_id}`, 'pass');

  await app.open('ZurIvLessonDetailPage', {id: lesson.lession_id});
  await app.tap('更多');
  await app.tap('置顶');
  await app.sees('置顶成功');
  await app.tap('更多');
  await app.tap('编辑');
  await app.at('ZurIvLessonUpLoadPage');
});

test('no lesson by a member who is not certified, whatever is sent', async () => {
  const app = await openApp({as: 'buyer'});
  const {hy_token: token} = app.platform.loginRecord('10007');
  const sent = {lession_name: 'x', lession_desc: 'x', lession_category_id: '1', lession_type: 1, lession_img: 'x'};
  for (const [path, params] of [
    ['hy_lession_add_lesson', {...sent, video_url: 'x.mp4'}],
    ['hy_edit_lession', {...sent, lession_id: '5101'}],
    ['hy_org_recruit_lession_batch_sale', {item_ids: '5101', is_sale: 2, type: 1}],
  ] as const) {
    // Sent with the buyer's own valid token and without any page, so the refusal has to come from
    // the platform and not from a hidden button.
    const {ok, text} = app.platform.answer({kind: 'academy', path, params, token});
    expect([ok, text]).toEqual([false, expect.stringMatching(/只有|只能/)]);
  }
  // A refusal in words is not enough: the lesson must still be on the shelf.
  expect(app.world.lessons.find(({lession_id}) => lession_id === '5101')).toMatchObject({is_sale: true});
});
