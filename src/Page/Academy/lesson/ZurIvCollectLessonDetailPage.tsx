/*
 * Loads one collection by its id and draws its cover, facts, lessons and teacher, with an offer to
 * buy at the foot. RecordPage holds the record and reload, and head, draw and foot each take what
 * they show from that record. Marks, purchases, following and the page of a lesson are all handed
 * reload or read, so what they change is shown from a fresh answer and not patched in here. Head
 * and draw are joined by two refs: scrolling in draw fades the bar, and the button in the bar
 * opens the sheet that draw mounts.
 */
import {Ellipsis, Heart, Star} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {LessonPriceLabel} from '../../../Component/academy/HyLessonCard';
import {pictureOf, playsOf, titleOf} from '../../../Component/academy/lessons';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {FadingBar} from '../../../Component/FadingBar';
import {Gradient} from '../../../Component/Gradient';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {PullScroll} from '../../../Component/PullScroll';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import type {HyLessonItem} from '../../../model/academy';
import {GoToHyRoot, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {getNumberToTenThousand, isOff, isOn, recordIn, recordsIn} from '../../../util';
import {MarkButton} from '../MarkButton';
import {reviewToken} from '../reviewToken';
import type {AcademyRoutes} from '../routes';
import type {CollectionDetail} from './api';
import {BuyBar} from './BuyBar';
import {CourseOperations} from './CourseOperations';
import {type CourseMark, markCourse} from './courseMarks';
import {OfferedLesson} from './LessonRow';
import {LessonTeacherCard} from './LessonTeacherCard';
import {collectionOffer, isOwnCourse} from './lessonAccess';
import {openPurchase} from './openPurchase';

/** A collection of lessons: what it is about, what it costs and what is in it. */
export default class ZurIvCollectLessonDetailPage extends RecordPage<
  AcademyRoutes['ZurIvCollectLessonDetailPage'],
  CollectionDetail
> {
  /**
   * Has to stand above storedAs, which is built from it, because class fields are set in their
   * order.
   */
  private id = String(this.params.collection_id ?? '');
  protected title = '课程合集';
  /**
   * Each collection has a key of its own: id 7 gives hy_collection_7.
   */
  protected storedAs = `hy_collection_${this.id}`;
  /**
   * The PullScroll in draw does the scrolling, as its offset is needed for the bar.
   */
  protected scrolls = false;
  /**
   * Carries the scroll offset from draw to the bar made in head.
   */
  private bar = createRef<FadingBar>();
  /**
   * Mounted by draw but used from head, hence the optional call there: before it is mounted, a tap
   * does nothing.
   */
  private operations = createRef<CourseOperations>();

  protected load = () => ask('hy_special_collection_detail', {collection_id: this.id, ...reviewToken()});
  /**
   * Gives the collection as it stands after a new load, or undefined when the load did not
   * succeed, so that an old record is not taken for a new one.
   */
  private read = async () => ((await this.reload()) ? this.record.value?.collection : undefined);

  /**
   * The true says that the mark is for a collection; the page of a lesson decides this by its
   * collectionId.
   */
  private mark = (mark: CourseMark) => void markCourse(mark, recordIn(this.record.value?.collection), true, this.read);
  /**
   * With collection_id the lesson's page treats the collection as what is bought and marked. Its
   * callback reloads this page, so changes made there show up here.
   */
  private open = ({lession_id}: HyLessonItem) =>
    PushToPage('ZurIvLessonDetailPage', {id: lession_id, collection_id: this.id, callback: this.reload});

  /**
   * Until there is a record, there is neither a title to show nor a collection to operate on.
   */
  protected head(detail: CollectionDetail | null) {
    if (!detail) return undefined;
    const {collection = {}, org} = detail;
    return (
      <FadingBar ref={this.bar} hasRoundBack showsTitle title={titleOf(collection)}>
        {({isSolid}) => (
          <Touch label="更多" onPress={() => this.operations.current?.showAll(collection, org)} style={styles.more}>
            <Ellipsis size={22} color={isSolid ? s.color3 : s.colorW} />
          </Touch>
        )}
      </FadingBar>
    );
  }

  protected draw({collection = {}, lession_list, teacher}: CollectionDetail) {
    const lessons = recordsIn(lession_list);
    // Either record can make the viewer the owner. An owner sees no teacher card here and gets no
    // offer from foot, which makes the same test.
    const isMySelf = isOwnCourse(recordIn(teacher)) || isOwnCourse(collection);
    // The const assertion keeps is_praise and is_collect as exact names, so they can index the
    // collection and serve as a CourseMark. A count of 0 or none shows the label instead.
    const marks = [
      ['is_praise', Heart, collection.praise_count, '点赞'],
      ['is_collect', Star, collection.collect_count, '收藏'],
    ] as const;
    return (
      <PullScroll
        refreshing={false}
        onRefresh={() => void this.reload()}
        onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
        contentContainerStyle={s.gap_8}
      >
        <View>
          <PlaceholderImage url={pictureOf(collection)} style={styles.cover} />
          <Gradient angle={180} colors={['#00000073', '#00000000', '#000000A6']} style={s.fill} />
          <Text style={styles.count}>
            共{lessons.length}节课 · {getNumberToTenThousand(playsOf(collection))}人学过
          </Text>
        </View>
        <View style={[s.bgc_w, styles.card]}>
          <View style={[s.flexRow, s.aCenter, s.gap_12]}>
            <Text style={[s.flex1, s.fs_17, s.fw_b, s.c_3]}>{titleOf(collection)}</Text>
            {marks.map(([mark, Icon, count, label]) => (
              <MarkButton
                key={mark}
                Icon={Icon}
                on={isOn(collection[mark])}
                label={label}
                text={Number(count) || label}
                onPress={() => this.mark(mark)}
              />
            ))}
          </View>
          {!!collection.desc_txt && <Text style={[s.fs_14, s.c_6, {lineHeight: 22}]}>{collection.desc_txt}</Text>}
          {isOn(collection.is_buy) ? (
            <Text style={[s.fs_13, {color: s.hyStyleColor}]}>已购买</Text>
          ) : (
            <LessonPriceLabel data={collection} />
          )}
        </View>
        <View style={s.bgc_w}>
          {lessons.map((lesson, at) => (
            <OfferedLesson key={lesson.lession_id ?? at} lesson={lesson} onPress={() => this.open(lesson)} />
          ))}
          {!lessons.length && <EmptyDataView hideBtn style={{height: 300}} />}
        </View>
        {!isMySelf && !!teacher?.member_id && <LessonTeacherCard teacher={teacher} onChange={this.reload} />}
        <CourseOperations
          ref={this.operations}
          lessonId=""
          collectionId={this.id}
          read={this.read}
          onChange={() => this.call('callback')}
          onGone={() => this.after(1, GoToHyRoot)}
        />
      </PullScroll>
    );
  }

  /** Offers the collection only to members who are known not to have it. */
  protected foot({collection = {}, teacher}: CollectionDetail) {
    const offer = collectionOffer(collection);
    const isMySelf = isOwnCourse(recordIn(teacher)) || isOwnCourse(collection);
    // The bar goes away if any one of the three fails. Testing with !isOn in place of isOff would
    // also offer a purchase when is_buy is unknown.
    if (!offer || isMySelf || !isOff(collection.is_buy)) return null;
    // With reload as its callback, a purchase leads to a new record, and is_buy in that record
    // takes the bar away.
    return <BuyBar offer={offer} onPress={() => openPurchase(offer, this.reload)} />;
  }
}

/**
 * The cover is 0.6 as high as it is wide, in whole units: a screen 412 wide gives 247.2, rounded
 * to 247.
 */
const styles = StyleSheet.create({
  cover: {width: s.SCREEN_WIDTH, height: Math.round(s.SCREEN_WIDTH * 0.6)},
  count: {...s.fs_12, ...s.c_w, position: 'absolute', left: 12, bottom: 10},
  more: {...s.center, position: 'absolute', right: 4, bottom: 0, width: 44, height: 44},
  card: {gap: 10, padding: 12},
});
