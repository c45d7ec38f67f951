/*
 * Builds the feed's first records from a fixed table, with all times counted back from `start`, so
 * the same start gives the same feed. Each row's position decides its post's id, age, likes, keeps
 * and comments. A few posts are then overwritten by index to show special cases, and the
 * interactions are derived last from the finished posts. That order matters: an overwrite made
 * after the interactions would leave them out of step with the posts.
 */
import {HOUR} from '../world';
import type {FeedRecords, Interaction, Post} from './records';

/** Author, topic, text, pictures. */
type Row = [member: string, topic: string, text: string, ...pictures: string[]];
/**
 * Rows run from the newest to the oldest. Inserting or moving one shifts the ids of those after
 * it, and also which posts the indexes 5, 10 and `UNREAD` point to.
 */
const posts: Row[] = [
  [
    '10001',
    '1',
    '今天到的卡罗拉头很大，客人指名要的红玫瑰终于安排上了',
    'rose-red-19',
    'rose-red-white-11',
    'mixed-red',
  ],
  [
    '10005',
    '2',
    '教大家一个小窍门：绣球剪口劈十字，再倒吊喷水，半小时就能醒过来',
    'hydrangea-blue-5',
    'hydrangea-pink-3',
  ],
  ['10002', '3', '感谢同城花店准时送达，客户说花比照片还好看', 'lily-white-9', 'lily-pink-7', 'basket-lily-white'],
  ['10010', '1', '北京降温啦，给店里的花都换上保温箱', 'tulip-yellow-11', 'box-tulip-pink'],
  [
    '10003',
    '1',
    '基地的向日葵开了，明早第一批发车',
    'sunflower-orange-15',
    'sunflower-yellow-9',
    'material/sunflower-yellow',
  ],
  ['10005', '2', '学员第一次做瀑布手捧，线条已经很舒服了', 'rose-white-peony-white-13', 'peony-white-9'],
  ['10001', '3', '连接三单开业花篮，全员加班到九点', 'stand-gerbera-red~开业大吉 生意兴隆', 'basket-rose-red'],
  ['10002', '1', '母亲节的康乃馨提前订了吗？现在价格还稳', 'carnation-pink-21', 'carnation-red-11'],
  ['10010', '2', '旧报纸也能包出好看的花束，客人抢着要', 'daisy-white-sunflower-yellow-9', 'chrysanthemum-green-7'],
  ['10003', '3', '花材运输途中最怕闷，打孔箱加冰袋是我们的标配', 'material/rose-pink', 'material/supplies-box'],
  ['10001', '1', '新到一批香槟玫瑰，配尤加利真的绝', 'rose-champagne-15', 'vase-rose-champagne'],
  ['10005', '2', '插花别怕留白，少一枝反而更好看', 'vase-lily-white-3', 'vase-tulip-purple'],
  ['10002', '3', '西湖边送花，拍到一张很满意的照片', 'rose-pink-11', 'peony-pink-9'],
  ['10010', '1', '今天的洋桔梗开得像小裙子', 'lisianthus-purple-11', 'lisianthus-pink-9'],
  ['10003', '1', '绣球分级怎么看：花头、杆长、叶片都要挑', 'hydrangea-blue-7', 'material/hydrangea-blue'],
  ['10001', '1', '同行们，七夕的红玫瑰你们备多少扎？去年我们下午三点就断货了'],
  ['10005', '3', '周末小课堂满员，大家的作品都好棒', 'basket-mixed-2', 'vase-mixed', 'box-rose-pink'],
  ['10002', '1', '满天星到货五十扎，需要的同行来拿', 'gypsophila-white-9'],
  ['10010', '3', '给爷爷奶奶金婚做的九十九朵', 'rose-red-33'],
  ['10003', '3', '装车到凌晨两点，早上七点准时到杭州', 'material/rose-red', 'material/lily-white'],
  ['10001', '1', '店门口的小雏菊桶，路过的人都会停一下', 'daisy-white-15', 'shops/front-1~苔与云雀'],
  ['10005', '2', '配色记住一句话：一个主角，两个配角', 'rose-champagne-daisy-white-11'],
  ['10002', '2', '节日前三天开始醒花，当天就不慌', 'vase-rose-red'],
  ['10010', '2', '永生花和鲜花混搭，客人说能放一整年', 'box-rose-purple', 'box-hydrangea-blue'],
];

/**
 * Index of a post by 10001, which gets the id 8107.
 */
const UNREAD = 6;

