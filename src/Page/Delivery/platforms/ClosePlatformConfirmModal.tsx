import {createRef} from 'react';
import {View} from 'react-native';
import {Choice} from '../../../Component/Choice';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import * as s from '../../../style';
import {isOn} from '../../../util';

const SHOW_CLOSE_PLATFORM_KEY = 'show_close_platform_key';
/** The member has asked to be asked no more. */
export const isCloseSettled = async (): Promise<boolean> => isOn(await recall(SHOW_CLOSE_PLATFORM_KEY));

/** Asks before a platform is left out of the send screens. */
export class ClosePlatformConfirmModal extends Living<object, {isTicked: boolean}> {
  state = {isTicked: false};
  private alert = createRef<CommonAlertModal>();
  private done: (confirmed: boolean) => void = () => {};
  private isSure = false;

  _show = async (done: (confirmed: boolean) => void): Promise<void> => {
    const isTicked = await this.latest('tick', isCloseSettled());
    this.done = done;
    this.isSure = false;
    this.setState({isTicked});
    this.alert.current?._show();
  };
  private ok = () => {
    this.isSure = true;
    void LocalStorage.save(SHOW_CLOSE_PLATFORM_KEY, this.state.isTicked ? '1' : '0').catch(() => {});
  };
  /** A tap beside the card says no as well. */
  private closed = () => this.after(0, () => this.done(this.isSure));

  render() {
    const {isTicked} = this.state;
    return (
      <CommonAlertModal
        ref={this.alert}
        contentText="关闭后配送发单时将不再显示, 确认关闭吗？"
        isClickEmptyHide
        okCallback={this.ok}
        closeCallBack={this.closed}
      >
        <View style={[s.aCenter, s.mt_8]}>
          <Choice text="不再提醒" on={isTicked} onPress={() => this.setState({isTicked: !isTicked})} />
        </View>
      </CommonAlertModal>
    );
  }
}
