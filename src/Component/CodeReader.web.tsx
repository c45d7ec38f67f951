import {Pressable} from 'react-native';
import {OcrModuleBridge} from '../services/ocr';
import type {CodeReaderProps} from './CodeReaderTypes';
import {Living} from './Living';

export type * from './CodeReaderTypes';

/** A browser has no reader of its own: the host says what the camera sees. */
export class CodeReader extends Living<CodeReaderProps> {
  componentDidMount() {
    OcrModuleBridge.addListener();
    this.atEnd(OcrModuleBridge.removeListener);
    this.after(0.6, this.read);
  }
  private read = () =>
    OcrModuleBridge.callQRCode(({error = 0, text}) => {
      if (!this.gone && error >= 0 && text) this.props.onRead(String(text));
    });

  render() {
    const {torch, style} = this.props;
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="相机取景"
        onPress={this.read}
        style={[style, {backgroundColor: torch ? '#5A5F66' : '#23262B'}]}
      />
    );
  }
}
