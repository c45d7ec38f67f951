/*
 * Shows the stars and the words of a rating for editing, but holds neither: a change goes up
 * through onChange, and the new values return as props. Publishing runs the text through the
 * checks first and calls onSend only when they pass.
 */
import {Component} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {CountedText, checks} from '../../../Component/forms';
import {recommendWord} from '../../../Component/HyLessonScoreLabel';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {HyStarRating} from './HyStarRating';

interface Props {
  /** Chosen before. */
  stars: number;
  text: string;
  /**
   * Carries either stars or text, never both, so the owner must merge it with what it has.
   */
  onChange: (change: {stars?: number; text?: string}) => void;
  onCancel: () => void;
  onSend: (text: string, stars: number) => void;
}
const INVITATION = '留下您的宝贵评价，更能够激励创作者输出更精彩的内容。';

/** A judgement on a lesson: stars and words. */
export class RatingForm extends Component<Props> {
  /**
   * The first check sees the text as typed, the second without outer blanks, so for '   ' only the
   * second gets an empty string. What is sent stays untrimmed.
   */
  private send = () => {
    const {text, stars, onSend} = this.props;
    const fine = checks([
      [text, INVITATION],
      [text.trim(), '不能输入空白的内容哦~'],
    ]);
    if (fine) onSend(text, stars);
  };

  render() {
    const {stars, text, onChange, onCancel} = this.props;
    return (
      <View style={s.ph_16}>
        <View style={[s.flexRow, s.aCenter, s.between, styles.head]}>
          <Touch onPress={onCancel} style={[s.jCenter, s.minH]}>
            <Text style={[s.fs_14, s.c_6]}>取消</Text>
          </Touch>
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>{stars ? recommendWord(stars) : '请选择'}</Text>
          <Button small text="发布" onPress={this.send} />
        </View>
        <HyStarRating count={stars} callback={count => onChange({stars: count})} />
        <CountedText max={200} value={text} onChange={value => onChange({text: value})} placeholder={INVITATION} />
      </View>
    );
  }
}

const styles = StyleSheet.create({head: {height: 52}});
