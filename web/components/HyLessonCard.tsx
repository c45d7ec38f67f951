/*
 * Shows lesson cards as a two-column list, as the owner's own lessons and as a horizontal card,
 * plus the bare cover. They share one base record, and each variant spreads it and overrides a few
 * fields, so differences between cards come from those fields and the props.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {AcademyLessonCard, HyLessonCard} from '../../src/Component/academy/HyLessonCard';
import {LessonCover} from '../../src/Component/academy/LessonCover';
import {imageUrl} from '../../src/host/images';
import type {HyLessonItem} from '../../src/model/academy';
import * as s from '../../src/style';

const lesson: HyLessonItem = {
  item_id: '1',
  title: '韩式圆形花束：从打螺旋到包装',
  cate_name: '花束包装',
  img: imageUrl('lessons/peony-pink-1.png'),
  teacher_name: '林栀遥',
  show_learn_nums: 12680,
  duration: '18:00',
  lession_type: 3,
  price: '39.00',
  sold_count: 12,
  add_time: '2027-01-01',
};

/**
 * Both cards use isOwn, but just the second gets onTick, so the first shows an own lesson that
 * cannot be ticked.
 */
const Own = () => {
  // The card holds no tick of its own: onTick flips this state and isSelect carries it back.
  const [isSelect, setSelect] = useState(false);
  return (
    <View style={[s.flexRow, s.flexWrap]}>
      <HyLessonCard isOwn data={{...lesson, audit_status: 3, lession_type: 1}} />
      <HyLessonCard
        isOwn
        data={{...lesson, is_sale: 0, lession_type: 2}}
        onTick={() => setSelect(!isSelect)}
        isSelect={isSelect}
      />
    </View>
  );
};

export default [
  {
    title: '列表，两列',
    element: (
      <View style={[s.flexRow, s.flexWrap]}>
        <HyLessonCard data={lesson} />
        <HyLessonCard data={{...lesson, type: 6, charge_model: 1, duration: '', lession_count: 7}} />
      </View>
    ),
  },
  {title: '自己的课程：审核与上架状态，可勾选', element: <Own />},
  {title: '横向滑动的课程', element: <AcademyLessonCard data={lesson} />},
  {title: '只有封面', element: <LessonCover data={lesson} hasBadge style={{width: 160, height: 90, marginLeft: 12}} />},
];
