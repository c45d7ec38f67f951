import {X} from 'lucide-react-native';
import {Component, createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {Button} from './Button';
import {ModalCard} from './ModalCard';
import {PicturePager} from './PicturePager';
import {Touch} from './Touch';

interface Props {
  /** Offers to change the picture; the function given to `show` does it. */
  isShowChangeBtn?: boolean;
  // Screens pass these two; the viewer shows every picture whole and without a mark either way.
  isShowWaterMarkImg?: boolean;
  isCropping?: boolean;
}
interface State {
  urls: string[];
  index: number;
}

/** Shows pictures over the whole screen; a tap closes it. */
export class ImagePagerModal extends Component<Props, State> {
  state: State = {urls: [], index: 0};
  private frame = createRef<ModalCard>();
  private onChange?: () => void;

  show = (
    images: readonly {url?: string}[] | null | undefined,
    index: number | string = 0,
    onChange?: () => void,
  ): void => {
    const urls = (images ?? []).map(({url}) => url ?? '');
    if (!urls.length) return;
    this.onChange = onChange;
    this.setState({urls, index: Math.min(urls.length - 1, Math.max(0, Number(index) || 0))});
    this.frame.current?.show();
  };
  hide = (): void => this.frame.current?.hide();

  render() {
    const {urls, index} = this.state;
    return (
      <ModalCard ref={this.frame} dim={1} style={styles.screen}>
        <PicturePager urls={urls} start={index} onPage={page => this.setState({index: page})} onTap={this.hide} />
        {urls.length > 1 && (
          <View style={styles.counter} pointerEvents="none">
            <Text style={[s.fs_15, s.c_w, styles.backing, styles.count]}>{`${index + 1}/${urls.length}`}</Text>
          </View>
        )}
        <Touch label="关闭" onPress={this.hide} style={styles.close}>
          <View style={[s.center, styles.backing, styles.cross]}>
            <X size={22} color={s.colorW} />
          </View>
        </Touch>
        {this.props.isShowChangeBtn && (
          <Button text="更换图片" onPress={() => this.frame.current?.hide(this.onChange)} style={styles.change} />
        )}
      </ModalCard>
    );
  }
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
