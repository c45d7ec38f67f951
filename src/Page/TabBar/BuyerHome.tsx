/*
 * Decides between the ordinary tabs and a web page that fills the screen. For a buyer it asks for
 * the page's address once mounted, or when the member becomes a buyer, and shows a loading view
 * meanwhile. A reload event can bring an address too, even after the search failed, and then
 * replaces the tabs.
 */
import {type ReactNode, Suspense} from 'react';
import {View} from 'react-native';
import {Living} from '../../Component/Living';
import {LoadStateView} from '../../Component/LoadStateView';
import {EventName_NKCustomer_WebReload_Listener} from '../../host/events';
import {WebViewType} from '../../model/webPage';
import {screenOf} from '../../navigation';
import * as s from '../../style';
import {getNkCustomerHtml} from '../../webProjects';

interface Props {
  isBuyer: boolean;
  /** The ordinary tabs. */
  children: ReactNode;
}

interface State {
  webUrl: string;
  isLooking: boolean;
}

/** Buyers see the micro-store's customer pages over the whole screen, and the tabs only while these cannot be reached. */
export class BuyerHome extends Living<Props, State> {
  state: State = {webUrl: '', isLooking: true};

  componentDidMount() {
    this.listen(EventName_NKCustomer_WebReload_Listener, this.take);
    void this.find();
  }
  componentDidUpdate({isBuyer}: Props) {
    if (isBuyer !== this.props.isBuyer) void this.find();
  }

  private take = ({url}: {url?: string}) => {
    // An empty or unchanged address is ignored, so the page is not rendered again for nothing.
    if (url && url !== this.state.webUrl) this.setState({webUrl: url});
  };
  private async find() {
    // A known address is kept, so becoming a buyer again does not ask anew.
    if (!this.props.isBuyer || this.state.webUrl) return;
    this.take(await this.latest('page', getNkCustomerHtml()));
    this.setState({isLooking: false});
  }

  render() {
    const {webUrl, isLooking} = this.state;
    const WebPage = screenOf('WebViewPage');
    if (!this.props.isBuyer || !WebPage) return this.props.children;
    if (!webUrl) return isLooking ? <LoadStateView isLoading /> : this.props.children;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <Suspense fallback={null}>
          <WebPage url={webUrl} goPath="/pages/home/index" type={WebViewType.Type_HideAll} />
        </Suspense>
      </View>
    );
  }
}
