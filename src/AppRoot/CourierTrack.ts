import {hasShop} from '../globals';
import {EventName_OnResumeListener} from '../host/events';
import {TranceManager} from '../services/courierTrack';
import {WhileLoggedIn} from './WhileLoggedIn';

const AFTER_LOGIN = 10;

/** Keeps the track of a member who delivers orders in step with login and resume. */
export class CourierTrack extends WhileLoggedIn {
  private cancelFirst = () => {};

  componentDidMount() {
    this.listen(EventName_OnResumeListener, () => {
      if (hasShop()) void TranceManager.checkWaitDeliverySelf();
    });
  }
  protected begin() {
    this.cancelFirst = this.after(AFTER_LOGIN, TranceManager.checkWaitDeliverySelf);
  }
  protected end() {
    this.cancelFirst();
    void TranceManager.stopTraceCollection();
  }
  render() {
    return null;
  }
}
