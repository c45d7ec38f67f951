import {type Answer, ask} from '../../../api/ask';
import type {WriteTo} from '../../../Component/screen/Writer';
import {toast} from '../../../host/toast';
import {added} from '../../../services/proof';
import {type Flag, isOn} from '../../../util';
import {deleteQuestion} from './deleteQuestion';
import type {SubAccountRecord} from './records';

/**
 * The newest record of an employee's login. It goes back as a whole, and without its id it would become a new login. The
 * phone number is compared with what is typed, so it is a text whatever the server sends.
 */
export async function readAccount(account_id: Flag | undefined): Promise<Answer<SubAccountRecord>> {
  const answer = await ask('sub_account_user_info', {account_id});
  if (!answer.ok) return answer;
  const {account_phone, ...account} = answer.data;
  return {...answer, data: {...account, account_id: String(account_id), account_phone: String(account_phone ?? '')}};
}

const sentOf = (account: SubAccountRecord) => ({...account, is_app: '1', team_id: account.team_id ?? ''});
/** Every change of an employee's login is the owner's, who proves it with the pay password. */
const proven = {
  password: {field: 'pay_password', warning: '请输入交易密码进行身份验证'},
  cover: true,
  fails: '保存失败',
};

export const saving = (account: SubAccountRecord): WriteTo<'sub_account_user_edit' | 'sub_account_user_add'> =>
  account.account_id
    ? {...proven, path: 'sub_account_user_edit', params: sentOf(account)}
    : {
        ...proven,
        path: 'sub_account_user_add',
        ...added(sentOf(account), {
          list: () => ask('sub_account_user_list', {page: 1, limit: 100}),
          rows: ({list}) => list,
          id: row => row.account_id,
          is: row => row.real_name === account.real_name,
        }),
      };

/** What can be done with an employee's login. */
export const accountActions = {
  remove: ({account_id, real_name}: SubAccountRecord): WriteTo<'sub_account_user_del'> => ({
    path: 'sub_account_user_del',
    about: real_name,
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
      // The whole record is sent, so the newest one is read first: otherwise changes of others, above all of rights,
      // would be undone.
      params: async () => {
        const {ok, data, msg} = await readAccount(account_id);
        if (ok) return sentOf({...data, status});
        toast(msg || '账号信息获取失败');
      },
      says: () => (isOn(status) ? '已启用' : '已停用'),
    };
  },
};
