import {Camera, ChevronDown, ChevronUp, CirclePlay, X} from 'lucide-react-native';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {showPictures} from '../../../Component/ImagePagerModal';
import {Living} from '../../../Component/Living';
import {MediaThumb} from '../../../Component/MediaThumb';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import {isVideo, ToolType} from '../../../model/pickedMedia';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {type Crop, cropPicture, keptPicture, type MediaItem, type StoredPicture} from './media';

/** Phones draw no still of a film that is not theirs. */
const isKeptFilm = (item: MediaItem) => !!item.stored && isVideo(item);

interface TileProps {
  item: MediaItem;
  /** For screen readers: what it is and where it stands. */
  name: string;
  size: ViewStyle;
  onPress: () => void;
  onRemove?: () => void;
}
const Tile = ({item, name, size, onPress, onRemove}: TileProps) => (
  <View style={size}>
    <Touch role="imagebutton" label={`查看${name}`} onPress={onPress} style={[styles.tile, size]}>
      <MediaThumb
        url={isKeptFilm(item) ? imageUrl('video_default_img.png') : item.small_url || item.url}
        video={isVideo(item) && !isKeptFilm(item)}
        style={size as object}
      />
      {isVideo(item) && (
        <View style={[s.fill, s.center, styles.veil]}>
          <CirclePlay size={26} color={s.colorW} />
        </View>
      )}
    </Touch>
    {onRemove && (
      <Touch quick label={`删除${name}`} hitSlop={6} onPress={onRemove} style={styles.remove}>
        <View style={[s.center, styles.cross]}>
          <X size={12} color={s.colorW} strokeWidth={3} />
        </View>
      </Touch>
    )}
  </View>
);
interface AddProps {
  label: string;
  text: string;
  size: ViewStyle;
  onPress: () => void;
}
const AddTile = ({label, text, size, onPress}: AddProps) => (
  <Touch label={`${label}，${text}`} onPress={onPress} style={[s.center, styles.tile, size]}>
    <Camera size={24} color={s.color9} strokeWidth={1.6} />
    <Text style={[s.fs_12, s.c_9, s.mt_4]}>{text}</Text>
  </Touch>
);

interface Props {
  items: readonly MediaItem[];
  /** Without it they are only shown. */
  onChange?: (items: MediaItem[]) => void;
  max: number;
  /** What the album offers; pictures and films when absent. */
  only?: ToolType;
  /** What they are: "作品", "视频". */
  name?: string;
  /** Nothing can be changed now; a tap hears why. */
  locked?: string;
  columns?: number;
  /** So many are shown at first, for long lists; the tile to add another one stands before them. */
  folds?: number;
  style?: StyleProp<ViewStyle>;
}

/** MB. */
const LARGEST_FILM = 100;
const GAP = 8;

/** Pictures and films of an academy form, to choose, look at and take out. They are sent with the form: `sendMedia`. */
export class MediaTiles extends Living<Props, {width: number; isUnfolded: boolean}> {
  state = {width: s.SCREEN_WIDTH - 48, isUnfolded: false};

  private add = () => {
    const {items, max, only, locked} = this.props;
    if (locked) return toast(locked);
    PushToPage('SelectPhotoPage', {
      selectImages: items,
      limitType: only,
      isMergeSelect: only !== ToolType.Photos,
      limitVideoSize: LARGEST_FILM,
      limitCount: max,
      // Changes the pictures through the owner: in a sheet these tiles are removed while the viewer is open.
      callback: (_, chosen) => this.props.onChange?.(chosen),
    });
  };
  private open = (item: MediaItem) => {
    if (isVideo(item)) return PushToPage('ZurIvPlayVideoPage', {url: item.url});
    const pictures = this.props.items.filter(each => !isVideo(each));
    showPictures(pictures, pictures.indexOf(item));
  };

  render() {
    const {items, onChange, max, only, locked, columns = 4, folds = Infinity, style} = this.props;
    const {name = only === ToolType.Videos ? '视频' : '图片'} = this.props;
    const {width, isUnfolded} = this.state;
    const side = Math.floor((width - (columns - 1) * GAP) / columns);
    const size = {width: side, height: side};
    const remove = (item: MediaItem) => onChange?.(items.filter(each => each !== item));
    const add = onChange && items.length < max && (
      <AddTile label={`添加${name}`} text={`${items.length}/${max}`} size={size} onPress={this.add} />
    );
    return (
      <View style={style} onLayout={({nativeEvent}) => this.setState({width: nativeEvent.layout.width})}>
        <View style={[s.flexRow, s.flexWrap, {gap: GAP}]}>
          {folds < Infinity && add}
          {items.slice(0, isUnfolded ? undefined : folds).map((item, at) => (
            <Tile
              key={`${at} ${item.url}`}
              item={item}
              name={`第${at + 1}个${name}`}
              size={size}
              onPress={() => this.open(item)}
              onRemove={onChange && !locked ? () => remove(item) : undefined}
            />
          ))}
          {folds === Infinity && add}
        </View>
        {items.length > folds && (
          <Touch
            onPress={() => this.setState({isUnfolded: !isUnfolded})}
            style={[s.flexRow, s.center, s.gap_4, s.minH, {marginBottom: -8}]}
          >
            <Text style={[s.fs_13, s.c_6]}>{isUnfolded ? '收起' : '查看更多'}</Text>
            {isUnfolded ? <ChevronUp size={14} color={s.color6} /> : <ChevronDown size={14} color={s.color6} />}
          </Touch>
        )}
      </View>
    );
  }
}

interface CropProps extends Crop {
  picture?: StoredPicture;
  /** Without it the picture is only shown. */
  onChange?: (picture?: StoredPicture) => void;
  /** What it is: "封面图". */
  name: string;
  locked?: string;
  /** Asked before the album opens, which it can prevent. */
  admits?: () => Promise<boolean>;
  side?: number;
}
/** One picture that is cut to size and sent as soon as it was picked. */
export class CropTile extends Living<CropProps> {
  private pick = async () => {
    const {locked, admits, onChange, width, height, isRound, fails} = this.props;
    if (locked) return toast(locked);
    if (admits && !(await this.latest('admits', admits()))) return;
    const picture = await this.latest('picture', cropPicture({width, height, isRound, fails}));
    if (picture) onChange?.(picture);
  };

  render() {
    const {picture, onChange, name, locked, side = 80} = this.props;
    const size = {width: side, height: side};
    return (
      <>
        {picture ? (
          <Tile
            item={keptPicture(picture.url)}
            name={name}
            size={size}
            onPress={() => showPictures([picture])}
            onRemove={onChange && !locked ? () => onChange() : undefined}
          />
        ) : (
          onChange && <AddTile label={`添加${name}`} text={name} size={size} onPress={() => void this.pick()} />
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  tile: {borderRadius: 6, backgroundColor: s.colorBg, overflow: 'hidden'},
  veil: {backgroundColor: 'rgba(0,0,0,0.2)', pointerEvents: 'none'},
  remove: {...s.center, position: 'absolute', right: -2, top: -2, width: 32, height: 32},
  cross: {width: 18, height: 18, borderRadius: 9, backgroundColor: 'rgba(0,0,0,0.6)'},
});
