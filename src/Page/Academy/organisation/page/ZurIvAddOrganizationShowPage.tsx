/*
 * Lets an organisation search for and pick further classes or florists to show on its page. The
 * route's type decides which set of exhibits the picker works with, and the searched word is held
 * in state and handed down together with the organisation's id. When the picker reports back, the
 * page passes that on to whoever opened it through the route's callback.
 */
import {Text, View} from 'react-native';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {SearchBar} from '../../../../Component/SearchBar';
import {hy_org_id} from '../../../../globals';
import * as s from '../../../../style';
import type {OrganisationRoutes} from '../routes';
import {florists, OrganizationInfoType, recruits} from './exhibits';
import {ShowcasePicker} from './ShowcasePicker';

const hint = [s.fs_12, s.c_9, {paddingHorizontal: 16, paddingVertical: 8}];

/** The organisation chooses which of its classes or florists its page shows too. */
export default class ZurIvAddOrganizationShowPage extends Page<
  OrganisationRoutes['ZurIvAddOrganizationShowPage'],
  {keyword: string}
> {
  state = {keyword: ''};
  private find = (keyword: string) => this.setState({keyword});
  private added = () => this.call('callback');

  render() {
    const {org_id = hy_org_id, type = OrganizationInfoType.StudentInfo} = this.params;
    // Number() makes a type given as the string "1" count as classes, like the number 1. A value
    // other than 1 leads to the florists.
    const ofClasses = Number(type) === OrganizationInfoType.StudentInfo;
    const rest = {org_id, keyword: this.state.keyword, callback: this.added};
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={ofClasses ? '添加招生展示' : '添加花艺师展示'} />
        <SearchBar placeholder={ofClasses ? '请搜索' : '请搜索花艺师'} onFind={this.find} containerStyle={s.bgc_w} />
        <Text style={hint}>
          {ofClasses ? '已为你自动筛选审核通过、尚未对外展示的招生' : '已为你自动筛选尚未对外展示的花艺师'}
        </Text>
        {ofClasses ? (
          <ShowcasePicker exhibits={recruits} none="请选择要展示的招生信息" {...rest} />
        ) : (
          <ShowcasePicker exhibits={florists} none="请选择要展示的花艺师" {...rest} />
        )}
      </View>
    );
  }
}
