import {NKDefautAvatar} from '../../../../host/images';
import {TEXT_NK} from '../../../../model/names';
import {useStore} from '../../../../store';
import {keyValueNotNull} from '../../../../util';
import {PushToNKStore} from '../../../../webProjects';

/** The member's own web store, as the homes show it. */
export const useMicroStore = () => {
  const isLogin = useStore(({user}) => user.loginState);
  const record = useStore(({zqData}) => zqData.NkStoreInfo);
  const isKnown = isLogin && keyValueNotNull(record);
  return {
    isLogin,
    isKnown,
    store: record,
    name: isLogin ? record.shop_name || (isKnown ? `开通${TEXT_NK}` : TEXT_NK) : '登录后查看',
    logo: isLogin && record.shop_logo ? {uri: record.shop_logo} : NKDefautAvatar,
    /** Opens a page of the store, its first one without a path. */
    open: (goPath = '') => void PushToNKStore({goPath}),
  };
};
