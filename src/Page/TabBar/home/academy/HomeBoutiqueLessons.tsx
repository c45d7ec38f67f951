/*
 * Shows the choice lessons kept in the store, in one of two layouts picked by the kind of member.
 * Both layouts share a self-turning carousel with a caption over it; teachers and organisations
 * get further lessons beside it, other members get links to teachers and schools. Nothing is
 * requested here: the list comes from homeHyData, which HomeTeachingVideos updates when it loads.
 */
import {Building2, GraduationCap, type LucideIcon} from 'lucide-react-native';
import {useRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {LessonCover} from '../../../../Component/academy/LessonCover';
import {openLesson, titleOf} from '../../../../Component/academy/lessons';
import {BannerSwiper} from '../../../../Component/BannerSwiper';
import {Gradient} from '../../../../Component/Gradient';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_url} from '../../../../host/images';
import type {HyLessonItem} from '../../../../model/academy';
import {PushToPage} from '../../../../navigation';
import {useStore} from '../../../../store';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {LessonSwiperCaption} from './LessonSwiperCaption';
import {SectionTitle} from './SectionTitle';

interface Props {
  list: HyLessonItem[];
}

/** Choice lessons that turn by themselves. */
const LessonCarousel = ({list, badge, height}: Props & {badge?: string; height: number}) => {
  // The index goes straight to the caption through this ref, so a turn of the carousel re-renders
  // the caption and not the slides. State held here instead would render the whole swiper on each
  // turn.
  const caption = useRef<LessonSwiperCaption>(null);
  return (
    <View style={[s.flex1, styles.carousel, {height}]}>
      <BannerSwiper
        autoplay
        showsPagination={false}
        containerStyle={s.fill}
        onIndexChanged={index => caption.current?._setIndex(index)}
      >
        {list.map((lesson, index) => (
          <Touch key={index} label={titleOf(lesson)} onPress={() => openLesson(lesson)} style={s.fill}>
            <PlaceholderImage url={lesson.lession_img || zq_image_default_url} style={s.fill} />
          </Touch>
        ))}
      </BannerSwiper>
      <LessonSwiperCaption ref={caption} data={list} />
      {!!badge && (
        <Gradient colors={['#FB3C3F', '#FD7A5C']} style={styles.badge}>
          <Text style={[s.fs_12, s.fw_m, s.c_w]}>{badge}</Text>
        </Gradient>
      )}
    </View>
  );
};

/**
 * The tint is made by appending two hex digits to the colour, so color must be written as six hex
 * digits after the #. The added 10 is an alpha of 16/255, about 6%.
 */
const Entry = ({name, Icon, color, onPress}: {name: string; Icon: LucideIcon; color: string; onPress: () => void}) => (
  <Touch onPress={onPress} style={[s.flex1, s.center, styles.entry, {backgroundColor: `${color}10`}]}>
    <View style={[s.flexRow, s.aCenter, {gap: 4}]}>
      <Icon size={16} color={color} />
      <Text style={[s.fs_13, s.fw_m, s.c_3]}>{name}</Text>
    </View>
    <Text style={[s.fs_12, {color}]}>立即查看</Text>
  </Touch>
);

/** For those who learn: all choice lessons, the teachers and the schools. */
export const LessonsWithSchools = ({list}: Props) => (
  <View style={[s.flexRow, s.gap_8]}>
    <LessonCarousel list={list} badge="精品课程" height={Math.round(s.SCREEN_WIDTH * 0.6 * 0.56)} />
    <View style={[s.gap_8, styles.side]}>
      <Entry
        name="名师堂"
        Icon={GraduationCap}
        color={s.hyStyleColor}
        onPress={() => PushToPage('ZurIvFamousTeacherPage')}
      />
      <Entry
        name="培训机构"
        Icon={Building2}
        color={s.colorTheme}
        onPress={() => PushToPage('ZurIvOrganizationListPage')}
      />
    </View>
  </View>
);

/** For those who teach: what else is on offer. */
const LessonsOfOthers = ({list}: Props) => {
  // The carousel takes the lessons at 0 to 2 and this column those at 3 and 4. With four lessons
  // the column holds one cover at full height; with three or fewer it is left out and the carousel
  // gets the whole width. Lessons from the sixth on are reached through the title's link.
  const beside = list.slice(3, 5);
  return (
    <>
      <SectionTitle title="精品课程" onMore={() => PushToPage('ZurIvLessonListPage', {learn_type: 3})} />
      <View style={[s.flexRow, s.gap_8]}>
        <LessonCarousel list={list.slice(0, 3)} height={126} />
        {beside.length > 0 && (
          <View style={[s.gap_8, styles.side]}>
            {beside.map((lesson, index) => (
              <Touch key={index} label={titleOf(lesson)} onPress={() => openLesson(lesson)} style={s.flex1}>
                <LessonCover data={lesson} style={[s.flex1, {borderRadius: 8}]} />
              </Touch>
            ))}
          </View>
        )}
      </View>
    </>
  );
};

/** The academy's choice lessons, as they suit the member. */
export const HomeBoutiqueLessons = () => {
  const list = recordsIn(useStore(({zqData}) => zqData.homeHyData.lession_jp));
  // Both store reads stand before the early return, because hooks must run in the same order on
  // every render, also while the list is empty.
  const userType = useStore(({zqData}) => zqData.userType);
  if (!list.length) return null;
  // Any other userType, an unset one included, gets the layout for learners.
  const teaches = userType === 'HYTEACHER' || userType === 'HYORG';
  return (
    <View style={{marginTop: teaches ? 4 : 12}}>
      {teaches ? <LessonsOfOthers list={list} /> : <LessonsWithSchools list={list} />}
    </View>
  );
};

/**
 * The carousel clips its slides, caption and badge to the rounded corners. The side column has a
 * fixed width, so the carousel beside it takes up what the screen has left.
 */
const styles = StyleSheet.create({
  carousel: {borderRadius: 8, overflow: 'hidden', backgroundColor: '#F2F2F4'},
  badge: {
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderBottomRightRadius: 8,
  },
  side: {width: 102},
  entry: {borderRadius: 8, gap: 4},
});
