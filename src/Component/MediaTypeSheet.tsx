/*
 * Offers a list of kinds in a bottom sheet and hands the chosen one to `callback`. The owner opens
 * it with `_show`; a tap closes the card first, and the kind is reported half a second after the
 * card has finished closing.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {FileType} from '../model/fileType';
import * as s from '../style';
import {Living} from './Living';
import {ModalCard} from './ModalCard';
import {Touch} from './Touch';

type Kinds<K> = readonly (readonly [title: string, kind: K])[];
/**
 * `as const` keeps the exact kinds, so `K` and the parameter of `callback` are narrowed to them.
 */
export const evidenceKinds = [
  ['音频文件', FileType.AUDIO],
  ['视频文件', FileType.VIDEO],
] as const;
export const invoiceKinds = [
  ['照片', FileType.IMAGE],
  ['PDF', FileType.PDF],
] as const;

/** Asks what kind of file it is. */
export class MediaTypeSheet<K extends string> extends Living<{kinds: Kinds<K>; callback: (fileType: K) => void}> {
  private frame = createRef<ModalCard>();

  _show = (): void => this.frame.current?.show();
  /**
   * Closes without an answer: `callback` does not run.
   */
  _hide = (): void => this.frame.current?.hide();

  // The sheet has left the screen before another one comes up.
  private choose = (kind?: K) =>
    this.frame.current?.hide(kind && (() => this.after(0.5, () => this.props.callback(kind))));

  render() {
    // The cancel row has no kind, so it only closes and is drawn paler. Titles are the keys and
    // must differ.
    return (
      <ModalCard ref={this.frame} place="bottom" closesOutside style={{paddingBottom: s.BottomInset}}>
        {[...this.props.kinds, ['取消'] as const].map(([title, kind]) => (
          <Touch key={title} onPress={() => this.choose(kind)} style={[s.center, s.br_t, {height: 54}]}>
            <Text style={[s.fs_16, kind ? s.c_3 : s.c_9]}>{title}</Text>
          </Touch>
        ))}
      </ModalCard>
    );
  }
}
