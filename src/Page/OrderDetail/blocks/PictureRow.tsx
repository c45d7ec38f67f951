import {StyleSheet, View} from 'react-native';
import {showPictures} from '../../../Component/ImagePagerModal';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import {splice} from '../../../util';

/** Pictures in what a server lists; videos stand among them. */
export const picturesIn = (list: string[] | string | undefined) => splice(list).filter(url => !/mp4$/.test(url));

interface Props {
  urls: string[];
  /** What the viewer shows instead, in the same order. */
  full?: string[];
  /** So many fill a card; `side` gives another size. */
  columns?: number;
  side?: number;
  /** What they show, for screen readers. */
  name?: string;
}
const GAP = 10;
/** Pictures of which so many fill a card. */
export const sideOf = (columns: number) => Math.floor((s.SCREEN_WIDTH - 48 - (columns - 1) * GAP) / columns);

/** Pictures to look at; a tap shows them in full. */
export const PictureRow = ({urls, full = urls, columns = 4, side = sideOf(columns), name = '图片'}: Props) =>
  urls.length > 0 && (
    <View style={styles.row}>
      {urls.map((url, at) => (
        <Touch
          key={`${at}${url}`}
          role="imagebutton"
          label={`查看${name}${at + 1}`}
          onPress={() =>
            showPictures(
              full.map(each => ({url: each})),
              at,
            )
          }
        >
          <PlaceholderImage url={url || zq_image_default_url} style={{width: side, height: side, borderRadius: 6}} />
        </Touch>
      ))}
    </View>
  );

const styles = StyleSheet.create({row: {...s.flexRow, ...s.flexWrap, gap: GAP}});
