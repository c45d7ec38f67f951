/*
 * Builds what learners see and leave behind: live classes, topics and activities, comments,
 * ratings, posts, articles and study days. The tables above the function hold only what differs,
 * and seedLearning turns their rows into records. Ids come from a row's position, and the tables
 * refer to each other by these ids, so the order of rows is part of the data. Ages are given in
 * hours and become times through `before`.
 */
import {DAY, HOUR} from '../world';
import type {AcademyPost, AcademyWords, CourseRating, LearnerRecords} from './learnerRecords';

const teacher = '10005';
const school = '10006';

/** What members say: who, about what, answered comment, text, hours ago. */
type Said = [string, AcademyWords['about'], string, string, string, number, string[]?];
/**
 * Comment ids start at 5701 and follow the position. The fourth field is the position, counted
 * from 1, of the comment that is answered: '1' becomes 5700 + 1 = 5701, the first row. A row put
 * before an answered comment therefore makes its answers point to the wrong one. An answer should
 * also be younger than its comment, as here with 19, 18 and 12 hours against 20. Rows need not be
 * in order of time, since the hours alone set it.
 */
const said: Said[] = [
  ['10001', 'lession', '5101', '', '螺旋终于不散了！老师把手指的位置讲得特别清楚。', 20, ['10007', '10002']],
  ['10005', 'lession', '5101', '1', '多练几把就有手感了，加油！', 19],
  ['10007', 'lession', '5101', '1', '我也是卡在这一步，看完就会了', 18],
  ['10002', 'lession', '5101', '1', '店里新人直接照着学', 12],
  ['10007', 'lession', '5101', '', '请问包装纸是什么牌子的？', 9],
  ['10001', 'collection', '5202', '', '婚礼季前刷完，桌花真的快了一倍', 60],
  ['10007', 'article', '5501', '', '收藏了，夏天最怕绣球蔫头', 30],
  ['10002', 'post', '5601', '', '这个配色太适合秋天了', 7],
];
/** Who, which course, stars, text, hours ago. */
const judged: [string, CourseRating['kind'], string, number, string, number][] = [
  ['10007', 'lession', '5101', 5, '讲得细，节奏刚好，边看边做就能跟上。', 17],
  ['10002', 'lession', '5101', 4, '对新店员很友好。', 40],
  ['10003', 'lession', '5101', 5, '', 90],
  ['10024', 'lession', '5106', 3, '素材很好，希望多几个角度。', 60],
  ['10007', 'collection', '5202', 5, '一套学完可以直接接单。', 70],
];
/** Author, title, text, size of the first picture, pictures, hours ago. */
const posts: [string, string, string, number, number, string[], number][] = [
  [
    teacher,
    '秋日焦糖色',
    '卡布奇诺玫瑰配小菊，\n再加一点尤加利，整束都暖了',
    600,
    900,
    ['rose-champagne-11', 'rose-champagne-19', 'vase-rose-champagne'],
    8,
  ],
  ['10001', '今天的学员作业', '第一次做瀑布手捧，线条慢慢舒服了', 800, 600, ['peony-white-9'], 26],
  [
    '10001',
    '开业花篮复盘',
    '骨架稳了，运输两小时都没散',
    600,
    1100,
    ['stand-gerbera-red~开业大吉', 'basket-rose-red'],
    50,
  ],
  ['10001', '绣球救活记', '', 0, 0, ['hydrangea-blue-5'], 75],
];

/** `picture:` stands before a name on the picture host. */
const article = `
<h2>绣球为什么会蔫头</h2>
<p onclick="alert('x')">绣球的花头大、水分蒸发快，茎里又有胶质，<b>剪口一堵就喝不到水</b>。夏天从到货到上桌，记住三步就能把它救回来。</p>
<p><img src="picture:flowers/hydrangea-blue-5" width="640" height="420" onerror="alert('x')"></p>
<h3>三步醒花</h3>
<ol><li>斜剪 3 厘米，剪口划十字，刮掉白色的芯；</li><li>整枝泡进清水，花头也要没过；</li><li>阴凉处静置 <i>两小时</i>，再插进深水桶。</li></ol>
<table border="1"><tr><th>季节</th><th>泡水</th><th>换水</th></tr><tr><td>夏天</td><td>2 小时</td><td>每天</td></tr><tr><td>冬天</td><td>40 分钟</td><td>两天一次</td></tr></table>
<script>document.title = 'changed'; alert('script')</script>
<p>想看完整的手法，可以打开<a href="zinquo://ZurIvLessonDetailPage?id=5107">《绣球醒花与保鲜》</a>这节课，<a href="javascript:alert('x')">花材清单</a>也在里面。</p>
<img src="picture:flowers/hydrangea-pink-3"><img src="picture:flowers/vase-hydrangea-blue">
<p>还是不精神？把花头朝下浸十分钟，再用喷壶补一次雾。</p>`;

/**
 * Shown as the body of bundle 5801, whose lession_ids are the courses that the last sentence
 * announces.
 */
