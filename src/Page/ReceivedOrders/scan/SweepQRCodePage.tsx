/*
 * Shows a camera view that reads one code and hands its text to the rules, or back to the opener
 * when the page was opened for a parcel label. Camera and album photo both end in read, which
 * takes the first text and ignores later ones. The camera is drawn only while permission is given
 * and nothing has been read, so isAllowed and isRead together choose between the permission
 * prompt, the moving frame and the notice that a code was recognised.
 */
import {Flashlight, FlashlightOff, Image as ImageIcon, Keyboard, type LucideIcon} from 'lucide-react-native';
import {Animated, Easing, StyleSheet, Text, View} from 'react-native';
import {behindHud} from '../../../api/waiting';
import {Button} from '../../../Component/Button';
import {CodeReader} from '../../../Component/CodeReader';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, AppLoginInfo} from '../../../globals';
import {EventName_OnResumeListener} from '../../../host/events';
import {AppPMType} from '../../../host/HostApi';
import {NativeApi} from '../../../host/NativeApi';
import {toast, WaitToDo} from '../../../host/toast';
import {GoToRoot} from '../../../navigation';
import {allow, hasPermission} from '../../../services/permissions';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {pickPhoto} from './pickPhoto';
import {follow} from './rules';

export interface SweepQRCodeParams {
  /** 'EXPRESS_NUMBER': reads the label of a parcel for whoever opened the scanner. */
  pageType?: string;
  callback?: (code: string) => void;
}
interface State {
  torch: boolean;
  /** The first code ends the reading. */
  isRead: boolean;
  /**
   * False until the first check answers, so the page starts with its permission prompt.
   */
  isAllowed: boolean;
}
const FRAME = 220;

/** The app's own scanner. One visit follows one code. */
export default class SweepQRCodePage extends Page<SweepQRCodeParams, State> {
  state = {torch: false, isRead: false, isAllowed: false};
  /**
   * A plain field, since setState may take effect later: a second read event that arrives before
   * the next render would still find isRead false. It is not reset, so reading again takes a new
   * visit.
   */
  private isTaken = false;
  private line = new Animated.Value(0);

  componentDidMount() {
    void this.checkCamera();
    // Permission may have been granted outside the app, so each return to it checks again, until
    // the camera is allowed.
    this.listen(EventName_OnResumeListener, () => !this.state.isAllowed && void this.checkCamera());
    const sweep = Animated.loop(
      Animated.timing(this.line, {toValue: 1, duration: 1500, easing: Easing.linear, useNativeDriver: !s.isWeb()}),
    );
    sweep.start();
    // The loop has no end of its own and must be stopped with the page.
    this.atEnd(() => sweep.stop());
  }
  private checkCamera = async () =>
    this.setState({isAllowed: await this.latest('camera', hasPermission(AppPMType.CAMERA))});
  private askForCamera = async () => this.setState({isAllowed: await this.latest('camera', allow(AppPMType.CAMERA))});

  private get isExpress() {
    return this.params.pageType === 'EXPRESS_NUMBER';
  }

  /**
   * Takes a text from the camera or from a photo. The order matters: the text is claimed first,
   * then the login is checked, and only then does the text go to the rules or back to the opener.
   */
  private read = (text: string) => {
    if (this.isTaken) return;
    this.isTaken = true;
    this.setState({isRead: true});
    // Without a login the code is not followed. If the host turns out to have one, the app goes to
    // its root; otherwise the user is told to log in and the scanner closes.
    if (!AppIsLogin)
      return NativeApi.getLoginfo(loggedIn => {
        if (loggedIn) return GoToRoot();
        WaitToDo('请登录后再试');
        this.close();
      });
    if (!this.isExpress || !text) return void follow(text, this);
    // The opener's callback gets the text as its single argument, just as it was read; the rules
    // never see a parcel label.
    this.finish({tells: 'after', give: [text]});
  };

