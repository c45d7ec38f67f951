/*
 * Asks for a level, reasons and a comment, and sends them as the rating of one feedback. `_show`
 * starts each opening with a clean form, `choose` changes the level, and `send` checks the form
 * before it writes. After a success the modal stays for a moment, then closes, and `callback` lets
 * the opener load the new score.
 */
import {X} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {Chips} from '../../../Component/Chips';
import {CountedText} from '../../../Component/forms';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {shows} from '../../../services/proof';
import * as s from '../../../style';
import {CommentLevelBar} from './CommentLevelBar';
import {encouragement, levelOf, OTHER, tagsOf} from './evaluate';
import {ServiceEndTitle} from './ServiceEndCard';

interface State {
  suggestId: string;
  /**
   * 0 means that nothing is chosen yet; `levelOf` keeps the value given at opening between 0 and
   * 5.
   */
  level: number;
  tags: string[];
  comment: string;
}

/** Rates how customer service dealt with a feedback. */
export class ServiceRatingModal extends Acting<{callback: () => void}, State> {
  state: State = {suggestId: '', level: 0, tags: [], comment: ''};
  private frame = createRef<ModalCard>();
  /** Counts the openings, so that a delayed closing does not hit the next one. */
  private turn = 0;

  _show = (suggestId: string, score: number): void => {
    // Raised before the form is reset, so a closing that still waits from the opening before sees
    // another number.
    this.turn++;
    this.setState({suggestId, level: levelOf(score), tags: [], comment: ''});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  /**
   * The tags on offer belong to a level, so those chosen for another level are dropped along with
   * the comment.
   */
  private choose = (level: string) => this.setState({level: Number(level), tags: [], comment: ''});

  private send = () => {
    const {suggestId, level, tags, comment} = this.state;
    // Level 0 is stopped here, before anything is sent.
    if (!level) return toast('请选择评价等级');
    // 其他 is no reason in itself, it just opens the text field, so it is left out of what is sent.
    const chosen = tags.filter(tag => tag !== OTHER).join(', ');
    // A 5 may go without a reason; lower levels need a tag or a comment. At level 3 with 其他 alone
    // ticked, the toast asks to type something; with nothing ticked, it asks to choose.
    if (level !== 5 && !comment && !chosen) return toast(`请${tags.includes(OTHER) ? '输入' : '选择'}点评内容~`);
    // Kept from the moment of sending, for the comparison after the delay.
    const {turn} = this;
    void this.write({
      path: 'suggest_new_suggest_score_new',
      params: {suggest_id: suggestId, score: level, evaluation_content: `${chosen},${comment}`},
      cover: true,
      says: () => '评价成功',
      fails: '评价失败',
      made: shows(
        'suggest_new_suggest_reply_list_new',
        {suggest_id: suggestId},
        ({suggest}) => Number(suggest?.score) === level,
      ),
      done: () => {
        // Set for the time between the success and the delayed closing, and taken back before the
        // modal hides, so that the next opening does not start with it.
        this.closing = true;
        this.after(2, () => {
          this.closing = false;
          // If the modal was opened again meanwhile, say turn 3 sent and turn 4 is showing, it
          // stays open. The callback runs in both cases, as the rating was stored.
          if (turn === this.turn) this._hide();
          this.props.callback();
        });
      },
    });
  };

  render() {
    const {level, tags, comment} = this.state;
    // Undefined for levels without reasons, 0 among them; the chips are then not drawn.
    const offered = tagsOf[level];
    return (
      <ModalCard ref={this.frame} dim={0.5} asksFirst={!!comment} style={styles.card}>
        <Touch label="关闭" onPress={() => void this.frame.current?.leave()} style={styles.close}>
          <X size={20} color={s.color9} />
        </Touch>
        <ServiceEndTitle />
        <Text style={[s.fs_14, s.c_6, s.ta_c]}>请您对本次服务进行评价</Text>
        <CommentLevelBar level={level} width={s.SCREEN_WIDTH - 104} callback={this.choose} />
        {!!offered && (
          <Chips
            columns={2}
            options={offered}
            value={tags}
            onChange={tags => this.setState({tags})}
            style={styles.tags}
          />
        )}
        {tags.includes(OTHER) && (
          <View style={{alignSelf: 'stretch'}}>
            <CountedText
              max={150}
              value={comment}
              onChange={comment => this.setState({comment})}
              placeholder="请顺便点评一下本次服务吧"
              style={{marginVertical: 0}}
            />
          </View>
        )}
        {!!level && <Text style={[s.fs_12, s.c_9, s.ta_c, {lineHeight: 18}]}>{encouragement[level]}</Text>}
        <Button text="提交" onPress={this.send} style={{alignSelf: 'stretch'}} />
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.aCenter, gap: 14, paddingHorizontal: 12, paddingVertical: 24},
  close: {...s.center, position: 'absolute', right: 0, top: 0, width: 44, height: 44, zIndex: 1},
  tags: {alignSelf: 'stretch'},
});
