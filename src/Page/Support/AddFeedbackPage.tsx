/*
 * Collects a message to customer service and sends it in one of three ways: as a new feedback, as
 * a further message to the one named by `suggest_id`, or as a rights report when the chosen type
 * asks for it. Opening loads the types and the unread count, and the first count can lead to an
 * offer to go on with an open feedback. `send` picks the way, each way checks its own fields
 * before writing, and each success sets `isSent`, on which the opener's callback depends. A
 * further message leaves the form open; the other two close it.
 */
import {ChevronDown, MessageSquareText} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {behindHud} from '../../api/waiting';
import {BadgeView} from '../../Component/BadgeView';
import {Button} from '../../Component/Button';
import {Choice} from '../../Component/Choice';
import {FileUploadPicker} from '../../Component/FileUploadPicker';
import {CountedText, FieldView, FormCard, FormPage} from '../../Component/forms';
import {NavBar} from '../../Component/NavBar';
import {type Picture, PictureGrid} from '../../Component/PictureGrid';
import {Touch} from '../../Component/Touch';
import {AppIsLogin} from '../../globals';
import {EventName_MessageCountChanged} from '../../host/events';
import {NativeApi} from '../../host/NativeApi';
import {toast} from '../../host/toast';
import {GoBack, getPreviousRoutName, getRouteIndex, getRoutesLength, needLogin, PushToPage} from '../../navigation';
import {added} from '../../services/proof';
import * as s from '../../style';
import {recordsIn} from '../../util';
import {KindChips} from './KindChips';
import {KnowledgeReportBlock} from './KnowledgeReportBlock';
import {isRightsType, joined, namesOf, noRights, type Rights, SENT_PERHAPS} from './rights';
import type {SupportRoutes} from './routes';

export interface AddFeedbackParams {
  /** The feedback that this one goes on with. */
  suggest_id?: string;
  /** From the academy: its categories, in its green. */
  isZurIv?: boolean;
  /** Runs when the form has closed after something was sent. */
  callback?: () => void;
  // Kept for openers that pass them.
  isMyFreeBack?: boolean;
  selectIndex?: number;
}
/**
 * Types and the kinds beneath them have the same shape, the kinds standing in `next_type`.
 */
export interface SuggestType {
  type_id: string;
  c_id: string;
  type_name: string;
  next_type?: SuggestType[];
}
interface State {
  types: SuggestType[];
  /** The types could not be read. */
  isMissing: boolean;
  type?: SuggestType;
  /**
   * One of the entries in `type.next_type`. The choices compare it by identity, so it must be that
   * very object and not a copy.
   */
  kind?: SuggestType;
  text: string;
  pictures: Picture[];
  unread: number;
  rights: Rights;
}

/** Writes to customer service: something new, more about an open matter, or a report on intellectual property. */
export default class AddFeedbackPage extends FormPage<SupportRoutes['AddFeedbackPage'], State> {
  state: State = {types: [], isMissing: false, text: '', pictures: [], unread: 0, rights: noRights()};
  /**
   * Asked before sending whether pictures are still on their way.
   */
  private grid = createRef<PictureGrid>();
  private changeRights = this.setIn('rights');
  /**
   * A plain field and not state, since nothing drawn depends on it.
   */
  private isSent = false;
  /** The platform has told whether a feedback is open. */
  private isKnown = false;

  componentDidMount() {
    // `isSent` is read when the page ends and not now, so a form closed without sending does not
    // trouble the opener.
    this.atEnd(() => this.isSent && this.call('callback'));
    void this.loadTypes();
    void this.loadUnread();
    // Keeps the badge current while the form is open; for somebody who is signed out the event is
    // ignored.
    this.listen(EventName_MessageCountChanged, () => AppIsLogin && void this.loadUnread());
  }

  private loadTypes = async () => {
    const pid = this.params.isZurIv ? '2' : '1';
    const {ok, data, msg} = await behindHud(ask('suggest_type_new', {pid}));
    // The page may have been closed during the request; then neither state nor message is wanted.
    if (this.gone) return;
    // Set before the early return, so a failure offers the retry and a later success takes it away
    // again.
    this.setState({isMissing: !ok});
    if (!ok) return toast(msg || '数据获取失败');
    const types = recordsIn(data?.type_res);
    this.setState({types});
    // Starts with the first type, so the rest of the form fits a type at once. An empty list
    // leaves `type` undefined, and the check in `sendNew` then stops the sending.
    if (types.length) this.chooseType(types[0]);
  };

