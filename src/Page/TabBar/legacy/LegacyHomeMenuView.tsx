/*
 * Turns the home record's menu into a grid of icons on a white sheet with rounded upper corners.
 * The built-in menu steps in during a review or when the list has no usable entries, and links are
 * made plain before the grid gets them.
 */
import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import type {MenuEntry} from '../../../model/home';
import {AdvType} from '../../../services/adverts';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {MenuGrid} from '../home/menu/MenuGrid';
import {plainLink} from './adverts';
import {LegacyReviewMenu} from './legacyDefaults';

/**
 * Five icons share what is left of the width: on a screen of 392 each is (392 - 112) / 5 = 56
 * wide.
 */
const ICON = (s.SCREEN_WIDTH - 112) / 5;

interface Props {
  /** None: no menu at all; an empty list: the built-in one. */
  list?: MenuEntry[];
  /**
   * Seen behind the sheet's rounded corners, so it should match whatever lies directly above the
   * menu.
   */
  background: string;
}

/** The icons of the legacy home; their pictures bring the names. */
export const LegacyHomeMenuView = memo(({list, background}: Props) => {
  const isReview = useStore(({zqData}) => zqData.isReview);
  if (!list) return null;
  const own = isReview ? [] : recordsIn(list);
  return (
    <View style={{backgroundColor: background}}>
      <View style={styles.grid}>
        <MenuGrid
          entries={(own.length ? own : LegacyReviewMenu).map(entry => ({...entry, url: plainLink(entry.url)}))}
          slot={AdvType.older_home_menu}
          isHideLabel
          width={s.SCREEN_WIDTH - 10}
          iconWidth={ICON}
          iconHeight={(0.85 * ICON) / 0.7352941176470589}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  grid: {...s.bgc_w, borderTopLeftRadius: 15, borderTopRightRadius: 15, paddingHorizontal: 5, paddingBottom: 15},
});
