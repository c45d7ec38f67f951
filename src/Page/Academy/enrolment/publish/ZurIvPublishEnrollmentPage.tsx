/*
 * Loads, edits and submits one class announcement, new or existing. The whole form lives in
 * this.record as a Publication; the drawing methods read it and write partial changes back through
 * record.edit. While the announcement awaits its audit, waysOf withholds the ways to edit and foot
 * withholds the submit button. Publishing runs in a fixed order: local checks, then the member's
 * right to publish, then the pictures and the form's data. The screen may switch the member to an
 * organisation on the way, and it remembers this in isSwitched so as to switch back when it ends.
 */
import {X} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {type Answer, ask, known} from '../../../../api/ask';
import {AreaPickerModal} from '../../../../Component/AreaPickerModal';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {Chips} from '../../../../Component/Chips';
import {DateTimePickerModal} from '../../../../Component/DateTimePickerModal';
import {ChoiceRow, CountedText, FieldView, FormCard, FormRow, TextRow} from '../../../../Component/forms';
import {NavBar} from '../../../../Component/NavBar';
import {NoticeStrip} from '../../../../Component/NoticeStrip';
import {RecordPage} from '../../../../Component/RecordPage';
import {Touch} from '../../../../Component/Touch';
import {AppIsLogin, isHyOrg} from '../../../../globals';
import {toast} from '../../../../host/toast';
import {academyArea} from '../../../../model/area';
import {AuditStatus, RecruitForm, RecruitIntro, RecruitType} from '../../../../model/enrolment';
import {ToolType} from '../../../../model/pickedMedia';
import {HyIdentityType} from '../../../../model/userType';
import {PushToPage} from '../../../../navigation';
import {changeIdentity} from '../../../../services/member';
import {added} from '../../../../services/proof';
import * as s from '../../../../style';
import {formatTimeByTimeStamp, isOff, verifyInput} from '../../../../util';
import {CropTile, MediaTiles} from '../../media/MediaTiles';
import {sendMedia} from '../../media/media';
import {SupportLine} from '../../SupportLine';
import {becomeOrganisation, mayPublish} from '../publishing';
import type {EnrolmentRoutes} from '../routes';
import {
  blankPublication,
  isLessonDay,
  likelyTime,
  notesTemplate,
  type Publication,
  publicationOf,
  RecruitTimeType,
  type Teacher,
  timeFault,
  timeNames,
  withTimes,
} from './form';
import {AddWords, HyCatalogRows} from './HyCatalogRows';

const {RECRUIT_START, APPLY_START} = RecruitTimeType;
const MOST_PICTURES = 9;
/**
 * A time of 0 stands for one not chosen yet and gives empty text, so the row shows its placeholder
 * instead of a date in 1970.
 */
const timeText = (seconds: number) => (seconds ? formatTimeByTimeStamp(seconds).replace(/\./g, '-') : '');

type Params = EnrolmentRoutes['ZurIvPublishEnrollmentPage'];

/** Where an organisation announces a class, or changes one that it has announced. */
export default class ZurIvPublishEnrollmentPage extends RecordPage<Params, Publication> {
  protected title = '发布招生';
  private area = createRef<AreaPickerModal>();
  /** The opener or this form has made the florist act as an organisation, which ends with this screen. */
  private isSwitched = this.params.isBackIdentity === false || isOff(this.params.isBackIdentity);

  /**
   * A new class needs no request and starts from a blank form. An existing one is converted from
   * the server's fields to the form's, with an empty object standing in for absent data; a failed
   * answer is passed on as it is.
   */
  protected load = async (): Promise<Answer<Publication>> => {
    const {recruit_id} = this.params;
    if (!recruit_id) return known(blankPublication());
    const answer = await ask('hy_org_recruit_recruit_dateil', {recruit_id});
    return answer.ok ? {...answer, data: publicationOf(answer.data ?? {})} : answer;
  };

  componentDidMount() {
    // Both conditions are read when the screen ends, not now, because _canEnrollment may set
    // isSwitched later and the member may have logged out by then.
    this.atEnd(() => {
      if (this.isSwitched && AppIsLogin) void changeIdentity(HyIdentityType.HY_FLOWER_TEACHER);
    });
    // Checked at the start, so that nobody fills in the long form for nothing.
    this.after(0.3, () => this.beginsWith(this._canEnrollment));
  }