  private loadUnread = async () => {
    const {ok, data} = await this.latest('unread', ask('get_not_read_count', {}, {waits: true}));
    // A failure keeps the old number and leaves `isKnown` false, so the next good answer can still
    // bring the offer.
    if (!ok) return;
    this.setState({unread: Number(data?.count) || 0});
    // Only the first good answer leads here; later ones, after an event or a return from the
    // member's own list, just renew the number.
    if (!this.isKnown) void this.offerOpen(data?.processing_suggest_id);
    this.isKnown = true;
  };

  /** Offers to go on with an open feedback. Only asked on opening, when nothing is written yet that could get lost. */
  private async offerOpen(suggest_id?: string) {
    // A feedback that continues an open one is no new one, so nothing is asked.
    if (this.params.suggest_id || !(Number(suggest_id) > 0) || this.holdsWork()) return;
    const goesOn = await this.confirm({
      text: '您有一条反馈正在处理中，可以直接和客服继续沟通。',
      ok: '继续沟通',
      cancel: '暂不反馈',
    });
    // Both answers leave this form: agreeing puts the chat in its place, declining closes it.
    if (goesOn) this.closeTo('HelpChatPage', {suggest_id});
    else this.close();
  }

  /**
   * A kind belongs to its type, so it is dropped with it; otherwise `sendNew` could send a pair
   * that does not belong together.
   */
  private chooseType = (type: SuggestType) => this.setState({type, kind: undefined});
  private chooseKind = async () => {
    const kinds = recordsIn(this.state.type?.next_type);
    const kind = await this.oneOf(
      '反馈类型',
      kinds.map(value => ({value, label: value.type_name})),
    );
    // Leaving the sheet without a choice keeps the kind chosen before.
    if (kind) this.setState({kind});
  };
  /**
   * Worked out from the chosen type each time, so the fields drawn and the way of sending cannot
   * disagree.
   */
  private get isRights() {
    return isRightsType(this.state.type?.type_id);
  }

  private openHelp = async () => {
    // If the help centre is already open further down, the app goes back to it instead of opening
    // a second one. With five routes and the help centre at index 1 that is 5 - 1 - 1 = 3 steps.
    // Going back gives up this form, so `mayLeave` is asked first; pushing a page on top leaves
    // the form in place and needs no question.
    const at = getRouteIndex('CommonQuestion');
    if (at < 0) PushToPage('CommonQuestion', {isFromAddFeedbackPage: '1'});
    else if (await this.mayLeave()) GoBack(getRoutesLength() - 1 - at);
  };
  private openOwn = () => {
    if (!needLogin()) return;
    // Opened from the member's own list, the form leads back there, so the two do not pile up.
    // Otherwise the list goes on top, and its callback renews the unread count here.
    if (getPreviousRoutName() === 'MyFeedbackPage') void this.leaves();
    else PushToPage('MyFeedbackPage', {callback: this.loadUnread});
  };

  /**
   * The type comes before `suggest_id`: a rights report goes its own way even when the form was
   * opened to continue a feedback.
   */
  protected send = () => {
    if (!needLogin()) return;
    if (this.isRights) return this.sendRights();
    return this.params.suggest_id ? this.sendMore() : this.sendNew();
  };
  /**
   * One row for `checks`: the condition, the message and the field it concerns. It is a function
   * because the state of the uploads counts at the moment of sending. Without a grid nothing is
   * unsent, and the row passes.
   */
  private picturesAreThere = () => [!this.grid.current?.unsent(), '请等待图片上传结束后再操作', 'pictures'] as const;
  private sent = () => {
    this.isSent = true;
  };

  /**
   * Marks the sending before closing, because the function run at the end reads `isSent`. The
   * member ends up on the own list either way: it lies right beneath, or it takes the place of
   * this form.
   */
  private sentNew = () => {
    this.sent();
    if (getPreviousRoutName() === 'MyFeedbackPage') this.close(1);
    else this.closeTo('MyFeedbackPage', {}, 1);
  };

