/*
 * Shows the comments, likes and ratings on an organisation's lessons as three tabs, each with its
 * own message list. The interactions array drives it all: its order fixes the titles, the refs,
 * the lists and the meaning of currentIndex. Turning to a tab also makes its list load again, and
 * each list reports to the owner through callback, whose countData decides on the dots.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../../Component/Living';
import {TabPages} from '../../../../Component/TabPages';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import type {HyUnreadNoticeCount} from '../../messages/api';
import {HyMessageList} from '../../messages/HyMessageList';
import {HyMessageType} from '../../messages/HyMessageType';

type Count = 'comment_count' | 'like_count' | 'eval_count';
/** What others do to the organisation's lessons. */
export const interactions: {title: string; type: HyMessageType; count: Count}[] = [
  {title: '讨论', type: HyMessageType.EVALUATE, count: 'comment_count'},
  {title: '点赞', type: HyMessageType.PRAISE, count: 'like_count'},
  {title: '课程评价', type: HyMessageType.LESSONEVALUATE, count: 'eval_count'},
];

interface Props {
  countData: HyUnreadNoticeCount;
  currentIndex: number;
  /** Runs when a page of messages has come. */
  callback: () => void;
}

export class HyOrgInteractionTabs extends Living<Props, {index: number}> {
  /**
   * currentIndex is read only at the start. One without a tab falls back to the first: 2 opens the
   * ratings, 3 opens the comments.
   */
  state = {index: interactions[this.props.currentIndex] ? this.props.currentIndex : 0};
  /**
   * One ref for each tab, in the order of interactions, so an index fits both arrays.
   */
  private lists = interactions.map(() => createRef<HyMessageList>());

  /**
   * A tab that hasn't been drawn yet has a null ref, since the pages are lazy; the call is then
   * skipped. A list that is already there is asked for its data again.
   */
  private turn = (index: number) => {
    this.setState({index});
    this.lists[index]!.current?._getData();
  };
  private drawList = (index: number) => (
    <HyMessageList ref={this.lists[index]} isOrg type={interactions[index]!.type} callback={this.props.callback} />
  );

  /**
   * Pressing the open tab does nothing, so it causes no new load. A missing count becomes NaN,
   * which is not above 0, and so shows no dot.
   */
  render() {
    const {index} = this.state;
    const {countData} = this.props;
    return (
      <TabPages
        lazy
        titles={interactions.map(({title}) => title)}
        index={index}
        onChange={this.turn}
        renderPage={this.drawList}
        bar={
          <View accessibilityRole="tablist" style={[s.flexRow, s.gap_12, styles.bar]}>
            {interactions.map(({title, count}, at) => (
              <Touch
                key={title}
                quick
                role="tab"
                selected={at === index}
                onPress={() => at !== index && this.turn(at)}
                hitSlop={6}
                style={[styles.chip, at === index && {backgroundColor: this.theme.color}]}
              >
                <Text style={[s.fs_13, at === index ? s.c_w : s.c_6]}>{title}</Text>
                {Number(countData[count]) > 0 && <View style={styles.dot} />}
              </Touch>
            ))}
          </View>
        }
      />
    );
  }
}

const styles = StyleSheet.create({
  bar: {padding: 12, paddingBottom: 4},
  chip: {...s.center, height: 32, minWidth: 72, paddingHorizontal: 14, borderRadius: 16, backgroundColor: '#E9E9EC'},
  dot: {position: 'absolute', right: 4, top: 2, width: 6, height: 6, borderRadius: 3, backgroundColor: '#EF2228'},
});
