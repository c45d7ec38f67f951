import {createRef, PureComponent} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {ModalCard} from './ModalCard';
import {Touch} from './Touch';

interface Props {
  title?: string;
  items: readonly string[];
  callback: (item: string, index: number) => void;
}

const ROW = 55;

/** Actions to choose from. It stays open until its screen closes it. */
export class ActionSheetModal extends PureComponent<Props> {
  private frame = createRef<ModalCard>();

  _show = (): void => this.frame.current?.show();
  /** `then` runs when it has closed: whatever asks the member next needs the sheet out of the way. */
  _close = (then?: () => void): void => this.frame.current?.hide(then);

  render() {
    const {title, items, callback} = this.props;
    const height = ROW * (items.length + 2) + (title ? 30 : 0);
    return (
      <ModalCard ref={this.frame} place="bottom" closesOutside style={[styles.sheet, {height: height + s.BottomInset}]}>
        <View style={styles.group}>
          {!!title && (
            <View style={styles.row}>
              <Text style={[s.fs_12, s.c_9]}>{title}</Text>
            </View>
          )}
          {items.map((item, index) => (
            <Touch
              key={index}
              onPress={() => callback(item, index)}
              style={[styles.row, (!!title || index > 0) && s.br_t]}
            >
              <Text style={[s.fs_18, s.c_3]}>{item}</Text>
            </Touch>
          ))}
        </View>
        <Touch onPress={() => this._close()} style={[styles.group, styles.row, {marginTop: 10}]}>
          <Text style={[s.fs_18, s.fw_m, s.c_3]}>取消</Text>
        </Touch>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  // Only the two groups are drawn; a tap between them closes the sheet.
  sheet: {
    ...s.jEnd,
    backgroundColor: 'transparent',
    paddingHorizontal: 15,
    paddingBottom: 20 + s.BottomInset,
    pointerEvents: 'box-none',
  },
  group: {...s.bgc_w, borderRadius: 14, overflow: 'hidden'},
  row: {...s.center, height: ROW},
});
