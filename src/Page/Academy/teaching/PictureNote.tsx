/*
 * Shows a picture on a dimmed card, with a heading and a caption if given; the close mark answers
 * without a value. The picture fills the card's width and takes its height from the ratio: a
 * height of 254 gives 293 / 254, about 1.15.
 */
import {Image, Text} from 'react-native';
import {CloseMark} from '../../../Component/CloseMark';
import {ModalCard} from '../../../Component/ModalCard';
import type {Answers} from '../../../Component/screen/Opened';
import {hy_static_oss_url} from '../../../host/settings';
import * as s from '../../../style';

interface Props extends Answers {
  /**
   * Appended as it is to hy_static_oss_url, so it may carry a query such as ?v=1.
   */
  picture: string;
  /** Height of the picture where it is 293 wide. */
  height: number;
  heading?: string;
  caption?: string;
}

/** Explains something by a picture. */
export const PictureNote = ({picture, height, heading, caption, answer}: Props) => (
  <ModalCard dim={0.25} closesOutside style={{padding: 20, paddingTop: 36}}>
    {!!heading && <Text style={[s.fs_16, s.fw_m, s.c_3, s.ta_c]}>{heading}</Text>}
    {!!caption && <Text style={[s.fs_12, s.c_9, s.ta_c, s.mt_4, s.mb_8]}>{caption}</Text>}
    <Image
      source={{uri: hy_static_oss_url + picture}}
      alt={heading || '说明'}
      resizeMode="contain"
      style={{width: '100%', aspectRatio: 293 / height}}
    />
    <CloseMark onPress={() => answer()} />
  </ModalCard>
);
