import {createRef} from 'react';
import {Image, Text, View} from 'react-native';
import {ActionSheetModal} from '../../../Component/ActionSheetModal';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {saveImageUrl} from '../../../services/media';
import * as s from '../../../style';
import {getTodayDate} from '../../../util';

/** The code of the platform's official account, large enough to be read; a long press or the button saves it. */
export class QrImageSheet extends Living {
  /** Fetched again once a day. */
  private wechatPublic = `${imageUrl('icon_ewm.png')}?version=${getTodayDate()}`;
  private saveImgUrl = '';
  private card = createRef<ModalCard>();
  private showPosterToPhoneModal = createRef<ActionSheetModal>();

  _show = (): void => this.card.current?.show();

  private choose = () => {
    this.saveImgUrl = this.wechatPublic;
    this.card.current?.hide(() => this.showPosterToPhoneModal.current?._show());
  };
  _saveImageMethod = (): void => this.showPosterToPhoneModal.current?._close(() => void saveImageUrl(this.saveImgUrl));
  _savePosterToPhoneSheetModel = () => (
    <ActionSheetModal ref={this.showPosterToPhoneModal} items={['保存图片至相册']} callback={this._saveImageMethod} />
  );

  render() {
    return (
      <>
        <ModalCard ref={this.card} closesOutside style={{padding: 24, width: 290}}>
          <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3, s.ta_c]}>
            扫码关注公众号
          </Text>
          <View style={[s.center, s.mt_16, s.gap_12]}>
            <Image source={{uri: this.wechatPublic}} style={{width: 200, height: 200}} />
            <Touch onPress={this.choose}>
              <Text style={[s.fs_14, {color: s.colorLink}]}>保存图片</Text>
            </Touch>
          </View>
        </ModalCard>
        {this._savePosterToPhoneSheetModel()}
      </>
    );
  }
}
