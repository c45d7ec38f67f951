import {HyHttpClient} from '../api/HyHttpClient';
import {HyIsSH, HyShToken, setHyShToken} from '../globals';
import {NativeApi} from '../host/NativeApi';
import {store} from '../store';
import {updateIsReview} from '../store/zqData';

/**
 * Whether an app store reviews the app: asked of the host at the start, told by it later, and kept in the store alone. The
 * reviewers see the academy without a login, by a token of their own.
 */
export async function readReview(): Promise<boolean> {
  const inReview = await new Promise<boolean>(resolve => NativeApi.getIOSSHState(resolve));
  if (inReview && !HyIsSH) store.dispatch(updateIsReview(true));
  if (HyIsSH && !HyShToken)
    void HyHttpClient.post<{token?: string}>('hy_login_login_test').then(
      ({data}) => setHyShToken(data?.token ?? ''),
      () => {},
    );
  return HyIsSH;
}
