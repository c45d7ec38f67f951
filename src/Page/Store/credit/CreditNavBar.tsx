/*
 * Supplies the title bar of the credit page with a link to the ranking. The owner holds the ref to
 * the FadingBar, which reports through isSolid whether it is filled, and the status bar strip and
 * the link colour follow that value. The strip is drawn neither on iOS nor on the web.
 */
import type {RefObject} from 'react';
import {StyleSheet, Text} from 'react-native';
import {FadingBar} from '../../../Component/FadingBar';
import {StatusBarGradient} from '../../../Component/StatusBarGradient';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

/** Lies over the head of the page and turns white as soon as it scrolls. */
export const CreditNavBar = ({ref}: {ref: RefObject<FadingBar | null>}) => (
  <FadingBar ref={ref} isQuick showsTitle title="信用分">
    {({isSolid}) => (
      <>
        {!s.isIOS() && !s.isWeb() && <StatusBarGradient colors={isSolid ? white : blue} />}
        <Touch style={styles.rank} onPress={() => PushToPage('CreditRankPage')}>
          <Text numberOfLines={1} maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_13, isSolid ? s.c_3 : s.c_w]}>
            排行榜
          </Text>
        </Touch>
      </>
    )}
  </FadingBar>
);
/**
 * Two equal stops make the gradient a flat colour.
 */
const white = ['#FFFFFF', '#FFFFFF'];
const blue = ['#0A44F0', '#0A44F0'];

const styles = StyleSheet.create({
  rank: {...s.center, position: 'absolute', right: 8, bottom: 0, width: 50, height: 44},
});
