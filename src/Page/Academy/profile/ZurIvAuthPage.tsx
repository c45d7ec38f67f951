/*
 * Holds the form with which a member applies to teach, and shows the state of an application
 * already sent. The server's record is turned into an Application, which draw shows and edits in
 * place. The status decides the rest: a new or refused application can be changed and sent, any
 * other is only shown. Sending checks the required fields, uploads the media and then submits
 * their stored names.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {type Answer, ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Choice} from '../../../Component/Choice';
import {ChoiceRow, CountedText, FieldView, FormCard, FormRow} from '../../../Component/forms';
import {NavBar} from '../../../Component/NavBar';
import {NoticeStrip} from '../../../Component/NoticeStrip';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {ToolType} from '../../../model/pickedMedia';
import {PushToPage} from '../../../navigation';
import {shows} from '../../../services/proof';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {CropTile, MediaTiles} from '../media/MediaTiles';
import {keptFilm, keptPicture, type MediaItem, type StoredPicture, sendMedia} from '../media/media';
import type {TeacherRoutes} from '../teacherRoutes';
import {type FloristApplication, FloristStatus, type KeptMedia, type Skill} from './api';
import {HyExamplePictureModal} from './examples';
import {SkillSheet, skillIds, skillNames} from './SkillSheet';

/** Works, and certificates. */
const MOST = 9;
/**
 * The server's numbers for teacher_sex, sent back unchanged in the field sex.
 */
const MAN = 2;
const WOMAN = 1;

/**
 * The application as the form edits it. Fields of the server's record that come as text or number,
 * or not at all, have been settled by applicationOf.
 */
interface Application {
  status: number;
  notice: string;
  /**
   * Has both an address to draw and a dir_path to send.
   */
  avatar?: StoredPicture;
  /**
   * May mix media already stored with those just picked; sendMedia turns them into names when the
   * form is sent.
   */
  works: MediaItem[];
  certificates: MediaItem[];
  remark: string;
  /** 0 until it was chosen. */
  sex: number;
  /**
   * Whole records, because the form shows their names and sends their ids.
   */
  skills: Skill[];
}
/**
 * Only these two states have a notice. A text from the review, verify_txt, goes before the words
 * given here.
 */
const words: Record<number, string> = {
  [FloristStatus.AUDITING]: '正在审核，请耐心等待审核结果',
  [FloristStatus.FAIL]: '审核不通过，请重新上传',
};
/**
 * File type 2 is a film and everything else a picture. A film prefers video_url to url, while a
 * picture prefers url to img_url, so a record with both addresses gives a different one for each
 * kind.
 */
const mediaOf = ({file_type, url, img_url, video_url, img_name, video_name}: KeptMedia) => {
  const name = img_name || video_name;
  return Number(file_type) === 2 ? keptFilm(video_url || url, name) : keptPicture(url || img_url, name);
};

/**
 * A missing status counts as DEFAULT, an application not yet made. In that state an avatar in the
 * record is passed over, so the member has to choose one; otherwise it needs both address and
 * path. For the sex, 2 gives MAN, any other number but 0 gives WOMAN, and a missing value gives 0,
 * which send refuses.
 */
function applicationOf(record: FloristApplication): Application {
  const {member_avatar, member_avatar_path, teacher_sex} = record;
  const status = Number(record.status ?? FloristStatus.DEFAULT);
  const hasAvatar = status !== FloristStatus.DEFAULT && member_avatar && member_avatar_path;
  return {
    status,
    notice: words[status] && (record.verify_txt || words[status]),
    avatar: hasAvatar ? {url: member_avatar, dir_path: member_avatar_path} : undefined,
    works: recordsIn(record.img_list).map(mediaOf),
    certificates: recordsIn(record.aptitude_img_url).map(mediaOf),
    remark: record.teacher_desc ?? '',
    sex: Number(teacher_sex) === MAN ? MAN : Number(teacher_sex) ? WOMAN : 0,
    skills: recordsIn(record.cate),
  };
}

/** Where a member applies to teach, and sees what has become of it. */
export default class ZurIvAuthPage extends RecordPage<
  TeacherRoutes['ZurIvAuthPage'],
  Application,
  {isAgreed: boolean}
