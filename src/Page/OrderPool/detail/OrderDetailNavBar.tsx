/*
 * Fills a FadingBar with up to two actions and recolours them as the bar turns solid. The owner
 * holds the ref and so works the bar directly; FadingBar in turn calls the function given as its
 * child with `isSolid`. Title and way back are left to FadingBar, and the two actions come from
 * the owner's callbacks.
 */
import {TriangleAlert} from 'lucide-react-native';
import type {RefObject} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {FadingBar} from '../../../Component/FadingBar';
import {Touch} from '../../../Component/Touch';
import {handlerOnceTap} from '../../../navigation';
import * as s from '../../../style';

interface Props {
  /**
   * Passed straight on to FadingBar, so the owner's ref points to that bar and not to this
   * component.
   */
  ref: RefObject<FadingBar | null>;
  isHideBack?: boolean;
  /** Instead of going back one screen. */
  goBack?: () => void;
  /** What an order cannot do has no button: one to practise on is neither copied nor reported. */
  copy?: () => void;
  /**
   * Called without arguments, so the press event does not reach it. `copy` goes through
   * `handlerOnceTap` instead.
   */
  complaintReport?: () => void;
}

/** Lies over an order's pictures and becomes a bar as the page scrolls. */
export const OrderDetailNavBar = ({ref, isHideBack, goBack, copy, complaintReport}: Props) => (
  <FadingBar ref={ref} hasRoundBack title="订单详情" hideBack={isHideBack} goBack={goBack}>
    {({isSolid}) => {
      // Over the pictures the text is white on a dark pill; on the solid bar it is dark and the
      // pill loses its background.
      const colour = isSolid ? s.color3 : s.colorW;
      const pill = [s.flexRow, s.aCenter, s.gap_4, styles.pill, isSolid ? styles.plain : styles.dark];
      return (
        <View style={[s.flexRow, s.gap_8, styles.actions]}>
          {copy && (
            <Touch quick onPress={() => handlerOnceTap(copy)} hitSlop={7} style={pill}>
              <Text maxFontSizeMultiplier={1} style={[s.fs_13, {color: colour}]}>
                复制信息
              </Text>
            </Touch>
          )}
          {complaintReport && (
            <Touch onPress={() => complaintReport()} hitSlop={7} style={pill}>
              <TriangleAlert size={13} color={colour} />
              <Text maxFontSizeMultiplier={1} style={[s.fs_13, {color: colour}]}>
                举报
              </Text>
            </Touch>
          )}
        </View>
      );
    }}
  </FadingBar>
);

/**
 * A pill is 26 high, and the `hitSlop` of 7 above and below makes 40 of it for the finger.
 */
const styles = StyleSheet.create({
  actions: {position: 'absolute', right: 12, bottom: 9},
  pill: {height: 26, borderRadius: 13},
  dark: {backgroundColor: 'rgba(0,0,0,0.5)', paddingHorizontal: 8},
  plain: {paddingHorizontal: 2},
});
