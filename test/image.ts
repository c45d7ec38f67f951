import type {ComponentClass} from 'react';
import type {ImageProps} from 'react-native';

const {default: Image}: {default: ComponentClass<ImageProps>} = jest.requireActual(
  '@react-native/jest-preset/jest/mocks/Image',
);

/** A picture as phones show it: Android ends the app when an address is anything but text. */
export default class extends Image {
  render() {
    for (const source of [this.props.source].flat()) {
      const {uri} = Object(source);
      if (uri !== null && uri !== undefined && typeof uri !== 'string')
        throw new Error(`The address of a picture is no text: ${JSON.stringify(uri)}`);
    }
    return super.render();
  }
}
