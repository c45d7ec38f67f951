/*
 * Leads through an exam in three steps: read the rules, answer a question, see the result.
 * `progress` holds the step and decides the content, the button at the bottom and whether leaving
 * needs a confirmation. The rules load first, the question when the reader goes on, and its
 * options after that; all of these go through `read`, which keeps one shared sign of failure.
 * Choices are judged on the page by the options' `is_correct`, and a wrong one sends the reader
 * back to the rules. Once the exam is passed, the opener's callback is called.
 */
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {type Answer, ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {HtmlArticle} from '../../../Component/HtmlArticle';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {SwipeBack} from '../../../Component/SwipeBack';
import {Touch} from '../../../Component/Touch';
import {watchBackKey} from '../../../host/backKey';
import {imageUrl} from '../../../host/images';
import {loadingToast, toast} from '../../../host/toast';
import {ViolationStatus} from '../../../model/violation';
import {GoBack} from '../../../navigation';
import {shows} from '../../../services/proof';
import * as s from '../../../style';
import {type Flag, isOn, recordsIn} from '../../../util';
import type {VioQuestion} from '../api';
import {askRules} from './VioRealizePage';

interface State {
  /** 1 reads the rules, 2 answers, 3 sees the result. */
  progress: 1 | 2 | 3;
  /**
   * HTML of the rules; empty means not loaded yet, which also decides between the buttons for
   * reloading and for starting.
   */
  rules: string;
  /**
   * An empty object until the question arrives; its `options` are added by a second request.
   */
  ques: VioQuestion;
  /** Place of the question, from 1; 0 before there are any. */
  current: number;
  total: number;
  /**
   * Ids of the chosen options. At most one of them is wrong, because `choose` accepts nothing more
   * after a wrong one.
   */
  choosearr: Flag[];
  timsg: string;
  /** The last reading failed. */
  isLoadError: boolean;
}
/**
 * In the order of `progress`, which counts from 1: in step 2 the entries at 0 and 1 are coloured.
 */
const steps = ['学习规则', '回答问题', '考试结果'];

/** The rules of a violation, and the question that shows whether they are known. */
export default class VioExamPage extends Page<{id: Flag; callback?: () => void}, State> {
  state: State = {progress: 1, rules: '', ques: {}, current: 0, total: 1, choosearr: [], timsg: '', isLoadError: false};
  private id = this.params.id || 0;

  /**
   * Common path of the page's readings: shows the loading toast until the answer settles, records
   * success or failure, and returns the data, or undefined after a failure. Callers must stop on
   * undefined, as the message has been shown already. They share the key 'exam', so they count as
   * one series of readings. A later success clears `isLoadError`.
   */
  private read = async <T,>(answer: Promise<Answer<T>>): Promise<T | undefined> => {
    const {ok, data, msg} = await this.latest('exam', answer.finally(loadingToast()));
    this.setState({isLoadError: !ok});
    if (!ok) toast(msg || '数据请求失败');
    return ok ? (data as T) : undefined;
  };

  componentDidMount() {
    this.atEnd(
      watchBackKey(() => {
        // Takes the back key only while a question is being answered and this page is in front.
        // Otherwise false leaves the key to its usual handling, so a page opened above this one is
        // not affected.
        if (!this.isInFront() || this.state.progress !== 2) return false;
        void this.back();
        return true;
      }),
    );
    // Reads the rules as long as there are none; once loaded, they are not requested again.
    this.readAlways(() => !this.state.rules && this.loadRules());
  }
  private loadRules = async () => {
    const article = await this.read(askRules());
    if (article) this.setState({rules: article.html});
  };

  private toQuestion = async () => {
    // `current` is 0 until a question has been loaded. Someone sent back to the rules therefore
    // returns to the same question, with its options still there and no new request.
    if (this.state.current) return this.setState({progress: 2});
    const list = await this.read(ask('violation/questions', {violation_id: this.id}));
    if (!list) return;
    // Takes the first question. An empty list gives an empty question and a total of 1, so the
    // page still draws.
    const [ques = {}] = recordsIn(list);
    // The step changes before the options are requested. If that request fails, the page is
    // already in step 2, where the button reloads the options and not the question.
    this.setState({progress: 2, ques, current: 1, total: list.length || 1});
    if (ques.answers) await this.loadOptions(ques);
  };
  private loadOptions = async (ques: VioQuestion) => {
    const options = await this.read(ask('violation/get_answer', {answer_id: ques.answers}));
    // Builds on the question passed in, so a repeated load replaces the options and keeps the
    // rest.
    if (options) this.setState({ques: {...ques, options: recordsIn(options)}});
  };

  private isWrong = (id: Flag) => !isOn(this.state.ques.options?.find(option => option.id === id)?.is_correct);
  private choose = (id: Flag) => {
    const {choosearr, ques} = this.state;
    // Comes before the toggling, so a wrong choice can't be taken back by tapping it again; going
    // back to the rules is what clears it. With one correct and one wrong option chosen, a tap on
    // a third leaves the choices as they are and shows the toast.
    if (choosearr.some(this.isWrong)) return toast('请阅读店铺处罚规则');
    // A second tap removes a choice. Otherwise a single-choice question replaces the earlier
    // choice, and a multiple-choice one adds to it.
    if (choosearr.includes(id)) this.setState({choosearr: choosearr.filter(each => each !== id)});
    else this.setState({choosearr: isOn(ques.single_type) ? [id] : [...choosearr, id]});
  };
  /** All correct options and no other. */
  private isAnswered = () => {
    const {choosearr, ques} = this.state;
    const correct = recordsIn(ques.options).filter(({is_correct}) => isOn(is_correct));
    // Ids are not repeated in `choosearr`, so equal length without a wrong one means the same set.
    // If two options are correct, choosing one gives 1 against 2 and fails. Without loaded options
    // there are no correct ones, and the first condition prevents an empty choice from passing.
    return correct.length > 0 && choosearr.length === correct.length && !choosearr.some(this.isWrong);
  };

  /**
   * Called after `isAnswered` has agreed. It sends the question's id and not the choices. If the
   * answer gets lost, `made` looks at the violation itself: lifted means that the submission did
   * arrive.
   */
  private submit_ = () =>
    this.write({
      path: 'violation/confirm_question',
      params: {violation_id: this.id, question_id: this.state.ques.id || '0'},
      cover: true,
      says: () => '',
      fails: '数据请求失败',
      // A passed exam can't be sent again.
      made: shows('violation/violation_detail', {id: this.id}, ({status}) => String(status) === ViolationStatus.lifted),
      done: ({msg, status}) => {
        // The platform's message is used just for status '1'; a pass that was established in
        // another way has no such message and gets the fixed text.
        this.setState({progress: 3, timsg: status === '1' ? msg : '考试已通过'});
        this.call('callback');
      },
    });

  /**
   * Shared by the navigation bar, the swipe, the back key and the final button. It asks only in
   * step 2, where choices would be lost; on the way back to the rules they are already cleared,
   * and after the result nothing is left to lose.
   */
  private back = async () => {
    const question = {text: '返回过后当前考题答案将不会被保存', ok: '继续返回'};
    if (this.state.progress !== 2 || (await this.confirm(question))) GoBack();
  };

  render() {
    const {progress, rules, isLoadError} = this.state;
    // Picks the label and action of the bottom button. In step 2 a load error can only concern the
    // options, because the step is entered after the question has arrived. In step 1 a failed
    // question leaves the start button in place, and tapping it tries again. The bar stays hidden
    // during the first loading of the rules, when there is neither text nor failure.
    const [button, action] =
      progress === 1
        ? rules
          ? ['我已阅读，开始答题', this.toQuestion]
          : ['重新加载', this.loadRules]
        : progress === 2
          ? isLoadError
            ? ['重新加载', () => this.loadOptions(this.state.ques)]
            : ['提交答案', () => (this.isAnswered() ? void this.submit_() : toast('请选择正确答案'))]
          : ['完成', this.back];
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="规则考试" leftAction={this.back} />
        {progress === 2 && <SwipeBack back={this.back} />}
        <View style={[s.flexRow, s.around, s.bgc_w, s.pv_12]}>
          {steps.map((step, at) => (
            <Text key={step} style={[s.fs_13, at < progress ? s.c_t : s.c_9]}>
              {at + 1}. {step}
            </Text>
          ))}
        </View>
        <ScrollView contentContainerStyle={s.p_12}>
          {progress === 1 && !!rules && <HtmlArticle html={rules} style={s.card} width={s.SCREEN_WIDTH - 48} />}
          {progress === 2 && this.question()}
          {progress === 3 && (
            <View style={[s.card, s.aCenter, s.pv_24]}>
              <Image source={{uri: imageUrl('vio_exam_finish.png')}} style={{width: 90, height: 90}} />
              <Text style={[s.fs_15, s.c_3, s.mt_16]}>{this.state.timsg}</Text>
            </View>
          )}
        </ScrollView>
        {(progress > 1 || !!rules || isLoadError) && (
          <BottomActionBar data={[{name: button, callback: () => void action()}]} />
        )}
      </View>
    );
  }

  /**
   * Draws the question with its options lettered by position: 65 + 0 is A, 65 + 2 is C. Below a
   * chosen wrong option appears the way back to the rules, which clears the choices but keeps the
   * loaded question.
   */
  private question() {
    const {ques, current, total, choosearr} = this.state;
    return (
      <View style={s.card}>
        <View style={[s.flexRow, s.aEnd]}>
          <Text style={[s.flex1, s.fs_14, s.c_6]}>{isOn(ques.single_type) ? '单项' : '多项'}选择题</Text>
          <Text style={[s.fs_14, s.c_6]}>
            <Text style={styles.current}>{current}</Text>/{total}
          </Text>
        </View>
        <Text style={[s.fs_16, s.fw_m, s.c_3, s.mt_12, {lineHeight: 24}]}>{ques.content}</Text>
        {recordsIn(ques.options).map(({id, content}, at) => {
          const isChosen = choosearr.includes(id);
          return (
            <View key={id} style={s.mt_16}>
              <Touch
                quick
                role={isOn(ques.single_type) ? 'radio' : 'checkbox'}
                selected={isChosen}
                style={[s.flexRow, s.aCenter, s.gap_12]}
                onPress={() => this.choose(id)}
              >
                <View style={[s.center, styles.badge, isChosen && {backgroundColor: s.colorTheme}]}>
                  <Text style={[s.fs_14, isChosen ? s.c_w : s.c_6]}>{String.fromCharCode(65 + at)}</Text>
                </View>
                <Text style={[s.flex1, s.fs_15, s.c_3]}>{content}</Text>
              </Touch>
              {isChosen && this.isWrong(id) && (
                <Touch style={styles.back} onPress={() => this.setState({progress: 1, choosearr: []})}>
                  <Text style={[s.fs_13, {color: s.colorLink}]}>{'答案错误，阅读店铺处罚规则 >'}</Text>
                </Touch>
              )}
            </View>
          );
        })}
      </View>
    );
  }
}

/**
 * The left margin of `back` is the badge's width of 30 plus the gap of 12, so the hint lines up
 * with the option's text.
 */
const styles = StyleSheet.create({
  current: {...s.c_t, ...s.fw_b, fontSize: 24},
  badge: {width: 30, height: 30, borderRadius: 15, backgroundColor: '#EEEEEE'},
  back: {marginLeft: 42, marginTop: 8},
});
