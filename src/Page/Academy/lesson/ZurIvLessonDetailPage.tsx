/*
 * Plays a lesson and gathers round it the details, the discussion, the purchase, the rating and
 * the daily check-in. One choice runs through it all: with a collectionId the collection is the
 * course that gets bought and marked, without one the lesson is, and courseIn makes that choice.
 * The player reports playing and progress, which become state and open up rating and quick words.
 * The player, the comment list and the modals are driven through refs, while changes to the course
 * come back through reload. Choosing another lesson of the collection keeps the page and swaps
 * lessonId.
 */
import {Ellipsis, Flag} from 'lucide-react-native';
import {createRef} from 'react';
import {type ScrollView, StatusBar, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {playsOf, titleOf} from '../../../Component/academy/lessons';
import {FadingBar} from '../../../Component/FadingBar';
import {NestedScrollView, NestedScrollViewHeader} from '../../../Component/NestedScrollView';
import {NetworkWarningTip} from '../../../Component/NetworkWarningTip';
import {RecordPage} from '../../../Component/RecordPage';
import {TabPages} from '../../../Component/TabPages';
import {Touch} from '../../../Component/Touch';
import {isHyOrg} from '../../../globals';
import {EventName_AcademyStudy} from '../../../host/events';
import type {HyLessonDetail, HyLessonItem} from '../../../model/academy';
import {ComplaintPlatformType, ComplaintType} from '../../../model/complaint';
import {GoToHyRoot, haveLimit, needLogin, PushToPage} from '../../../navigation';
import {actingOrgId} from '../../../services/academy';
import * as s from '../../../style';
import {isOn, recordIn, recordsIn} from '../../../util';
import {HyCheckInModal} from '../checkIn/HyCheckInModal';
import {HyCheckInTipModal} from '../checkIn/HyCheckInTipModal';
import {HyDailyReportModal} from '../checkIn/HyDailyReportModal';
import {HyVideoPlayer} from '../player/HyVideoPlayer';
import {HyCommentEditModal} from '../rating/HyCommentEditModal';
import {rating} from '../rating/rating';
import {reviewToken} from '../reviewToken';
import type {AcademyRoutes} from '../routes';
import {BuyBar} from './BuyBar';
import {CourseOperations} from './CourseOperations';
import {type CourseMark, markCourse} from './courseMarks';
import {HyLessonCommentList} from './HyLessonCommentList';
import {HyLessonDetailBody} from './HyLessonDetailBody';
import {HyLessonDetailTabBar} from './HyLessonDetailTabBar';
import {LessonInfo} from './LessonInfo';
import {isOwnCourse, lessonAccess, trialEnd} from './lessonAccess';
import {openPurchase} from './openPurchase';

interface State {
  /**
   * 0 is the details and 1 the discussion, in the order of the titles given to TabPages.
   */
  tab: number;
  /**
   * Told by the comment list through updateCommentCount; 0 until then.
   */
  comments: number;
  isPlaying: boolean;
  /** Enough was watched to be asked how it was, and to be invited to say something. */
  mayRate: boolean;
  /**
   * Like mayRate it stays true once set, so going back in the film does not withdraw the
   * invitation.
   */
  maySpeak: boolean;
}
/**
 * The fixed part of a complaint, to which reportLesson adds the id of the lesson.
 */
const REPORT = {platformType: ComplaintPlatformType.HY_SCHOOL, sourceType: ComplaintType.HY_COURSE};
/**
 * A share of the film's length: in a film of 600 seconds the invitation comes once 180 have
 * passed.
 */
const SPEAKS_AFTER = 0.3;

/** A lesson to watch, by itself or within its collection, which is then what is bought, liked, kept, rated and managed. */
export default class ZurIvLessonDetailPage extends RecordPage<
  AcademyRoutes['ZurIvLessonDetailPage'],
  HyLessonDetail,
  State
> {
  state: State = {tab: 0, comments: 0, isPlaying: false, mayRate: false, maySpeak: false};
  protected title = '课程详情';
  protected scrolls = false;
  /**
   * Empty when the lesson is watched by itself, which is so for an id that is missing, 0 or no
   * number. Wherever lesson and collection differ, this text is what gets tested.
   */
  private collectionId = Number(this.params.collection_id) > 0 ? String(this.params.collection_id) : '';
  /**
   * Changes when another lesson is chosen, while collectionId stays as it is.
   */
  private lessonId = String(this.params.id ?? '');
  /**
   * The getter runs while the fields are being set, so both ids have to stand above this line. The
   * key does not follow lessonId by itself; choose sets it anew.
   */
  protected storedAs = this.key;
  /**
   * Lesson 5 in collection 9 gives hy_lesson_5_9, and by itself hy_lesson_5, as the empty id is
   * filtered out.
   */
  private get key() {
    return ['hy_lesson', this.lessonId, this.collectionId].filter(Boolean).join('_');
  }
  /** The member has chosen this lesson in its collection, so it plays at once. */
  private isChosen = false;
  /** The rating was begun in the sheet with all ratings. */
  private fromScores = false;

  /**
   * These refs are empty until head and draw have mounted their parts, hence the optional calls
   * throughout.
   */
  private page = createRef<ScrollView>();
  private bar = createRef<FadingBar>();
  private player = createRef<HyVideoPlayer>();
  private talk = createRef<HyLessonCommentList>();
  private operations = createRef<CourseOperations>();
  private editor = createRef<HyCommentEditModal>();
  private checkIn = createRef<HyCheckInModal>();
  private tip = createRef<HyCheckInTipModal>();
  private report = createRef<HyDailyReportModal>();

  componentDidMount() {
    StatusBar.setBarStyle('light-content');
    // The number of learners has changed.
    this.listen(EventName_AcademyStudy, this.reload);
    // Undoes the light status bar set above and runs the opener's callback, so that the page
    // before this one can take over what changed here.
    this.atEnd(() => {
      StatusBar.setBarStyle('dark-content');
      this.call('callback');
    });
  }

  /** A failure is not told, for the stored lesson stays. */
  protected failed() {}
  protected load = async () => {
    // lessonId is read at the time of the call, so after choose the same method loads the new
    // lesson.
    const answer = await ask('hy_special_collection_lession_detail', {
      lession_id: this.lessonId,
      collection_id: this.collectionId,
      ...reviewToken(),
    });
    // After an empty answer the known record stays.
    return answer.ok ? {...answer, data: answer.data ?? this.record.value ?? {}} : answer;
  };
  componentDidUpdate() {
    // This runs after every update, so the flag lets it through once. It waits for the loaded
    // record, from which reminded takes the day, and for the modal to be mounted.
    if (this.isReminded || !this.record.loaded || !this.tip.current) return;
    this.isReminded = true;
    if (isOn(this.params.is_remind)) this.tip.current._show(this.reminded);
  }
  /**
   * Set with the first loaded record even if no reminder was asked for, so that later updates stop
   * at once.
   */
  private isReminded = false;
  /**
   * One number decides both steps: with a punch_day of 3 the check-in for day 3 is shown and the
   * punch is sent, with 0 or none neither happens.
   */
  private reminded = () => {
    const days = Number(this.record.value?.punch_day) || 0;
    this.showCheckIn(days);
    if (days > 0) void ask('hy_index_punch_add_punch');
  };

  /** Somebody has answered, or bought it. */
  protected pushed(push?: {url?: string}) {
    // The list is refreshed only for a push that isNamed accepts, but the base class receives each
    // one and does its own part.
    if (this.isNamed(push)) this.talk.current?._refresh();
    super.pushed(push);
  }

  /** What is bought, liked, kept, rated and managed here. */
  private courseIn = ({collection, lession}: HyLessonDetail): HyLessonItem =>
    recordIn(this.collectionId ? collection : lession);
  /**
   * Looks into the record at each use, so that after a reload or a choice nobody works with an
   * earlier course.
   */
  private get course() {
    return this.courseIn(this.record.value ?? {});
  }
  /**
   * Gives the course after a new load, or undefined when the load did not succeed.
   */
  private read = async () => ((await this.reload()) ? this.course : undefined);

  private choose = (lession: HyLessonItem) => {
    // The id comes first, since the key and the request of reload are both made from it.
    this.lessonId = String(lession.lession_id ?? '');
    this.storedAs = this.key;
    this.isChosen = true;
    // Hands over the chosen lesson before the answer is there. The rest of the record is kept,
    // above all the video list, in which draw finds the film of the new lesson.
    this.record.expect({...this.record.value, lession});
    void this.reload();
  };

  private played = (isPlaying: boolean) => {
    // The player is at the top of the page. Stopping leaves the page where it is.
    if (isPlaying) this.page.current?.scrollTo({y: 0, animated: true});
    this.setState({isPlaying});
  };
  private progressed = (seconds: number, length: number) => {
    // With isHyOrg set, nobody is asked to rate or speak, and the comment list hears nothing of
    // the progress.
    if (isHyOrg) return;
    const {eval_duration} = this.course;
    // With an eval_duration of '60' the question comes at second 60, and without one at the first
    // report. Testing the state first avoids setting it again with each report.
    if (!this.state.mayRate && seconds >= Number(eval_duration ?? 0)) this.setState({mayRate: true});
    // Until the length is known it may be 0, and without the test for it the first second would
    // already be past 30 percent.
    if (!this.state.maySpeak && length > 0 && seconds > length * SPEAKS_AFTER) this.setState({maySpeak: true});
    this.talk.current?._setProgressChange(seconds);
  };

  /**
   * The third argument tells markCourse whether the course is a collection.
   */
  private mark = (mark: CourseMark) => void markCourse(mark, this.course, !!this.collectionId, this.read);

  private rate = (stars: number, fromScores = false) => {
    // Kept in a field because the editor later calls sendRating with text and stars only.
    this.fromScores = fromScores;
    if (needLogin()) this.editor.current?._show(stars);
  };
  private sendRating = (text: string, star_level: number) => {
    // fromScores is taken now, so that a rating begun before the answer arrives does not change
    // how this one goes on.
    const {collectionId, lessonId, fromScores} = this;
    // Within a collection the rating goes to the collection, as type 2 with its id; otherwise it
    // goes to the lesson as type 1.
    void this.write({
      ...rating({
        type: collectionId ? 2 : 1,
        item_id: collectionId || lessonId,
        star_level,
        content: text.trim(),
      }),
      says: '评价成功',
      fails: '评价失败',
      reload: this.reload,
      done: ({data}) => {
        this.talk.current?._refresh();
        // The check-in is handed to _hide and not shown right away, so that it follows the editor
        // instead of meeting it on the screen. A punch_day that is missing counts as 0 and shows
        // nothing.
        this.editor.current?._hide(() => this.showCheckIn(Number(data?.punch_day) || 0, fromScores));
      },
    });
  };
  /** Runs after a rating in the large player. */
  private rated = (punchDay: number) => {
    this.talk.current?._refresh();
    void this.reload();
    this.showCheckIn(punchDay);
  };

  /** The day of study is complete. Who has rated in the sheet with all ratings goes on there. */
  private showCheckIn = (day: number, fromScores = false) => {
    // Does nothing unless the rating began in the sheet with all ratings.
    const goOn = () => fromScores && this.talk.current?._showScoreDetailModal();
    if (day > 0) this.after(1, () => this.checkIn.current?._show(day, goOn, this.makeReport));
  };
  /**
   * Handed to the check-in modal by showCheckIn. The report opens only if the answer brings data.
   */
  private makeReport = () =>
    void this.write({
      path: 'hy_index_punch_create_daily',
      // Being a function that ignores its argument, it gives the same words for whatever failure.
      fails: () => '生成失败',
      done: ({data}) => data && this.report.current?._show(data),
    });

  private reportLesson = () => {
    if (!needLogin()) return;
    // Keeps the film from playing on beneath the page that opens.
    this.player.current?.pauseVideo();
    PushToPage('ComplaintReportPage', {...REPORT, sourceId: this.lessonId});
  };
  /** For who runs the lesson all that can be done with it, for all others the way to report it. */
  private corner(detail: HyLessonDetail, isSolid: boolean) {
    const color = isSolid ? s.color3 : s.colorW;
    // Taken from the detail passed in, so that the button fits the record being drawn.
    const course = this.courseIn(detail);
    // Authors cannot report their own lesson, not even when it belongs to an organisation now.
    if (!isOwnCourse(recordIn(detail.teacher)) && !isOwnCourse(course))
      return (
        <Touch onPress={this.reportLesson} style={[styles.report, !isSolid && {backgroundColor: '#0000004D'}]}>
          <Flag size={13} color={color} />
          <Text style={[s.fs_12, {color}]}>举报</Text>
        </Touch>
      );
    // A missing organisation counts as 0 on both sides, so a lesson without one matches a member
    // who acts for none, and 12 matches '12'.
    const isHere = (Number(course.org_id) || 0) === (Number(actingOrgId()) || 0);
    // Authors who cannot manage the lesson here get no button at all, as the one for reporting was
    // ruled out above.
    if (!isHere || !haveLimit('hy_lession_manage')) return null;
    return (
      <Touch label="更多" onPress={() => this.operations.current?.operate(course, detail.org)} style={styles.more}>
        <Ellipsis size={22} color={color} />
      </Touch>
    );
  }

  protected head(detail: HyLessonDetail | null) {
    if (!detail) return undefined;
    return (
      <FadingBar ref={this.bar} hasRoundBack title={titleOf(this.courseIn(detail))} over={HEADER}>
        {({isSolid}) => this.corner(detail, isSolid)}
      </FadingBar>
    );
  }
  protected offline = () => <NetworkWarningTip callback={this.reload} />;

  protected draw(detail: HyLessonDetail) {
    const {lession, collection, video} = detail;
    const {collectionId} = this;
    const course = this.courseIn(detail);
    // When the page was opened without an id, the lesson in the answer is the one played.
    const playing = this.lessonId || String(lession?.lession_id ?? '');
    // Ids are compared as texts, so 5 in the list matches '5'. Without a match the player gets an
    // empty url and a video_id of 0.
    const film = recordIn(recordsIn(video).find(({lession_id}) => String(lession_id) === playing));
    const {isTrial, offer} = lessonAccess(detail);
    // Serves the button at the end of a trial as well as the bar at the foot, and pauses the film
    // in both cases.
    const buy = () => {
      this.player.current?.pauseVideo();
      if (offer) openPurchase(offer, this.reload);
    };
    const {tab, comments, isPlaying, mayRate, maySpeak} = this.state;
    // The key on the player makes a new one for each lesson, so neither position nor playing state
    // carries over. When a collection is gone the way leads to the root, as the page of that
    // collection may lie beneath this one; a single lesson only closes its own page.
    return (
      <View style={s.flex1}>
        <NestedScrollView ref={this.page}>
          <NestedScrollViewHeader
            stickyHeight={s.NavBarHeight}
            onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
          >
            <HyVideoPlayer
              key={playing}
              ref={this.player}
              url={film.video_url ?? ''}
              poster={film.video_img}
              video_id={Number(film.video_id) || 0}
              lesson_type={collectionId ? 2 : 1}
              lesson_id={collectionId || playing}
              duration={lession?.duration_time}
              isAutoPlay={this.isChosen || isOn(course.is_auto_video)}
              data={course}
              trial={
                isTrial
                  ? {
                      lines: trialEnd(detail, offer),
                      button: offer && (offer.buys === 'vip' ? '成为会员' : '立即购买'),
                      onPress: buy,
                    }
                  : undefined
              }
              play={this.played}
              onProgressChanged={this.progressed}
              commented={this.rated}
              onReTry={this.reload}
            />
          </NestedScrollViewHeader>
          <TabPages
            titles={['详情', '讨论']}
            index={tab}
            onChange={at => this.setState({tab: at})}
            bar={
              <HyLessonDetailTabBar
                index={tab}
                onChange={at => this.setState({tab: at})}
                comments={comments}
                learners={playsOf(course)}
              />
            }
            turn={{}}
            renderPage={at =>
              at === 0 ? (
                <HyLessonDetailBody
                  detail={detail}
                  isMySelf={isOwnCourse(recordIn(detail.teacher)) || isOwnCourse(course)}
                  isPlaying={isPlaying}
                  choose={this.choose}
                  reload={this.reload}
                  info={
                    <LessonInfo
                      course={course}
                      needsVip={offer?.buys === 'vip'}
                      mayRate={mayRate && !isOn(course.is_eval)}
                      maySpeak={maySpeak}
                      mark={this.mark}
                      share={() => this.operations.current?.share(course)}
                      rate={stars => this.rate(stars)}
                      comment={() => this.talk.current?.speak()}
                      say={text => this.talk.current?.say(text)}
                    />
                  }
                />
              ) : (
                <HyLessonCommentList
                  ref={this.talk}
                  id={collectionId || playing}
                  isCollection={!!collection && !!collectionId}
                  data={detail}
                  updateCommentCount={total => this.setState({comments: total})}
                  showSignModal={this.showCheckIn}
                  comment={stars => this.rate(stars, true)}
                />
              )
            }
          />
        </NestedScrollView>
        {offer && <BuyBar offer={offer} onPress={buy} />}
        <CourseOperations
          ref={this.operations}
          lessonId={playing}
          collectionId={collectionId}
          read={this.read}
          onChange={() => this.call('callback')}
          onGone={() => (collectionId ? this.after(1, GoToHyRoot) : this.close(1))}
        />
        <HyCommentEditModal ref={this.editor} comment={this.sendRating} />
        <HyCheckInModal ref={this.checkIn} />
        <HyCheckInTipModal ref={this.tip} />
        <HyDailyReportModal ref={this.report} />
      </View>
    );
  }
}

/**
 * The height of a picture of 16 to 9 across the screen, less 100: a width of 400 gives 225 - 100 =
 * 125. head reads it only when the page is drawn, so it can stand below the class.
 */
const HEADER = (s.SCREEN_WIDTH * 9) / 16 - 100;
const styles = StyleSheet.create({
  report: {
    ...s.flexRow,
    ...s.center,
    position: 'absolute',
    right: 10,
    bottom: 8,
    gap: 4,
    height: 28,
    paddingHorizontal: 10,
    borderRadius: 14,
  },
  more: {...s.center, position: 'absolute', right: 4, bottom: 0, width: 44, height: 44},
});
