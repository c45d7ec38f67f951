import {Living} from '../Component/Living';
import {store} from '../store';

/** A part of the root that works for one member at a time: it begins anew with each login and ends with each logout. */
export abstract class WhileLoggedIn<S = object> extends Living<object, S> {
  private working = '';

  protected abstract begin(): void;
  protected abstract end(): void;

  componentDidMount() {
    this.atEnd(store.subscribe(this.follow));
    this.atEnd(() => this.working && this.end());
    this.follow();
  }

  private follow = () => {
    const {loginState, memberInfo} = store.getState().user;
    // The shop belongs to the key: when the member has just opened one, the work begins again with its orders.
    const {member_id, account_id = '', store_id = ''} = memberInfo;
    const now = loginState && member_id ? `${member_id} ${account_id} ${store_id}` : '';
    if (now === this.working) return;
    const before = this.working;
    this.working = now;
    if (before) this.end();
    if (now) this.begin();
  };
}
