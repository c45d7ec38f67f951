import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {chargeModel, type HyLessonItem, lessonType} from '../../model/academy';
import * as s from '../../style';
import {AvatarName} from '../AvatarName';
import {RadioMark} from '../Choice';
import {Touch} from '../Touch';
import {LessonCover} from './LessonCover';
import {isCollection, openAuthor, openLesson, priceOf, titleOf} from './lessons';

const GAP = 12;
/** Of a card in a list with two columns, and in a strip. */
const COLUMN = Math.floor((s.SCREEN_WIDTH - 3 * GAP) / 2);
export const LESSON_CARD = 140;

/** What a lesson costs, and how often it was sold. */
export const LessonPriceLabel = ({data}: {data: HyLessonItem}) => {
  const {lession_type, sold_count} = data;
  const ofCollection = isCollection(data);
  const isWhole = ofCollection && Number(data.charge_model) === chargeModel.WHOLE;
  const free = (text: string) => <Text style={[s.fs_13, {color: s.hyStyleColor}]}>{text}</Text>;
  if (ofCollection && Number(data.charge_model) === chargeModel.BY_LESSON) return free('单节售卖');
  if (isWhole || Number(lession_type) === lessonType.BOUTIQUE)
    return (
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_4]}>
        <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_t, {flexShrink: 1}]}>
          ¥ {priceOf(data)}
        </Text>
        <Text style={[s.fs_11, s.c_9]}>已售{sold_count || 0}</Text>
      </View>
    );
  return Number(lession_type) === lessonType.VIP ? null : free('免费');
};

/** What keeps a lesson from the public; only those who run it see such lessons. */
const stateOf = ({audit_status, is_sale}: HyLessonItem) =>
  ({1: '审核中', 3: '审核不通过'})[Number(audit_status)] ??
  (is_sale !== undefined && Number(is_sale) !== 1 && '已下架');

interface CardProps {
  data: HyLessonItem;
  /** Before the title. */
  tags?: ReactNode;
  /** The last line. */
  foot?: ReactNode;
  /** Lies over the picture. */
  over?: ReactNode;
  hasBadge?: boolean;
  /** The lesson's own page has changed it. */
  callback?: () => void;
  isColumn?: boolean;
}
const Card = ({data, tags, foot, over, hasBadge, callback, isColumn}: CardProps) => (
  <Touch card onPress={() => openLesson(data, callback)} style={[styles.card, isColumn && styles.column]}>
    <LessonCover data={data} none="-" hasBadge={hasBadge} style={isColumn ? styles.large : styles.cover} />
    <View style={styles.text}>
      <Text numberOfLines={2} style={[s.fs_14, s.c_3, styles.title]}>
        {tags}
        {titleOf(data)}
      </Text>
      {!!data.teacher_name && (
        <Touch role="link" onPress={() => openAuthor(data)} hitSlop={8} style={[s.jCenter, {minHeight: 20}]}>
          <AvatarName url={data.teacher_img} name={data.teacher_name} size={16} style={[s.fs_12, s.c_6]} />
        </Touch>
      )}
      {foot}
    </View>
    {over}
  </Touch>
);
const Category = ({of: {cate_name}}: {of: HyLessonItem}) =>
  cate_name ? <Text style={styles.category}>{cate_name} </Text> : null;

interface ListProps {
  data: HyLessonItem;
  /** The lesson's own page has changed it: reads the list again. */
  callback?: () => void;
  /** Whoever looks runs the lesson, and sees what keeps it from the public. */
  isOwn?: boolean;
  /** A tick in the corner; without the function there is none. */
  onTick?: () => void;
  isSelect?: boolean;
}
/** A lesson or a collection in a list with two columns. */
export const HyLessonCard = ({data, callback, isOwn, onTick, isSelect = false}: ListProps) => {
  const state = isOwn && stateOf(data);
  return (
    <Card
      isColumn
      hasBadge
      {...{data, callback}}
      tags={<Category of={data} />}
      foot={
        <View style={styles.price}>
          <LessonPriceLabel data={data} />
        </View>
      }
      over={
        <>
          {!!state && (
            <View style={[s.center, styles.large, styles.veil]}>
              <Text style={[s.fs_12, s.c_w, styles.state]}>{state}</Text>
            </View>
          )}
          {onTick && (
            <Touch
              quick
              role="checkbox"
              selected={isSelect}
              label={`选择${titleOf(data)}`}
              onPress={onTick}
              style={styles.tick}
            >
              <RadioMark on={isSelect} size={22} />
            </Touch>
          )}
        </>
      }
    />
  );
};

const fees: Record<string, string> = {2: 'vip', 3: '精品'};

interface StripProps {
  data: HyLessonItem;
  /** '1': leaves out when the lesson was uploaded. */
  isHome?: string;
}
/** The same in a strip of lessons: what it is and when it came. */
export const AcademyLessonCard = ({data, isHome}: StripProps) => (
  <Card
    data={data}
    tags={
      <>
        <Category of={data} />
        <Text style={styles.fee}>{fees[Number(data.lession_type)] ?? '免费'} </Text>
      </>
    }
    foot={
      isHome !== '1' && (
        <Text numberOfLines={1} style={[s.fs_11, s.c_9]}>
          上传时间：{data.add_time || '-'}
        </Text>
      )
    }
  />
);

const styles = StyleSheet.create({
  card: {
    ...s.bgc_w,
    width: LESSON_CARD,
    borderRadius: 8,
    borderWidth: 0.5,
    borderColor: s.colorLine,
    overflow: 'hidden',
  },
  column: {width: COLUMN, marginLeft: GAP, marginTop: 10},
  cover: {width: LESSON_CARD - 1, height: 95},
  large: {width: COLUMN - 1, height: Math.round(COLUMN * 0.64)},
  text: {padding: 8, paddingTop: 6, gap: 5},
  title: {minHeight: 38, lineHeight: 19},
  price: {minHeight: 18, justifyContent: 'center'},
  category: {...s.fs_11, color: s.hyStyleColor},
  fee: {...s.fs_11, color: '#EF2228'},
  veil: {position: 'absolute', left: 0, top: 0, backgroundColor: '#00000066', pointerEvents: 'none'},
  state: {backgroundColor: '#00000080', borderRadius: 10, overflow: 'hidden', paddingHorizontal: 10, lineHeight: 20},
  tick: {position: 'absolute', left: 0, top: 0, width: 44, height: 44, padding: 8},
});
