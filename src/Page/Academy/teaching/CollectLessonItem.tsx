/*
 * Draws a lesson as a tile, two to a row, in one of two roles. As a choice, the whole tile is
 * tappable and a ring shows its place in the order of choice. As a member of a collection, the
 * tile itself does nothing and a cross in the corner takes it out. It keeps no state of its own:
 * the parent passes `atIndex` and reacts to the callbacks.
 */
import {X} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {LessonCover} from '../../../Component/academy/LessonCover';
import {titleOf} from '../../../Component/academy/lessons';
import {Touch} from '../../../Component/Touch';
import {useTheme} from '../../../Component/theme';
import type {HyLessonItem} from '../../../model/academy';
import * as s from '../../../style';

/** What a tile is there for: to be chosen, or to be taken out. */
export const CreatCollectItemType = {Select: 'Select', Delete: 'Delete'} as const;

const GAP = 12;
/**
 * Three gaps are set aside: left, middle and right. On a screen 375 wide this is (375 - 36) / 2 =
 * 169.5, rounded down to 169, so two tiles with their left margins take 362 and still fit side by
 * side.
 */
const WIDTH = Math.floor((s.SCREEN_WIDTH - 3 * GAP) / 2);

interface Props {
  data: HyLessonItem;
  type: keyof typeof CreatCollectItemType;
  /** In the order of choice, from 1; 0 when not chosen. */
  atIndex?: number;
  select?: () => void;
  delete?: () => void;
}

/** A lesson of a collection, or one that may become so. */
export const CollectLessonItem = ({data, type, atIndex = 0, select, delete: remove}: Props) => {
  const {color} = useTheme();
  const isChoice = type === CreatCollectItemType.Select;
  const title = titleOf(data);
  return (
    <Touch
      card={!isChoice}
      quick
      role="checkbox"
      selected={atIndex > 0}
      onPress={isChoice ? select : undefined}
      style={styles.tile}
    >
      <LessonCover data={data} hasBadge style={styles.cover} />
      <Text numberOfLines={3} style={[s.fs_13, s.c_3, styles.title]}>
        {!!data.type_text && <Text style={[s.fs_11, {color}]}>{data.type_text} </Text>}
        {title}
      </Text>
      {isChoice ? (
        <View style={[s.center, styles.ring, atIndex > 0 && {backgroundColor: color, borderColor: color}]}>
          {atIndex > 0 && <Text style={[s.fs_12, s.fw_m, s.c_w]}>{atIndex}</Text>}
        </View>
      ) : (
        <Touch quick label={`移除${title}`} hitSlop={8} onPress={remove} style={[s.center, styles.corner]}>
          <X size={16} color={s.colorW} />
        </Touch>
      )}
    </Touch>
  );
};

/**
 * The title's least height is two lines of 19 plus 8 of padding above and below, 54 in all, so
 * tiles with one or two lines match. A third line makes the tile taller.
 */
const styles = StyleSheet.create({
  tile: {...s.bgc_w, width: WIDTH, marginLeft: GAP, marginTop: 10, borderRadius: 8, overflow: 'hidden'},
  cover: {width: WIDTH, height: Math.round(WIDTH * 0.75)},
  title: {lineHeight: 19, minHeight: 54, padding: 8},
  ring: {
    position: 'absolute',
    left: 8,
    top: 8,
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 1.5,
    borderColor: s.colorW,
    backgroundColor: '#00000040',
  },
  corner: {
    position: 'absolute',
    left: 0,
    top: 0,
    width: 32,
    height: 28,
    borderBottomRightRadius: 10,
    backgroundColor: '#00000099',
  },
});
