/*
 * Loads the florists of the organisation, lets the editor change their rates and saves the changed
 * ones one by one. The editor holds the typed text; this page reads it through a ref to know of
 * unsaved work, and receives it as an array when the member saves. Florists and rates are paired
 * by position from the list drawn last, so both must keep the same order.
 */
import {createRef} from 'react';
import {ask} from '../../../../api/ask';
import {EmptyDataView, emptyType} from '../../../../Component/EmptyDataView';
import {RecordPage} from '../../../../Component/RecordPage';
import {toast} from '../../../../host/toast';
import type {AcademyPage} from '../../../../model/academy';
import {PushToPage} from '../../../../navigation';
import {changeTwoDecimal_f, recordsIn} from '../../../../util';
import type {OrgTeacher} from '../api';
import {TeacherDivideRateEditor} from './TeacherDivideRateEditor';

/** How lesson income is divided between the organisation and its florists. */
export default class ZurIvOrgCourseCommissionPage extends RecordPage<object, AcademyPage<OrgTeacher>> {
  protected title = '课程分成设置';
  /**
   * The editor brings a ScrollView of its own.
   */
  protected scrolls = false;
  private editor = createRef<TeacherDivideRateEditor>();
  protected load = () => ask('hy_org_recruit_org_teacher_list', {page: 1, page_size: 200});

  /**
   * The ref is null while loading or when there are no florists, which counts as no work from the
   * editor.
   */
  protected holdsWork(): boolean {
    return super.holdsWork() || !!this.editor.current?.holdsWork();
  }

  /** One florist after the other; what is not new is not sent. */
  private save = async (florists: OrgTeacher[], rates: string[]) => {
    if (!this.canSave()) return;
    // An emptied field is no agreement on 0 percent.
    const open = florists.find(({divide_rate}, at) => divide_rate && !rates[at]);
    if (open) return toast(`请输入${open.real_name || open.teacher_name || ''}的分成比例`);
    // Each write is awaited before the next begins, so the first failure stops the rest. With
    // three changed rates and a failure at the second, the first stays saved and the third is not
    // sent.
    for (const [at, {teacher_id = '', divide_rate}] of florists.entries()) {
      const rate = changeTwoDecimal_f(rates[at]);
      // A florist who never had a rate and still has none is equal on both sides and is skipped.
      if (rate === changeTwoDecimal_f(divide_rate)) continue;
      const {ok} = await this.write({
        path: 'hy_org_recruit_set_divide_rate',
        params: {teacher_id, divide_rate: rate},
        cover: '保存中...',
        fails: '保存失败',
        reload: this.reload,
      });
      if (!ok) return;
    }
    toast('保存成功');
  };

  protected draw({data}: AcademyPage<OrgTeacher>) {
    const florists = recordsIn(data);
    if (!florists.length)
      return (
        <EmptyDataView
          type={emptyType.ENROLLMENT}
          promptText="当前暂无花艺师"
          btnText="邀请花艺师"
          callback={() => PushToPage('HuaYInviteTeacherPage', {callback: () => void this.reload()})}
        />
      );
    // The key joins the florists' ids, so another set or order mounts a new editor. Without it the
    // old rates would stand beside the wrong names, as they are matched by position.
    return (
      <TeacherDivideRateEditor
        ref={this.editor}
        key={florists.map(({teacher_id}) => teacher_id).join()}
        teacherList={florists}
        callback={rates => void this.save(florists, rates)}
        onTyped={() => this.forceUpdate()}
      />
    );
  }
}
