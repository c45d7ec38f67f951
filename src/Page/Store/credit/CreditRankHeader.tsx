/*
 * Draws the bar above the ranking, with the chosen city at its right end as a button. The bar
 * fades by way of the ref, through which the page passes its scroll offset to FadingBar, while the
 * city comes in as a prop and a press goes back out through callback.
 */
import {ChevronDown} from 'lucide-react-native';
import type {RefObject} from 'react';
import {StyleSheet, Text} from 'react-native';
import {FadingBar} from '../../../Component/FadingBar';
import {Touch} from '../../../Component/Touch';
import type {CityData} from '../../../model/area';
import * as s from '../../../style';

interface Props {
  ref: RefObject<FadingBar | null>;
  cityData: CityData;
  /** Chooses another city. */
  callback: () => void;
}

/** Fades in over the ranking. */
export const CreditRankHeader = ({ref, cityData, callback}: Props) => (
  <FadingBar ref={ref} isLight title="信用分排行榜" ground="#21170A" over={240}>
    {() => (
      <Touch style={[s.flexRow, s.aCenter, styles.city]} onPress={callback}>
        <Text numberOfLines={1} style={[s.fs_13, s.c_w, {maxWidth: 100}]}>
          {cityData.city?.name || '请选择城市'}
        </Text>
        <ChevronDown size={13} color={s.colorW} />
      </Touch>
    )}
  </FadingBar>
);

const styles = StyleSheet.create({
  city: {position: 'absolute', right: 0, bottom: 0, height: 44, paddingRight: 12, gap: 2},
});
