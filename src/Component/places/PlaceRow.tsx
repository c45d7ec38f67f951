/*
 * Draws a tappable row with a place's name and address. The name is cut by `piecesOf` into
 * alternating plain and matching pieces, and the row gives those at odd positions the theme's text
 * style.
 */
import {MapPin} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import type {Place} from '../../model/place';
import * as s from '../../style';
import {Touch} from '../Touch';
import {useTheme} from '../theme';

/** The text in pieces; every second one is the word, whatever its case. */
function piecesOf(text: string, word: string): string[] {
  // An empty word would be found at 0 again and again without moving `from`, and the loop would
  // never end.
  if (!word) return [text];
  const [all, sought] = [text.toLowerCase(), word.toLowerCase()];
  const pieces: string[] = [];
  let from = 0;
  for (let at = all.indexOf(sought); at >= 0; at = all.indexOf(sought, from)) {
    // Both pieces are pushed even when the first is empty, which keeps matches at odd positions:
    // 'Abcab' with 'AB' gives '', 'Ab', 'c', 'ab', ''.
    pieces.push(text.slice(from, at), text.slice(at, at + word.length));
    from = at + word.length;
  }
  return [...pieces, text.slice(from)];
}

interface Props {
  place: Place;
  /** Stands out in the name. */
  word?: string;
  onPress: () => void;
}

/** A place to choose from a list. */
export const PlaceRow = ({place: {name, address}, word = '', onPress}: Props) => {
  const {c_t} = useTheme();
  return (
    <Touch onPress={onPress} style={styles.row}>
      <MapPin size={18} color={s.color9} style={{marginTop: 2}} />
      <View style={[s.flex1, {gap: 4}]}>
        <Text style={[s.fs_15, s.fw_b, s.c_3]}>
          {piecesOf(name, word).map((piece, at) => (
            <Text key={at} style={at % 2 ? c_t : undefined}>
              {piece}
            </Text>
          ))}
        </Text>
        <Text style={[s.fs_13, s.c_9]}>{address}</Text>
      </View>
    </Touch>
  );
};

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.border_b, gap: 8, paddingVertical: 12, marginHorizontal: 16, minHeight: 60},
});