  private sendNew() {
    const {type, kind, text, pictures} = this.state;
    const fine = this.checks([
      [type?.type_id, '请选择类型', 'type'],
      [kind?.type_id, '请选择反馈类型', 'kind'],
      [text.length >= 10, '请至少输入10个字的描述', 'text'],
      this.picturesAreThere(),
    ]);
    if (!fine) return;
    // Attached files are kept by the picker and not in the state, so they need a question of their
    // own after the checks.
    if (this.attached.current?._isUploading()) return NativeApi.showAutoHideTip('上传文件中');
    // The names joined by commas. With no files this is an empty string, and `video_url` is then
    // left out of the parameters.
    const files = (this.attached.current?._getFileData() ?? []).map(({file_name}) => file_name).join(',');
    // Mind the names: the type's `type_id` travels as `c_id`, and the kind's `c_id` travels as
    // `type_id`. `sendRights` sends both ids of the type under their own names.
    const params = {
      c_id: type?.type_id,
      type_id: kind?.c_id,
      suggest_content: text,
      attachment: joined(pictures),
      ...(files && {video_url: files}),
    };
    return this.write({
      path: 'suggest_submit_new',
      ...added(params, {
        list: () => ask('suggest_list_new', {limit: 20, page: 1, status: 0}),
        rows: ({lists}) => lists,
        id: ({suggest_id}) => suggest_id,
        // The list shows the text of a feedback until customer service has answered. Another text proves nothing.
        is: ({reply_text}) => reply_text === text || 'unclear',
      }),
      cover: true,
      says: () => '提交成功',
      fails: '提交失败',
      done: this.sentNew,
    });
  }

  /**
   * Any text will do here; the minimum of ten characters holds for a new feedback only. Kind and
   * attached files are neither shown nor sent.
   */
  private sendMore() {
    const {text, pictures} = this.state;
    if (!this.checks([[text, '请输入描述内容', 'text'], this.picturesAreThere()])) return;
    const {suggest_id = ''} = this.params;
    return this.write({
      path: 'suggest_new/add_submit',
      ...added(
        {suggest_id, suggest_content: text, attachment: joined(pictures)},
        {
          // Searches the conversation itself for the text, where `sendNew` searches the list of
          // feedbacks.
          list: () => ask('suggest_new/show', {suggest_id}),
          rows: ({suggest_list}) => suggest_list,
          is: said => said.suggest_content === text,
        },
      ),
      cover: true,
      says: () => '提交成功',
      fails: '提交失败',
      // The form stays open for the next message. Returning `null` from the updater changes
      // nothing, so newer text and the pictures with it are kept.
      done: () => {
        this.sent();
        // Empties the form, unless the member has typed something else meanwhile.
        this.setState(now => (now.text === text ? {...now, text: '', pictures: []} : null));
      },
    });
  }

  private sendRights() {
    const {type, rights} = this.state;
    // Takes out what cannot be sent as it stands: `agreed` is only checked, and the three lists of
    // pictures are sent as names. All that remains in `texts` goes along unchanged.
    const {agreed, right_identity, agent_identity, proxy_statement, ...texts} = rights;
    // Without an agent the three rows about one pass by `!hasAgent`, whatever their fields hold.
    const hasAgent = rights.agent_bool === '1';
    const fine = this.checks([
      [rights.to_member_type, '请选择被举报方类型', 'to_member_type'],
      [rights.to_member_name, '请输入被举报方会员名', 'to_member_name'],
      [rights.member_email, '请输入接收反馈邮箱地址', 'member_email'],
      [rights.member_mobile, '请输入您的联系电话', 'member_mobile'],
      [rights.disclosure, '是否向被投诉人披露联系电话', 'disclosure'],
      [rights.right_type, '请选择权利人类型', 'right_type'],
      [rights.right_name, '请输入权利人名称', 'right_name'],
      [!hasAgent || rights.agent_name, '请输入代理人名称', 'agent_name'],
      [right_identity.length, '请上传权利人身份证明', 'right_identity'],
      [!hasAgent || agent_identity.length, '请上传代理人身份证明', 'agent_identity'],
      [!hasAgent || proxy_statement.length, '请上传委托书', 'proxy_statement'],
      [agreed, '请阅读并同意平台使用协议'],
    ]);
    if (!fine) return;
    // Unlike the other two ways, this one gives no list to look the report up in; it hands over
    // `SENT_PERHAPS` as `silence` instead.
    return this.write({
      path: 'suggest_new/submit',
      params: {
        type_id: type?.type_id,
        c_id: type?.c_id,
        ...texts,
        right_identity: namesOf(right_identity),
        agent_identity: namesOf(agent_identity),
        proxy_statement: namesOf(proxy_statement),
      },
      cover: true,
      says: () => '提交成功',
      fails: '数据获取失败',
      silence: SENT_PERHAPS,
      done: () => {
        this.sent();
        this.close();
      },
    });
  }

