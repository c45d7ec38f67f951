/*
 * Lists the organisation's florists, and lets a member with the right to edit invite more or
 * remove several at once. The Selection object holds the edit mode and the ticked rows outside of
 * state, so its onChange has to force a new drawing. Removing goes through a question, and through
 * a second one if the server says that the florists still teach. After a removal the list is
 * loaded again and the selection ended.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {EmptyDataView, emptyType} from '../../../../Component/EmptyDataView';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import type {PagedList} from '../../../../Component/PagedList';
import {SearchBar} from '../../../../Component/SearchBar';
import {type Mark, Selection, SelectionBar} from '../../../../Component/Selection';
import {haveLimit, PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {SwipeRefreshList} from '../../SwipeRefreshList';
import type {OrgTeacher} from '../api';
import {OrgTeacherCard} from './OrgTeacherCard';

/** They still teach in classes to come: the organisation is asked once more. */
const TEACHES = 'teaches';

interface State {
  keyword: string;
  hasRows: boolean;
}

/** The florists who teach for the organisation. */
export default class ZurIvTeacherManagerPage extends Page<object, State> {
  /**
   * hasRows follows the latest answer of the list and hides the edit and invite buttons while
   * there is nothing to show.
   */
  state: State = {keyword: '', hasRows: false};
  private list = createRef<PagedList<OrgTeacher>>();
  private selection = new Selection<OrgTeacher>({
    idOf: ({teacher_id}) => teacher_id,
    onChange: () => this.forceUpdate(),
  });
  /**
   * Asked anew at each drawing, so the buttons follow the right as it stands then.
   */
  private mayEdit = () => haveLimit('hy_org_teacher');

  private find = (keyword: string) => this.setState({keyword});
  private invite = () => PushToPage('HuaYInviteTeacherPage', {callback: () => void this.list.current?.reload()});
  private edit = () => (this.selection.isChoosing ? this.selection.end() : this.selection.start());

  /**
   * The first call has no teaching text: it asks the general question and leaves is_sure
   * undefined. When the answer is TEACHES, the method calls itself with the server's message,
   * which becomes the new question and makes is_sure 1. Saying no to either question must not lead
   * to that second call, which hangs on the status alone.
   */
  private remove = async (florists: OrgTeacher[], teaching = ''): Promise<void> => {
    const {status, msg} = await this.write({
      path: 'hy_org_recruit_del_teacher',
      params: {teacher_ids: florists.map(({teacher_id}) => teacher_id).join(), is_sure: teaching ? 1 : undefined},
      question: {title: '', text: teaching || '移出机构需再次邀请才能加入哦\n请确认是否移出机构', ok: '确认'},
      says: '移出成功',
      reload: () => this.list.current?.reload(),
      done: () => this.selection.end(),
      // True tells write that the refusal is dealt with here. TEACHES is left out on purpose of
      // tellWhy, since the line after write answers it with the second question.
      refused: answer => {
        if (answer.status !== TEACHES) void this.tellWhy(answer.msg || '操作失败');
        return true;
      },
    });
    if (status === TEACHES) await this.remove(florists, msg);
  };
  /** Lessons that a florist has made for the organisation are passed on first. */
  private tellWhy = async (text: string) => {
    if (await this.confirm({title: '', text, ok: '去转出', cancel: '我知道了'})) PushToPage('ZurIvLessonManagerPage');
  };

  /**
   * While nothing is being chosen both props are undefined, so the card shows no mark and a press
   * opens the florist's own page. In edit mode the same press toggles the row.
   */
  private draw = (florist: OrgTeacher, {isChoosing, isSelect}: Mark) => (
    <OrgTeacherCard
      data={florist}
      isSelect={isChoosing ? isSelect : undefined}
      onPress={isChoosing ? () => this.selection.toggle(florist) : undefined}
    />
  );

  render() {
    const {keyword, hasRows} = this.state;
    const {isChoosing} = this.selection;
    const mayEdit = this.mayEdit();
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="花艺师管理"
          showRightTouch={hasRows && mayEdit}
          rightText={isChoosing ? '取消' : '编辑'}
          rightAction={this.edit}
        />
        <View style={s.bgc_w}>
          <SearchBar placeholder="请搜索花艺师昵称" onFind={this.find} />
        </View>
        <SwipeRefreshList
          ref={this.list}
          isLive
          url="hy_org_recruit_org_teacher_list"
          params={{keyword}}
          selection={this.selection}
          keyOf={({teacher_id}) => teacher_id}
          renderRow={this.draw}
          onAnswer={({rows}) => this.setState({hasRows: rows.length > 0})}
          empty={
            <EmptyDataView
              type={emptyType.ENROLLMENT}
              promptText="当前暂无花艺师"
              btnText="邀请花艺师"
              hideBtn={!mayEdit}
              callback={this.invite}
            />
          }
        />
        {hasRows && mayEdit && !isChoosing && <BottomActionBar data={[{name: '邀请花艺师', callback: this.invite}]} />}
        <SelectionBar
          selection={this.selection}
          action="移出机构"
          none="请选择花艺师"
          onAction={rows => void this.remove(rows)}
        />
      </View>
    );
  }
}
