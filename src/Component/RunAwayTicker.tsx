import type {ReactElement} from 'react';
import {Image, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle} from 'react-native';
import {zq_image_default_avatar_url} from '../host/images';
import type {LessonScore} from '../model/academy';
import * as s from '../style';
import {Carousel} from './Carousel';
import {HyLessonScoreLabel} from './HyLessonScoreLabel';
import {Touch} from './Touch';

export const RunAwayType = {
  /** One line of text. */
  normal: 'normal',
  /** Who did what, and when. */
  NewSupplier: 'NewSupplier',
  JoinHcGroup: 'JoinHcGroup',
  /** A rating of a lesson. */
  HyLessonScore: 'HyLessonScore',
} as const;
export type RunAwayType = (typeof RunAwayType)[keyof typeof RunAwayType];

interface TickerRow extends LessonScore {
  title?: string;
  avatar?: string;
  time?: string;
  tag?: string;
}
interface Props {
  data: readonly TickerRow[];
  type?: RunAwayType;
  /** Height of a row. */
  scrollHeight?: number;
  /** Milliseconds between two steps, and of a step. */
  delay?: number;
  duration?: number;
  enableAnimation?: boolean;
  /** Shows a row's time. */
  isShowCountDown?: boolean;
  textStyle?: StyleProp<TextStyle>;
  /** Of a row. */
  scrollStyle?: StyleProp<ViewStyle>;
  /** Of the window that the rows pass; one row high unless it says otherwise. */
  kbContainer?: StyleProp<ViewStyle>;
  /** The row that has come up. */
  onChange?: (index: number) => void;
  onPress?: (row: TickerRow, index: number) => void;
  /** The last row has come up. */
  callback?: () => void;
}

/** Rows that pass upwards one by one, for ever. */
export const RunAwayTicker = ({
  data,
  type = RunAwayType.normal,
  scrollHeight = 34,
  delay = 500,
  duration = 500,
  enableAnimation = true,
  isShowCountDown = true,
  textStyle,
  scrollStyle,
  kbContainer,
  onChange,
  onPress,
  callback,
}: Props) => {
  const draw = (row: TickerRow): ReactElement => {
    if (type === RunAwayType.HyLessonScore) return <HyLessonScoreLabel data={row} />;
    if (type === RunAwayType.normal)
      return (
        <Text numberOfLines={1} style={textStyle ?? styles.text}>
          {row.title}
        </Text>
      );
    return (
      <View style={[s.flexRow, s.aCenter, styles.event]}>
        <Image source={{uri: row.avatar || zq_image_default_avatar_url}} style={styles.avatar} />
        <Text numberOfLines={1} style={[s.flex1, s.fs_13, s.c_3, textStyle]}>
          {row.title}
        </Text>
        {isShowCountDown && !!row.time && <Text style={[s.fs_12, s.c_9]}>{row.time}</Text>}
        {!!row.tag && <Text style={styles.tag}>{row.tag}</Text>}
      </View>
    );
  };
  return (
    <View style={[{height: scrollHeight}, kbContainer]}>
      <Carousel
        vertical
        swipes={false}
        pageLength={scrollHeight}
        autoplay={(delay + duration) / 1000}
        duration={enableAnimation ? duration : 0}
        style={s.flex1}
        onPage={index => {
          onChange?.(index);
          if (index === data.length - 1) callback?.();
        }}
      >
        {data.map((row, index) => (
          <Touch
            key={index}
            onPress={onPress && (() => onPress(row, index))}
            style={[{height: scrollHeight, justifyContent: 'center'}, scrollStyle]}
          >
            {draw(row)}
          </Touch>
        ))}
      </Carousel>
    </View>
  );
};

const styles = StyleSheet.create({
  text: {...s.ta_c, fontSize: 14, lineHeight: 36, color: '#F7E3CD'},
  event: {height: 40, gap: 8},
  avatar: {width: 24, height: 24, borderRadius: 12},
  tag: {...s.c_t, fontSize: 10, borderWidth: 0.5, borderColor: s.colorTheme, borderRadius: 3, paddingHorizontal: 4},
});
