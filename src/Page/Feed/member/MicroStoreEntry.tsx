import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {linkValue} from '../../../util';
import {app_to_share_nk_store_url, PushToNKCustomer} from '../../../webProjects';
import {MicroStoreFloatButton} from './MicroStoreFloatButton';

/** Leads to a member's shop for customers; there is nothing to see of it while the member has none. */
export class MicroStoreEntry extends Living<{member_id?: string}, {shopId: string}> {
  state = {shopId: ''};

  async componentDidMount() {
    const {member_id} = this.props;
    if (!member_id) return;
    const {ok, data} = await this.latest('shop', ask('seller_new_get_nk_shop_id', {member_id}, {waits: true}));
    if (ok) this.setState({shopId: String(data?.shop_id ?? '')});
  }

  private open = () =>
    void PushToNKCustomer({
      goPath: `${app_to_share_nk_store_url}?ways=self&shop_k=${linkValue(this.state.shopId)}`,
    });

  render() {
    return Number(this.state.shopId) > 0 ? <MicroStoreFloatButton callback={this.open} /> : null;
  }
}
