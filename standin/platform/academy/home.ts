import {done, type HandlersOf} from '../answers';
import {pictureUrl} from '../pictures';
import {flag, now, world} from '../world';
import {type AnyCourse, courseRow, durationOf, idOf, isPublic, learnersOf, mostLearned, newest} from './courses';
import {enrolmentRow, isOffered} from './enrolments';

/** A choice lesson or collection. */
const choiceRow = (course: AnyCourse) => ({
  lession_id: idOf(course),
  lession_name: course.title,
  lession_img: pictureUrl(course.img),
  show_learn_nums: learnersOf(course),
  is_collection: flag('collection_id' in course),
  duration: durationOf(course),
});

/** What the homes show of the academy. */
export const homeHandlers: HandlersOf = {
  /** `filter_tab` 3 puts the most watched lessons first. */
  index_get_zq_home_data(call) {
    const lessons = world.lessons.filter(isPublic);
    const hot = call.number('filter_tab') === 3;
    const paid = lessons.filter(({lession_type}) => lession_type === 3);
    return done({
      lession: [...lessons]
        .sort((a, b) => (hot ? mostLearned(a, b) : newest(a, b)))
        .slice(0, 8)
        .map(courseRow),
      lession_jp: [...paid.sort(newest), ...world.collections.filter(isPublic)].slice(0, 6).map(choiceRow),
      recruit: world.enrolments
        .filter(one => isOffered(one) && one.starts > now())
        .sort((a, b) => a.starts - b.starts)
        .map(enrolment => enrolmentRow(enrolment, call.member)),
    });
  },
  /** Collections that a strip of lessons recommends at its end. */
  index_new_get_hy_collection_rmd: () => done(world.collections.filter(isPublic).map(courseRow)),
};