  /** Whether the member may publish; whoever may not learns why. */
  _canEnrollment = async (): Promise<boolean> => {
    // Has to be read before becomeOrganisation, which can change the identity that isHyOrg
    // reports.
    const wasOrganisation = isHyOrg;
    if (!(await becomeOrganisation(this))) return false;
    // Once set, the flag must stay set. This method runs again on publishing, when the member
    // already is an organisation; a plain assignment would then clear it and the old identity
    // would not be restored.
    this.isSwitched ||= !wasOrganisation;
    // The strict comparison lets through nothing but true; any other result of mayPublish counts
    // as a refusal.
    return (await mayPublish(this)) === true;
  };

  // Rows that open a choice

  private _selectDate = async (type: RecruitTimeType) => {
    // The assertion relies on the rows that lead here being drawn from a loaded form.
    const form = this.record.value!;
    const {times} = form;
    // The end of the class is asked for after the start of applications and the start of the
    // class; the other times can be chosen in any order.
    if (type === RecruitTimeType.RECRUIT_END) {
      if (!times[APPLY_START]) return toast('请选择开始报名时间');
      if (!times[RECRUIT_START]) return toast('请选择开课时间');
    }
    const date = await this.dialog(DateTimePickerModal, {
      title: '请选择时间',
      defaultDate: likelyTime(type, times),
      minDate: new Date(2020, 0, 1),
    });
    if (!date) return;
    // Date works in milliseconds and the form in whole seconds: 1700000000500 becomes 1700000000.
    // The copy lets the new time be tested together with the others before the form is touched.
    const next = {...times, [type]: Math.floor(date.getTime() / 1000)};
    // A time that clashes with the others is dropped with a message, and the form keeps its former
    // value.
    const fault = timeFault(type, next);
    if (fault) return toast(fault);
    const changed = withTimes(form, next);
    this.record.edit(changed);
    // Compares the arrays by identity, so withTimes has to return the very same lessons array when
    // it moves none of them. A needless copy there would announce a change that didn't happen.
    if (changed.lessons !== form.lessons) toast('上课日期已随开课时间调整');
  };
  private _selectCityArea = () =>
    this.area.current?.show({callback: (...levels) => this.record.edit(academyArea(...levels))});

  private chooseTeacher = (at: number) => {
    const {teachers} = this.record.value!;
    // The first place belongs to the main teacher and must be filled before any other. _submitData
    // relies on this place, as it sends the first chosen teacher as the main one.
    if (at > 0 && !teachers[0]) return toast('请先选择主讲老师');
    PushToPage('ZurIvSelectTeacherPage', {
      selectId: teachers[at]?.teacher_id,
      teacherIds: teachers.map(teacher => teacher?.teacher_id ?? ''),
      // Keeps the id and name alone and replaces just the place that was pressed. Going through
      // changeTeachers matters: with A and B chosen, replacing B by C also clears B from the
      // lessons B was to teach, while A's lessons stay as they are.
      callback: ({teacher_id, teacher_name}: Teacher) =>
        this.changeTeachers(teachers.map((one, other) => (other === at ? {teacher_id, teacher_name} : one))),
    });
  };
  private addTeacher = () => {
    const {teachers} = this.record.value!;
    // Permits one empty place beyond the main teacher's. A new form with one empty place may grow
    // to two, but then no third is added until both are filled.
    if (teachers.length > 1 && teachers.includes(undefined)) return toast('请选择老师后再添加');
    this.record.edit({teachers: [...teachers, undefined]});
  };
  /** Changes the teachers. Lessons of a florist who was taken out stay, without a teacher. */
  private changeTeachers = (teachers: Publication['teachers']) => {
    // Skips empty places and compares ids as text, since they may be numbers or strings. A lesson
    // that has no teacher finds no match and simply stays without one.
    const isHere = (teacher?: Teacher) =>
      teachers.some(one => one && String(one.teacher_id) === String(teacher?.teacher_id));
    const lessons = this.record.value!.lessons.map(lesson =>
      isHere(lesson.teacher) ? lesson : {...lesson, teacher: undefined},
    );
    // Both go into one edit, so the form never holds a lesson whose teacher is missing from the
    // list.
    this.record.edit({teachers, lessons});
  };

