import {ask} from '../../../api/ask';
import {textsIn} from '../../../util';

interface Numbers {
  /** To log in with. */
  member_mobile?: string;
  backup_mobiles?: string[];
  default_mobile?: string;
}

/** The member's numbers as the platform has them: they tell whether a change without an answer was made. */
export class OwnNumbers {
  login = '';
  first = '';
  spare: string[] = [];

  read = async (): Promise<boolean> => {
    const {ok, data} = await ask<{member_info?: Numbers}>('store_store_info');
    const {member_mobile = '', default_mobile = '', backup_mobiles} = data?.member_info ?? {};
    Object.assign(this, {login: member_mobile, first: default_mobile, spare: textsIn(backup_mobiles)});
    return ok;
  };
}
