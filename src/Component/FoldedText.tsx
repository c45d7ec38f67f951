import {useState} from 'react';
import {type StyleProp, Text, type TextStyle, useWindowDimensions, View} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';

interface Props {
  /** Before the text, in the colour of the line. */
  label?: string;
  text: string;
  lines?: number;
  lineHeight?: number;
  style?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A text cut after some lines, with a link that unfolds it when it needs more. */
export const FoldedText = ({label = '', text, lines = 2, lineHeight = 20, style, textStyle}: Props) => {
  const {fontScale} = useWindowDimensions();
  const [isMulti, setIsMulti] = useState(false);
  const [open, setOpen] = useState(false);
  const content = (
    <>
      {label}
      <Text style={textStyle}>{text}</Text>
    </>
  );
  return (
    <View>
      <Text style={[style, {lineHeight}]} numberOfLines={open ? undefined : lines}>
        {content}
      </Text>
      {/* The whole text, unseen, tells how high it would be. */}
      <View style={{height: 0, overflow: 'hidden'}} aria-hidden importantForAccessibility="no-hide-descendants">
        <Text
          testID="whole"
          style={[style, {lineHeight}]}
          onLayout={({nativeEvent}) => setIsMulti(nativeEvent.layout.height > (lines + 0.5) * lineHeight * fontScale)}
        >
          {label}
          {text}
        </Text>
      </View>
      {isMulti && (
        <Touch onPress={() => setOpen(!open)} quick hitSlop={10} style={{alignSelf: 'flex-start'}}>
          <Text style={[s.fs_13, {color: s.colorLink, lineHeight}]}>{open ? '收起' : '展开'}</Text>
        </Touch>
      )}
    </View>
  );
};
