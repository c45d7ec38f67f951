/*
 * Edits a single text, the name or the introduction, and gives it back to the page that opened it
 * without sending anything to the server. The `type` parameter picks the field, the title and the
 * rules; the text lives in `state` until `send` has checked it.
 */
import {CircleX} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {CountedText, FormCard, FormPage, TextRow} from '../../../Component/forms';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import type {TeacherRoutes} from '../teacherRoutes';

/** Which text of the profile is written. */
export const HyEditInfo = {UserName: 'UserName', UserIntro: 'UserIntro'} as const;
export type HyEditInfo = (typeof HyEditInfo)[keyof typeof HyEditInfo];

/**
 * Both the limit of the input and the figure after the slash: 林栀 shows as 2/20.
 */
const LONGEST_NAME = 20;

/** One text of the academy's profile, handed back to the screen that asked. */
export default class ZurIvEditUserTextPage extends FormPage<TeacherRoutes['ZurIvEditUserTextPage'], {text: string}> {
  /**
   * Must stay above `title`, which reads it while the fields are being initialised. Whatever isn't
   * `UserIntro` counts as the name.
   */
  private isName = this.params.type !== HyEditInfo.UserIntro;
  state = {text: String(this.params.text ?? '')};
  protected title = this.isName ? '编辑昵称' : '编辑自我简介';
  protected button = '保存';

  protected fields() {
    const {text} = this.state;
    if (!this.isName)
      return (
        <FormCard>
          <CountedText
            autoFocus
            field="text"
            max={100}
            height={150}
            placeholder="请输入自我介绍"
            value={text}
            onChange={this.set('text')}
          />
        </FormCard>
      );
    return (
      <View style={s.gap_8}>
        <FormCard>
          <TextRow
            autoFocus
            field="text"
            placeholder="请输入用户名"
            maxLength={LONGEST_NAME}
            value={text}
            onChange={this.set('text')}
            right={
              <View style={[s.flexRow, s.aCenter, s.gap_8]}>
                {!!text && (
                  <Touch label="清空" quick hitSlop={12} onPress={() => this.setState({text: ''})}>
                    <CircleX size={16} color={s.color9} />
                  </Touch>
                )}
                <Text style={[s.fs_12, s.c_9]}>
                  {text.length}/{LONGEST_NAME}
                </Text>
              </View>
            }
          />
        </FormCard>
        <Text style={[s.fs_12, s.c_9, s.ph_12]}>请输入文字、数字、字母，不支持输入符号</Text>
      </View>
    );
  }

  protected send() {
    const {text} = this.state;
    // Allows Latin letters, digits and Chinese characters, but no spaces: 林栀 passes and 林 栀
    // doesn't. The `*` lets an empty text pass too, so that it gets the message about emptiness
    // and not the one about symbols.
    const isPlain = /^[A-Za-z0-9\u4E00-\u9FA5]*$/.test(text);
    const fine = this.checks([
      [text, this.isName ? '昵称不能为空' : '自我简介不能为空', 'text'],
      [!this.isName || isPlain, '昵称只能由文字、数字、字母组成，不支持输入符号！', 'text'],
    ]);
    // `give` lists the arguments for the opener's `callback`, here the one text.
    if (fine) this.finish({give: [text]});
  }
}
