import {ActivityIndicator, View} from 'react-native';
import Page from '../../Component/Page';
import type {RouteParams} from '../../navigation';
import {bgc_w, center, color9, flex1} from '../../style';
import {openMallPage} from '../../webProjects/mallRoutes';

/** A screen of the mall that exists on the web only: the web page takes its place. */
export default class MallWebRoute extends Page<RouteParams> {
  async componentDidMount() {
    await openMallPage(this.props.route?.name ?? '', this.params, true);
    // Still here: the page opened elsewhere, or could not open.
    this.close();
  }

  render() {
    return (
      <View style={[flex1, bgc_w, center]}>
        <ActivityIndicator color={color9} />
      </View>
    );
  }
}
