/*
 * Shows the training organisations as cards under a search bar. A keyword goes into state, from
 * there into the list's params, and only then is the list told to refresh through its ref.
 */
import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {Gradient} from '../../../../Component/Gradient';
import Page from '../../../../Component/Page';
import type {PagedList} from '../../../../Component/PagedList';
import * as s from '../../../../style';
import {NameSearchBar} from '../../NameSearchBar';
import {SwipeRefreshList} from '../../SwipeRefreshList';
import type {OrgRow} from '../api';
import {HyOrgCard} from './HyOrgCard';

/**
 * Kept outside the class, so that each drawing passes the same function to the list.
 */
const drawRow = (org: OrgRow) => <HyOrgCard data={org} />;

/** All training organisations, to find by name. */
export default class ZurIvOrganizationListPage extends Page<object, {keyword: string}> {
  state = {keyword: ''};
  private list = createRef<PagedList<OrgRow>>();
  /**
   * The refresh waits for the callback of setState, when the list has been drawn with the new
   * keyword. Called right after setState, it could still ask with the old one.
   */
  private search = (keyword: string) => this.setState({keyword}, () => this.list.current?.refresh());

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <Gradient angle={135} colors={this.theme.colors} style={styles.head}>
          <NameSearchBar placeholder="请输入培训机构名称" callbackKeyword={this.search} />
        </Gradient>
        <SwipeRefreshList
          ref={this.list}
          url="hy_org_org_list"
          params={{keyword: this.state.keyword}}
          keyOf={({org_id}) => org_id}
          renderRow={drawRow}
          emptyText="没有找到相关培训机构"
          contentStyle={{paddingBottom: 16}}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({head: {paddingTop: s.StatusBarHeight, alignItems: 'stretch'}});
