/*
 * Lets the member pick one topic from a bottom sheet and hands it to the `callback` prop. The
 * topics are fetched once the component is mounted, or again from `_show` while none are held.
 * They live in the component's state, so opening the sheet a second time needs no new request. A
 * pick closes the sheet first, and the callback is passed to that closing.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {type Flag, isOff, recordsIn} from '../../../util';

/**
 * All fields are optional, so the rows cope with gaps: a missing id falls back to the list
 * position as key, and a missing count shows as 0.
 */
export interface FeedTopic {
  thclass_id?: string;
  thclass_name?: string;
  thclass_image?: string;
  hs_theme_count?: Flag;
  is_txt?: string;
}

/** Chooses what a post is about. */
export class TopicPickerModal extends Living<{callback: (topic: FeedTopic) => void}, {topics: FeedTopic[]}> {
  state = {topics: [] as FeedTopic[]};
  private sheet = createRef<SheetModal>();

  /**
   * A list that is already there is not asked for again; `load` runs only while `topics` is empty.
   */
  componentDidMount() {
    this.readAlways(() => this.state.topics.length || this.load());
  }

  /**
   * `then` is handed to `setState` as its completion callback, so it runs once the new topics are
   * in the state. After a failed request it is not called and only a toast appears.
   */
  private load = async (then?: () => void) => {
    const {ok, data, msg} = await this.latest('topics', ask('circle_new_get_hs_thclass'));
    if (!ok) return toast(msg || '话题加载失败，请稍后再试');
    // Entries whose `is_txt` is not off are dropped here, so neither the rows nor the callback
    // meet them.
    this.setState({topics: recordsIn(data).filter(({is_txt}) => isOff(is_txt))}, then);
  };

  /**
   * With topics at hand the sheet opens at once. Otherwise opening waits for the load, so a
   * failure leaves the sheet closed, while a successful but empty answer opens it without rows.
   */
  _show = (): void => {
    const open = () => this.sheet.current?.show();
    if (this.state.topics.length) open();
    else void this.load(open);
  };
  _hide = (): void => this.sheet.current?.hide();

  render() {
    const {topics} = this.state;
    return (
      <SheetModal ref={this.sheet} title="选择话题" style={{height: 488}}>
        <ScrollView style={s.flex1}>
          {topics.map((topic, at) => (
            <Touch
              key={topic.thclass_id ?? at}
              onPress={() => this.sheet.current?.hide(() => this.props.callback(topic))}
              style={[styles.row, at > 0 && s.br_t]}
            >
              <PlaceholderImage url={topic.thclass_image} style={styles.picture} />
              <View style={[s.flex1, s.gap_4]}>
                <Text numberOfLines={1} style={[s.fs_15, s.fw_b, s.c_3]}>
                  {topic.thclass_name}
                </Text>
                <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
                  {topic.hs_theme_count || 0}人参与了此话题
                </Text>
              </View>
              <ChevronRight size={16} color={s.color9} />
            </Touch>
          ))}
        </ScrollView>
        <View style={[s.bgc_bg, {height: 8}]} />
        <Touch onPress={this._hide} style={[s.center, {height: 50}]}>
          <Text style={[s.fs_16, s.c_3]}>取消</Text>
        </Touch>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, gap: 12, height: 70, marginHorizontal: 15},
  picture: {width: 50, height: 50, borderRadius: 8},
});
