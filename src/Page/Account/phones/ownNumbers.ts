import {ask} from '../../../api/ask';
import {textsIn} from '../../../util';

/** For `write`: the member's numbers, as the platform has them, tell whether one was changed whose code can't be used again. */
export const numbersShow = (isMade: (login: string, spare: string[]) => boolean) => async () => {
  const {ok, data} = await ask('store_store_info');
  const {member_mobile = '', backup_mobiles} = data?.member_info ?? {};
  return ok ? isMade(member_mobile, textsIn(backup_mobiles)) : undefined;
};
