/*
 * Chooses the menu entries from the user type, the home's data and the review state, and hands
 * them to the paged grid. The review state comes from the store, so a change redraws the menu
 * although memo sees the same props.
 */
import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {AdvType} from '../../../../services/adverts';
import {useStore} from '../../../../store';
import * as s from '../../../../style';
import type {SectionProps} from '../sectionTypes';
import {MenuGrid} from './MenuGrid';
import {isShop, menuFor} from './menuTables';

interface Props extends SectionProps {
  /** Icon rows on one page. */
  rowNum?: number;
  hideMargin?: boolean;
}

/** The icon menu near the top of the homes. */
export const HomeMenuView = memo(({home, userType, rowNum = 2, hideMargin}: Props) => {
  const isReview = useStore(({zqData}) => zqData.isReview);
  const entries = menuFor(userType, home.app_func_data, isReview);
  // Returning nothing here keeps an empty white panel with its margins off the home.
  if (!entries.length) return null;
  return (
    <View style={[styles.panel, isShop(userType) && {paddingTop: 5}, !hideMargin && styles.apart]}>
      <MenuGrid
        entries={entries}
        slot={AdvType.home_menu}
        userType={userType}
        rowNum={rowNum}
        iconRadius={isShop(userType) ? 12 : 0}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  panel: {...s.bgc_w, ...s.radius, paddingBottom: 10, overflow: 'hidden', alignSelf: 'flex-start'},
  apart: {marginLeft: 10, marginTop: 10},
});