> {
  /**
   * The consent is kept apart from the application, because it is checked before sending but isn't
   * sent.
   */
  state = {isAgreed: false};
  protected title = '花艺师认证';
  /**
   * The sheet is drawn with the form and opened through this ref. It gets the current skills on
   * show and returns the new ones through onDone.
   */
  private skillSheet = createRef<SkillSheet>();

  /**
   * Converts the answer before it becomes the record, so the rest of the page deals only with an
   * Application. No data at all gives an empty form, and a failed answer goes through unchanged.
   */
  protected load = async (): Promise<Answer<Application>> => {
    const answer = await ask('hy_get_teacher_info');
    return answer.ok ? {...answer, data: applicationOf(answer.data ?? {})} : answer;
  };

  /** A push message may tell the result of the review. */
  protected pushed() {
    void this.reload();
  }

  /** Whether the application can be changed: not while it is under review, nor once it was accepted. */
  private isOpen = ({status}: Pick<FloristApplication, 'status'>) =>
    status === FloristStatus.DEFAULT || status === FloristStatus.FAIL;

  /**
   * Sends only a form that passes the checks. Each check has a value that must be truthy, the
   * message and, where there is one, the field it belongs to: sex 0 or an empty list of works
   * stops the sending. Certificates, skills and remark may be empty. After a refusal the consent
   * isn't asked for again, which fits foot, where the box appears only for a new application.
   */
  private send = (form: Application) => {
    const {status, avatar, works, certificates, remark, sex, skills} = form;
    const fine = this.checks([
      [sex, '请选择性别', 'sex'],
      [avatar, '请上传个人职业头像', 'avatar'],
      [works.length, '请上传代表作品', 'works'],
      [status === FloristStatus.FAIL || this.state.isAgreed, '请先阅读并同意《Zinquo学院花艺课程管理规则》'],
    ]);
    if (!fine || !this.canSave()) return;
    void this.write({
      path: 'hy_teacher_submit_auth',
      // The uploads run inside the write, works first and certificates after them. If the works
      // fail, the certificates aren't tried, and if either fails there are no parameters to
      // submit.
      params: async () => {
        const sent = await sendMedia(works);
        const papers = sent && (await sendMedia(certificates));
        if (!sent || !papers) return undefined;
        return {
          sex,
          img_list: sent.names.join(','),
          aptitude_img_url: papers.names.join(','),
          teacher_desc: remark,
          cate_ids: skillIds(skills),
          member_avatar_path: avatar?.dir_path ?? '',
        };
      },
      cover: '提交中...',
      fails: '提交失败',
      // The application may have been reviewed already when the record is read after a lost answer.
      made: shows('hy_get_teacher_info', {}, ({status}) => !this.isOpen({status})),
      // The server's own message goes before the fixed one.
      done: ({msg}) => this.finish({message: msg || '提交成功，请等待审核'}),
    });
  };

  /**
   * Draws the same form for both uses. When it is only shown, the marks for required fields, the
   * hints and the example link disappear, and so do skills and certificates if there are none.
   */
  protected draw(form: Application) {
    const isOpen = this.isOpen(form);
    const {avatar, works, certificates, remark, sex, skills} = form;
    // This one value switches the whole form: without it each field gets no handler, and sex and
    // remark become plain text. A new field has to go through it too, or it could be changed while
    // the application is under review.
    const edit = isOpen ? this.record.edit : undefined;
    return (
      <>
        <FormCard>
          <FormRow label="性别" required={isOpen} field="sex">
            {edit ? (
              <View style={[s.flexRow, s.flexWrap, s.gap_12]}>
                <Choice radio text="男" on={sex === MAN} onPress={() => edit({sex: MAN})} />
                <Choice radio text="女" on={sex === WOMAN} onPress={() => edit({sex: WOMAN})} />
              </View>
            ) : (
              <Text style={[s.fs_15, s.c_3]}>{sex === MAN ? '男' : '女'}</Text>
            )}
          </FormRow>
          {(edit || skills.length > 0) && (
            <ChoiceRow
              label="擅长技能"
              placeholder="去设置"
              value={skillNames(skills)}
              onPress={edit && (() => this.skillSheet.current?.show(skills))}
            />
          )}
        </FormCard>
        <FieldView field="avatar">
          <FormCard title="个人职业头像" required={isOpen}>
            <View style={[s.flexRow, s.aEnd, s.gap_12, styles.body]}>
              <CropTile name="头像" picture={avatar} onChange={edit && (picture => edit({avatar: picture}))} />
              {isOpen && (
                <Touch onPress={() => void this.dialog(HyExamplePictureModal, {})}>
                  <Text style={[s.fs_13, this.theme.c_t, {lineHeight: 24}]}>查看示例</Text>
                </Touch>
              )}
            </View>
          </FormCard>
        </FieldView>
        <FieldView field="works">
          <FormCard title="代表作品" required={isOpen}>
            <View style={styles.body}>
              <MediaTiles name="作品" items={works} max={MOST} onChange={edit && (items => edit({works: items}))} />
              {isOpen && <Hint text={`视频大小≤100M，图片大小≤5M，最多上传${MOST}个`} />}
            </View>
          </FormCard>
        </FieldView>
        {(isOpen || certificates.length > 0) && (
          <FormCard title="相关资质证书">
            <View style={styles.body}>
              <MediaTiles
                name="证书"
                only={ToolType.Photos}
                items={certificates}
                max={MOST}
                onChange={edit && (items => edit({certificates: items}))}
              />
              {isOpen && <Hint text={`图片大小≤5M，最多上传${MOST}个`} />}
            </View>
          </FormCard>
        )}
        <FormCard title="备注">
          {edit ? (
            <CountedText max={500} placeholder="请输入" value={remark} onChange={text => edit({remark: text})} />
          ) : (
            <Text style={[s.fs_14, s.c_6, styles.body]}>{remark || '暂无'}</Text>
          )}
        </FormCard>
        <SkillSheet ref={this.skillSheet} onDone={chosen => this.record.edit({skills: chosen})} />
      </>
    );
  }

  /**
   * Also called before the record is there, with null; the bar then stands without a notice.
   */
  protected head(form: Application | null) {
    return (
      <>
        <NavBar title={this.title} />
        <NoticeStrip text={form?.notice} />
      </>
    );
  }

  /**
   * An application that can't be changed has no foot and so no way to be sent. A new one shows the
   * consent and the button 提交; a refused one shows only 重新申请, and both lead to the same send.
   */
  protected foot(form: Application) {
    if (!this.isOpen(form)) return null;
    const isNew = form.status === FloristStatus.DEFAULT;
    // The button stays usable without consent; send then says what is missing.
    const {isAgreed} = this.state;
    return (
      <View style={s.bgc_w}>
        {isNew && (
          <View style={[s.flexRow, s.aCenter, s.flexWrap, s.ph_16]}>
            <Choice
              text="我已阅读和同意"
              on={isAgreed}
              onPress={() => this.setState({isAgreed: !isAgreed})}
              size={16}
            />
            <Touch role="link" hitSlop={8} onPress={() => PushToPage('ZurIvLessonManageRulePage')}>
              <Text style={[s.fs_13, this.theme.c_t]}>《Zinquo学院花艺课程管理规则》</Text>
            </Touch>
          </View>
        )}
        <View style={[s.flexRow, s.flexWrap, s.ph_16, s.pv_4]}>
          <Text style={[s.fs_12, s.c_9]}>{isNew && '提交认证申请后客服将在1个工作日内进行审核。'}如有疑问，</Text>
          <Touch role="link" hitSlop={10} onPress={() => PushToPage('UserCustomerServicePage')}>
            <Text style={[s.fs_12, this.theme.c_t]}>请联系我们</Text>
          </Touch>
        </View>
        <BottomActionBar data={[{name: isNew ? '提交' : '重新申请', callback: () => this.send(form)}]} />
      </View>
    );
  }
}
/**
 * Small grey text below the tiles, telling the limits for size and number. The number comes from
 * MOST, which also limits the tiles, so the two can't drift apart.
 */
const Hint = ({text}: {text: string}) => <Text style={[s.fs_12, s.c_9, s.mt_8]}>{text}</Text>;

const styles = StyleSheet.create({body: {paddingVertical: 12}});
