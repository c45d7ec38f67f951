/*
 * Lists web-room classes, shows a single one, takes reservations and tells those who reserved that
 * it has begun. Whether a class is to come, running or over is not stored but worked out from its
 * times whenever it is asked for, so lists, room and clock agree. Reserving fills `reserved_by`,
 * which `liveClock` reads once the class starts; counting a play fills `seen_by`, from which the
 * list of watched classes is made.
 */
import {LivingType, type liveApi, ZavazaZerPlayLiveType} from '../../../src/Page/Academy/live/api';
import {type Besides, done, type HandlersOf, need, opensTo} from '../answers';
import {pictureUrl} from '../pictures';
import {dateText, now, world} from '../world';
import {academyPage} from './courses';
import type {LiveClass} from './learnerRecords';
import {tellAcademy} from './notices';
import {academyPerson} from './profiles';

/**
 * The end is tested first, as a finished class has also started. With `starts` 1000 and `ends`
 * 4600 it is a preview at 999, live from 1000 and a recording from 4600 on.
 */
const liveState = ({starts, ends}: LiveClass) =>
  ends <= now() ? LivingType.Playback : starts <= now() ? LivingType.Living : LivingType.Preview;
const ROOM = 'https://academy.zinquo.example/live/live-room.html?id=';
const filmOf = ({live_id}: LiveClass) => pictureUrl(`lessons/live-${live_id}.mp4`);
function liveRow(live: LiveClass) {
  const {name, avatar} = academyPerson(live.member_id);
  const type = liveState(live);
  const film = filmOf(live);
  // The flag counts only once the class is over; until then, or if the recording is no film, the
  // row leads to the room.
  const isFilm = type === LivingType.Playback && live.isFilm;
  return {
    id: live.live_id,
    type,
    title: live.title,
    content: live.text,
    img: pictureUrl(live.img),
    url: isFilm ? film : ROOM + live.live_id,
    ad_url: isFilm ? film : '',
    ad_img: pictureUrl(live.img),
    play_count: live.plays,
    number_txt: type === LivingType.Playback ? `${live.plays}次播放` : '',
    teacher_avatar: avatar,
    teacher_name: name,
  };
}
/**
 * Latest start first. `filter` makes a new array, so sorting leaves the order in `world` alone.
 */
const lives = (fits: (live: LiveClass, state: number) => unknown) =>
  world.live_classes.filter(live => fits(live, liveState(live))).sort((a, b) => b.starts - a.starts);

const findLive = (id: string) => {
  const live = world.live_classes.find(({live_id}) => live_id === id);
  need(live, '直播不存在');
  return live;
};

/** Whoever has reserved a class hears that it begins. */
export function liveClock(): void {
  for (const live of world.live_classes) {
    if (live.isCalled || live.starts > now()) continue;
    // Marked before the state is tested, so a class that began and ended between two runs is
    // settled too, without a late notice. If it lasts from 1000 to 1600 and the clock runs at 900
    // and 1700, nobody is told.
    live.isCalled = true;
    if (liveState(live) !== LivingType.Living) continue;
    for (const member_id of live.reserved_by)
      tellAcademy(member_id, {
        title: '直播开始了',
        text: `您预约的「${live.title}」开始了`,
        screen: 'ZurIvPlayLivePage',
      });
  }
}

/** Classes that are held in a web room, and the room itself. */
export const liveHandlers: HandlersOf<typeof liveApi> & Besides<'standin_live_room' | 'standin_live_reserve'> = {
  hy_zuriv_index_zhibo_list(call) {
    const {APPOINTMENT, LIVING, PREVIEW} = ZavazaZerPlayLiveType;
    const type = call.number('type');
    const onlyChoice = call.text('filter') === '1';
    const found = lives((live, state) => {
      // The filter for choice recordings has no effect on this type or the next two; any other
      // type falls through to the recordings.
      if (type === APPOINTMENT) return live.reserved_by.includes(call.member?.member_id ?? '');
      if (type === LIVING) return state === LivingType.Living;
      if (type === PREVIEW) return state === LivingType.Preview;
      return state === LivingType.Playback && (!onlyChoice || live.isChoice);
    });
    return done(academyPage(call, found, liveRow));
  },
  hy_zuriv_index_zhibo_zhibo_uv_list: call =>
    done(
      academyPage(
        call,
        lives(({seen_by}) => seen_by.includes(call.me.member_id)),
        liveRow,
      ),
    ),
  hy_zuriv_index_zhibo_index: call =>
    done(
      academyPage(
        call,
        lives((live, state) => state === LivingType.Playback && (!call.number('is_jx') || live.isChoice)),
        liveRow,
      ),
    ),
  hy_zuriv_index_zhibo_zhibo_play_inc({member, text}) {
    const live = world.live_classes.find(({live_id}) => live_id === text('id'));
    need(live, '直播不存在');
    live.plays += 1;
    // Each call raises `plays`, but a member enters `seen_by` only once, and a visitor without a
    // membership not at all.
    if (member && !live.seen_by.includes(member.member_id)) live.seen_by.push(member.member_id);
    return done();
  },

  standin_live_room: opensTo('everybody', ({member, text}) => {
    const live = findLive(text('id'));
    const state = liveState(live);
    return done({
      title: live.title,
      text: live.text,
      image: pictureUrl(live.img),
      teacher: academyPerson(live.member_id).name,
      // Before it begins there is nothing to see.
      film: state === LivingType.Preview ? '' : filmOf(live),
      note:
        state === LivingType.Preview
          ? `${dateText(live.starts, 16)} 开播`
          : state === LivingType.Living
            ? '直播中'
            : `${dateText(live.starts, 16)} 直播回放`,
      isReserved: live.reserved_by.includes(member?.member_id ?? ''),
    });
  }),
  standin_live_reserve: opensTo('everybody', ({me, text}) => {
    const live = findLive(text('id'));
    // Reservations close at the very moment from which `liveClock` may call the class, so nobody
    // can join the list after the notices went out. Reserving twice is accepted but adds no second
    // entry, which would mean a second notice.
    need(liveState(live) === LivingType.Preview, '直播已经开始');
    if (!live.reserved_by.includes(me.member_id)) live.reserved_by.push(me.member_id);
    return done(undefined, '预约成功，开播时会提醒您');
  }),
};
