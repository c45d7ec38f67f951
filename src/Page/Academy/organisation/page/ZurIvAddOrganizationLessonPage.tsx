/*
 * Lets an organisation pick further lessons for its page, single ones on one tab and collections
 * on the other. Each tab is a `ShowcasePicker` that keeps its own list and ticks, while the page
 * holds the tab index and the one keyword they share. A search sets that keyword, and turning to a
 * tab reloads its picker. Additions are passed on to the page's own `callback` parameter.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {SearchBar} from '../../../../Component/SearchBar';
import {TabPages} from '../../../../Component/TabPages';
import {Tabs} from '../../../../Component/Tabs';
import {hy_org_id} from '../../../../globals';
import type {HyLessonItem} from '../../../../model/academy';
import * as s from '../../../../style';
import type {OrganisationRoutes} from '../routes';
import {collections, singleLessons} from './exhibits';
import {ShowcasePicker} from './ShowcasePicker';

const titles = ['单节课程', '合集课程'];

/** The organisation chooses which lessons its page shows too. */
export default class ZurIvAddOrganizationLessonPage extends Page<
  OrganisationRoutes['ZurIvAddOrganizationLessonPage'],
  {index: number; keyword: string}
> {
  state = {index: 0, keyword: ''};
  private find = (keyword: string) => this.setState({keyword});
  /**
   * One ref for each title, so the index that names a tab also finds its picker.
   */
  private lists = titles.map(() => createRef<ShowcasePicker<HyLessonItem>>());
  /**
   * The ref exists for both indexes, but its `current` is null until that picker is mounted, and
   * then nothing is reloaded.
   */
  private turn = (index: number) => {
    this.setState({index});
    this.lists[index]!.current?.reload();
  };

  /**
   * Index 0 draws single lessons and 1 collections. The user's own organisation stands in where
   * the route gives no `org_id`.
   */
  private drawTab = (index: number) => (
    <ShowcasePicker
      ref={this.lists[index]}
      exhibits={index ? collections : singleLessons}
      org_id={this.params.org_id ?? hy_org_id}
      keyword={this.state.keyword}
      none="请选择要展示的课程"
      callback={() => this.call('callback')}
    />
  );

  render() {
    const {index, keyword} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="添加课程展示" />
        <TabPages
          titles={titles}
          index={index}
          onChange={this.turn}
          renderPage={this.drawTab}
          turn={keyword}
          bar={
            <View style={s.bgc_w}>
              <Tabs isEven tabs={titles} index={index} onChange={this.turn} />
              <SearchBar placeholder="请搜索课程和花艺师昵称" onFind={this.find} />
              <Text style={[s.fs_12, s.c_9, {paddingHorizontal: 16, paddingBottom: 8}]}>
                已为你自动筛选审核通过、已上架的在授课程
              </Text>
            </View>
          }
        />
      </View>
    );
  }
}
