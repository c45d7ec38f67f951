/*
 * Shows the facts of a course and lets the viewer mark, share, rate and comment on it. The data
 * comes in through course and three flags, and every action goes out through a callback, so counts
 * and marks change only when the parent passes a new course. The component itself keeps just
 * whether the description is open and which quick words were sent.
 */
import {ChevronDown, ChevronUp, Heart, Share2, Star} from 'lucide-react-native';
import {useState} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {LessonPriceLabel} from '../../../Component/academy/HyLessonCard';
import {titleOf} from '../../../Component/academy/lessons';
import {Touch} from '../../../Component/Touch';
import {hy_static_oss_url} from '../../../host/settings';
import type {HyLessonItem} from '../../../model/academy';
import * as s from '../../../style';
import {getNumberToTenThousand, isOn} from '../../../util';
import {SpeakField} from '../comments/SpeakField';
import {MarkButton} from '../MarkButton';
import {HyRatePrompt} from '../rating/HyRatePrompt';
import type {CourseMark} from './courseMarks';

/** What can be said with one tap, and how it reads. */
const quickWords = {
  很专业: '终于有人给我讲明白了，很专业！',
  很实用: '正需要这类课程的学习，很实用！',
  学到了: '讲解很透彻，学到了！',
  很赞: '视频质量很高，很赞！',
  真不错: '老师讲的太好了，视频真不错！',
};
/**
 * The labels on the chips are the keys of quickWords, so an entry added there becomes a chip
 * without any other change.
 */
type Quick = keyof typeof quickWords;

interface Props {
  /** The lesson, or the collection that it is watched within. */
  course: HyLessonItem;
  /** Only the VIP card shows all of it. */
  needsVip: boolean;
  /** Enough was watched to be asked how it was; and to say something at least. */
  mayRate: boolean;
  /**
   * Governs the chips with quick words only; the field for words of one's own is there in either
   * case.
   */
  maySpeak: boolean;
  mark: (mark: CourseMark) => void;
  share: () => void;
  rate: (stars: number) => void;
  /** Opens the box for words of one's own. */
  comment: () => void;
  /**
   * Receives the whole sentence from quickWords, not the short label that was tapped.
   */
  say: (text: string) => void;
}

/** What a lesson is about, and what a learner can do with it. */
export const LessonInfo = ({course, needsVip, mayRate, maySpeak, ...does}: Props) => {
  // Closed, the description is cut to two lines. A tap on the text or the arrow toggles it.
  const [isOpen, setIsOpen] = useState(false);
  // Words sent since this was mounted. They are stored nowhere else, so a remount brings all chips
  // back.
  const [said, setSaid] = useState<Quick[]>([]);
  // The count takes the place of the word only when it is above zero: '25' is shown as a number,
  // while 0, undefined or a text that is no number leaves 点赞 or 收藏 on the button.
  const counted = (word: string, count: unknown) => (Number(count) > 0 ? getNumberToTenThousand(Number(count)) : word);
  const Arrow = isOpen ? ChevronUp : ChevronDown;
  return (
    <View style={[s.bgc_w, styles.card]}>
      <Text style={[s.fs_17, s.fw_b, s.c_3, {lineHeight: 25}]}>
        {!!course.cate_name && <Text style={[s.fs_12, s.fw_n, {color: s.hyStyleColor}]}>{course.cate_name} </Text>}
        {titleOf(course)}
      </Text>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text style={[s.fs_12, s.c_9]}>上传时间：{course.add_time || '-'}</Text>
        <View style={{minWidth: 110, alignItems: 'flex-end'}}>
          {isOn(course.is_buy) ? (
            <Text style={[s.fs_13, {color: s.hyStyleColor}]}>已购买</Text>
          ) : (
            <LessonPriceLabel data={course} />
          )}
        </View>
      </View>
      {!!course.lession_desc && (
        <Touch quick onPress={() => setIsOpen(!isOpen)} style={[s.flexRow, s.gap_4]}>
          <Text numberOfLines={isOpen ? undefined : 2} style={[s.flex1, s.fs_14, s.c_6, {lineHeight: 22}]}>
            {course.lession_desc}
          </Text>
          <Arrow size={16} color={s.color9} style={{marginTop: 3}} />
        </Touch>
      )}
      <View style={s.flexRow}>
        <MarkButton
          Icon={Heart}
          text={counted('点赞', course.praise_count)}
          on={isOn(course.is_praise)}
          onPress={() => does.mark('is_praise')}
          style={s.flex1}
        />
        <MarkButton
          Icon={Star}
          text={counted('收藏', course.collect_count)}
          on={isOn(course.is_collect)}
          onPress={() => does.mark('is_collect')}
          style={s.flex1}
        />
        <MarkButton Icon={Share2} text="分享" onPress={does.share} style={s.flex1} />
      </View>
      {mayRate && <HyRatePrompt callback={does.rate} style={{maxWidth: undefined}} />}
      <SpeakField onPress={does.comment} />
      {maySpeak && (
        <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
          {(Object.keys(quickWords) as Quick[])
            .filter(word => !said.includes(word))
            .map(word => (
              <Touch
                key={word}
                hitSlop={4}
                onPress={() => {
                  // The chip goes at once, without waiting for the comment to be sent, so a second
                  // tap cannot send the same sentence again.
                  setSaid([...said, word]);
                  does.say(quickWords[word]);
                }}
                style={styles.chip}
              >
                <Text style={[s.fs_13, {color: s.hyStyleColor}]}>{word}</Text>
              </Touch>
            ))}
        </View>
      )}
      {needsVip && (
        <View style={styles.vip}>
          <Image source={{uri: `${hy_static_oss_url}vip_bg2.png`}} style={[s.fill, styles.vipGround]} />
          <View style={styles.vipBox}>
            <Image source={{uri: `${hy_static_oss_url}vip_card.png`}} resizeMode="contain" style={styles.vipCard} />
            <Text style={[s.fs_11, s.c_6, s.ta_c]}>最终解释权归Zinquo学院所有</Text>
          </View>
        </View>
      )}
    </View>
  );
};

/**
 * The picture of the card leaves 80 of the screen's width free. On a screen 390 wide it is 310
 * wide and 310 * 448 / 623, about 223, high.
 */
const CARD = s.SCREEN_WIDTH - 80;
/**
 * The ground behind the card is as wide as the screen and keeps its ratio of 1560 to 1500, so a
 * width of 390 gives a height of 375.
 */
const VIP_HEIGHT = (s.SCREEN_WIDTH * 1500) / 1560;
/**
 * The margin of -12 in vip cancels the padding of 12 in card, so that the ground reaches both
 * edges of the screen. The two have to change together.
 */
const styles = StyleSheet.create({
  card: {gap: 12, padding: 12},
  chip: {...s.center, height: 32, paddingHorizontal: 14, borderRadius: 16, backgroundColor: '#E9F6F0'},
  vip: {...s.center, marginHorizontal: -12, height: VIP_HEIGHT},
  vipGround: {width: s.SCREEN_WIDTH, height: VIP_HEIGHT},
  vipBox: {...s.bgc_w, gap: 8, padding: 12, borderRadius: 10},
  vipCard: {width: CARD, height: (CARD * 448) / 623},
});
