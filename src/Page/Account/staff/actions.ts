import type {PathName, SentTo} from '../../../api/contract';
import type {WriteTo} from '../../../Component/screen/Writer';
import {listArrival} from '../../../services/Arrival';
import {isOn} from '../../../util';
import {deleteQuestion} from './deleteQuestion';
import type {SubAccountRecord} from './records';

/** Shows in the list of employees, also when its answer got lost. */
function listed<P extends PathName>(write: WriteTo<P> & {params: SentTo<P>}): WriteTo<P> {
  const arrival = listArrival('sub_account_user_list', {page: 1, limit: 100});
  return {...write, params: () => arrival.send(write.params), made: arrival.made};
}

/** Every change of an employee's login is the owner's, who proves it with the pay password. */
export const saving = (account: SubAccountRecord) =>
  listed<'sub_account_user_edit' | 'sub_account_user_add'>({
    path: account.account_id ? 'sub_account_user_edit' : 'sub_account_user_add',
    params: {...account, is_app: '1', team_id: account.team_id ?? ''},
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
  turn: (account: SubAccountRecord) => ({
    ...saving({...account, status: isOn(account.status) ? '0' : '1'}),
    says: () => (isOn(account.status) ? '已停用' : '已启用'),
  }),
};
