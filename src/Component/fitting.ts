import {useState} from 'react';
import {type LayoutChangeEvent, type TextStyle, useWindowDimensions} from 'react-native';

const SMALLEST = 10;
/** How many characters' width a text takes; Latin letters and digits are narrow. */
const widthOf = (text: string) => [...text].reduce((width, sign) => width + (sign < '\u0100' ? 0.6 : 1), 0);

/** Writes the placeholder of an empty field so small that it can be read to its end. */
export function useFitting(placeholder = '', size: number) {
  const {fontScale} = useWindowDimensions();
  const [room, setRoom] = useState(0);
  const fitting = Math.max(SMALLEST / fontScale, Math.floor(room / widthOf(placeholder) / fontScale));
  return {
    onLayout: ({nativeEvent}: LayoutChangeEvent) => setRoom(nativeEvent.layout.width),
    fitted: room > 0 && fitting < size ? ({fontSize: fitting} satisfies TextStyle) : undefined,
  };
}
