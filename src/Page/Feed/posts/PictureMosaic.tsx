import {Play} from 'lucide-react-native';
import {StyleSheet, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import * as s from '../../../style';

const MOSAIC = 82;
const HALF = 40;
/** Width and height of each picture, by how many there are; the first four of more than that. */
const tiles: [number, number][][] = [
  [],
  [[MOSAIC, MOSAIC]],
  [
    [HALF, MOSAIC],
    [HALF, MOSAIC],
  ],
  [
    [HALF, MOSAIC],
    [HALF, HALF],
    [HALF, HALF],
  ],
  [
    [HALF, HALF],
    [HALF, HALF],
    [HALF, HALF],
    [HALF, HALF],
  ],
];

/** Up to four pictures of a post in one small square. */
export const PictureMosaic = ({urls, isVideo}: {urls: readonly string[]; isVideo: boolean}) => {
  const shown = urls.slice(0, isVideo ? 1 : 4);
  if (!shown.length) return null;
  return (
    <View style={styles.box}>
      {shown.map((url, at) => {
        const [width, height] = tiles[shown.length][at];
        return <PlaceholderImage key={at} url={url} style={{width, height, backgroundColor: s.colorBg}} />;
      })}
      {isVideo && (
        <View style={[s.fill, s.center]}>
          <View style={styles.play}>
            <Play size={12} color={s.colorW} fill={s.colorW} />
          </View>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // Columns: of three pictures the second and third stand above each other.
  box: {
    width: MOSAIC,
    height: MOSAIC,
    flexWrap: 'wrap',
    gap: 2,
    borderRadius: 6,
    overflow: 'hidden',
  },
  play: {...s.center, width: 25, height: 25, borderRadius: 13, backgroundColor: 'rgba(0,0,0,0.5)'},
});
