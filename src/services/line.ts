import {ask} from '../api/ask';
import {codePushVersion} from '../host/settings';

/** Whether the servers can be reached; nothing is told if not. */
export const isLineUp = async (): Promise<boolean> =>
  !(await ask('index_get_system_msg', {code_push_version: codePushVersion})).silent;
