/*
 * Shows a set of pictures as a full-screen dialog and acts on how it was left. `showPictures`
 * turns its loose input into addresses and a valid start, then opens the dialog through the screen
 * in front. A tap or the cross answers 'closed', the button 'change', and only 'change' runs the
 * caller's `onChange`.
 */
import {X} from 'lucide-react-native';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {Button} from './Button';
import {ModalCard} from './ModalCard';
import {PicturePager} from './PicturePager';
import type {Answers} from './screen/Opened';
import {frontGround} from './screen/ScreenContext';
import {Touch} from './Touch';

interface Props extends Answers<'change' | 'closed'> {
  urls: string[];
  /** The picture shown first. */
  start: number;
  mayChange: boolean;
}

/** Shows pictures over the whole screen; a tap closes it. */
const ImagePagerModal = ({urls, start, mayChange, answer}: Props) => {
  // Counts from 0 and follows the pager through `onPage`; `start` is only its first value. The
  // counter adds 1: index 2 of 5 pictures reads "3/5".
  const [index, setIndex] = useState(start);
  const close = () => answer('closed');
  return (
    <ModalCard dim={1} style={styles.screen}>
      <PicturePager urls={urls} start={start} onPage={setIndex} onTap={close} />
      {urls.length > 1 && (
        <View style={styles.counter} pointerEvents="none">
          <Text style={[s.fs_15, s.c_w, styles.backing, styles.count]}>{`${index + 1}/${urls.length}`}</Text>
        </View>
      )}
      <Touch label="关闭" onPress={close} style={styles.close}>
        <View style={[s.center, styles.backing, styles.cross]}>
          <X size={22} color={s.colorW} />
        </View>
      </Touch>
      {mayChange && <Button text="更换图片" onPress={() => answer('change')} style={styles.change} />}
    </ModalCard>
  );
};

/** Shows pictures over the whole screen. With `onChange` the one on show may be replaced by another. */
export function showPictures(
  pictures: readonly {url?: string}[] | null | undefined,
  index: number | string = 0,
  onChange?: () => void,
): void {
  // An entry without an address stays as an empty string: dropping it would shift those behind it,
  // and `index` would point at the wrong picture.
  const urls = (pictures ?? []).map(({url}) => url ?? '');
  if (!urls.length) return;
  // Text such as '2' is accepted, and what is no number becomes 0. With three pictures, 7 becomes
  // 2 and -1 becomes 0.
  const start = Math.min(urls.length - 1, Math.max(0, Number(index) || 0));
  // Without a dialog host the whole chain is skipped, so `onChange` does not run either.
  void frontGround()
    .dialogs.current?.open(ImagePagerModal, {urls, start, mayChange: !!onChange})
    .then(end => end === 'change' && onChange?.());
}

const styles = StyleSheet.create({
  screen: {width: '100%', height: '100%', borderRadius: 0, backgroundColor: 'transparent'},
  counter: {...s.center, position: 'absolute', left: 0, right: 0, top: s.StatusBarHeight, height: 44},
  close: {...s.center, position: 'absolute', right: 4, top: s.StatusBarHeight, width: 44, height: 44},
  // White marks stay legible on a bright picture.
  backing: {backgroundColor: 'rgba(0,0,0,0.4)', borderRadius: 16, overflow: 'hidden'},
  count: {lineHeight: 26, paddingHorizontal: 12},
  cross: {width: 32, height: 32},
  change: {position: 'absolute', alignSelf: 'center', bottom: s.BottomInset + 32, minWidth: 140},
});
