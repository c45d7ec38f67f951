import {createRef} from 'react';
import {Living} from '../../../Component/Living';
import {AppIsLogin, loginKey, ZQTabBarIndex} from '../../../globals';
import {EventName_AppDataRefreshListener} from '../../../host/events';
import {getRoutesLength} from '../../../navigation';
import {hasReadRules, isShowReceiveOrderRule} from '../modals/GrabRulesNotice';
import {
  askSelectedStore,
  isLossSilent,
  isSelectedStore,
  SelectedStoreLostModal,
} from '../modals/SelectedStoreLostModal';

const MAIN_TAB = 1;
/** Asked about once in the life of the app. */
const asked = new Set<string>();

interface Props {
  isChildPage: boolean;
  /** The shop is a selected store again. */
  onBack: () => void;
}

/** Looks once for each member whether the platform has taken the selected-store standing away. */
export class SelectedStoreWatch extends Living<Props> {
  private modal = createRef<SelectedStoreLostModal>();

  componentDidMount() {
    if (this.props.isChildPage) return;
    this.listen(EventName_AppDataRefreshListener, ({index}) => index === MAIN_TAB && void this.look());
  }

  private look = async () => {
    const member = loginKey();
    // Not together with the rules of the pool: then it waits for the next visit.
    if (!AppIsLogin || asked.has(member) || !(await hasReadRules()) || isShowReceiveOrderRule) return;
    asked.add(member);
    const {ok, data} = await this.latest('record', askSelectedStore());
    if (!ok || !data?.remove_time || isSelectedStore(data) || (await isLossSilent())) return;
    if (ZQTabBarIndex.current === MAIN_TAB && getRoutesLength() === 1) this.modal.current?._show(data);
  };

  render() {
    const {isChildPage, onBack} = this.props;
    return <SelectedStoreLostModal ref={this.modal} callback={onBack} tabIndex={isChildPage ? undefined : MAIN_TAB} />;
  }
}
