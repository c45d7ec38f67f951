/*
 * Switches between a live camera and the still just taken, then gives that photo to the opener.
 * The photo in state decides what is drawn: without one the camera and its shutter, with one the
 * picture and the buttons to retake or use it. Retaking only clears the state, which brings the
 * camera back.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {LiveCamera} from '../../../Component/camera/LiveCamera';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import type {CapturedPhoto} from '../../../host/files';
import {CameraPageType} from '../../../model/cameraPage';
import * as s from '../../../style';
import type {PlaceOrderRoutes} from '../routes';

/**
 * The same for every opener; only the quality can be chosen through the params.
 */
const WIDTH = 1080;

/** Takes one photo, shows it, and hands it to the screen that asked. */
export default class TakePhotoPage extends Page<PlaceOrderRoutes['TakePhotoPage'], {photo?: CapturedPhoto}> {
  state: {photo?: CapturedPhoto} = {};
  /**
   * Empty while the still is shown, since the camera is not mounted then.
   */
  private camera = createRef<LiveCamera>();

  private take = async () => {
    const photo = await this.camera.current?.take();
    // A shot that gives nothing leaves the camera on the screen for another try.
    if (photo) this.setState({photo});
  };
  private use = () => {
    const {photo} = this.state;
    // The opener gets one string: the bytes as text if it asked for base64, else the url.
    if (photo) this.finish({give: [this.params.base64 ? photo.base64 : photo.url], tells: 'late'});
  };

  render() {
    const {photo} = this.state;
    // This default covers only a missing quality. The conversion further down also accepts text,
    // so '0.6' becomes 0.6, while 0 or text that is no number becomes 0.8.
    const {type, quality = 0.8} = this.params;
    return (
      <View style={[s.flex1, {backgroundColor: '#1E1E1E'}]}>
        <NavBar title="拍照" lineColor={s.colorClear} />
        {photo ? (
          <Image source={{uri: photo.url}} resizeMode="contain" alt="拍到的照片" style={s.flex1} />
        ) : (
          <LiveCamera ref={this.camera} width={WIDTH} quality={Number(quality) || 0.8}>
            {type === CameraPageType.AI_ORDER && (
              <View style={styles.hint} pointerEvents="none">
                <Text style={[s.fs_13, s.c_w]}>请将订单信息完整放入画面，文字保持清晰</Text>
              </View>
            )}
          </LiveCamera>
        )}
        <View style={[s.flexRow, s.center, styles.bar]}>
          {photo ? (
            <>
              <Button text="重拍" look="grey" onPress={() => this.setState({photo: undefined})} style={s.flex1} />
              <Button text="使用照片" onPress={this.use} style={s.flex1} />
            </>
          ) : (
            <Touch label="拍照" onPress={() => void this.take()} style={[s.center, styles.shutter]}>
              <View style={styles.button} />
            </Touch>
          )}
        </View>
      </View>
    );
  }
}

/**
 * The shutter's ring is 70 wide with a border of 4, which leaves 62 inside; the disc of 54
 * therefore has a gap of 4 all round.
 */
const styles = StyleSheet.create({
  hint: {
    position: 'absolute',
    top: 16,
    alignSelf: 'center',
    maxWidth: '92%',
    paddingHorizontal: 14,
    paddingVertical: 7,
    borderRadius: 16,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  bar: {height: 104, paddingHorizontal: 16, paddingBottom: s.BottomInset, gap: 12},
  shutter: {width: 70, height: 70, borderRadius: 35, borderWidth: 4, borderColor: s.colorW},
  button: {width: 54, height: 54, borderRadius: 27, backgroundColor: s.colorW},
});