const topic = `
<p>第一周不用学很多：认识十种叶材、会打一个不散的螺旋，就能接下大部分日常订单。</p>
<p><img src="picture:flowers/mixed-9"><img src="picture:flowers/rose-pink-11"></p>
<p>每天二十分钟，跟着下面的课程练就好。</p>`;

/** Title, text, picture, who, hours from now at which it starts and ends, recorded as a film, choice, plays. */
const classes: [string, string, string, string, number, number, boolean, boolean, number][] = [
  ['午间小课：十分钟包好一束花', '跟着直播现场包，随时提问', 'tulip-pink-71', teacher, -0.5, 1.5, false, false, 328],
  ['直播小课：婚礼桌花现场拆解', '一桌成本控制在八十元', 'rose-white-72', school, 6, 8, false, false, 0],
  ['直播答疑：开店前三个月怎么过', '带上你的问题来', 'mixed-73', teacher, 44, 46, false, false, 0],
  ['螺旋手法慢动作回放', '每个角度都看清楚', 'peony-pink-74', teacher, -50, -48, true, true, 5120],
  ['花材市场采购实录', '凌晨四点的花市', 'sunflower-yellow-75', school, -98, -96, false, true, 2310],
  ['节日花礼定价公开课', '毛利怎么算才稳', 'lily-white-76', school, -170, -168, true, false, 980],
];

/** What learners have said, posted and read. */
export function seedLearning(start: number): LearnerRecords {
  // Takes hours ago, so a negative number gives a time to come. The table of live classes counts
  // the other way, from now on, which is why its hours are negated below: 6 becomes before(-6),
  // six hours after `start`, and -50 becomes before(50), fifty hours earlier. Rounding keeps whole
  // milliseconds for fractions of an hour.
  const before = (hours: number) => start - Math.round(hours * HOUR);
  // At `start` the first live class has been on for half an hour, two are still to come and three
  // are over; 10001 has a place in the second, 5902. Among the bundles, 5802 runs for 20 more days
  // and 5803 ended two days ago. Their prices are in cents: 6600 for lessons 5104 and 5110, which
  // cost 3900 and 4900 alone. Ids are unique only within their own list, as 5801 is also a sale_id
  // in seedIncome. The two study days match the times of 10001's entries in academy_studies, so
  // change them together.
  return {
    live_classes: classes.map(([title, text, img, member_id, from, to, isFilm, isChoice, plays], at) => ({
      live_id: String(5901 + at),
      member_id,
      title,
      text,
      img: `lessons/${img}`,
      starts: before(-from),
      ends: before(-to),
      isFilm,
      isChoice,
      reserved_by: at === 1 ? ['10001'] : [],
      seen_by: [],
      plays,
    })),
    academy_orders: [],
    lesson_bundles: [
      {
        id: '5801',
        kind: 'topic',
        title: '花店新手第一周',
        img: 'lessons/mixed-61',
        html: topic,
        lession_ids: ['5101', '5105', '5108'],
        price: 1900,
        until: 0,
      },
      {
        id: '5802',
        kind: 'activity',
        title: '婚礼季课程节',
        img: 'lessons/rose-white-62',
        html: '',
        lession_ids: ['5104', '5110'],
        price: 6600,
        until: start + 20 * DAY,
      },
      {
        id: '5803',
        kind: 'activity',
        title: '中秋花礼周',
        img: 'lessons/lily-pink-63',
        html: '',
        lession_ids: ['5108'],
        price: 1900,
        until: start - 2 * DAY,
      },
    ],
    academy_words: said.map(([member_id, about, id, reply, text, hours, praised_by = []], at) => ({
      comment_id: String(5701 + at),
      member_id,
      about,
      id,
      reply_id: reply && String(5700 + Number(reply)),
      text,
      time: before(hours),
      praised_by,
    })),
    course_ratings: judged.map(([member_id, kind, id, stars, text, hours]) => ({
      member_id,
      kind,
      id,
      stars,
      text,
      time: before(hours),
    })),
    course_shares: [],
    study_days: [
      {member_id: '10001', time: start - 2 * DAY},
      {member_id: '10001', time: start - DAY},
    ],
    academy_posts: posts.map(
      ([member_id, title, text, width, height, images, hours], at): AcademyPost => ({
        post_id: String(5601 + at),
        member_id,
        title,
        text,
        width,
        height,
        images: images.map(name => `flowers/${name}`),
        time: before(hours),
        views: 36 + at * 57,
        praised_by: at ? ['10007'] : ['10002', '10007'],
      }),
    ),
    academy_articles: [
      {
        article_id: '5501',
        member_id: teacher,
        title: '夏天的绣球怎么救：三步醒花，一天一换水',
        category: '养护保鲜',
        img: 'lessons/hydrangea-blue-51',
        html: article,
        time: before(52),
        views: 1286,
      },
      {
        article_id: '5502',
        member_id: school,
        title: '花店开业前要准备的十件事',
        category: '花店经营',
        img: 'lessons/mixed-52',
        html: '<p>位置、证照、第一批花材：顺序错了，开业当天就会手忙脚乱。</p>',
        time: before(200),
        views: 842,
      },
    ],
    kept_articles: [{member_id: '10001', id: '5501', time: before(20)}],
  };
}
