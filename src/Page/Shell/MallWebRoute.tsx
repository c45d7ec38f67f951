import {ActivityIndicator, View} from 'react-native';
import Page from '../../Component/Page';
import type {RouteParams} from '../../navigation';
import * as s from '../../style';
import {openMallPage} from '../../webProjects/mallRoutes';

/** A screen of the mall that exists on the web only: the web page takes its place. */
export default class MallWebRoute extends Page<RouteParams> {
  async componentDidMount() {
    await openMallPage(this.props.route?.name ?? '', this.params, true);
    // The web page did not take this screen's place: it opened elsewhere or could not be opened.
    this.close();
  }

  render() {
    return (
      <View style={[s.flex1, s.bgc_w, s.center]}>
        <ActivityIndicator color={s.color9} />
      </View>
    );
  }
}
