/*
 * Gathers label photos in state, up to a fixed limit, and passes them on to the page that has them
 * read. Camera and album share one path: it counts the free places, waits for the photos and
 * appends them to the list as it stands by then. Starting hands over the whole list, together with
 * a flag telling whether every photo already carries its bytes.
 */
import {X} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {LiveCamera} from '../../../Component/camera/LiveCamera';
import {FormFrame} from '../../../Component/forms';
import {showPictures} from '../../../Component/ImagePagerModal';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import type {CapturedPhoto} from '../../../host/files';
import {toast} from '../../../host/toast';
import {CameraPageType} from '../../../model/cameraPage';
import {MOST_LABELS} from '../../../services/labelFee';
import type {PickedPicture} from '../../../services/media';
import {pickPhotos} from '../../../services/recognition';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {PlaceOrderRoutes} from '../routes';
import {ExampleLink, LabelNavBar} from './LabelNavBar';

/** A photo of the album has no bytes yet. */
export type LabelPhoto = PickedPicture & Partial<CapturedPhoto>;

/** Photos of shipping labels, taken in a row or chosen from the album, for their receivers to be read. */
export default class WaybillPhotoCapturePage extends Page<
  PlaceOrderRoutes['WaybillPhotoCapturePage'],
  {imageList: LabelPhoto[]}
> {
  /**
   * Photos that the opener passed along come first and use up places like those added later.
   */
  state: {imageList: LabelPhoto[]} = {imageList: recordsIn(this.params.images)};
  private camera = createRef<LiveCamera>();

  /**
   * Until they are handed over, new photos are kept only in this page's state, so a single one
   * already counts as work.
   */
  protected holdsWork(): boolean {
    return this.state.imageList.length > 0;
  }

  /**
   * `way` is told how many places are free and resolves to the new photos. With a limit of 9 and 7
   * photos in the list, it gets 2.
   */
  private add = async (way: (free: number) => Promise<LabelPhoto[]>) => {
    const free = MOST_LABELS - this.state.imageList.length;
    // Checked before `way` runs, so a full list neither takes a photo nor opens the album.
    if (free <= 0) return toast(`最多拍摄${MOST_LABELS}张`);
    const photos = await way(free);
    // The list may have grown during the wait, so the updater takes the current one. Two quick
    // presses at 8 photos both find one place free; the slice then drops the second photo instead
    // of keeping 10.
    this.setState(({imageList}) => ({imageList: [...imageList, ...photos].slice(0, MOST_LABELS)}));
  };
  /**
   * The camera may be unmounted or give no photo. The empty list put in its place is flattened
   * away, so nothing is appended, while one photo becomes a list of one.
   */
  private take = () => this.add(async () => [(await this.camera.current?.take()) ?? []].flat());
  private choose = () => this.add(free => this.latest('album', pickPhotos(free, true)));
  /**
   * Compares the objects themselves, so of two entries with the same url only the one that was
   * pressed goes.
   */
  private remove = (photo: LabelPhoto) =>
    this.setState(({imageList}) => ({imageList: imageList.filter(other => other !== photo)}));
  private start = () => {
    const {imageList} = this.state;
    if (!imageList.length) return toast('请拍照后再识别');
    // One photo without bytes, such as one from the album among camera shots, makes isBase64 false
    // for the whole list.
    this.closeTo('DeliveryConfirmMoreDataPage', {images: imageList, isBase64: imageList.every(({base64}) => base64)});
  };

  render() {
    const {imageList} = this.state;
    const isImport = this.params.type === CameraPageType.IMPORT_ORDER;
    return (
      <FormFrame
        scrolls={false}
        contentStyle={s.bgc_w}
        head={<LabelNavBar title="拍照批量识别图片" right={isImport ? ExampleLink : undefined} />}
        {...this.waysBack}
      >
        <View style={styles.camera}>
          <LiveCamera ref={this.camera} width={600} quality={0.6} />
        </View>
        <ScrollView style={s.flex1} contentContainerStyle={[s.p_16, s.gap_8]}>
          <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 28}]}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>批量识别图片：</Text>
            <View style={[s.flexRow, {gap: 20}]}>
              <Touch onPress={() => void this.choose()} hitSlop={10}>
                <Text style={[s.fs_13, s.c_t]}>从相册选择</Text>
              </Touch>
              {imageList.length > 0 && (
                <Touch onPress={() => this.setState({imageList: []})} hitSlop={10}>
                  <Text style={[s.fs_13, s.c_t]}>全部删除</Text>
                </Touch>
              )}
            </View>
          </View>
          <Text style={[s.fs_12, s.c_6, {lineHeight: 19}]}>
            温馨提示：本功能支持批量识别快递面单，您可以拍照上传，一次最多<Text style={s.c_t}> {MOST_LABELS} 张</Text>
            ，轻松搞定！识别成功的面单<Text style={s.c_t}> 每张收取0.2元 </Text>
            识别费用，从Zinquo余额中扣取。
          </Text>
          <View style={[s.flexRow, s.flexWrap, {margin: -4}]}>
            {imageList.map((photo, at) => (
              <View key={`${at} ${photo.url}`} style={styles.cell}>
                <Touch label={`第${at + 1}张面单`} role="imagebutton" onPress={() => showPictures(imageList, at)}>
                  <Image source={{uri: photo.url}} style={styles.photo} />
                </Touch>
                <Touch label={`删除第${at + 1}张`} onPress={() => this.remove(photo)} style={styles.remove}>
                  <View style={styles.cross}>
                    <X size={12} color={s.colorW} />
                  </View>
                </Touch>
              </View>
            ))}
          </View>
        </ScrollView>
        <BottomActionBar
          data={[
            {name: '开始识别', callback: this.start},
            {name: '拍照', callback: () => void this.take()},
          ]}
        />
      </FormFrame>
    );
  }
}

/**
 * Three cells fill a row. Their padding of 4 is offset by the margin of -4 around them, so the
 * outer photos line up with the text above. The area that removes a photo is 36 wide although its
 * cross is only 20, which makes it easier to hit.
 */
const styles = StyleSheet.create({
  camera: {height: s.SCREEN_HEIGHT * 0.42},
  cell: {width: '33.33%', padding: 4},
  photo: {width: '100%', aspectRatio: 1, borderRadius: 6, backgroundColor: s.colorBg},
  remove: {...s.center, position: 'absolute', right: -2, top: -2, width: 36, height: 36},
  cross: {...s.center, width: 20, height: 20, borderRadius: 10, backgroundColor: 'rgba(0,0,0,0.55)'},
});
