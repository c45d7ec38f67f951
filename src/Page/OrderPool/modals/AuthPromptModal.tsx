/*
 * Shows one prompt about a missing qualification and reports back when the shop agrees to deal
 * with it. `_show` stores the prompt together with its callback, `render` unpacks the prompt by
 * position, and the agreeing button closes the card before the callback gets the prompt's kind.
 * Cancelling closes the card and calls nothing.
 */
import {Store} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {placeHolderAvatarImage} from '../../../host/images';
import * as s from '../../../style';
import type {AuthPrompt} from '../engine/qualification';
import {TwoButtons} from './TwoButtons';

interface State {
  prompt?: AuthPrompt;
  /** The shop wants to make good what it lacks: 1 door photo, 2 real name, 3 licence, 4 deposit. */
  callback?: (kind: number) => void;
}

/** Tells a shop what it lacks before it gets orders. With a single button text the step cannot be put off. */
export class AuthPromptModal extends Living<object, State> {
  state: State = {};
  private frame = createRef<ModalCard>();

  /**
   * Prompt and callback are replaced together, so an answer cannot reach the callback of an
   * earlier prompt.
   */
  _show = (prompt: AuthPrompt, callback: State['callback']) => {
    this.setState({prompt, callback});
    this.frame.current?.show();
  };
  _hide = () => this.frame.current?.hide();

  render() {
    // Before the first `_show` there is no prompt; the empty list then leaves the texts undefined
    // and `kind` 0.
    const [kind = 0, avatar, name, text, cancel, ok, single] = this.state.prompt ?? [];
    // The callback is handed to `hide` instead of being called at once, so that the closing comes
    // first.
    const go = () => this.frame.current?.hide(() => this.state.callback?.(kind));
    // A filled `cancel` or `ok` is enough to bring back both buttons, the missing text being
    // filled in, and `single` is then ignored.
    const forced = !cancel && !ok && !!single;
    return (
      <ModalCard ref={this.frame} keepsOnBack={forced}>
        <View style={[s.p_24, s.gap_12]}>
          <View style={[s.aCenter, s.gap_12]}>
            {avatar ? (
              <PlaceholderImage url={avatar} image={placeHolderAvatarImage} style={styles.avatar} />
            ) : (
              <View style={[styles.avatar, s.center, {backgroundColor: '#FFECEC'}]}>
                <Store size={28} color={s.colorTheme} />
              </View>
            )}
            <Text style={[s.fs_16, s.fw_m, s.c_3]}>{name}</Text>
          </View>
          <Text style={[s.fs_15, s.c_6, {lineHeight: 24}]}>{text}</Text>
          {forced ? (
            <Button text={single} onPress={go} />
          ) : (
            <TwoButtons cancel={cancel || '取消'} ok={ok || '确定'} onCancel={this._hide} onOk={go} />
          )}
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({avatar: {width: 60, height: 60, borderRadius: 30}});
