import {addListener, EventName_LoginStatusListener} from '../host/events';
import {loadingToast} from '../host/toast';

/**
 * Does something that asks the servers, and runs `end` when it is over. That is so after a login change too: an answer to
 * a question from before is never delivered.
 */
export async function whileAsking<T>(work: () => Promise<T>, end: () => void): Promise<T> {
  let over = false;
  const finish = () => {
    if (over) return;
    over = true;
    login.remove();
    end();
  };
  const login = addListener(EventName_LoginStatusListener, finish);
  try {
    return await work();
  } finally {
    finish();
  }
}

/** Covers the app until an answer is here. */
export const behindHud = <T>(answer: Promise<T>): Promise<T> => whileAsking(() => answer, loadingToast());