  private useTemplate = async () => {
    // The template replaces whatever notes were typed, not just empty ones, so it is shown in full
    // and must be accepted first.
    if (await this.confirm({title: '参考模板', text: notesTemplate, align: 'left', ok: '使用模板'}))
      this.record.edit({notes: notesTemplate});
  };

  // Sending

  private check = (form: Publication) => {
    // Each entry is a condition, the message for when it fails, and the name of the field it
    // concerns. Those names must match the field props given in the drawing methods, such as
    // 'price' or the time rows' `time${type}`; rename them together.
    const {times, teachers, lessons} = form;
    // Decides which half of the introduction is required: at least one picture, or a text that
    // isn't blank. The other half may be empty.
    const isPictures = form.descType === RecruitIntro.IMAGE;
    // Some rules depend on other fields. A paid class needs a price above 0, so an empty price
    // fails, while a free one skips the test. Area and address count for offline classes alone. A
    // lesson may lack a title only if it has neither day nor teacher; such an empty card is left
    // out on sending.
    return this.checks([
      [form.title.trim(), '请输入招生标题', 'title'],
      [form.type !== RecruitType.PAID || Number(form.price) > 0, '请输入招生价格', 'price'],
      ...timeNames.map(([type, name]) => [times[type], `请选择${name}`, `time${type}`] as const),
      ...timeNames.map(([type]) => [!timeFault(type, times), timeFault(type, times), `time${type}`] as const),
      [teachers[0], '请选择主讲老师', 'teacher'],
      [
        lessons.every(({value, lession_time, teacher}) => value.trim() || !(lession_time || teacher)),
        '请输入课程标题',
        'lessons',
      ],
      [
        lessons.every(({lession_time}) => !lession_time || isLessonDay(lession_time, times)),
        '课程时间必须在开课时间内',
        'lessons',
      ],
      [form.form !== RecruitForm.OFFLINE || form.areaInfo, '请选择所在省市区', 'area'],
      [form.form !== RecruitForm.OFFLINE || form.address.trim(), '请输入详细地址', 'address'],
      [form.cover, '请上传招生封面', 'cover'],
      [!isPictures || form.descImgs.length, '请上传课程简介图片', 'desc'],
      [isPictures || form.desc.trim(), '请输入课程描述', 'desc'],
    ]);
  };

