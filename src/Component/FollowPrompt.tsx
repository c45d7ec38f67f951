import {Component, createRef} from 'react';
import {NativeApi} from '../host/NativeApi';
import {getPushPermission} from '../services/phone';
import {PromptConfirmModal} from './PromptConfirmModal';

/** Whoever follows somebody may want to hear of him: offers the phone's notifications where they are off. */
export class FollowPrompt extends Component<{text: string}> {
  private prompt = createRef<PromptConfirmModal>();

  offer = async (): Promise<void> => {
    if (await getPushPermission()) return;
    this.prompt.current?._show(this.props.text, () => NativeApi.gotoSystemSetting());
  };

  render() {
    return <PromptConfirmModal ref={this.prompt} okText="去设置" isShowTopIcon isShowBottomClose isHideCancelBottom />;
  }
}
