/*
 * Draws one card that goes through three steps: the offer, the download and the finished update.
 * The caller drives it through a ref: `_show` opens it at the offer, `_updateProgress` and
 * `_updateComplete` move it on, and `_hide` closes it. The member's answer goes back through the
 * `callback` inside the offer. The card downloads nothing itself, so closing it does not stop a
 * running download.
 */
import {Rocket, Sparkles} from 'lucide-react-native';
import {createRef} from 'react';
import {type StyleProp, StyleSheet, Text, type TextStyle, View} from 'react-native';
import {Button} from '../Component/Button';
import {Gradient} from '../Component/Gradient';
import {Living} from '../Component/Living';
import {ModalCard} from '../Component/ModalCard';
import {HotUpdateClient} from '../host/hotUpdate';
import {WebViewType} from '../model/webPage';
import {PushToPage} from '../navigation';
import {leaveScreen} from '../services/takeScreen';
import * as s from '../style';
import {UpdateProgressBar} from './UpdateProgressBar';

interface BetaOffer {
  title?: string;
  content?: string;
  okText?: string;
  cancelText?: string;
  /** The link under the text; none when empty. */
  linkText?: string;
  linkUrl?: string;
  callback?: (joined: boolean) => void;
}
interface Props {
  titleTextStyle?: StyleProp<TextStyle>;
  contentTextStyle?: StyleProp<TextStyle>;
  okTextStyle?: StyleProp<TextStyle>;
  cancelTextStyle?: StyleProp<TextStyle>;
  linkTextStyle?: StyleProp<TextStyle>;
  hideCancel?: boolean;
}
interface State {
  offer: BetaOffer;
  /**
   * The values are also the names of the methods that draw the steps: `render` calls
   * `this[this.state.step]()`. Rename both together.
   */
  step: 'offer' | 'download' | 'complete';
  progress: number;
}

/** Offers a test version of the app, follows its download and says when it is there. */
export class CodePushUpdateModal extends Living<Props, State> {
  state: State = {offer: {}, step: 'offer', progress: 0};
  private frame = createRef<ModalCard>();

  _show = (offer: BetaOffer): void => {
    // Step and progress are reset too, or a second offer would open on the state that the last
    // download left behind.
    this.setState({offer, step: 'offer', progress: 0});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();
  /**
   * Takes a fraction, as text or number: '0.50' shows as 50%. Anything above 1 counts as 1, and
   * text that is no number counts as 0. A report also moves the card to the download step.
   */
  _updateProgress = (fraction: string | number): void =>
    this.setState({step: 'download', progress: Math.min(1, Number(fraction) || 0)});
  /**
   * Changes the step alone. A card that the member has sent to the background is not opened again
   * by it.
   */
  _updateComplete = (): void => this.setState({step: 'complete'});

  /**
   * The card stays open and turns to the download step, where progress 0 reads as preparing. From
   * here on the caller must either report progress or completion, or hide the card.
   */
  private join = () => {
    this.setState({step: 'download'});
    this.state.offer.callback?.(true);
  };
  /**
   * The answer is handed to `hide`, so the refusal is reported by way of closing the card and not
   * before it.
   */
  private decline = () => this.frame.current?.hide(() => this.state.offer.callback?.(false));
  /**
   * Following the link is no answer: `callback` is not called, so the caller stores no choice and
   * can make the offer again later.
   */
  private openLink = () => {
    this._hide();
    PushToPage('WebViewPage', {url: this.state.offer.linkUrl, type: WebViewType.Type_ShowNaviBar});
  };

  render() {
    // `onClosed` gives back the `UpdateModalShowing` place that `HotUpdate` takes before it calls
    // `_show`. Without it that place would stay taken after the card is gone.
    return (
      <ModalCard
        ref={this.frame}
        keepsOnBack
        dim={0.5}
        style={styles.card}
        onClosed={() => leaveScreen('UpdateModalShowing')}
      >
        <Gradient colors={['#FF8A73', '#FA492C']} angle={135} style={styles.header}>
          <Sparkles size={22} color={s.colorW} style={styles.stars} />
          <Rocket size={64} color={s.colorW} strokeWidth={1.4} style={styles.rocket} />
          <Text accessibilityRole="header" style={[styles.title, this.props.titleTextStyle]}>
            {this.state.offer.title}
          </Text>
        </Gradient>
        <View style={styles.body}>{this[this.state.step]()}</View>
      </ModalCard>
    );
  }

  private text = (words?: string) => <Text style={[styles.text, this.props.contentTextStyle]}>{words}</Text>;

  private offer() {
    const {content, linkText, okText, cancelText} = this.state.offer;
    const {linkTextStyle, okTextStyle, cancelTextStyle, hideCancel} = this.props;
    return (
      <>
        {this.text(content)}
        {!!linkText && (
          <Text accessibilityRole="link" onPress={this.openLink} style={[styles.link, linkTextStyle]}>
            {linkText}
          </Text>
        )}
        <View style={[s.flexRow, s.between, styles.buttons]}>
          {!hideCancel && (
            <Button
              text={cancelText || '暂不'}
              look="grey"
              style={styles.button}
              textStyle={cancelTextStyle}
              onPress={this.decline}
            />
          )}
          <Button
            text={okText || '立即加入'}
            style={hideCancel ? {flex: 1} : styles.button}
            textStyle={okTextStyle}
            onPress={this.join}
          />
        </View>
      </>
    );
  }

  private download() {
    const {progress} = this.state;
    return (
      <>
        {this.text(progress ? `正在下载 ${Math.round(progress * 100)}%` : '正在准备更新…')}
        <UpdateProgressBar progress={progress} style={styles.bar} />
        <Button text="后台下载" look="grey" onPress={this._hide} />
      </>
    );
  }

  private complete() {
    return (
      <>
        {this.text('更新已完成，重启后生效')}
        <View style={[s.flexRow, s.between, styles.buttons]}>
          <Button text="稍后重启" look="grey" style={styles.button} onPress={this._hide} />
          <Button text="立即重启" style={styles.button} onPress={() => HotUpdateClient.restartApp()} />
        </View>
      </>
    );
  }
}

/**
 * The rocket begins 22 above the header, so the card must not clip, and the header rounds its
 * upper corners itself. Two buttons of 130 fit the 280 that the padding leaves of 320, with 20
 * between them.
 */
const styles = StyleSheet.create({
  card: {width: 320, borderRadius: 20, overflow: 'visible'},
  header: {...s.aCenter, height: 82.5, justifyContent: 'center', borderTopLeftRadius: 20, borderTopRightRadius: 20},
  stars: {position: 'absolute', right: 24, top: 14},
  rocket: {position: 'absolute', left: 22, top: -22},
  title: {...s.c_w, fontSize: 20, fontWeight: '700'},
  body: {paddingHorizontal: 20, paddingTop: 24, paddingBottom: 20},
  text: {...s.c_3, ...s.fs_15, ...s.ta_c, lineHeight: 24},
  link: {...s.fs_12, ...s.ta_c, color: s.colorLink, textDecorationLine: 'underline', marginTop: 10},
  buttons: {marginTop: 30},
  button: {width: 130},
  bar: {marginVertical: 24},
});
