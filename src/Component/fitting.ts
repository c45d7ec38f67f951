import {useReducer, useRef} from 'react';
import {type LayoutChangeEvent, type TextStyle, useWindowDimensions} from 'react-native';

const SMALLEST = 10;
/** How many characters' width a text takes; Latin letters and digits are narrow. */
const widthOf = (text: string) => [...text].reduce((width, sign) => width + (sign < '\u0100' ? 0.6 : 1), 0);

/** Writes the placeholder of an empty field so small that it can be read to its end. */
export function useFitting(placeholder = '', size: number) {
  const {fontScale} = useWindowDimensions();
  const room = useRef(Number.POSITIVE_INFINITY);
  const [, drawAgain] = useReducer((turn: number) => turn + 1, 0);
  const fitting = () =>
    Math.min(size, Math.max(SMALLEST / fontScale, Math.floor(room.current / widthOf(placeholder) / fontScale)));
  const fontSize = fitting();
  return {
    onLayout: ({nativeEvent}: LayoutChangeEvent) => {
      room.current = nativeEvent.layout.width;
      // Mostly there is room enough, and the field is drawn once.
      if (fitting() !== fontSize) drawAgain();
    },
    fitted: fontSize < size ? ({fontSize} satisfies TextStyle) : undefined,
  };
}
