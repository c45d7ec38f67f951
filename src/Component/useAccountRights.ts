import {haveLimit, mayOpen} from '../navigation';
import {useStore} from '../store';

const rights = {haveLimit, mayOpen};
/** What the account may do, asked again when another one logs in. */
export function useAccountRights() {
  useStore(({zqData}) => zqData.subAccountLimit);
  return rights;
}