  private readPhoto = async () => {
    const path = await pickPhoto();
    if (!path) return;
    const kind = this.isExpress ? 'barcode' : 'all';
    // Turns a rejection into an answer with an empty status, so that a failed call and a photo
    // without a code share the toast below. An error without msg falls back to the general text.
    const failed = (error?: {msg?: string; message?: string}) => ({status: '', data: '', msg: error?.msg ?? ''});
    const answer = await this.latest('photo', behindHud(NativeApi.detectBarcodeFromImage(path, kind).catch(failed)));
    // A photo that gives nothing does not set isTaken, so the camera or another photo can still be
    // read.
    if (answer?.status && answer.data) this.read(answer.data);
    else toast(answer?.msg || '图片识别失败');
  };

  render() {
    const {torch, isRead, isAllowed} = this.state;
    const white = isAllowed ? s.colorW : undefined;
    return (
      <View style={[s.flex1, {backgroundColor: '#1B1D21'}]}>
        {isAllowed && !isRead && (
          <CodeReader kind={this.isExpress ? 'code128' : 'qr'} torch={torch} onRead={this.read} style={s.fill} />
        )}
        <NavBar
          title="扫一扫"
          titleColor={white}
          backgroundColor={isAllowed ? s.colorClear : s.colorW}
          lineColor={isAllowed ? s.colorClear : undefined}
          LeftImageAttr={{tintColor: white}}
        />
        <View style={[s.flex1, s.center]} pointerEvents="box-none">
          {!isAllowed ? (
            <View style={[s.aCenter, s.gap_12]}>
              <Text style={[s.fs_15, s.c_w]}>暂无相机权限，无法使用扫一扫</Text>
              <Button text="去开启权限" onPress={this.askForCamera} />
            </View>
          ) : isRead ? (
            <Text style={[s.fs_15, s.c_w]}>已识别，返回后可重新扫描</Text>
          ) : (
            this.renderFrame()
          )}
        </View>
        <View style={[s.flexRow, s.around, styles.foot]}>
          <Tool Icon={ImageIcon} text="相册选择" onPress={this.readPhoto} />
          {isOn(AppLoginInfo?.is_verification) && (
            <Tool Icon={Keyboard} text="输入券码" onPress={() => this.closeTo('InputCodePage')} />
          )}
        </View>
      </View>
    );
  }

  private renderFrame() {
    const {torch} = this.state;
    // The animated value runs from 0 to 1 and moves the line from 0 to 217, the frame's 220 less
    // the line's own height of 3.
    const translateY = this.line.interpolate({inputRange: [0, 1], outputRange: [0, FRAME - 3]});
    return (
      <>
        <View style={styles.frame} pointerEvents="none">
          <Animated.View style={[styles.line, {transform: [{translateY}]}]} />
        </View>
        <Text style={[s.fs_14, s.c_w, s.mt_24]}>
          {this.isExpress ? '请对准条形码进行自动识别' : '请对准二维码进行自动识别'}
        </Text>
        <Tool
          Icon={torch ? FlashlightOff : Flashlight}
          text={torch ? '关闭闪光灯' : '开启闪光灯'}
          onPress={() => this.setState({torch: !torch})}
        />
      </>
    );
  }
}

const Tool = ({Icon, text, onPress}: {Icon: LucideIcon; text: string; onPress: () => void}) => (
  <Touch quick onPress={onPress} style={[s.center, s.gap_8, {minWidth: 100, minHeight: 72}]}>
    <Icon size={26} color={s.colorW} />
    <Text style={[s.fs_13, s.c_w]}>{text}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  frame: {width: FRAME, height: FRAME, borderWidth: 2, borderColor: s.colorTheme, borderRadius: 12, overflow: 'hidden'},
  line: {height: 3, backgroundColor: s.colorTheme},
  foot: {paddingBottom: 24 + s.BottomInset},
});
