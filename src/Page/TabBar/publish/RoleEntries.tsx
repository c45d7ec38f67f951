/*
 * Draws a column of coloured cards, each with the name, title and picture of one entry. The
 * component keeps no state and makes no decision about login or rights: a tap hands the whole
 * entry to `open`, and the caller chooses what follows. Colours depend on the place in the list
 * alone, so moving an entry changes its look.
 */
import {ChevronRight} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import type {LimitCode} from '../../../model/limits';
import type {RouteName} from '../../../navigation';
import * as s from '../../../style';

/** One thing that a role publishes. */
export interface RoleEntry {
  /**
   * Also serves as the React key of the card, so two entries of one list must not share a name.
   */
  name: string;
  title: string;
  img: string;
  page: RouteName;
  param?: object;
  noLoginLimit?: boolean;
  /** What a sub-account must be allowed to do to see it. */
  limit?: LimitCode;
}

/** Ground, tint and border, by the entry's place. */
const looks = [
  ['#FFF1F3', '#E6436B', '#FBD0DA'],
  ['#FFF6EA', '#E98318', '#F9DFBB'],
  ['#EFFAF0', '#2E9E55', '#C6E9CD'],
  ['#EEF6FF', '#2F74DE', '#C7DFFA'],
] as const;

export const RoleEntries = ({entries, open}: {entries: RoleEntry[]; open: (entry: RoleEntry) => void}) => (
  <View style={styles.list}>
    {entries.map((entry, index) => {
      // The remainder starts the looks over after the fourth: index 4 gives 4 % 4 = 0 and is drawn
      // like the first card. The index thus stays inside the table, which the `!` relies on.
      const [bg, fc, brc] = looks[index % looks.length]!;
      return (
        <Touch
          key={entry.name}
          onPress={() => open(entry)}
          style={[s.flexRow, s.aCenter, s.between, styles.entry, {backgroundColor: bg, borderColor: brc}]}
        >
          <View style={[s.flex1, {gap: 5}]}>
            <View style={[s.flexRow, s.aCenter]}>
              <Text style={[s.fs_18, s.fw_b, {color: fc}]}>{entry.name}</Text>
              <ChevronRight size={17} color={fc} />
            </View>
            <Text numberOfLines={2} style={[s.fs_12, s.c_6, {lineHeight: 17}]}>
              {entry.title}
            </Text>
          </View>
          <Image source={{uri: imageUrl(entry.img)}} style={styles.picture} />
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  list: {paddingHorizontal: 20, paddingTop: 10, gap: 20},
  entry: {minHeight: 80, paddingVertical: 8, borderRadius: 10, borderWidth: 1, paddingHorizontal: 12, gap: 8},
  picture: {width: 52, height: 52},
});
