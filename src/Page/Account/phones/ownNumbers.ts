import {ask} from '../../../api/ask';
import {textsIn} from '../../../util';

/** For `write`: the member's numbers, as the platform has them, tell whether a change without an answer was made. */
export const numbersShow = (isMade: (login: string, spare: string[], first: string) => boolean) => async () => {
  const {ok, data} = await ask('store_store_info');
  const {member_mobile = '', default_mobile = '', backup_mobiles} = data?.member_info ?? {};
  return ok ? isMade(member_mobile, textsIn(backup_mobiles), default_mobile) : undefined;
};