  _submitData = async (form: Publication): Promise<void> => {
    const {times, teachers, lessons} = form;
    // Empty places are dropped. As check has made sure that the first place is filled, chosen[0]
    // is still the main teacher, who is sent both alone and at the head of teacher_ids.
    const chosen = teachers.filter(teacher => !!teacher);
    const isOffline = form.form === RecruitForm.OFFLINE;
    const {recruit_id} = this.params;
    // Trimmed once and used twice, for the request and for recognising the new class in the list
    // below. The two must be identical or the comparison by title would fail.
    const recruit_title = form.title.trim();
    // A function rather than an object, so that the pictures are uploaded when the request's data
    // is asked for. Fields that the form hides but still holds are neutralised here: a free class
    // sends the price '0', and an online one sends zero ids and an empty address. Lessons without
    // a title are filtered out; for the rest value becomes name and the teacher shrinks to an id.
    const params = async () => {
      // If sendMedia yields nothing, the && below passes that on in place of the data, so no
      // announcement is assembled without its pictures. A text introduction skips the upload and
      // sends an empty list of names.
      const pictures = form.descType === RecruitIntro.IMAGE ? await sendMedia(form.descImgs) : {names: []};
      return (
        pictures && {
          recruit_id,
          recruit_title,
          recruit_type: form.type,
          recruit_price: form.type === RecruitType.PAID ? form.price : '0',
          recruit_num: form.places,
          recruit_form: form.form,
          apply_start_time: times[APPLY_START],
          apply_end_time: times[RecruitTimeType.APPLY_END],
          recruit_start_time: times[RECRUIT_START],
          recruit_end_time: times[RecruitTimeType.RECRUIT_END],
          recruit_phone: form.phone,
          province_id: isOffline ? form.provinceId : 0,
          city_id: isOffline ? form.cityId : 0,
          area_id: isOffline ? form.areaId : 0,
          area_info: isOffline ? form.areaInfo : '',
          address: isOffline ? form.address.trim() : '',
          recruit_img: form.cover?.dir_path ?? '',
          recruit_long_img: form.wide?.dir_path ?? '',
          recruit_desc_type: form.descType,
          recruit_desc: form.desc,
          recruit_desc_imgs: pictures.names.join(),
          apply_desc: form.notes,
          main_teacher_id: chosen[0]?.teacher_id ?? '',
          teacher_ids: chosen.map(({teacher_id}) => teacher_id).join(),
          recruit_lession: lessons
            .filter(({value}) => value.trim())
            .map(({value, teacher, ...lesson}) => ({
              ...lesson,
              name: value.trim(),
              teacher_id: teacher?.teacher_id ?? '',
            })),
        }
      );
    };
    await this.write({
      path: 'hy_org_recruit_submit_recruit',
      ...(recruit_id
        ? {params}
        : added(params, {
            // A new class has no id yet, so added receives the means to find it: the first 200
            // classes of the organisation, matched by title. An existing class is already named by
            // its recruit_id and does without this.
            list: () => ask('hy_org_recruit_org_recruit_list', {page: 1, page_size: 200}),
            rows: ({data}) => data,
            id: recruit => recruit.recruit_id,
            is: recruit => recruit.recruit_title === recruit_title,
          })),
      cover: '提交中...',
      fails: '提交失败',
      // Prefers the server's own message; an empty one falls back to the fixed text.
      done: ({msg}) => this.finish({message: msg || '提交成功'}),
    });
  };

  private publish = async (form: Publication) => {
    // Faults in the form are reported before the member's right is checked, which can take a while
    // and may change identity.
    if (!this.canSave() || !this.check(form)) return;
    // The right is checked again although the screen did so at its start, because the form stays
    // usable whatever that first check answered.
    if (await this._canEnrollment()) await this._submitData(form);
  };

  protected head(form: Publication | null) {
    // The form is null until it has loaded, hence the optional access. The strip appears both
    // while waiting and after a failed audit, but only waiting locks the form; a failed one can be
    // corrected and sent again.
    const isNoted = form?.audit_status === AuditStatus.WAIT || form?.audit_status === AuditStatus.FAIL;
    return (
      <>
        <NavBar title={this.title} />
        {isNoted && <NoticeStrip text={form.refusal} />}
      </>
    );
  }

  /** What is being reviewed is only there to be read. */
  private isLocked = ({audit_status}: Publication) => audit_status === AuditStatus.WAIT;

  protected foot(form: Publication) {
    // Without the bar, publish can't be reached from a locked form.
    if (this.isLocked(form)) return null;
    return (
      <>
        <SupportLine text="提交后系统将在1个工作日内进行审核。" />
        <BottomActionBar data={[{name: '提交审核', callback: () => void this.publish(form)}]} />
      </>
    );
  }

  /** How the form can be changed; not at all while it is being reviewed. */
  private waysOf(form: Publication) {
    const isLocked = this.isLocked(form);
    const edit = isLocked ? undefined : this.record.edit;
    // For a locked form edit is undefined, so choose returns undefined too and the row gets no
    // onPress. Otherwise it wraps the action and discards its result, which may be a promise.
    return {isLocked, edit, choose: (action: () => unknown) => edit && (() => void action())};
  }

  protected draw(form: Publication) {
    // The area picker is mounted along with the sections because _selectCityArea opens it through
    // the ref; without it the press would do nothing.
    return (
      <>
        {this.basics(form)}
        {this.times(form)}
        {this.teachers(form)}
        {this.place(form)}
        {this.covers(form)}
        {this.catalog(form)}
        {this.introduction(form)}
        {this.notes(form)}
        <AreaPickerModal ref={this.area} isShowAll="0" />
      </>
    );
  }

