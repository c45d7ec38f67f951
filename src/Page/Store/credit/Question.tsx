import {Image} from 'react-native';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

/** The small question mark behind whatever explains itself. */
export const Question = ({color = s.color9}: {color?: string}) => (
  <Image source={{uri: imageUrl('deposit_question.png')}} style={{width: 13, height: 13, tintColor: color}} />
);
