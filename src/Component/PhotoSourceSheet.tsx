/*
 * Puts up a card with two ways of getting a photo and reports which row was pressed. `_show` keeps
 * the callback of one showing and opens the card; a press goes through `choose`, which closes it
 * and passes the source on to that callback and to the one in the props. Cancelling reports
 * nothing.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import * as s from '../style';
import {Living} from './Living';
import {ModalCard} from './ModalCard';
import {Touch} from './Touch';

/** Where a photo comes from: the album or the camera. */
export const PhotoSource = {Photo: 'Photo', Camera: 'Camera'} as const;
export type PhotoSource = (typeof PhotoSource)[keyof typeof PhotoSource];
type Chosen = (source: PhotoSource) => void;

/**
 * Drawn in this order, so the camera stands on top; the source is also the key of its row and must
 * stay unique.
 */
const rows: [text: string, source: PhotoSource][] = [
  ['拍照识别', PhotoSource.Camera],
  ['从手机相册选择照片识别', PhotoSource.Photo],
];

/** Asks whether a photo is taken now or chosen from the album. */
export default class PhotoSourceSheet extends Living<{callback?: Chosen}> {
  private frame = createRef<ModalCard>();
  private chosen?: Chosen;

  /** `callback` belongs to this showing. */
  _show = (callback?: Chosen): void => {
    // Overwritten even by undefined, so a showing without a callback never reports to an earlier
    // one.
    this.chosen = callback;
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  /**
   * The report is handed to `hide` rather than made here, which leaves its moment to the card.
   */
  private choose = (source: PhotoSource) =>
    this.frame.current?.hide(() => {
      this.chosen?.(source);
      this.props.callback?.(source);
    });

  render() {
    return (
      <ModalCard ref={this.frame} place="bottom" closesOutside style={{paddingBottom: s.BottomInset}}>
        {rows.map(([text, source]) => (
          <Touch key={source} onPress={() => this.choose(source)} style={[s.center, s.border_b, {height: 54}]}>
            <Text style={[s.fs_16, s.c_3]}>{text}</Text>
          </Touch>
        ))}
        <View style={[s.bgc_bg, {height: 8}]} />
        <Touch onPress={this._hide} style={[s.center, {height: 54}]}>
          <Text style={[s.fs_16, s.c_6]}>取消</Text>
        </Touch>
      </ModalCard>
    );
  }
}
