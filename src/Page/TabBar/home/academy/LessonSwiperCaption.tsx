/*
 * Shows the title, the plays and a row of position marks for the slide that a carousel has on
 * show. The carousel's owner calls _setIndex through a ref; the new index picks the lesson, turns
 * its mark into an arrow and then scrolls the row to bring that mark to the middle.
 */
import {createRef, PureComponent} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {PlayCount} from '../../../../Component/academy/LessonCover';
import {titleOf} from '../../../../Component/academy/lessons';
import {Gradient} from '../../../../Component/Gradient';
import type {HyLessonItem} from '../../../../model/academy';
import * as s from '../../../../style';

/**
 * The width of one mark's place. Scroll offset, visible width and styles all count in this unit,
 * so they must change together.
 */
const DOT = 10;
const SHOWN = 5;

interface Props {
  /** The lessons of the carousel below. */
  data: HyLessonItem[];
  /** How many dots are seen at a time. */
  dotNum?: number;
}

/** Lies over the foot of a carousel of lessons: name and plays of the one on show, and where it stands in the row. */
export class LessonSwiperCaption extends PureComponent<Props, {index: number}> {
  state = {index: 0};
  /**
   * Scrolled by code alone, in the setState callback, once the new index has been rendered. With
   * eight lessons, index 4 gives 4.5 * 10 - 50 / 2 = 20, which puts the mark's centre, at 45, in
   * the middle of the 50 visible.
   */
  private dots = createRef<ScrollView>();

  /** The carousel tells which lesson has come up. */
  _setIndex = (index: number) =>
    this.setState({index}, () =>
      this.dots.current?.scrollTo({x: (index + 0.5) * DOT - this.width / 2, animated: true}),
    );

  /**
   * Three lessons give 30, eight give 50 with the default of five marks.
   */
  private get width() {
    return DOT * Math.min(this.props.data.length, this.props.dotNum ?? SHOWN);
  }

  render() {
    const {data} = this.props;
    const {index} = this.state;
    // The index outlives a change of data, so a shorter list can leave it past the end; the first
    // lesson stands in then. An empty list draws nothing.
    const lesson = data[index] ?? data[0];
    if (!lesson) return null;
    return (
      <Gradient colors={['#00000000', '#000000B3']} angle={180} style={styles.band}>
        <View style={s.flex1}>
          <PlayCount of={lesson} none="-" />
          <Text numberOfLines={1} style={[s.fs_13, s.fw_b, s.c_w]}>
            {titleOf(lesson)}
          </Text>
        </View>
        <View style={{width: this.width, height: DOT}}>
          <ScrollView ref={this.dots} horizontal scrollEnabled={false} showsHorizontalScrollIndicator={false}>
            {data.map((_, at) => (
              <View key={at} style={[styles.place, s.aCenter]}>
                <View style={at === index ? styles.arrow : styles.dot} />
              </View>
            ))}
          </ScrollView>
        </View>
      </Gradient>
    );
  }
}

/**
 * The band ignores touches, so a tap on it reaches the slide below. The arrow is a box without
 * content: its left border of 6 between two transparent borders of 4 leaves a triangle pointing
 * right.
 */
const styles = StyleSheet.create({
  band: {
    ...s.flexRow,
    ...s.between,
    alignItems: 'flex-end',
    gap: 8,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 52,
    padding: 8,
    pointerEvents: 'none',
  },
  place: {width: DOT, height: DOT, justifyContent: 'center'},
  dot: {width: 5, height: 5, borderRadius: 3, backgroundColor: `${s.colorW}80`},
  arrow: {
    borderLeftWidth: 6,
    borderLeftColor: s.colorW,
    borderTopWidth: 4,
    borderBottomWidth: 4,
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
  },
});
