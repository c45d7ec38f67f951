import {ask} from '../../../api/ask';
import type {PathName, SentTo} from '../../../api/contract';
import type {WriteTo} from '../../../Component/screen/Writer';
import {toast} from '../../../host/toast';
import {listArrival, shows} from '../../../services/Arrival';
import {isOn} from '../../../util';
import {deleteQuestion} from './deleteQuestion';
import type {SubAccountRecord} from './records';

/** Shows in the list of employees, also when its answer got lost. */
function listed<P extends PathName>(write: WriteTo<P> & {params: SentTo<P>}): WriteTo<P> {
  const arrival = listArrival('sub_account_user_list', {page: 1, limit: 100});
  return {...write, params: () => arrival.send(write.params), made: arrival.made};
}

const sentOf = (account: SubAccountRecord) => ({...account, is_app: '1', team_id: account.team_id ?? ''});
/** Every change of an employee's login is the owner's, who proves it with the pay password. */
export const saving = (account: SubAccountRecord) =>
  listed<'sub_account_user_edit' | 'sub_account_user_add'>({
    path: account.account_id ? 'sub_account_user_edit' : 'sub_account_user_add',
    params: sentOf(account),
    password: {field: 'pay_password', warning: '请输入交易密码进行身份验证'},
    cover: true,
    fails: '保存失败',
  });

/** What can be done with an employee's login. */
export const accountActions = {
  remove: ({account_id, real_name}: SubAccountRecord) =>
    listed<'sub_account_user_del'>({
      path: 'sub_account_user_del',
      params: {account_id},
      question: deleteQuestion(real_name),
      says: '删除成功',
      fails: '删除失败',
    }),
  turn(account: SubAccountRecord) {
    const {account_id} = account;
    const status = isOn(account.status) ? '0' : '1';
    return {
      ...saving(account),
      // All of it is sent: what somebody else has changed since must not come back, rights least of all.
      params: async () => {
        const {ok, data, msg} = await ask('sub_account_user_info', {account_id});
        if (ok) return sentOf({...data, status});
        toast(msg || '账号信息获取失败');
      },
      made: shows('sub_account_user_info', {account_id}, now => String(now.status) === status),
      says: () => (isOn(status) ? '已启用' : '已停用'),
    };
  },
};