  private basics(form: Publication) {
    const {isLocked, edit} = this.waysOf(form);
    // Switching to free only hides the price row. The typed price stays in the form and is back
    // when the member returns to paid; _submitData sends '0' in the meantime.
    const isPaid = form.type === RecruitType.PAID;
    return (
      <FormCard>
        <TextRow
          label="招生标题"
          required
          field="title"
          maxLength={30}
          editable={!isLocked}
          value={form.title}
          onChange={title => edit?.({title})}
        />
        <FormRow label="招生类型" required>
          <Chips
            options={[
              {value: RecruitType.FREE, label: '免费'},
              {value: RecruitType.PAID, label: '收费'},
            ]}
            value={form.type}
            onChange={type => edit?.({type})}
          />
        </FormRow>
        {isPaid && (
          <TextRow
            label="招生价格"
            required
            field="price"
            kind="price"
            maxLength={8}
            editable={!isLocked}
            value={form.price}
            onChange={price => edit?.({price})}
            right="元"
          />
        )}
        <TextRow
          label="招生名额"
          kind="positiveInteger"
          placeholder="不填则不限名额"
          maxLength={5}
          editable={!isLocked}
          value={form.places}
          onChange={places => edit?.({places})}
          right="人"
        />
      </FormCard>
    );
  }

  private times(form: Publication) {
    // Rows come from timeNames, the same table that check goes through, so a time added there is
    // both shown and required.
    const {choose} = this.waysOf(form);
    return (
      <FormCard>
        {timeNames.map(([type, name]) => (
          <ChoiceRow
            key={type}
            label={name}
            labelWidth={104}
            required
            field={`time${type}`}
            placeholder="请选择"
            value={timeText(form.times[type])}
            onPress={choose(() => this._selectDate(type))}
          />
        ))}
      </FormCard>
    );
  }

  private teachers(form: Publication) {
    // The main teacher's row has no delete button and can only be replaced. Deleting another goes
    // through changeTeachers, so that lessons lose that teacher as well.
    const {edit, choose} = this.waysOf(form);
    return (
      <FieldView field="teacher">
        <FormCard>
          {form.teachers.map((teacher, at) => (
            <ChoiceRow
              key={at}
              label={at ? `其他授课老师${at}` : '主讲老师'}
              labelWidth={104}
              required={!at}
              placeholder="请选择"
              value={teacher?.teacher_name}
              onPress={choose(() => this.chooseTeacher(at))}
              right={
                edit &&
                at > 0 && (
                  <Touch
                    label={`删除其他授课老师${at}`}
                    hitSlop={8}
                    onPress={() => this.changeTeachers(form.teachers.filter((_, other) => other !== at))}
                    style={[s.center, {width: 32, height: 40}]}
                  >
                    <X size={16} color={s.color9} />
                  </Touch>
                )
              }
            />
          ))}
          {edit && (
            <Touch label="添加老师" onPress={this.addTeacher} style={[s.center, {height: 46}]}>
              <AddWords text="添加" />
            </Touch>
          )}
        </FormCard>
      </FieldView>
    );
  }

  private place(form: Publication) {
    const {isLocked, edit, choose} = this.waysOf(form);
    // Area and address are hidden for online classes but not cleared, so switching back brings
    // them up again.
    const isOffline = form.form === RecruitForm.OFFLINE;
    return (
      <FormCard>
        <FormRow label="开课形式" required>
          <Chips
            options={[
              {value: RecruitForm.OFFLINE, label: '线下开课'},
              {value: RecruitForm.ONLINE, label: '线上开课'},
            ]}
            value={form.form}
            onChange={next => edit?.({form: next})}
          />
        </FormRow>
        {isOffline && (
          <ChoiceRow
            label="所在省市区"
            required
            field="area"
            placeholder="请选择"
            value={form.areaInfo}
            onPress={choose(this._selectCityArea)}
          />
        )}
        {isOffline && (
          <TextRow
            label="详细地址"
            required
            field="address"
            maxLength={50}
            editable={!isLocked}
            value={form.address}
            onChange={address => edit?.({address})}
          />
        )}
        <TextRow
          label="咨询电话"
          kind="phone"
          placeholder="学员可以拨打，选填"
          maxLength={13}
          editable={!isLocked}
          value={form.phone}
          onChange={phone => edit?.({phone: verifyInput('noChinese', phone)})}
        />
      </FormCard>
    );
  }

