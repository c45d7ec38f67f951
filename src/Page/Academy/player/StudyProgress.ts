import {ask} from '../../../api/ask';
import {loginKey} from '../../../globals';
import {EventName_AcademyStudy, emit} from '../../../host/events';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {store} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import {isExceedDays} from '../../../util';

interface StudiedFilm {
  video_id: number;
  /** Watched by itself (1) or within a collection (2), and the id of that. */
  lesson_type: 1 | 2;
  lesson_id: string;
}

const WINDOW = 5;
/** Seconds that must have been watched for the video to go on there the next time. */
const WORTH_GOING_ON = 6;
const OLD_DAYS = 3;

/**
 * Reports to the academy how far one film was watched, and keeps on the phone where it goes on. Each film gets an
 * object of its own, so that nothing is reported for another film or another member.
 */
export class StudyProgress {
  private isOpen = false;
  private hasEnded = false;

  constructor(private film: StudiedFilm) {}

  private get key() {
    return `hy_play_progress_${this.film.video_id}_${loginKey()}`;
  }
  private forget = () => LocalStorage.delete(this.key).catch(() => {});

  private async report(time_period: number, status: 0 | 2 = 0) {
    const {video_id, lesson_type, lesson_id} = this.film;
    const {ok} = await ask('hy_lesson_learnPeriod', {
      video_id,
      time_period,
      status,
      ...(lesson_type === 2 ? {collection_id: lesson_id} : {lession_id: lesson_id}),
      ...(time_period === 1 && {is_one: 1}),
    });
    if (!ok || !(time_period === 1 || status)) return;
    emit(EventName_AcademyStudy);
    // The user centre shows how much the member has studied.
    void store.dispatch(getHyUserInfo());
  }

  start = () => {
    this.hasEnded = false;
    void this.forget();
    void this.report(1);
  };
  /** `length` in seconds, of the whole lesson. */
  end = (length: number) => {
    this.hasEnded = true;
    void this.forget();
    void this.report(length, 2);
  };
  /** Where the film stands; tells of it five seconds later, once for all that happens until then. */
  at(seconds: number) {
    if (this.isOpen) return;
    this.isOpen = true;
    const {key} = this;
    setTimeout(() => {
      this.isOpen = false;
      if (!(seconds > 0) || key !== this.key) return;
      void this.report(seconds);
      // Also where the film was paused: it goes on there, however the learner has left.
      if (!this.hasEnded) LocalStorage.keep(key, {time: seconds, timestamp: Date.now()});
    }, WINDOW * 1000);
  }

  /** Where the member was last time; after some days it may be that he wants to begin anew. */
  async recall(): Promise<{time: number; isOld: boolean} | undefined> {
    const {time = 0, timestamp = 0} = (await recall<{time?: number; timestamp?: number}>(this.key)) ?? {};
    return time > WORTH_GOING_ON ? {time, isOld: isExceedDays(timestamp, OLD_DAYS)} : undefined;
  }
  /** Said once. */
  recalled = this.forget;
}
