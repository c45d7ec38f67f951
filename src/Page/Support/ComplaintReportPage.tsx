/*
 * Collects a report to the platform: a scene, a reason and picture proofs. The scenes are read on
 * mounting for the given platform and type, and the first is chosen beforehand. `send` asks for
 * login, checks the fields, then writes the report and moves on to the list of the member's
 * reports. The platform and type are fixed when the page is made and shared by reading, sending
 * and navigating.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {ask} from '../../api/ask';
import {BottomActionBar} from '../../Component/BottomActionBar';
import {CountedText, FieldView, FormCard, FormPage} from '../../Component/forms';
import {NavBar} from '../../Component/NavBar';
import {type Picture, PictureGrid} from '../../Component/PictureGrid';
import {ISDEBUG} from '../../globals';
import {toast} from '../../host/toast';
import {ComplaintPlatformType, ComplaintType} from '../../model/complaint';
import {needLogin, PushToPage} from '../../navigation';
import {added} from '../../services/proof';
import * as s from '../../style';
import {recordsIn} from '../../util';
import type {ReportScene} from './api';
import {KindChips} from './KindChips';
import {joined} from './rights';
import type {SupportRoutes} from './routes';

export interface ComplaintReportParams {
  /** `ComplaintPlatformType` */
  platformType?: number;
  /** `ComplaintType` */
  sourceType?: number;
  /**
   * Sent as `item_id`, or as 0 when left out.
   */
  sourceId?: string | number;
  /**
   * Sent as `goods_id`, or as an empty string when left out.
   */
  goodsId?: string | number;
}
interface State {
  scenes: ReportScene[];
  /** The scenes could not be read. */
  isMissing: boolean;
  /**
   * The `cate_id` of the chosen scene; empty while there are none, which the first check in `send`
   * turns down.
   */
  scene: string;
  text: string;
  pictures: Picture[];
}
/**
 * Both the request's path and the beginning of its cache key.
 */
const PATH = 'report_get_report_cate';

/** Reports content or conduct to the platform, with proofs. */
export default class ComplaintReportPage extends FormPage<SupportRoutes['ComplaintReportPage'], State> {
  state: State = {scenes: [], isMissing: false, scene: '', text: '', pictures: []};
  /**
   * Asked at sending whether pictures are still being uploaded, which `state.pictures` alone
   * doesn't tell.
   */
  private grid = createRef<PictureGrid>();
  /**
   * With `||` a 0 falls back to the default just as a missing value does; the same goes for
   * `type`.
   */
  private platform = this.params.platformType || ComplaintPlatformType.ZINQUO;
  private type = this.params.sourceType || ComplaintType.NONE;

  componentDidMount() {
    void this.load();
  }
  /**
   * Also the retry of the scene chips. The cache key holds the platform, the type and the debug
   * flag, because the scenes asked for depend on the first two and debug answers are kept apart.
   */
  private load = async () => {
    const {ok, data, msg} = await this.latest(
      'scenes',
      ask(
        PATH,
        {platform: this.platform, type: this.type},
        {cacheFor: 3600, cacheKey: `${PATH}${this.platform}${this.type}${ISDEBUG}`, forAnybody: true},
      ),
    );
    // Set on success too, so that a retry that works takes the retry offer away again.
    this.setState({isMissing: !ok});
    if (!ok) return toast(msg || '举报场景数据加载失败');
    const scenes = recordsIn(data);
    this.setState({scenes, scene: scenes[0]?.cate_id ?? ''});
  };

  private openRecords = () => {
    if (needLogin()) PushToPage('ComplaintRecordPage', {platformType: this.platform});
  };

  private sent = () => this.closeTo('ComplaintRecordPage', {platformType: this.platform}, 1);

  protected send = () => {
    if (!needLogin()) return;
    const {scene, text, pictures} = this.state;
    const unsent = this.grid.current?.unsent();
    // The third check lets unfinished uploads pass so that the fourth can speak for them: with
    // `pictures` empty and one upload running, the member is told to wait, not to add a picture.
    // With neither, the third one fails.
    const fine = this.checks([
      [scene, '请先选择举报场景', 'scene'],
      [text, '请输入详细的举报原因', 'text'],
      [pictures.length || unsent, '请上传您的图片凭证', 'pictures'],
      [!unsent, '请等待图片上传结束后再操作', 'pictures'],
    ]);
    if (!fine) return;
    const params = {
      platform: this.platform,
      type: this.type,
      item_id: this.params.sourceId || 0,
      cate_id: scene,
      content: text,
      images: joined(pictures),
      goods_id: this.params.goodsId || '',
    };
    // `added` gets the parameters along with a way to find the report among the member's own: the
    // first ten records are read, and a row counts as this report when its content equals the text
    // sent.
    return this.write({
      path: 'report_add_item_report',
      ...added(params, {
        list: () => ask('report_get_item_report_list', {page: 1, size: 10}),
        rows: ({list}) => list,
        id: ({id}) => id,
        is: ({content}) => content === text,
      }),
      busy: '',
      says: '提交成功',
      fails: '提交失败',
      done: this.sent,
    });
  };

  protected head() {
    return (
      <NavBar
        title="举报中心"
        showRightTouch
        rightText="我的举报"
        rightColor={this.theme.color}
        rightAction={this.openRecords}
      />
    );
  }

  /**
   * The `field` names are the ones `send` gives in its checks, so rename them in both places. The
   * chips get a retry only after a failed load; an empty but successful answer offers none.
   */
  protected fields() {
    const {scenes, isMissing, scene, text, pictures} = this.state;
    return (
      <>
        <FormCard title="选择举报场景" required>
          <FieldView field="scene" style={{paddingVertical: 12}}>
            <KindChips
              retry={isMissing ? this.load : undefined}
              columns={3}
              options={scenes.map(({cate_id, cate_name}) => ({value: cate_id, label: cate_name}))}
              value={scene}
              onChange={this.set('scene')}
            />
          </FieldView>
        </FormCard>
        <FormCard title="举报原因" required>
          <CountedText
            field="text"
            max={200}
            value={text}
            onChange={this.set('text')}
            placeholder="请输入详细的举报原因帮助平台进行判断"
          />
        </FormCard>
        <FormCard title="上传您的图片凭证" required>
          <FieldView field="pictures" style={{paddingVertical: 12, gap: 10}}>
            <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
              为高效处理您的举报内容，请上传与举报内容紧密相关的图片凭证，例如虚假宣传的页面截图等。图片将作为重要依据，助力我们精准处理您的举报信息，最大程度维护您的权益。
            </Text>
            <PictureGrid ref={this.grid} max={5} pictures={pictures} onChange={this.set('pictures')} />
            <Text style={[s.fs_12, s.c_9]}>凭证支持格式：JPG/JPEG/PNG,每个凭证大小不得超过5M</Text>
          </FieldView>
        </FormCard>
      </>
    );
  }

  protected foot() {
    return <BottomActionBar data={[{name: '提交举报', callback: () => void this.send()}]} />;
  }
}
