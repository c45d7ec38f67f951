import {ask} from '../../../api/ask';
import {AppLoginInfo} from '../../../globals';
import {textsIn} from '../../../util';

/** For `write`: the member's numbers, as the platform has them, tell whether one was changed whose code can't be used again. */
export const numbersShow = (isMade: (login: string, spare: string[]) => boolean) => async () => {
  const {ok, data} = await ask('store_store_info', {store_id: AppLoginInfo?.store_id ?? ''});
  const {member_mobile = '', backup_mobiles} = data?.member_info ?? {};
  return ok ? isMade(member_mobile, textsIn(backup_mobiles)) : undefined;
};
