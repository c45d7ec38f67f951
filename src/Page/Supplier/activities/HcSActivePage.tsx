/*
 * Shows the activities that the server returns as cards and opens the goods screen of the one
 * pressed. The list component gets its records through `load` and draws them with `drawRow`. The
 * ref to that list goes into the callback handed to the goods screen, so a change made there can
 * have the list read again here.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {HcsActivity} from './records';

/** The platform's activities that goods can be entered in. */
export default class HcSActivePage extends Page {
  private list = createRef<PagedList<HcsActivity>>();
  /**
   * The request carries no page number, so one answer stands for the whole list. That is why
   * `endsWith` below says true whatever came.
   */
  private load = () => ask('hcs_activeManager_activeList');

  private drawRow = (activity: HcsActivity) => {
    const {active_id, theme_id, title, about, image} = activity;
    // The ref is looked up when the callback runs, not when the row is drawn, and nothing happens
    // if the list is gone by then.
    const open = () =>
      PushToPage('HcSActivityGoodsPage', {active_id, theme_id, callback: () => void this.list.current?.readAgain()});
    return (
      <Touch onPress={open} style={styles.card}>
        <PlaceholderImage url={image} style={styles.picture} />
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={1} style={[s.fs_16, s.fw_m, s.c_3]}>
            {title}
          </Text>
          <Text numberOfLines={3} style={[s.fs_13, s.c_6, {lineHeight: 18}]}>
            {about}
          </Text>
        </View>
      </Touch>
    );
  };

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="活动报名" />
        <PagedList
          ref={this.list}
          load={this.load}
          endsWith={() => true}
          keyOf={({active_id}) => active_id}
          renderRow={this.drawRow}
          emptyText="暂无活动"
          noMoreTitle="我是有底线的~"
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.card, ...s.flexRow, gap: 12, marginHorizontal: 12, marginTop: 12},
  picture: {width: 92, height: 92, borderRadius: 8},
});
