import {Component, createRef} from 'react';
import {PromptConfirmModal} from '../../../Component/PromptConfirmModal';
import {NativeApi} from '../../../host/NativeApi';
import {getPushPermission} from '../../../services/phone';

/** Whoever follows somebody may want to hear of him: offers the phone's notifications where they are off. */
export class FollowPrompt extends Component {
  private prompt = createRef<PromptConfirmModal>();

  offer = async (): Promise<void> => {
    if (await getPushPermission()) return;
    this.prompt.current?._show('开启通知，花店动态随时知！', () => NativeApi.gotoSystemSetting());
  };

  render() {
    return <PromptConfirmModal ref={this.prompt} okText="去设置" isShowTopIcon isShowBottomClose isHideCancelBottom />;
  }
}