export function seedFeed(start: number): FeedRecords {
  const people = ['10001', '10002', '10003', '10005', '10010', '10007'];
  // A name that already has a folder is kept; a bare one is taken from `flowers/`.
  const folder = (name: string) => (name.includes('/') ? name : `flowers/${name}`);
  const post = ([member_id, thclass_id, content, ...pictures]: Row, at: number): Post => {
    // Without the author, five members are left, so nobody likes, keeps or comments on a post of
    // their own here.
    const others = people.filter(id => id !== member_id);
    // Posts lie seven hours apart: row 0 is 1.5 hours old, row 1 is 8.5 hours and row 2 is 15.5
    // hours.
    const time = start - Math.round((at * 7 + 1.5) * HOUR);
    // The remainders vary the posts without chance: row 1 gets 3 likes, 2 keeps and 1 comment, row
    // 2 gets 0, 1 and 2. Comment ids move on by 5 per row, and a row has two comments at most, so
    // they cannot collide. Comments follow the post at steps of 600 seconds.
    return {
      theme_id: String(8101 + at),
      member_id,
      thclass_id,
      content,
      pictures: pictures.map((name, i) => ({name: folder(name), width: 800, height: [800, 1000, 900][i % 3]!})),
      video: '',
      time,
      praised_by: others.slice(0, (at * 3) % 6),
      kept_by: others.slice(0, (at * 2) % 3),
      comments: others.slice(0, at % 3).map((id, i) => ({
        reply_id: String(8500 + at * 5 + i),
        member_id: id,
        text: ['真好看，求配方', '学到了，谢谢分享'][i]!,
        answers: '',
        time: time + (i + 1) * 600,
      })),
      closed: '',
    };
  };
  const follow = (member_id: string, other_id: string) => ({member_id, other_id, time: start - 20 * 24 * HOUR});
  // `map` hands over the index as the second argument, which becomes `at`.
  const written = posts.map(post);
  // The video of the stand-in's pictures, and a post that its author alone sees.
  Object.assign(written[5], {video: 'films/bouquet.mp4', pictures: written[5].pictures.slice(0, 1)});
  // The reason in `closed` takes this post, also by 10001, out of the public lists.
  Object.assign(written[10], {closed: '图片中含有联系方式'});
  // What 10001 has not read yet: one of each kind.
  Object.assign(written[UNREAD], {
    praised_by: ['10002'],
    kept_by: ['10010'],
    comments: [
      {reply_id: '8530', member_id: '10005', text: '这对花篮真气派', answers: '', time: written[UNREAD].time + 600},
    ],
  });
  const interactions = written.flatMap(
    ({theme_id, member_id, comments, praised_by, kept_by, time}, at): Interaction[] => {
      // Ids leave ten places per post, so `index` must stay below 10. The time follows the same
      // steps as the comments, so a comment and its interaction carry the same moment. Unread are
      // those of the first two posts and of `UNREAD`; the first post has none, which leaves 10001
      // with exactly the four of post 8107.
      const happened = (actor_id: string, type: string, text: string, index: number): Interaction => ({
        id: String(8700 + at * 10 + index),
        member_id,
        actor_id,
        type,
        theme_id,
        text,
        is_reply: true,
        time: time + (index + 1) * 600,
        read: at > 1 && at !== UNREAD,
      });
      // Comments come first and likes take the next indexes, while 8 and 9 are kept for the keep
      // and the entry without an actor. For post 8107 that gives the ids 8760, 8761, 8768 and
      // 8769.
      return [
        ...comments.map((comment, index) => happened(comment.member_id, '2', comment.text, index)),
        ...praised_by.slice(0, 2).map((id, index) => happened(id, '1', '', comments.length + index)),
        ...kept_by.slice(0, 1).map(id => happened(id, '3', '', 8)),
        ...(at === UNREAD ? [happened('', '4', '', 9)] : []),
      ];
    },
  );
  // Topic ids must match the second column of the table. Of the follows, the one between 10001 and
  // 10005 runs both ways.
  return {
    topics: [
      {thclass_id: '1', thclass_name: '今日到花', image: 'flowers/rose-pink-9', people: 3260},
      {thclass_id: '2', thclass_name: '花艺小课堂', image: 'lessons/peony-pink-41', people: 1874},
      {thclass_id: '3', thclass_name: '接单日记', image: 'flowers/basket-mixed', people: 986},
    ],
    posts: written,
    interactions,
    feed_follows: [
      follow('10001', '10005'),
      follow('10005', '10001'),
      follow('10002', '10001'),
      follow('10010', '10005'),
      follow('10001', '10003'),
    ],
  };
}
