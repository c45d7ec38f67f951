import {addListener, EventName_LoginStatusListener} from '../host/events';
import {loadingToast} from '../host/toast';

/**
 * Runs `work`, which asks the servers, and `end` when it is over. `end` also runs at a login change, for then the answer that
 * `work` waits for is never delivered.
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
