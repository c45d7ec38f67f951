import {StyleSheet, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {EventName_AppReviewVersionListener} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {AdvType} from '../../../services/adverts';
import {bgc_w, isIOS, SCREEN_WIDTH} from '../../../style';
import {isOn} from '../../../util';
import {MenuGrid} from '../home/menu/MenuGrid';
import {listOf, type MenuEntry} from '../home/records';
import {LegacyReviewMenu} from './legacyDefaults';
import {plainLink} from './records';

const ICON = (SCREEN_WIDTH - 112) / 5;

interface Props {
  /** None: no menu at all; an empty list: the built-in one. */
  list?: MenuEntry[];
  background: string;
}

/** The icons of the legacy home; their pictures bring the names. */
export class LegacyHomeMenuView extends Living<Props, {isReview: boolean}> {
  state = {isReview: false};

  componentDidMount() {
    NativeApi.getIOSSHState(isReview => this.setState({isReview}));
    if (isIOS())
      this.listen(EventName_AppReviewVersionListener, ({is_view}: {is_view?: string}) => {
        if (isOn(is_view)) this.setState({isReview: true});
      });
  }
  shouldComponentUpdate({list, background}: Props, {isReview}: {isReview: boolean}) {
    return isReview !== this.state.isReview || list !== this.props.list || background !== this.props.background;
  }

  render() {
    const {list, background} = this.props;
    if (!list) return null;
    const own = listOf(list);
    return (
      <View style={{backgroundColor: background}}>
        <View style={styles.grid}>
          <MenuGrid
            entries={(this.state.isReview || !own.length ? LegacyReviewMenu : own).map(entry => ({
              ...entry,
              url: plainLink(entry.url),
            }))}
            slot={AdvType.older_home_menu}
            isHideLabel
            width={SCREEN_WIDTH - 10}
            iconWidth={ICON}
            iconHeight={(0.85 * ICON) / 0.7352941176470589}
          />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  grid: {...bgc_w, borderTopLeftRadius: 15, borderTopRightRadius: 15, paddingHorizontal: 5, paddingBottom: 15},
});
