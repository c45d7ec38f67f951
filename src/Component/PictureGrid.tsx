import {ImagePlus, RotateCw, X} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {ActivityIndicator, type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {NativeApi} from '../host/NativeApi';
import {toast} from '../host/toast';
import {PushToPage} from '../navigation';
import * as s from '../style';
import {showPictures} from './ImagePagerModal';
import {Living} from './Living';
import {PlaceholderImage} from './PlaceholderImage';
import {Touch} from './Touch';

/** An uploaded picture: its address, and the name under which the server keeps it. */
export interface Picture {
  url: string;
  name: string;
}
/** On its way to the server, or stuck there. */
interface Waiting {
  /** Stands in the order of choice. */
  turn: number;
  url: string;
  name?: string;
  failed?: boolean;
}

interface Props {
  /** The uploaded ones. */
  pictures: readonly Picture[];
  /** Without it the pictures are only shown. */
  onChange?: (pictures: Picture[]) => void;
  /** So many of the first pictures were there before and stay. */
  fixed?: number;
  /** Most pictures. */
  max?: number;
  /** The phone's own album and upload, in one go, instead of the app's album; the mall has a picture store of its own. */
  byHost?: boolean | 'mall';
  /** In place of the album: the screen decides where pictures come from, and hands them over by `take` or `fromHost`. */
  onAdd?: () => void;
  /** Pictures in a row. */
  columns?: number;
  /** Side of a picture where the width does not decide. */
  side?: number;
  /** Height of a picture by its width; they are square without it. */
  ratio?: number;
  addText?: string;
  /** Under the mark for adding, in place of the count. */
  addMark?: string;
  /** In place of the mark for adding. */
  addTile?: ReactNode;
  /** On a strip at the foot of each picture, or of those for which it is not ''. */
  caption?: string | ((at: number) => string);
  style?: StyleProp<ViewStyle>;
}

/** The pictures of a form: chosen, uploaded one by one, viewed and removed. They keep the order of choice. */
export class PictureGrid extends Living<Props, {waiting: Waiting[]; width: number}> {
  state = {waiting: [] as Waiting[], width: s.SCREEN_WIDTH - 48};
  private turn = 0;
  /** Turns that are waiting; an upload may end before the state knows of it. */
  private waits = new Set<number>();
  /** In which turn an uploaded picture was chosen; those that the form brought came before all others. */
  private order = new Map<string, number>();
  /** What the form knows or has just been told: two uploads may end before it draws again. */
  private pictures = this.props.pictures;

  componentDidUpdate({pictures}: Props) {
    if (pictures !== this.props.pictures) this.pictures = this.props.pictures;
  }

  /** What a form says instead of sending itself: a picture is on its way, or did not arrive. '' when all are there. */
  unsent = (): string => {
    const {waiting} = this.state;
    return waiting.some(({failed}) => !failed) ? '图片上传中，请稍后' : waiting.length ? FAILED : '';
  };

  private turnOf = ({url}: Picture) => this.order.get(url) ?? 0;

  /** Puts something into its place in the order of choice. */
  private insert<T extends Picture | Waiting>(list: readonly T[], one: T): T[] {
    const turnOf = (each: Picture | Waiting) => ('turn' in each ? each.turn : this.turnOf(each as Picture));
    const after = list.findLastIndex(each => turnOf(each) <= turnOf(one));
    return [...list.slice(0, after + 1), one, ...list.slice(after + 1)];
  }

  private tell(pictures: Picture[]) {
    this.pictures = pictures;
    this.props.onChange?.(pictures);
  }

  private free = () => (this.props.max ?? MANY) - this.pictures.length - this.waits.size;

  /** Uploads photos of this phone, as many as there is room for. */
  take = (photos: readonly {url: string; name?: string}[]): void => {
    const chosen = photos.slice(0, this.free()).map(({url, name}) => ({url, name, turn: ++this.turn}));
    for (const {turn} of chosen) this.waits.add(turn);
    this.setState(({waiting}) => ({waiting: [...waiting, ...chosen]}));
    chosen.forEach(this.upload);
  };
  /** The phone's own album, which uploads what is chosen. */
  fromHost = (): void => {
    if (this.props.byHost === 'mall') NativeApi.hcMallSelectAndUploadImages(this.free(), this.uploadedByHost);
    else NativeApi.selectAndUploadImages(this.free(), this.uploadedByHost);
  };

  private add = () => {
    const {onAdd, byHost} = this.props;
    if (onAdd) return onAdd();
    if (byHost) return this.fromHost();
    PushToPage('SelectPhotoPage', {
      limitType: 'Photos',
      limitCount: this.free(),
      callback: (_, items) => this.take(items),
    });
  };

  private uploadedByHost = (uploaded: Picture[] | null) => {
    if (this.gone || !uploaded?.length) return;
    const turn = ++this.turn;
    for (const {url} of uploaded) this.order.set(url, turn);
    this.tell([...this.pictures, ...uploaded.map(({url, name}) => ({url, name}))]);
  };

  private upload = (photo: Waiting) => {
    const {url, name, turn} = photo;
    NativeApi.uploadPhotos([name ? {url, file_name: name} : {url}], uploaded => {
      if (this.gone || !this.waits.has(turn)) return;
      const [picture] = uploaded ?? [];
      if (!picture?.url) {
        toast(FAILED);
        return this.change(turn, {...photo, failed: true});
      }
      this.order.set(picture.url, turn);
      this.change(turn);
      this.tell(this.insert(this.pictures, {url: picture.url, name: picture.name}));
    });
  };

  /** Lets a waiting picture become `next`, or go. */
  private change(turn: number, next?: Waiting) {
    if (!next) this.waits.delete(turn);
    this.setState(({waiting}) => ({
      waiting: waiting.flatMap(each => (each.turn !== turn ? [each] : next ? [next] : [])),
    }));
  }

  private again = (photo: Waiting) => {
    const next = {...photo, failed: false};
    this.change(photo.turn, next);
    this.upload(next);
  };

  private remove = (one: Picture | Waiting) => {
    if ('turn' in one) this.change(one.turn);
    else this.tell(this.pictures.filter(each => each !== one));
  };

  private drawTile = (one: Picture | Waiting, at: number, size: ViewStyle) => {
    const waits = 'turn' in one;
    const {caption} = this.props;
    const words = typeof caption === 'function' ? caption(at) : caption;
    const view = () => showPictures(this.pictures, this.pictures.indexOf(one as Picture));
    return (
      <View key={waits ? `turn${one.turn}` : `${at}${one.url}`} style={size}>
        <Touch
          role="imagebutton"
          label={[
            waits ? (one.failed ? `重新上传第${at + 1}张图片` : `第${at + 1}张图片上传中`) : `查看第${at + 1}张图片`,
            words,
          ]
            .filter(Boolean)
            .join('，')}
          onPress={waits ? (one.failed ? () => this.again(one) : undefined) : view}
        >
          <PlaceholderImage url={one.url} style={[size as object, styles.tile]} />
          {!!words && (
            <Text numberOfLines={1} style={[s.fs_12, s.c_w, styles.caption]}>
              {words}
            </Text>
          )}
          {waits && (
            <View style={[s.fill, s.center, styles.tile, styles.veil]}>
              {one.failed ? <RotateCw size={20} color={s.colorW} /> : <ActivityIndicator color={s.colorW} />}
              <Text style={[s.fs_11, s.c_w, {marginTop: 4}]}>{one.failed ? '重新上传' : '上传中'}</Text>
            </View>
          )}
        </Touch>
        {this.props.onChange && at >= (this.props.fixed ?? 0) && (
          <Touch
            quick
            label={`删除第${at + 1}张图片`}
            hitSlop={6}
            onPress={() => this.remove(one)}
            style={styles.remove}
          >
            <View style={[s.center, styles.cross]}>
              <X size={12} color={s.colorW} strokeWidth={3} />
            </View>
          </Touch>
        )}
      </View>
    );
  };

  render() {
    const {
      pictures,
      onChange,
      max = MANY,
      columns = 4,
      addText = '添加图片',
      addMark,
      addTile,
      ratio = 1,
      style,
    } = this.props;
    const {waiting, width} = this.state;
    const side = this.props.side ?? Math.floor((width - (columns - 1) * GAP) / columns);
    const size = {width: side, height: side * ratio};
    const tiles = waiting.reduce<(Picture | Waiting)[]>((list, one) => this.insert(list, one), [...pictures]);
    return (
      <View style={style}>
        <View
          style={[s.flexRow, s.flexWrap, {gap: GAP}]}
          onLayout={({nativeEvent}) => this.setState({width: nativeEvent.layout.width})}
        >
          {tiles.map((one, at) => this.drawTile(one, at, size))}
          {onChange && tiles.length < max && (
            <Touch
              label={addTile ? addText : `${addText}，${addMark ?? `${tiles.length}/${max}`}`}
              onPress={this.add}
              style={[s.center, size, styles.tile]}
            >
              {addTile ?? (
                <>
                  <ImagePlus size={24} color={s.color9} strokeWidth={1.6} />
                  <Text style={[s.fs_12, s.c_9, {marginTop: 4}]}>{addMark ?? `${tiles.length}/${max}`}</Text>
                </>
              )}
            </Touch>
          )}
        </View>
      </View>
    );
  }
}

const FAILED = '图片上传失败，点击图片重新上传';
const MANY = 9;
const GAP = 8;
const styles = StyleSheet.create({
  tile: {borderRadius: 6, backgroundColor: s.colorBg},
  caption: {
    ...s.ta_c,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    lineHeight: 22,
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  veil: {backgroundColor: 'rgba(0,0,0,0.5)'},
  remove: {...s.center, position: 'absolute', right: -2, top: -2, width: 32, height: 32},
  cross: {width: 18, height: 18, borderRadius: 9, backgroundColor: 'rgba(0,0,0,0.6)'},
});
