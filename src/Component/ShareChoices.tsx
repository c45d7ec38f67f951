/*
 * Lays out a wrapping grid of tappable marks with names below, and tells the caller the key of the
 * one tapped. A choice names its mark by `look`, which the `looks` table resolves to an icon and
 * perhaps a colour; what the tap then does is up to `onChoose`.
 */
import {
  Aperture,
  ArrowLeftRight,
  ArrowUpToLine,
  AtSign,
  Link,
  type LucideIcon,
  MessageCircleMore,
  MessageSquareText,
  MessagesSquare,
  Pencil,
  Image as Picture,
  Trash2,
  Upload,
} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';

/**
 * `satisfies` checks each entry yet keeps the exact names, so `look` accepts just these. An entry
 * without a colour is drawn dark on grey.
 */
const looks = {
  wechat: {Icon: MessageCircleMore, colour: '#07C160'},
  moments: {Icon: Aperture, colour: '#34B84D'},
  weibo: {Icon: AtSign, colour: '#E6162D'},
  sms: {Icon: MessageSquareText, colour: '#3E8BF5'},
  qq: {Icon: MessagesSquare, colour: '#12B7F5'},
  link: {Icon: Link, colour: '#FB8C3F'},
  poster: {Icon: Picture, colour: '#9B6BF2'},
  edit: {Icon: Pencil},
  top: {Icon: ArrowUpToLine},
  shelf: {Icon: Upload},
  change: {Icon: ArrowLeftRight},
  delete: {Icon: Trash2},
} satisfies Record<string, {Icon: LucideIcon; colour?: string}>;

export interface ShareChoice<Key> {
  /**
   * Also the React key, so it must differ within one list.
   */
  key: Key;
  name: string;
  look: keyof typeof looks;
  /** Turns the mark upside down: the choice undoes what it usually does. */
  turned?: boolean;
  /** How many of its kind fill a row; 4 when absent. */
  perRow?: number;
}

/** Places to share to, in colour, and what can be done with a thing, in grey. */
export const ShareChoices = <Key extends string | number>({
  choices,
  onChoose,
}: {
  choices: readonly ShareChoice<Key>[];
  onChoose: (key: Key) => void;
}) => (
  <View style={[s.flexRow, s.flexWrap, {paddingHorizontal: 8}]}>
    {choices.map(({key, name, look, turned, perRow = 4}) => {
      // The leading `undefined` gives entries without a colour that property too, so both can be
      // destructured; a colour from the table overwrites it.
      const {Icon, colour} = {colour: undefined, ...looks[look]};
      // The width is a share of the row: 4 per row give 25%, 5 give 20%.
      return (
        <Touch
          key={key}
          onPress={() => onChoose(key)}
          style={[s.aCenter, s.gap_8, {width: `${100 / perRow}%`, paddingVertical: 10}]}
        >
          <View
            style={[styles.mark, {backgroundColor: colour ?? '#F2F2F4'}, turned && {transform: [{rotate: '180deg'}]}]}
          >
            <Icon size={22} color={colour ? s.colorW : '#555555'} />
          </View>
          <Text style={[s.fs_12, s.c_6]}>{name}</Text>
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({mark: {...s.center, width: 46, height: 46, borderRadius: 23}});
