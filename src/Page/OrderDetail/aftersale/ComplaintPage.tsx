/*
 * Shows both sides' statements and evidence in a disputed case and takes a further appeal from one
 * of them. `_getData` loads the case into state, works out when the ruling takes effect and
 * returns what it read. `send` checks the form, asks for confirmation, loads the case if its id is
 * still missing, and then writes the appeal. The three sections are drawn from that same state:
 * the claimant's words, the flower shop's words and the form.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Countdown, clockText} from '../../../Component/Countdown';
import {Section} from '../../../Component/Fact';
import {FileUploadPicker} from '../../../Component/FileUploadPicker';
import {CountedText, FormPage} from '../../../Component/forms';
import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import {RetryLink} from '../../../Component/RetryLink';
import {toast} from '../../../host/toast';
import {shows} from '../../../services/proof';
import * as s from '../../../style';
import type {ComplainInfo} from '../api';
import {Evidence} from './Evidence';

export interface ComplaintParams {
  /** The ruling or the violation that the appeal is about. */
  id?: string | number;
  /** '1': whoever appeals has placed the order. */
  user_type?: string;
  /** 1 for a violation; the id says it too. */
  type?: string | number;
  callback?: () => void;
}
interface State {
  /**
   * An empty object until the case is loaded, so the sections can read its fields without a check.
   */
  details: ComplainInfo;
  hasFailed?: boolean;
  /** When the ruling holds, in milliseconds; 0 when nothing runs. */
  until: number;
  appeal_content: string;
  pictures: Picture[];
}

/**
 * This form takes fewer pictures than `EvidencePictures`, which has a `MOST` of its own.
 */
const MOST = 3;
const REFUSED = '您不能申诉了哦';
const WARNING = '提交后内容不可撤销或补充，Zinquo二次仲裁结果为最终执行结果。请您确认是否提交？';

/** Appeals against a ruling before it holds. */
export default class ComplaintPage extends FormPage<ComplaintParams, State> {
  state: State = {details: {}, until: 0, appeal_content: '', pictures: []};
  protected title = '立即申诉';
  protected button = '确认提交';
  /**
   * Compared as text, so 1 and '1' both count. The detail page sends '2' for the other side. The
   * answer sets `is_plaintiff` and chooses which stored text `made` compares.
   */
  private complains = String(this.params.user_type) === '1';

  componentDidMount() {
    void this._getData();
  }
  private _getData = async (): Promise<ComplainInfo | undefined> => {
    const {id = 0} = this.params;
    const {ok, data, silent} = await this.latest('case', behindHud(ask('violation/complain_info', {id})));
    this.setState({hasFailed: !ok});
    if (!ok) {
      // A silent failure gets a general message; other failures are shown as the appeal not being
      // allowed.
      toast(silent ? '数据获取失败' : REFUSED);
      return undefined;
    }
    // A missing or unreadable countdown becomes 0. With 90 seconds left, `until` is the present
    // time plus 90000 ms; with 1 or 0 it is 0, so no countdown runs and the page does not scroll
    // to the form.
    const seconds = Number(data?.countdown) || 0;
    this.setState({details: data ?? {}, until: seconds > 1 ? Date.now() + seconds * 1000 : 0});
    // While an appeal is still possible, the page scrolls to its form.
    if (seconds > 1) this.after(0.2, () => this.form.current?.toEnd());
    // The data is returned as well as stored because `send` needs it at once, and `this.state` may
    // not have changed yet when the promise resolves.
    return data ?? {};
  };

  protected send = async () => {
    const {pictures} = this.state;
    const files = this.attached.current;
    // Trimmed once, here, because the same text is checked, sent and then compared with `===` in
    // `made`. Comparing the untrimmed text would miss a stored appeal when someone typed a space
    // at the end.
    const appeal_content = this.state.appeal_content.trim();
    // The first entry fails only when both text and pictures are missing. With one picture and no
    // text it passes, and the second asks for the text; with text alone, the third asks for
    // pictures.
    const fine = this.checks([
      [appeal_content || pictures.length, '请输入原因和凭证哦', 'text'],
      [appeal_content, '请输入申请原因', 'text'],
      [pictures.length, '请上传凭证'],
      [!files?._isUploading(), '上传文件中'],
    ]);
    if (!fine || !(await this.confirm({text: WARNING, align: 'left'}))) return;
    // When the case could not be loaded at first, it is read now: an appeal needs its id.
    const details = this.state.details.violation_id ? this.state.details : await this._getData();
    // `_getData` has already shown a message when it returns undefined, so nothing more is said
    // here.
    if (!details) return;
    const videos = files?._getFileData().map(({file_name}) => file_name) ?? [];
    await this.write({
      path: 'violation/commit_appeal',
      params: {
        violation_id: details.violation_id,
        is_plaintiff: this.complains ? 1 : 0,
        appeal_content,
        appeal_image: pictures.map(({url}) => url).join(','),
        ...(videos.length > 0 && {appeal_video: videos.join(',')}),
      },
      cover: true,
      fails: '提交失败',
      made: shows(
        'violation/complain_info',
        {id: this.params.id ?? 0},
        now => (this.complains ? now.complain_content : now.appeal_content) === appeal_content,
      ),
      refused: ({msg}) => {
        // The case may have moved on, so the opener reads it again.
        this.call('callback');
        toast(msg || REFUSED);
        return true;
      },
      done: () => this.finish({message: '提交成功'}),
    });
  };

