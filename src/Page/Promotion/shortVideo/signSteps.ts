import {short_video_contract_url} from '../../../host/settings';
import {AuthType, hasDone} from '../../../model/qualification';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import {isOn} from '../../../util';
import type {ShortVideoSignState} from './records';

export interface SignStep {
  name: string;
  /** What the tip says of it, and its buttons. */
  action: string;
  done: string;
  open: string;
  isDone: (state: ShortVideoSignState) => boolean;
  go: (callback: () => void) => void;
}

/** What a shop does before it can sign up, in this order. */
export const signSteps: SignStep[] = [
  {
    name: '实名认证',
    action: '认证',
    done: '已完成',
    open: '去认证',
    isDone: state => !!hasDone(state, AuthType.IDCard),
    go: callback => PushToPage('V1AuthenticationPage', {status_type: '0', callback}),
  },
  {
    name: '营业执照认证',
    action: '认证',
    done: '已完成',
    open: '去认证',
    isDone: state => !!hasDone(state, AuthType.License),
    go: callback => PushToPage('V1AuthenticationPage', {status_type: '1', callback}),
  },
  {
    name: '签署协议',
    action: '签署',
    done: '已签署',
    open: '立即签署',
    isDone: ({is_sign_xy}) => isOn(is_sign_xy),
    go: callback =>
      PushToPage('WebViewPage', {url: short_video_contract_url, type: WebViewType.Type_ShowStatusBar, callback}),
  },
];
/** The first step before this one that is not done. */
export const missingBefore = (step: SignStep | undefined, state: ShortVideoSignState) =>
  signSteps.slice(0, step && signSteps.indexOf(step)).find(({isDone}) => !isDone(state));
