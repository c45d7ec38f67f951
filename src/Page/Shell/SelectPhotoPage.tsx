/*
 * Shows the phone's album as a grid in three columns, lets the member choose items or take new
 * ones, and hands the result to the screen that asked. Once permission is known, the album is read
 * page by page into `grid`. Taps in the grid, the bottom strip and the preview all go through
 * `toggle` to one `MediaChoice`, which lives outside React state and therefore needs a forced
 * render after a change. Confirming sets `confirmed` before the page leaves, because the closing
 * handler decides by it whether copied files are kept and whether `pageback` runs.
 */
import {createRef, PureComponent} from 'react';
import {FlatList, Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../Component/Button';
import {LoadStateView} from '../../Component/LoadStateView';
import {MediaThumb} from '../../Component/MediaThumb';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {Tabs} from '../../Component/Tabs';
import {Touch} from '../../Component/Touch';
import {HostAlbum} from '../../host/album';
import {EventName_OnResumeListener} from '../../host/events';
import {HostFiles} from '../../host/files';
import {AppPMType} from '../../host/HostApi';
import {imageUrl} from '../../host/images';
import {NativeApi} from '../../host/NativeApi';
import {loadingToast, toast} from '../../host/toast';
import {isVideo, type PickedMedia, ToolType} from '../../model/pickedMedia';
import {GoBack, PushToPage, ReplaceToPage, type RouteName} from '../../navigation';
import {ensurePermission, hasPermission} from '../../services/permissions';
import * as s from '../../style';
import {fileName, formatTime, recordsIn} from '../../util';
import {MediaChoice, type MediaLimits} from './MediaChoice';

/**
 * The inherited limits are not checked here: the whole object is passed to `MediaChoice`, which
 * reads them.
 */
export interface SelectPhotoParams extends MediaLimits {
  /** What the album shows. */
  limitType?: ToolType;
  /** Chosen already, in their order. */
  selectImages?: readonly PickedMedia[];
  isHideCamera?: boolean;
  /** Hands the contents over too. */
  isNeedBase64?: boolean;
  /** A screen that takes the picker's place and is given the choice, instead of `callback`. */
  replaceToPage?: RouteName;
  /** Runs when the member left without confirming. */
  pageback?: () => void;
  /**
   * `selectedType` is the media type of the item chosen last, such as 'image/jpeg', and '' when
   * nothing is chosen. It does not describe the other items in a mixed choice.
   */
  callback?: (selectedType: string, items: PickedMedia[]) => void;
}
interface State {
  /**
   * What the list draws, including the camera cell where there is one.
   */
  grid: PickedMedia[];
  /**
   * The tab in view. It can change only when the picker shows everything, for otherwise there are
   * no tabs.
   */
  type: ToolType;
  /** The album may be read; undefined until the phone has said so. */
  isPermission?: boolean;
}

const PAGE = 30;
const tabs: [ToolType, string][] = [
  [ToolType.All, '全部'],
  [ToolType.Photos, '照片'],
  [ToolType.Videos, '视频'],
];
const titles = {All: '选择照片或视频', Photos: '选择照片', Videos: '选择视频'};
const CAMERA_TEXT = 'Zinquo需要访问您的相机及录音权限，开启后即可使用拍摄照片和视频功能。';
/**
 * The cell that opens the camera. It is recognised by identity (`item === camera`), so it must be
 * put into the grid as this very object; a copy would be drawn as a photo. Its empty address is
 * also why the list falls back to the type for its key.
 */
const camera: PickedMedia = {url: '', type: 'camera'};

type Found = Pick<PickedMedia, 'url' | 'type' | 'name' | 'width' | 'height'> & {playableDuration?: number | null};
/**
 * Brings album records and camera results to one shape, with absent values filled in. A picture of
 * 1080 by 1920 gets the `size` '1080|1920', and one without measures gets '0|0'.
 */
function asMedia({url, type, name, width, height, playableDuration}: Found): PickedMedia {
  const item: PickedMedia = {
    url,
    imgPath: url,
    name: name || nameOf(url),
    type: type || '',
    isSelect: false,
    playableDuration: playableDuration || 0,
    width: width || 0,
    height: height || 0,
    size: `${width || 0}|${height || 0}`,
  };
  return isVideo(item) ? {...item, showDuration: durationText(item.playableDuration)} : item;
}
/** A video that is shorter than a second still lasts one. */
const durationText = (seconds = 0) => formatTime(Math.max(1, Math.round(seconds)));
/**
 * Data and blob addresses hold no file name, so they give ''. The cell's label then says 照片 or 视频
 * instead.
 */
const nameOf = (url: string) => (/^(data|blob):/.test(url) ? '' : fileName(url));

/** The album: photos and videos are chosen in order, or taken with the camera, and handed to the screen that asked. */
export default class SelectPhotoPage extends Page<SelectPhotoParams, State> {
  /** What the album shows; a link may name anything. */
  private shows = tabs.find(([type]) => type === this.params.limitType)?.[0] ?? ToolType.All;
  state: State = {grid: [], type: this.shows};
  /**
   * Built once from the parameters. Items chosen earlier may be bare records with little more than
   * an address; `read` completes them when the album delivers the same address.
   */
  private choice = new MediaChoice(this.params, recordsIn(this.given('selectImages')));
  private list = createRef<FlatList<PickedMedia>>();
  /** Where the next page of the album begins; undefined at its end. */
  private cursor?: string;
  /**
   * Keeps `onEndReached` from asking for the same page again while one is still under way.
   */
  private reading = false;
  private confirmed = false;

  componentDidMount() {
    // The member may come back from the settings with the album allowed. The strict comparison
    // leaves out both the time before the first answer and an album that is already open, whose
    // grid would otherwise be reset on every return.
    this.listen(EventName_OnResumeListener, () => {
      if (this.state.isPermission === false) void this.open();
    });
    this.atEnd(() => {
      this.choice.end(this.confirmed);
      if (!this.confirmed) this.call('pageback');
    });
    void this.open();
  }

  /**
   * Without permission the grid holds just the camera, even under 全部, so that taking a picture
   * still works unless the camera is hidden.
   */
  private open = async () => {
    const isPermission = await this.latest('permission', hasPermission(AppPMType.ALBUM));
    this.setState({isPermission, grid: this.withCamera([], this.state.type, !isPermission)});
    if (isPermission) void this.read(this.state.type);
  };

  /**
   * Reads the first page of a type, or with `next` the page at the cursor. Only the latter is
   * dropped while another reading runs or when the album has ended; a change of tab must get
   * through.
   */
  private read = async (type: ToolType, next = false) => {
    const after = next ? this.cursor : undefined;
    if (next && (this.reading || !after)) return;
    this.reading = true;
    try {
      const {edges, page_info} = await this.latest('album', HostAlbum.getPhotos({first: PAGE, assetType: type, after}));
      const found = edges.map(({node: {type, image}}) =>
        asMedia({...image, url: image.uri, type, name: image.filename ?? ''}),
      );
      // Comes before `setState`, so that the render it causes already shows the completed records
      // in the bottom strip.
      found.forEach(this.choice.adopt);
      this.cursor = page_info.has_next_page ? page_info.end_cursor : undefined;
      // A first page replaces the grid and a later one is appended. Addresses already present are
      // skipped, as keys must be unique: a photo just taken may stand in the grid and then turn up
      // in the album too.
      this.setState(({grid}) => {
        const kept = next ? grid : this.withCamera([], type, !found.length);
        const known = new Set(kept.map(({url}) => url));
        return {grid: [...kept, ...found.filter(({url}) => !known.has(url))]};
      });
    } catch (error) {
      // The grid and the cursor stay as they were, so scrolling to the end can ask for the same
      // page again.
      console.log('Album', error);
    }
    this.reading = false;
  };

  /** The camera stands first; among photos and videos together only while there are none. */
  private withCamera = (grid: PickedMedia[], type: ToolType, isEmpty: boolean) =>
    !this.params.isHideCamera && (type !== ToolType.All || isEmpty) ? [camera, ...grid] : grid;

  private showType = (type: ToolType) => {
    // A cursor belongs to the type it was read for, so the old one must not be used to continue
    // the new list.
    this.cursor = undefined;
    this.setState({type});
    this.list.current?.scrollToOffset({offset: 0, animated: true});
    if (this.state.isPermission) void this.read(type);
  };

  /** Answers the addresses of all that is chosen afterwards, in order. */
  private toggle = async (item: PickedMedia): Promise<string[]> => {
    toast(await this.choice.toggle(item));
    // `MediaChoice` changes its own fields, which React does not notice. Measuring a video takes
    // time, so the page may have closed in between.
    if (!this.gone) this.forceUpdate();
    return this.choice.items.map(({url}) => url);
  };

  private shoot = async () => {
    if (!(await ensurePermission(AppPMType.CAMERA, CAMERA_TEXT)) || this.gone) return;
    // Asked before the camera opens, so that nobody takes a picture that cannot be kept. The kind
    // of the new item is not known yet, so the type chosen last stands in for it; `toggle` checks
    // again with the real one.
    const refused = this.choice.refusesMore(this.choice.selectedType);
    if (refused) return toast(refused);
    NativeApi.takePhotoAndVideo(this.state.type === ToolType.Photos ? '0' : '1', taken => {
      if (taken?.url && !this.gone) void this.addTaken(asMedia(taken));
    });
  };
  /**
   * A video may still be refused for its size or length, and then it must not appear in the grid.
   * An accepted item goes second: [camera, a] becomes [camera, item, a].
   */
  private addTaken = async (item: PickedMedia) => {
    await this.toggle(item);
    if (this.choice.placeOf(item) && !this.gone)
      this.setState(({grid: [first, ...rest]}) => ({grid: [first ?? camera, item, ...rest]}));
  };

  private preview = (item: PickedMedia) => {
    // The camera is no picture, and the index must count without it: in [camera, a, b], item b
    // opens at 1.
    const shown = this.state.grid.filter(each => each !== camera);
    PushToPage('ImageVideoPreviewPage', {
      photos: shown.map(each => ({...each, base64Data: undefined, blobData: undefined})),
      currentIndex: shown.indexOf(item),
      chosen: this.choice.items.map(({url}) => url),
      // The preview works with stripped copies, so the grid's own record is looked up by address
      // before it is toggled.
      callback: ({url}) => this.toggle(this.state.grid.find(each => each.url === url) ?? item),
    });
  };

  private handOver = async () => {
    if (this.confirmed) return;
    // Single additions were checked already, but items passed in through `selectImages` were not,
    // and they may exceed the limit.
    const refused = this.choice.refusesAll();
    if (refused) return toast(refused);
    this.confirmed = true;
    const {replaceToPage, callback} = this.params;
    const {selectedType} = this.choice;
    // The receiver gets copies, `blobData` included, so its changes do not reach the picker's own
    // items.
    let items: PickedMedia[] = this.choice.items.map(item => ({
      ...item,
      blobData: item.blobData && {...item.blobData},
    }));
    if (replaceToPage) {
      ReplaceToPage(replaceToPage, {images: items, selectedType});
      // When the other screen has taken over, the work is done and `callback` does not run. If
      // this page is still in front, the replacement did not happen and the usual way back
      // follows.
      if (!this.isInFront()) return;
    }
    // The page closes before the contents are read, so `callback` finds the asking screen in
    // front, even if reading takes a while.
    if (this.isInFront()) GoBack();
    if (this.params.isNeedBase64) items = await this.withContents(items);
    callback?.(selectedType, items);
  };

  /** The items as they stand, when a file cannot be read. */
  private async withContents(items: PickedMedia[]): Promise<PickedMedia[]> {
    const videos = this.shows === ToolType.Videos;
    // The sign has no time limit of its own; the `finally` below takes it away after success and
    // failure alike.
    const hide = loadingToast(videos ? '视频处理中' : '图片处理中', Infinity);
    try {
      // A video copied by `MediaChoice` is read from its copy. One failed reading rejects the
      // whole group, so either all items get contents or none do.
      const contents = await Promise.all(items.map(({realPath, url}) => HostFiles.readBase64(realPath || url)));
      const kind = videos ? 'data:video/mp4;base64,' : 'data:image/png;base64,';
      return items.map((item, at) => ({...item, base64Data: kind + contents[at]}));
    } catch (error) {
      console.log('Contents', error);
      return items;
    } finally {
      hide();
    }
  }

  render() {
    const {grid, type, isPermission} = this.state;
    // Each change of the choice makes a new array. As `extraData` it tells the list to draw its
    // rows again, although `grid` itself is the same.
    const {items} = this.choice;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title={titles[this.shows]} />
        {this.shows === ToolType.All && (
          <Tabs
            tabs={tabs.map(([, title]) => title)}
            index={tabs.findIndex(([each]) => each === type)}
            onChange={at => this.showType(tabs[at]![0])}
          />
        )}
        <FlatList
          ref={this.list}
          style={s.flex1}
          data={grid}
          extraData={items}
          numColumns={3}
          keyExtractor={({url}) => url || camera.type}
          columnWrapperStyle={{gap: GAP}}
          contentContainerStyle={{gap: GAP}}
          renderItem={({item}) =>
            item === camera ? (
              <Touch label="拍摄" onPress={() => void this.shoot()} style={[styles.cell, s.center]}>
                <Image source={{uri: imageUrl('photos_take.png')}} style={{width: 40, height: 40}} />
              </Touch>
            ) : (
              <MediaCell item={item} place={this.choice.placeOf(item)} onOpen={this.preview} onChoose={this.toggle} />
            )
          }
          onEndReached={() => void this.read(type, true)}
          onEndReachedThreshold={1}
          ListFooterComponent={
            isPermission === false ? (
              <LoadStateView
                promptText={'请允许Zinquo访问您的相册\n开启后即可选择照片和视频'}
                btnText="去开启权限"
                callback={() => NativeApi.gotoSystemSetting()}
                style={{height: 360}}
              />
            ) : null
          }
        />
        <View style={[s.flexRow, s.aCenter, s.br_t, s.p_12, s.gap_8, {paddingBottom: 12 + s.BottomInset}]}>
          <ScrollView horizontal style={s.flex1} contentContainerStyle={s.gap_8} showsHorizontalScrollIndicator={false}>
            {items.map((item, at) => (
              <View key={`${at} ${item.url}`}>
                <MediaThumb url={item.url} video={isVideo(item)} style={styles.chosen} />
                <Touch
                  quick
                  label={`移除第${at + 1}项`}
                  onPress={() => void this.toggle(item)}
                  hitSlop={10}
                  style={styles.remove}
                >
                  <Image source={{uri: imageUrl('photo_close.png')}} style={{width: 18, height: 18}} />
                </Touch>
              </View>
            ))}
          </ScrollView>
          <Button text={`确认选择(${items.length})`} onPress={() => void this.handOver()} />
        </View>
      </View>
    );
  }
}

