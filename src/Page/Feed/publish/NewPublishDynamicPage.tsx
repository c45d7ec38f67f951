/*
 * Edits a post of text, pictures or a video, and a topic, and sends it. On opening, `readDraft`
 * looks for a draft and asks whether to go on with it; only then does `isReady` allow `keepDraft`
 * to write. When the page ends, `keepDraft` stores or deletes the draft, unless a successful send
 * has set `isDone`. A video is uploaded as soon as it is chosen, before the post is sent, and
 * `stopUpload` holds the means to break that off.
 */
import {Film, X} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {ChoiceRow, CountedText, FieldView, FormCard, FormPage} from '../../../Component/forms';
import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import {Touch} from '../../../Component/Touch';
import {loginKey, memberId} from '../../../globals';
import {EventName_InAppPermissionDisableListener, EventName_LoginStatusListener} from '../../../host/events';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {loggedIn} from '../../../host/NativeApi';
import {PublishFlowerCircle_CacheKey} from '../../../host/storageKeys';
import {loadingToast, toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {uploadMediaFile} from '../../../services/mediaFileUpload';
import {checkText} from '../../../services/member';
import {added} from '../../../services/proof';
import * as s from '../../../style';
import type {FeedRoutes} from '../routes';
import {type FeedTopic, TopicPickerModal} from './TopicPickerModal';

interface Draft {
  text: string;
  pictures: Picture[];
  /**
   * What the upload gave back, not the path on the phone; '' when the post has no video.
   */
  video: string;
  topic?: FeedTopic;
}
interface State extends Draft {
  /** The phone was asked for a draft. Before that nothing is kept, or it would take the place of the draft. */
  isReady: boolean;
}
/**
 * Also spread beneath a restored draft, so a field that the draft lacks becomes empty instead of
 * keeping what is on the page.
 */
const empty: Draft = {text: '', pictures: [], video: ''};
/** Each login has its own draft, for the owner and the employees write their own posts. */
const ownKey = () => `${PublishFlowerCircle_CacheKey}_${loginKey()}`;

/** Writes a post for the feed. What was not sent stays on the phone until the next time. */
export default class NewPublishDynamicPage extends FormPage<FeedRoutes['NewPublishDynamicPage'], State> {
  state: State = {...empty, isReady: false};
  protected title = '发布动态';
  protected button = '发布';
  private grid = createRef<PictureGrid>();
  private topics = createRef<TopicPickerModal>();
  /**
   * True once the server has accepted the post. The state still holds the text then, and
   * `keepDraft` would store it again.
   */
  private isDone = false;
  private draftKey = ownKey();
  /**
   * Does nothing until a video is chosen, so it can be called at any time.
   */
  private stopUpload = () => {};

  componentDidMount() {
    // The arrow looks up `stopUpload` when the event comes. Passing the function itself would hold
    // on to the empty one from the start.
    this.listen(EventName_InAppPermissionDisableListener, () => this.stopUpload());
    // What a visitor has written is his once he logs in.
    this.listen(EventName_LoginStatusListener, isLogin => {
      // Only a login changes the key. After a logout it stays, so the words still go to the draft
      // of the login under which they were written.
      if (isLogin) this.draftKey = ownKey();
    });
    this.atEnd(() => this.stopUpload());
    this.atEnd(this.keepDraft);
    void this.readDraft();
  }

  private async readDraft() {
    const draft = await this.latest('draft', recall<Draft>(this.draftKey));
    // The phone may hold nothing under this key; only an object is offered as a draft.
    if (draft && typeof draft === 'object') {
      const goesOn = await this.dialog(CommonAlertModal, {
        contentText: '上次有未发布的动态，是否继续编辑？',
        okText: '继续编辑',
        cancelText: '不用了',
      });
      // Only the button deletes the draft, not the back key.
      if (goesOn === false) void this.forgetDraft();
      else this.setState({...empty, ...draft});
    }
    // Reached with or without a draft, but not before the question is answered. If the page closes
    // while it is still open, `isReady` is false and the stored draft is left alone.
    this.setState({isReady: true});
  }
  /**
   * Nobody waits for the delete, so a failure is dropped here and does not become an unhandled
   * rejection.
   */
  private forgetDraft = () => LocalStorage.delete(this.draftKey).catch(() => {});
  private keepDraft = () => {
    const {text, pictures, video, topic, isReady} = this.state;
    if (this.isDone || !isReady) return;
    // A topic alone makes no draft: with no text, pictures or video the stored one is deleted,
    // even if a topic is chosen.
    if (text || pictures.length || video) void LocalStorage.keep(this.draftKey, {text, pictures, video, topic});
    else void this.forgetDraft();
  };

  /** Leaving loses nothing, since the draft stays on the phone. */
  protected holdsWork(): boolean {
    return false;
  }

  private chooseVideo = () =>
    PushToPage('SelectPhotoPage', {
      limitType: 'Videos',
      limitCount: 1,
      callback: (_, [video]) => {
        if (!video?.url) return;
        // The toast has no time limit, so success, failure and `stopUpload` each have to call
        // `hide`, or it would stay on the screen.
        const hide = loadingToast('上传中', Infinity);
        const cancel = uploadMediaFile({
          path: video.url,
          audio: false,
          onProgress: () => {},
          onDone: ({path_name = '', content = ''}) => {
            hide();
            this.setState({video: path_name || content});
          },
          onFailed: () => {
            hide();
            toast('视频上传失败');
          },
        });
        this.stopUpload = () => {
          hide();
          cancel();
        };
      },
    });

  protected send = async () => {
    const {text, pictures, video, topic} = this.state;
    // Each entry holds a condition, the words for when it fails, and the field concerned. Text of
    // blanks alone does not pass, for '  ' trims to ''. With a video the grid is not drawn and its
    // ref is null, so the second check passes.
    const fine = this.checks([
      [text.trim() || pictures.length || video, '请输入内容或添加图片', 'text'],
      [!this.grid.current?.unsent(), this.grid.current?.unsent() ?? '', 'pictures'],
    ]);
    // `loggedIn` is awaited and the page may be left meanwhile, so `gone` is asked after it.
    if (!fine || !(await loggedIn()) || this.gone) return;
    // Gives the params, or undefined after a toast when the text holds a forbidden word. Empty
    // text skips that check. A video goes alone; otherwise the picture names are joined, 'a.jpg'
    // and 'b.jpg' to 'a.jpg,b.jpg'.
    const post = async () => {
      const word = text && (await checkText(text));
      if (word) return void toast(`内容中含有敏感词“${word}”，请修改`);
      return {
        theme_content: text,
        ...(video ? {video} : {images: pictures.map(({name}) => name).join(',')}),
        thclass_id: topic?.thclass_id ?? '',
      };
    };
    await this.write({
      path: 'circle_new/theme_add',
      ...added(post, {
        // Where to look for the new post: the first ten in the member's own list.
        list: () => ask('circle_new/member_theme_list', {member_id: memberId(), type: 1, curpage: 0, size: 10}),
        rows: ({list}) => list,
        id: ({theme_id}) => theme_id,
        // The text is sent as typed, so both sides are trimmed before they are compared: ' Rose '
        // and 'Rose' count as the same post. A post without text compares as ''.
        is: ({theme_content = ''}) => theme_content.trim() === text.trim(),
      }),
      cover: '发布中...',
      fails: '发布失败',
      // `isDone` has to be set before `finish`, because leaving the page runs `keepDraft`.
      done: () => {
        this.isDone = true;
        void this.forgetDraft();
        this.finish({message: '发布成功'});
      },
    });
  };

  /**
   * Pictures and video exclude each other here. A video takes the place of the grid until it is
   * removed, and the link to choose one shows only while there are no pictures.
   */
  protected fields() {
    const {text, pictures, video, topic} = this.state;
    return (
      <>
        <FormCard>
          <CountedText
            field="text"
            max={500}
            height={100}
            value={text}
            onChange={this.set('text')}
            placeholder="分享今天的花束、花材和故事"
          />
          <FieldView field="pictures" style={{paddingVertical: 12, gap: 10}}>
            {video ? (
              <View style={styles.video}>
                <Film size={20} color={s.color6} />
                <Text style={[s.flex1, s.fs_14, s.c_3]}>已添加 1 个视频</Text>
                <Touch
                  label="删除视频"
                  onPress={() => this.setState({video: ''})}
                  style={[s.center, s.minH, {width: 40}]}
                >
                  <X size={16} color={s.color9} />
                </Touch>
              </View>
            ) : (
              <PictureGrid ref={this.grid} max={9} pictures={pictures} onChange={this.set('pictures')} />
            )}
            {!video && !pictures.length && (
              <Touch hitSlop={8} onPress={this.chooseVideo} style={[s.flexRow, s.aCenter, s.gap_4]}>
                <Film size={16} color="#3B7CFF" />
                <Text style={[s.fs_13, {color: '#3B7CFF'}]}>改为发布视频</Text>
              </Touch>
            )}
          </FieldView>
        </FormCard>
        <FormCard>
          <ChoiceRow
            label="话题"
            value={topic?.thclass_name && `#${topic.thclass_name}`}
            placeholder="选择话题，让更多人看到"
            onPress={() => this.topics.current?._show()}
          />
        </FormCard>
        <TopicPickerModal ref={this.topics} callback={topic => this.setState({topic})} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  video: {...s.flexRow, ...s.aCenter, ...s.bgc_bg, gap: 8, paddingLeft: 12, borderRadius: 8},
});