  private covers(form: Publication) {
    // Tile heights scale with the screen from a design width of 750: at a width of 375 the cover
    // is 210 high and the long picture 76. Only the cover is checked before sending; the long one
    // may be missing and is then sent as an empty path.
    const {edit} = this.waysOf(form);
    return (
      <FieldView field="cover">
        <FormCard title="招生封面" required>
          <View style={{gap: 10, paddingVertical: 12}}>
            <View style={[s.flexRow, s.gap_12]}>
              <CropTile
                name="封面图"
                picture={form.cover}
                onChange={edit && (cover => edit({cover}))}
                height={(s.SCREEN_WIDTH * 420) / 750}
                fails="上传失败，请重试"
              />
              <CropTile
                name="长图"
                picture={form.wide}
                onChange={edit && (wide => edit({wide}))}
                height={(s.SCREEN_WIDTH * 152) / 750}
                fails="上传失败，请重试"
              />
            </View>
            <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
              封面建议尺寸≥750*420，长图建议尺寸≥750*152（选填），格式jpg、png，文件大小≤5MB
            </Text>
          </View>
        </FormCard>
      </FieldView>
    );
  }

  private catalog(form: Publication) {
    // Empty teacher places are filtered out before the rows see them, so a lesson can't be given
    // to nobody. With none chosen the list is empty, and the row asks for a main teacher first. A
    // locked form passes no onChange, which makes the lessons read-only.
    const {edit} = this.waysOf(form);
    return (
      <FieldView field="lessons" style={{gap: 12}}>
        <HyCatalogRows
          lessons={form.lessons}
          times={form.times}
          teachers={form.teachers.filter(teacher => !!teacher)}
          onChange={edit && (lessons => edit({lessons}))}
        />
      </FieldView>
    );
  }

  private introduction(form: Publication) {
    const {isLocked, edit} = this.waysOf(form);
    // Pictures and text are separate fields, so changing the kind loses neither. On sending,
    // pictures go along only when they are the chosen kind, whereas the text is sent in both
    // cases.
    const isPictures = form.descType === RecruitIntro.IMAGE;
    return (
      <FieldView field="desc">
        <FormCard title="课程简介" required>
          <FormRow label="介绍形式">
            <Chips
              options={[
                {value: RecruitIntro.IMAGE, label: '图片'},
                {value: RecruitIntro.TEXT, label: '文本'},
              ]}
              value={form.descType}
              onChange={descType => edit?.({descType})}
            />
          </FormRow>
          {isPictures ? (
            <MediaTiles
              items={form.descImgs}
              onChange={edit && (descImgs => edit({descImgs}))}
              max={MOST_PICTURES}
              only={ToolType.Photos}
              columns={3}
              style={{paddingVertical: 12}}
            />
          ) : (
            <CountedText
              max={500}
              editable={!isLocked}
              value={form.desc}
              onChange={desc => edit?.({desc})}
              placeholder="请输入，最多500字"
            />
          )}
        </FormCard>
      </FieldView>
    );
  }

  private notes(form: Publication) {
    // The notes are optional: check has no entry for them, and they are sent just as typed. The
    // template link vanishes with edit, so a locked form can't be overwritten through it.
    const {isLocked, edit} = this.waysOf(form);
    return (
      <FormCard title="报名须知">
        <CountedText
          max={500}
          height={120}
          editable={!isLocked}
          value={form.notes}
          onChange={notes => edit?.({notes})}
          placeholder="请输入，最多500字"
          accessibilityLabel="报名须知"
        />
        {edit && (
          <Touch role="link" onPress={() => void this.useTemplate()} style={[s.center, {height: 40}]}>
            <Text style={[s.fs_14, this.theme.c_t]}>参考模板</Text>
          </Touch>
        )}
      </FormCard>
    );
  }
}
