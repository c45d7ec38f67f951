/*
 * An undisplayed web page is mounted once the member's chat login has been fetched, and is taken
 * away at logout. `AppIsLogin` is a plain global that React does not watch, so every change has to
 * end in `redraw`.
 */
import {Suspense} from 'react';
import {View} from 'react-native';
import {ask} from '../../api/ask';
import {Living} from '../../Component/Living';
import {AppIsLogin, setNK_IM_Info} from '../../globals';
import {EventName_LoginStatusListener} from '../../host/events';
import {whenBackOnline} from '../../host/network';
import {codePushVersion, saas_unread_count} from '../../host/settings';
import {WebViewType} from '../../model/webPage';
import {screenOf} from '../../navigation';
import {linkValue} from '../../util';

const page = `${saas_unread_count}?v=${linkValue(codePushVersion)}`;

/** Runs the micro-store's chat page out of sight while a member is logged in, because it reports new messages. */
export class HiddenImWebView extends Living<object, {turn: number}> {
  /**
   * While this is 0 nothing has been fetched, and `render` leaves the page out even for a member
   * who is logged in.
   */
  state = {turn: 0};

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, () => {
      if (AppIsLogin) return void this.fetchLogin();
      setNK_IM_Info({});
      this.redraw();
    });
    // After a start without a line the customers' messages come with the line.
    this.atEnd(whenBackOnline(() => void this.fetchLogin()));
    void this.fetchLogin();
  }
  /**
   * Renders of the parent are ignored, so they don't disturb the running page.
   */
  shouldComponentUpdate(_: object, {turn}: {turn: number}) {
    return turn !== this.state.turn;
  }
  private redraw = () => this.setState(({turn}) => ({turn: turn + 1}));

  /**
   * The login data is stored before the redraw, so that a page mounted by it finds them in place.
   * A failed request changes nothing; the next login event or return of the line asks again.
   */
  private async fetchLogin() {
    if (!AppIsLogin) return;
    const {ok, data} = await this.latest('login', ask('index_new_get_nk_im_sig'));
    if (!ok) return;
    setNK_IM_Info(data ?? {});
    this.redraw();
  }

  render() {
    const WebPage = screenOf('WebViewPage');
    return (
      <View style={{display: 'none'}}>
        {AppIsLogin && !!this.state.turn && WebPage && (
          <Suspense fallback={null}>
            <WebPage url={page} type={WebViewType.Type_HideAll} />
          </Suspense>
        )}
      </View>
    );
  }
}
