import {addListener, EventName_LoginStatusListener} from '../../host/events';
import {loadingToast} from '../../host/toast';

/** Covers the app until an answer is here, or until its asker has left: then it never comes. */
export function behindHud<T>(answer: Promise<T>): Promise<T> {
  const close = loadingToast();
  const end = () => {
    login.remove();
    close();
  };
  const login = addListener(EventName_LoginStatusListener, end);
  return answer.finally(end);
}