  protected fields() {
    return (
      <>
        {this._platformMode()}
        {this._shopMode()}
        {this._gocomMode()}
      </>
    );
  }

  /** A reason that nobody gave reads as none, once the case is known. */
  private reason = (text?: string) => text || (this.state.details.violation_id && '无');

  /**
   * `Evidence` treats its urls as pictures whenever `pictures` is given. So the first call passes
   * an empty list rather than undefined, and the second passes files alone.
   */
  private evidence = (label: string, pictures?: string[], files?: string[]) => (
    <>
      <Evidence label={label} pictures={pictures ?? []} />
      <Evidence label={`${label}文件`} files={files ?? []} />
    </>
  );

  /**
   * The `complain` fields hold the claimant's side. The retry link appears after a failed load and
   * runs the same `_getData`, which clears the mark once it succeeds.
   */
  private _platformMode() {
    const {details, until, hasFailed} = this.state;
    return (
      <Section title="鲜花经销商 / 平台方" right={hasFailed && <RetryLink retry={this._getData} />}>
        <Countdown until={until}>
          {left =>
            left > 0 && (
              <Text style={[s.fs_13, s.c_6, s.mb_8]}>
                公示中：还剩<Text style={[s.c_t, s.fw_m]}>{clockText(left)}</Text>后判决生效
              </Text>
            )
          }
        </Countdown>
        <Statement name="售后原因" text={details.complain_reason} />
        <Statement name="售后诉求" text={details.subject} />
        <Statement name="详细原因" text={this.reason(details.complain_appeal)} />
        {this.evidence('售后凭证', details.complain_pic, details.complain_video)}
        {!!details.complain_content && <Statement name="再次申诉" text={details.complain_content} />}
        {this.evidence('申诉凭证', details.complain_image, details.violation_complain_video)}
      </Section>
    );
  }

  /**
   * The `appeal` fields hold the shop's side. A missing refusal reason reads '无' once the case is
   * known, while a further appeal that was never made has no row.
   */
  private _shopMode() {
    const {details} = this.state;
    return (
      <Section title="花店">
        <Statement name="不同意原因" text={this.reason(details.appeal_message)} />
        {this.evidence('上传凭证', details.appeal_pic, details.appeal_video)}
        {!!details.appeal_content && <Statement name="申诉原因" text={details.appeal_content} />}
        {this.evidence('申诉凭证', details.appeal_image, details.violation_appeal_video)}
      </Section>
    );
  }

  /**
   * Text and pictures live in the page's state, but the file picker keeps its own files. `send`
   * reads them through the ref, and `redraw` draws the page again when they change.
   */
  private _gocomMode() {
    const {appeal_content, pictures} = this.state;
    return (
      <Section title="继续申诉">
        <Text style={[s.fs_14, s.c_6]}>申请原因</Text>
        <CountedText
          field="text"
          accessibilityLabel="申请原因"
          value={appeal_content}
          onChange={this.set('appeal_content')}
          max={100}
        />
        <Text style={[s.fs_12, s.c_9, s.ta_r]}>仅限100字以内</Text>
        <Text style={[s.fs_14, s.c_6, s.mb_8]}>上传凭证</Text>
        <PictureGrid
          byHost
          columns={5}
          max={MOST}
          pictures={pictures}
          onChange={this.set('pictures')}
          style={s.mb_16}
        />
        <FileUploadPicker ref={this.attached} onChange={this.redraw} />
        <Text style={[s.fs_12, s.c_t, s.mt_12, {lineHeight: 18}]}>
          请上传鲜花图片、通话凭证、对话记录、配送凭证、签收单等
        </Text>
      </Section>
    );
  }
}

/**
 * One row with the name on the left and the text on the right. While the text is undefined the row
 * stays, with its right side empty.
 */
const Statement = ({name, text}: {name: string; text?: string}) => (
  <View style={styles.statement}>
    <Text style={[s.fs_14, s.c_6, styles.text]}>{name}</Text>
    <Text style={[s.flex1, s.fs_14, s.c_3, s.ta_r, styles.text]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  statement: {...s.flexRow, gap: 16, paddingVertical: 5},
  text: {lineHeight: 20},
});
