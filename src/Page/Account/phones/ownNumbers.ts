import {ask} from '../../../api/ask';
import {AppLoginInfo} from '../../../globals';
import {textsIn} from '../../../util';

/**
 * For `write`: the platform's record of the member's numbers tells whether a change was made. The SMS code can't be
 * sent twice.
 */
export const numbersShow = (isMade: (login: string, spare: string[]) => boolean) => async () => {
  const {ok, data} = await ask('store_store_info', {store_id: AppLoginInfo?.store_id ?? ''});
  const {member_mobile = '', backup_mobiles} = data?.member_info ?? {};
  return ok ? isMade(member_mobile, textsIn(backup_mobiles)) : undefined;
};
