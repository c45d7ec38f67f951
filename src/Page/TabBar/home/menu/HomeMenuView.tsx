import {StyleSheet, View} from 'react-native';
import {Living} from '../../../../Component/Living';
import {EventName_AppReviewVersionListener} from '../../../../host/events';
import {NativeApi} from '../../../../host/NativeApi';
import {AdvType} from '../../../../services/adverts';
import {bgc_w, isIOS, radius} from '../../../../style';
import {isOn} from '../../../../util';
import type {SectionProps} from '../records';
import {MenuGrid} from './MenuGrid';
import {isShop, menuFor} from './menuTables';

interface Props extends SectionProps {
  /** Icon rows on one page. */
  rowNum?: number;
  hideMargin?: boolean;
}

/** The icon menu near the top of the homes. */
export class HomeMenuView extends Living<Props, {isReview: boolean}> {
  state = {isReview: false};

  componentDidMount() {
    NativeApi.getIOSSHState(isReview => this.setState({isReview}));
    if (isIOS())
      this.listen(EventName_AppReviewVersionListener, ({is_view}: {is_view?: string}) =>
        this.setState({isReview: isOn(is_view)}),
      );
  }
  shouldComponentUpdate({home}: Props, {isReview}: {isReview: boolean}) {
    return isReview !== this.state.isReview || home.app_func_data !== this.props.home.app_func_data;
  }

  render() {
    const {home, userType, rowNum = 2, hideMargin} = this.props;
    const entries = menuFor(userType, home.app_func_data, this.state.isReview);
    if (!entries.length) return null;
    return (
      <View style={[styles.panel, isShop(userType) && {paddingTop: 5}, !hideMargin && styles.apart]}>
        <MenuGrid
          entries={entries}
          slot={AdvType.home_menu}
          userType={userType}
          rowNum={rowNum}
          iconRadius={isShop(userType) ? 12 : 0}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panel: {...bgc_w, ...radius, paddingBottom: 10, overflow: 'hidden', alignSelf: 'flex-start'},
  apart: {marginLeft: 10, marginTop: 10},
});
