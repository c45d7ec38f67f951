import {createRef} from 'react';
import {Text} from 'react-native';
import {FileType} from '../model/fileType';
import * as s from '../style';
import {Living} from './Living';
import {ModalCard} from './ModalCard';
import {Touch} from './Touch';

type Kind = typeof FileType.AUDIO | typeof FileType.VIDEO;
const rows: [string, Kind?][] = [['音频文件', FileType.AUDIO], ['视频文件', FileType.VIDEO], ['取消']];

/** Asks whether the file is a recording or a video. */
export class MediaTypeSheet extends Living<{callback: (fileType: Kind) => void}> {
  private frame = createRef<ModalCard>();

  _show = (): void => this.frame.current?.show();
  _hide = (): void => this.frame.current?.hide();

  // The sheet has left the screen before another one comes up.
  private choose = (kind?: Kind) =>
    this.frame.current?.hide(kind && (() => this.after(0.5, () => this.props.callback(kind))));

  render() {
    return (
      <ModalCard ref={this.frame} place="bottom" closesOutside style={{paddingBottom: s.BottomInset}}>
        {rows.map(([title, kind]) => (
          <Touch key={title} onPress={() => this.choose(kind)} style={[s.center, s.br_t, {height: 54}]}>
            <Text style={[s.fs_16, kind ? s.c_3 : s.c_9]}>{title}</Text>
          </Touch>
        ))}
      </ModalCard>
    );
  }
}
