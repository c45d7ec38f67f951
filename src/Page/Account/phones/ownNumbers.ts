import {ask} from '../../../api/ask';
import {textsIn} from '../../../util';

interface Numbers {
  /** To log in with. */
  member_mobile?: string;
  backup_mobiles?: string[];
  default_mobile?: string;
}

/** For `write`: the member's numbers, as the platform has them, tell whether a change without an answer was made. */
export const numbersShow = (isMade: (login: string, spare: string[], first: string) => boolean) => async () => {
  const {ok, data} = await ask<{member_info?: Numbers}>('store_store_info');
  const {member_mobile = '', default_mobile = '', backup_mobiles} = data?.member_info ?? {};
  return ok ? isMade(member_mobile, textsIn(backup_mobiles), default_mobile) : undefined;
};
