/*
 * Shows the customer service accounts in a sheet and copies the tapped one to the clipboard.
 * Whoever renders it holds a ref and opens it with _show. A tap on a cell goes to copy, which
 * closes the sheet first and leaves the rest to the callback of hide.
 */
import {Component, createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import {clipText} from '../../../services/phone';
import {ZURIV_QQ, ZURIV_WX} from '../../../services/settings';
import * as s from '../../../style';

/**
 * An entry whose account is empty is dropped, so no cell is drawn for it; with both empty the
 * sheet has only its title. The filter runs once, when the module is loaded.
 */
const accounts = [
  {picture: 'share_wechat.png', label: '微信号', account: ZURIV_WX, button: '复制微信'},
  {picture: 'share_qq.png', label: 'QQ号', account: ZURIV_QQ, button: '复制QQ'},
].filter(({account}) => account);

/** Where the academy's own people can be asked. */
export class HyServiceContactModal extends Component {
  private sheet = createRef<SheetModal>();
  _show = (): void => this.sheet.current?.show();
  _hide = (): void => this.sheet.current?.hide();

  /**
   * Clipboard and toast wait in the callback that hide takes, so closing comes first. With an
   * empty ref nothing is copied and no toast appears.
   */
  private copy = (account: string) =>
    this.sheet.current?.hide(() => {
      clipText(account);
      toast('已复制到粘贴板');
    });

  render() {
    return (
      <SheetModal ref={this.sheet} title="咨询客服">
        <View style={[s.flexRow, s.gap_12, s.p_16]}>
          {accounts.map(({picture, label, account, button}) => (
            <Touch key={label} onPress={() => this.copy(account)} style={styles.cell}>
              <Image source={{uri: imageUrl(picture)}} style={{width: 44, height: 44}} />
              <Text style={[s.fs_13, s.c_3]}>昵称：Zinquo学院</Text>
              <Text style={[s.fs_12, s.c_6, s.ta_c]}>
                {label}：{account}
              </Text>
              <Text style={styles.copy}>{button}</Text>
            </Touch>
          ))}
        </View>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  cell: {...s.flex1, ...s.aCenter, gap: 8, padding: 14, borderRadius: 10, backgroundColor: '#F6F8F7'},
  copy: {
    ...s.fs_13,
    color: s.hyStyleColor,
    borderWidth: 1,
    borderColor: s.hyStyleColor,
    borderRadius: 14,
    paddingHorizontal: 14,
    lineHeight: 26,
  },
});