/**
 * One photo or video with its mark. As a pure component it is drawn again only when a prop
 * changes, so a tap redraws just the cells whose place changed. This relies on the page passing
 * the same `onOpen` and `onChoose` functions each time, not new ones made in `render`.
 */
class MediaCell extends PureComponent<{
  item: PickedMedia;
  /** In the order of choice; 0 when not chosen. */
  place: number;
  onOpen: (item: PickedMedia) => void;
  onChoose: (item: PickedMedia) => void;
}> {
  render() {
    const {item, place, onOpen, onChoose} = this.props;
    const video = isVideo(item);
    return (
      <View style={styles.cell}>
        <Touch role="imagebutton" label={`查看${item.name || (video ? '视频' : '照片')}`} onPress={() => onOpen(item)}>
          <MediaThumb url={item.url} video={video} style={styles.picture} />
        </Touch>
        {video &&
          (s.isIOS() ? (
            <Text style={[s.fs_12, s.c_w, styles.duration]}>{item.showDuration}</Text>
          ) : (
            <View pointerEvents="none" style={[styles.play, s.center]}>
              <Image source={{uri: imageUrl('zq_img/icon_video_play.png')}} style={{width: 32, height: 32}} />
            </View>
          ))}
        <Touch
          quick
          role="checkbox"
          selected={place > 0}
          label={`选择${item.name || (video ? '视频' : '照片')}`}
          onPress={() => onChoose(item)}
          style={[s.center, styles.mark]}
        >
          {place ? (
            <View style={[s.center, styles.disc]}>
              <Text style={[s.fs_12, s.fw_m, s.c_w]}>{place}</Text>
            </View>
          ) : (
            <Image source={{uri: imageUrl('photo_unselect.png')}} style={{width: 22, height: 22}} />
          )}
        </Touch>
      </View>
    );
  }
}

const GAP = 1.5;
/**
 * Three cells and the two gaps between them fill the width exactly: on a screen 375 wide, (375 -
 * 3) / 3 = 124.
 */
const CELL = (s.SCREEN_WIDTH - 2 * GAP) / 3;
const styles = StyleSheet.create({
  cell: {width: CELL, height: CELL, backgroundColor: s.colorLine},
  picture: {width: CELL, height: CELL},
  play: {position: 'absolute', left: 0, right: 0, top: 0, bottom: 0},
  duration: {position: 'absolute', right: 6, bottom: 4},
  mark: {position: 'absolute', right: 0, top: 0, width: 44, height: 44},
  disc: {width: 22, height: 22, borderRadius: 11, backgroundColor: s.colorTheme},
  chosen: {width: 65, height: 65, borderRadius: 4},
  remove: {position: 'absolute', right: 2, top: 2},
});
