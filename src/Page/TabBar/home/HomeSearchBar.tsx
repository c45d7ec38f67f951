import {StyleSheet, Text} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../../api/ask';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import type {RootState} from '../../../store';
import {c_9, c_w, flex1, fs_14} from '../../../style';
import {listOf} from './records';

interface SearchKeyword {
  adv_title?: string;
}
interface State {
  data: SearchKeyword[];
  alpha: number;
}
type Props = ReturnType<typeof fromStore>;
const fromStore = ({zqData}: RootState) => ({userType: zqData.userType});

const HINT = '找花店/买花材/学花艺';
const usual: SearchKeyword[] = [{adv_title: '找花店'}, {adv_title: '买花材'}, {adv_title: '学花艺'}];
const CACHE_SECONDS = 300;

/** What others search for, one after another; a tap searches for it. */
class HomeSearchBarView extends Living<Props, State> {
  state: State = {data: usual, alpha: 1};

  async componentDidMount() {
    const {ok, data} = await this.latest(
      'keywords',
      ask<SearchKeyword[]>('ad_get_search_adv', {}, {cacheFor: CACHE_SECONDS, forAnybody: true}),
    );
    const words = listOf(ok ? data : []).filter(({adv_title}) => adv_title);
    if (words.length) this.setState({data: words});
  }

  /** The header of a teacher's home is dark at its top, and light once the page is scrolled. */
  _setNaviAlpha = (alpha: number) => {
    if (this.props.userType === 'HYTEACHER' && alpha > 0.5 !== this.state.alpha > 0.5) this.setState({alpha});
  };

  private search = ({adv_title = ''}: SearchKeyword) =>
    PushToPage('Selectkeywords', {toSearch: this.state.data === usual ? HINT : adv_title});

  render() {
    const {data, alpha} = this.state;
    const isLight = this.props.userType === 'HYTEACHER' && alpha > 0.5;
    return (
      <BannerSwiper
        autoplay
        horizontal={false}
        showsPagination={false}
        scrollEnabled={false}
        containerStyle={styles.bar}
      >
        {data.map((keyword, index) => (
          <Touch
            key={index}
            role="search"
            label={`搜索：${keyword.adv_title ?? ''}`}
            onPress={() => this.search(keyword)}
            style={flex1}
          >
            <Text numberOfLines={1} style={[fs_14, isLight ? c_w : c_9, styles.line]}>
              {keyword.adv_title}
            </Text>
          </Touch>
        ))}
      </BannerSwiper>
    );
  }
}
export const HomeSearchBar = connect(fromStore, null, null, {forwardRef: true})(HomeSearchBarView);
export type HomeSearchBar = HomeSearchBarView;

const styles = StyleSheet.create({
  bar: {height: 34, flex: 1},
  line: {lineHeight: 34},
});
