import {createRef, type ReactNode} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../Component/Button';
import {Living} from '../../Component/Living';
import {ModalCard} from '../../Component/ModalCard';
import {Touch} from '../../Component/Touch';
import {toast} from '../../host/toast';
import {saveImageUrl} from '../../services/media';
import * as s from '../../style';
import {CloseBelow} from './CloseBelow';

/** How the code gets into the phone's album. */
type Saving =
  /** By a button, which closes the card at once. */
  | 'closing'
  /** By a button, once for each screen. */
  | 'once'
  /** By a long press on the code. */
  | 'press';

interface Props {
  /** Address of the code. */
  code: string;
  saves: Saving;
  button?: string;
  /** Above and below the code. */
  head?: ReactNode;
  children?: ReactNode;
  /** What to do with the code, from the album to the chat. */
  steps?: string[];
  size?: number;
  width?: number;
  frame?: string;
}

/** The code of a person at the partner brand, to be scanned from the album. */
export class QrModal extends Living<Props> {
  private card = createRef<ModalCard>();
  private isSaving = false;
  private isSaved = false;

  _show = () => this.card.current?.show();
  _hide = (then?: () => void) => this.card.current?.hide(then);

  private save = async () => {
    const {code, saves} = this.props;
    if (saves === 'closing') return this._hide(() => void saveImageUrl(code));
    if (saves === 'press') return void saveImageUrl(code);
    if (this.isSaved) return toast('已保存至相册，请勿重复操作');
    if (this.isSaving) return;
    this.isSaving = true;
    await saveImageUrl(code, () => {
      this.isSaved = true;
      toast('已保存至相册');
    });
    this.isSaving = false;
  };

  render() {
    const {code, saves, button = '保存图片', head, children, steps, size = 170, width = 300, frame} = this.props;
    const isPressed = saves === 'press';
    return (
      <ModalCard
        ref={this.card}
        dim={0.5}
        style={[styles.card, {width}, !!frame && {borderWidth: 4, borderColor: frame}]}
        below={<CloseBelow onPress={this._hide} />}
      >
        {head}
        <Touch
          role="imagebutton"
          label={isPressed ? '长按保存二维码' : '二维码'}
          onLongPress={isPressed ? this.save : undefined}
        >
          <Image source={{uri: code}} style={{width: size, height: size}} />
        </Touch>
        {children}
        {!isPressed && <Button text={button} onPress={this.save} style={styles.button} />}
        {steps && (
          <View style={styles.steps}>
            {steps.map((step, at) => (
              <Text key={step} style={styles.step}>
                {'①②③'[at]} {step}
              </Text>
            ))}
          </View>
        )}
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.aCenter, gap: 12, padding: 20},
  button: {alignSelf: 'stretch', marginHorizontal: 20},
  steps: {alignSelf: 'stretch', gap: 4, padding: 10, borderRadius: 8, backgroundColor: '#F7F7F7'},
  step: {...s.fs_12, ...s.c_6, lineHeight: 18},
});
