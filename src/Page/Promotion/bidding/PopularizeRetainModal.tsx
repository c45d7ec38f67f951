/*
 * Shows a picture chosen by `kind` with two ways out: stay, or leave after all. `show` stores what
 * leaving means and which picture to use, then opens the frame; the caller's function runs only
 * through the refusal link.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

/** What is about to be left: priority in the pool, or the places in the list of shops. */
type Kind = 'jst' | 'kqjd';

/** Asks whoever leaves without buying to look once more. */
export class PopularizeRetainModal extends Living<object, {kind: Kind}> {
  state = {kind: 'jst' as Kind};
  private frame = createRef<ModalCard>();
  /**
   * Kept outside the state because nothing drawn depends on it; it is read when the link is
   * pressed.
   */
  private leave?: () => void;

  /**
   * Each call replaces `leave`, even with undefined, so a function from an earlier call is not run
   * by mistake. Without a `kind` the picture falls back to 'jst'.
   */
  show = (leave?: () => void, kind?: Kind) => {
    this.leave = leave;
    this.setState({kind: kind || 'jst'});
    this.frame.current?.show();
  };
  /**
   * Closes without handing over `leave`, so the caller's page stays as it is.
   */
  hide = () => this.frame.current?.hide();

  render() {
    return (
      <ModalCard ref={this.frame} dim={0.6} closesOutside style={styles.box}>
        <Image source={{uri: imageUrl(`popularize_retain_${this.state.kind}.png`)}} style={s.fill} />
        <View style={styles.foot}>
          <Button text="再看看" onPress={this.hide} />
          <Touch onPress={() => this.frame.current?.hide(this.leave)} style={[s.center, s.minH]}>
            <Text style={[s.fs_12, s.c_9]}>不，谢谢</Text>
          </Touch>
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  box: {width: 272, height: 368.5, borderRadius: 15},
  foot: {position: 'absolute', left: 16, right: 16, bottom: 6},
});
