/*
 * Lays a row of dots over a `Carousel`. The carousel holds the position and tells each new page
 * through `onPage`; that number is kept here only to colour the dots, and is passed on to the
 * caller. Setting `index` therefore turns no page.
 */
import {Children, type ReactNode, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import * as s from '../style';
import {Carousel} from './Carousel';

interface Props {
  /** The pages, one each. */
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /** Turns by itself. */
  autoplay?: boolean;
  /** Seconds between two pages. */
  autoplayTimeout?: number;
  horizontal?: boolean;
  showsPagination?: boolean;
  dotColor?: string;
  activeDotColor?: string;
  scrollEnabled?: boolean;
  /** Changes nothing: pages out of sight are never drawn. */
  removeClippedSubviews?: boolean;
  /** From 0. */
  onIndexChanged?: (index: number) => void;
}

/** Adverts and pictures that turn in an endless row. */
export const BannerSwiper = ({
  children,
  containerStyle,
  autoplay = false,
  autoplayTimeout = 3,
  horizontal = true,
  showsPagination = true,
  dotColor = `${s.colorW}80`,
  activeDotColor = s.colorW,
  scrollEnabled = true,
  onIndexChanged,
}: Props) => {
  // Starts at 0 like the carousel, which doesn't tell its first page.
  const [index, setIndex] = useState(0);
  // `toArray` drops null and false children, as `Carousel` does too, so there are as many dots as
  // pages.
  const pages = Children.toArray(children);
  return (
    <View style={containerStyle}>
      <Carousel
        vertical={!horizontal}
        swipes={scrollEnabled}
        autoplay={autoplay ? autoplayTimeout : undefined}
        style={s.fill}
        onPage={page => {
          // Already brought back into the range of the pages: with three of them, place 3 arrives
          // as 0 and the first dot lights up again.
          setIndex(page);
          onIndexChanged?.(page);
        }}
      >
        {pages}
      </Carousel>
      {showsPagination && pages.length > 1 && (
        <View pointerEvents="none" style={[styles.dots, horizontal ? styles.below : styles.beside]}>
          {pages.map((_, at) => (
            <View key={at} style={[styles.dot, {backgroundColor: at === index ? activeDotColor : dotColor}]} />
          ))}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  dots: {...s.jCenter, position: 'absolute', gap: 6},
  below: {...s.flexRow, left: 0, right: 0, bottom: 10},
  beside: {right: 8, top: 0, bottom: 0},
  dot: {width: 6, height: 6, borderRadius: 3},
});
