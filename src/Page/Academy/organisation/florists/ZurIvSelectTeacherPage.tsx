/*
 * Lets the member tick one florist from a searchable list and gives the id and name back to the
 * page that asked. The choice is kept as a text id in state, apart from the rows, so it outlives a
 * search or a reload. Florists already used elsewhere in the class are shown as ticked but can't
 * be pressed into the choice. The confirm button appears only while the last answer had rows.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {EmptyDataView, emptyType} from '../../../../Component/EmptyDataView';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import type {PagedList} from '../../../../Component/PagedList';
import {SearchBar} from '../../../../Component/SearchBar';
import {toast} from '../../../../host/toast';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {SwipeRefreshList} from '../../SwipeRefreshList';
import type {OrgTeacher} from '../api';
import type {OrganisationRoutes} from '../routes';
import {OrgTeacherCard} from './OrgTeacherCard';

interface State {
  keyword: string;
  hasRows: boolean;
  chosen: string;
}

/** Picks one of the organisation's florists. */
export default class ZurIvSelectTeacherPage extends Page<OrganisationRoutes['ZurIvSelectTeacherPage'], State> {
  /**
   * The florist chosen before this page opened, or empty text for none. It must stand before state
   * and taken, as both read it while the fields are set up: with teacherIds 3, 5, 8 and selectId
   * 5, taken holds '3' and '8', and 5 starts ticked.
   */
  private held = String(this.params.selectId ?? '');
  state: State = {keyword: '', hasRows: false, chosen: this.held};
  private list = createRef<PagedList<OrgTeacher>>();
  /** The other florists of the class, who can't be chosen twice. */
  private taken = (Array.isArray(this.params.teacherIds) ? this.params.teacherIds : [])
    .map(String)
    .filter(id => id && id !== this.held);

  private find = (keyword: string) => this.setState({keyword});
  private invite = () => PushToPage('HuaYInviteTeacherPage', {callback: () => void this.list.current?.reload()});
  private confirmChoice = () => {
    const {chosen} = this.state;
    // An unchanged choice closes the page without giving anything, and works even when that
    // florist is not among the loaded rows.
    if (chosen && chosen === this.held) return this.close();
    // The florist who was ticked may not be in the list any more, after a search.
    const florist = this.list.current?.loader.rows.find(({teacher_id}) => String(teacher_id) === chosen);
    // Only a florist found in the rows can be given, because the name comes from there; state
    // holds no more than the id.
    if (florist) this.finish({give: [{teacher_id: florist.teacher_id, teacher_name: florist.teacher_name}]});
    else toast('请选择花艺师');
  };

  /**
   * A taken florist gets the mark, a note that also dims the card, and a press that just explains.
   * Ids are compared as text, since they may come as numbers.
   */
  private draw = (florist: OrgTeacher, {isSelect}: {isSelect: boolean}) => {
    const isTaken = this.taken.includes(String(florist.teacher_id));
    return (
      <OrgTeacherCard
        data={florist}
        isSelect={isSelect || isTaken}
        note={isTaken ? '已选择' : ''}
        onPress={() => (isTaken ? toast('该花艺师已选择') : this.setState({chosen: String(florist.teacher_id)}))}
      />
    );
  };

  render() {
    const {keyword, hasRows, chosen} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="选择花艺师" />
        <View style={s.bgc_w}>
          <SearchBar placeholder="请输入花艺师昵称" onFind={this.find} />
        </View>
        <SwipeRefreshList
          ref={this.list}
          isLive
          url="hy_org_recruit_org_teacher_list"
          params={{keyword}}
          keyOf={({teacher_id}) => teacher_id}
          rowState={({teacher_id}) => ({isSelect: String(teacher_id) === chosen})}
          renderRow={this.draw}
          onAnswer={({rows}) => this.setState({hasRows: rows.length > 0})}
          empty={
            <EmptyDataView
              type={emptyType.ENROLLMENT}
              promptText="当前暂无花艺师"
              btnText="邀请花艺师"
              callback={this.invite}
            />
          }
        />
        {hasRows && <BottomActionBar data={[{name: '确定', callback: this.confirmChoice}]} />}
      </View>
    );
  }
}