  protected head() {
    return <NavBar title="意见反馈" showRightTouch rightText="帮助中心" rightAction={this.openHelp} />;
  }

  /**
   * The kinds appear only for a type that has some and only in a new feedback; the sheet and the
   * round choices set the same `kind`. The `!` after `find` holds because the chips are made from
   * the same `types`. When the types are missing, the chips get a way to load them again.
   */
  protected fields() {
    const {types, isMissing, type, kind, text, pictures, rights} = this.state;
    const kinds = recordsIn(type?.next_type);
    return (
      <>
        <FormCard title="反馈类别" required>
          <FieldView field="type" style={{paddingVertical: 12}}>
            <KindChips
              retry={isMissing ? this.loadTypes : undefined}
              columns={4}
              isFilled={!this.params.isZurIv}
              options={types.map(({type_id, type_name}) => ({value: type_id, label: type_name}))}
              value={type?.type_id}
              onChange={id => this.chooseType(types.find(({type_id}) => type_id === id)!)}
            />
          </FieldView>
        </FormCard>
        {this.isRights && <KnowledgeReportBlock value={rights} onChange={this.changeRights} />}
        {/* Stays mounted while another category hides it, for the attached files are kept only here. */}
        <View style={this.isRights ? {display: 'none'} : s.gap_12}>
          {kinds.length > 0 && !this.params.suggest_id && (
            <FormCard>
              <FieldView field="kind">
                <Touch onPress={() => void this.chooseKind()} style={[s.flexRow, s.aCenter, s.between, s.minH]}>
                  <Text style={[s.fs_15, s.fw_m, s.c_3]}>
                    反馈类型<Text style={s.c_t}> *</Text>
                  </Text>
                  <ChevronDown size={16} color={s.color9} />
                </Touch>
                <View style={[s.flexRow, s.flexWrap]}>
                  {kinds.map(each => (
                    <Choice
                      key={each.c_id}
                      radio
                      text={each.type_name}
                      on={kind === each}
                      onPress={() => this.setState({kind: each})}
                      style={styles.kind}
                    />
                  ))}
                </View>
              </FieldView>
            </FormCard>
          )}
          <FormCard title="反馈描述" required>
            <CountedText
              field="text"
              max={200}
              value={text}
              onChange={this.set('text')}
              placeholder="请至少输入10个字的描述"
            />
          </FormCard>
          <FormCard title={`图片上传（${pictures.length}/3）`}>
            <FieldView field="pictures" style={{paddingVertical: 12}}>
              <PictureGrid ref={this.grid} columns={3} max={3} pictures={pictures} onChange={this.set('pictures')} />
            </FieldView>
          </FormCard>
          {!this.params.suggest_id && (
            <FormCard>
              <View style={s.pv_12}>
                <FileUploadPicker ref={this.attached} onChange={this.redraw} />
              </View>
            </FormCard>
          )}
        </View>
      </>
    );
  }

  /**
   * The one button serves all three ways of sending, since `send` tells them apart.
   */
  protected foot() {
    return (
      <View style={s.foot}>
        <Touch onPress={this.openOwn} style={[s.center, {width: 76}]}>
          <View>
            <MessageSquareText size={22} color={this.theme.color} />
            {BadgeView(this.state.unread, styles.badge)}
          </View>
          <Text style={[s.fs_12, this.theme.c_t, {marginTop: 2}]}>我的反馈</Text>
        </Touch>
        <Button text="提交" onPress={this.send} style={s.flex1} />
      </View>
    );
  }
}

/**
 * With a third of the width as its least, up to three kinds stand in a row and the others wrap.
 * The badge is placed against the `View` around the icon, so that wrapper must stay.
 */
const styles = StyleSheet.create({
  kind: {minWidth: '33%', paddingRight: 8},
  badge: {position: 'absolute', top: -6, left: 14},
});
