/*
 * Offers a bottom sheet for changing the avatar and, where the supplier data permits it, the kind
 * of supplier. _show takes that data and passes the avatar limit before opening. Choosing the
 * avatar first hides the sheet and starts the picker only after a delay of 0.5, then writes the
 * picture.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {avatarChange, pickAvatar} from '../../../Component/avatar';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {avatarLimit} from '../../../model/limits';
import {withLimit} from '../../../navigation';
import * as s from '../../../style';

interface Props {
  callback?: (url: string) => void;
  changeUserIdentifier?: () => void;
}
interface SupplierData {
  /**
   * Only the number 1 shows the second row; '1' as text or a missing field hides it.
   */
  is_allow_change_supplier_type?: number;
}

/** Changes the avatar, and for some suppliers how they sell. */
export class ChangeAvatarModal extends Acting<Props, {data: SupplierData}> {
  state = {data: {} as SupplierData};
  private sheet = createRef<ModalCard>();

  /**
   * Called without data, it resets the state to {}, so permission from an earlier opening doesn't
   * linger.
   */
  _show = (data: SupplierData = {}): void =>
    withLimit(avatarLimit, () => {
      this.setState({data});
      this.sheet.current?.show();
    });
  /**
   * Work passed as then is left to the sheet to run.
   */
  _hide = (then?: () => void): void => this.sheet.current?.hide(then);

  private change = async () => {
    // Without a picture, as when picking is cancelled, nothing is written.
    const picture = await this.latest('avatar', pickAvatar());
    if (picture) void this.write(avatarChange(picture, this.props.callback));
  };

  render() {
    const mayChange = this.state.data.is_allow_change_supplier_type === 1;
    const row = (text: string, onPress: () => void) => (
      <Touch style={[s.center, styles.row]} onPress={onPress}>
        <Text style={[s.fs_18, s.c_3]}>{text}</Text>
      </Touch>
    );
    return (
      <ModalCard ref={this.sheet} place="bottom" closesOutside style={styles.panel}>
        {row('修改头像', () => this._hide(() => this.after(0.5, this.change)))}
        {mayChange && <View style={styles.line} />}
        {mayChange && row('更换身份类型', () => this._hide(this.props.changeUserIdentifier))}
        <View style={styles.line} />
        {row('取消', () => this._hide())}
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  panel: {...s.bgc_w, borderTopLeftRadius: 15, borderTopRightRadius: 15, paddingBottom: s.isIOS() ? 20 : s.BottomInset},
  row: {height: 60},
  line: {height: 0.5, backgroundColor: s.colorLine},
});
