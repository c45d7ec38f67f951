/*
 * Lists the reports a member has made in three tabs, each a paged list with its own status filter.
 * The position in `tabs` ties everything together: title, loader and page are found by the same
 * index. The only state kept here is the index of the chosen tab; rows and paging are left to
 * `PagedList`.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {showPictures} from '../../Component/ImagePagerModal';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {PagedList} from '../../Component/PagedList';
import {PlaceholderImage} from '../../Component/PlaceholderImage';
import {TabPages} from '../../Component/TabPages';
import {Touch} from '../../Component/Touch';
import * as s from '../../style';
import {isOff, isOn, splice} from '../../util';
import type {ReportRecord} from './api';
import type {SupportRoutes} from './routes';

/**
 * Title and the `status` sent to the server; the empty one goes with the tab for all reports.
 */
const tabs = [
  ['全部', ''],
  ['处理中', '0'],
  ['已完成', '1'],
] as const;
const titles = tabs.map(([title]) => title);

/** What the member has reported, and whether the platform has dealt with it. */
export default class ComplaintRecordPage extends Page<SupportRoutes['ComplaintRecordPage'], {index: number}> {
  state = {index: 0};

  /**
   * One loader per tab, made once, so a list gets the same function at each render. `drawPage(1)`
   * takes `loads[1]`, which asks with status '0'.
   */
  private loads = tabs.map(
    ([, status]) =>
      (page: number, size: number) =>
        ask('report_get_item_report_list', {page, size, status}),
  );

  /**
   * A status that is neither on nor off gets no label, since the `false` left by `&&` draws
   * nothing.
   */
  private drawReport = ({cate_name, add_time, status, content, images}: ReportRecord) => {
    // The viewer gets this whole array and the index of the tapped thumbnail, so both must keep
    // the same order. A report without pictures has no row for them.
    const pictures = splice(images).map(url => ({url}));
    return (
      <View style={styles.card}>
        <View style={[s.flexRow, s.aCenter, s.between]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>{cate_name}</Text>
          <Text style={[s.fs_13, isOn(status) ? s.c_9 : this.theme.c_t]}>
            {isOn(status) ? '已完成' : isOff(status) && '处理中'}
          </Text>
        </View>
        <Text style={[s.fs_14, s.c_6, {lineHeight: 21}]}>{content}</Text>
        {pictures.length > 0 && (
          <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
            {pictures.map(({url}, at) => (
              <Touch
                key={at}
                role="imagebutton"
                label={`查看第${at + 1}张图片`}
                onPress={() => showPictures(pictures, at)}
              >
                <PlaceholderImage url={url} style={styles.picture} />
              </Touch>
            ))}
          </View>
        )}
        <Text style={[s.fs_12, s.c_6]}>{add_time}</Text>
      </View>
    );
  };

  private drawPage = (index: number) => (
    <PagedList
      isLive
      silent
      noMoreTitle="我是有底线的~"
      load={this.loads[index]}
      keyOf={({id}: ReportRecord) => id}
      renderRow={this.drawReport}
      contentStyle={s.p_12}
    />
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="举报记录" lineColor="transparent" />
        <TabPages
          lazy
          titles={titles}
          index={this.state.index}
          onChange={index => this.setState({index})}
          textColor={s.color3}
          renderPage={this.drawPage}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, padding: 12, gap: 8, marginBottom: 10},
  picture: {width: 64, height: 64, borderRadius: 6},
});
