/*
 * Draws a day's study report as a card that a parent opens through a ref. The caller hands over a
 * finished report, which is kept in state and replaced as a whole by the next one; nothing is
 * fetched here. Missing fields fall back to defaults while drawing, so a partial report still
 * gives a complete card.
 */
import {Component, createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {CloseMark} from '../../../Component/CloseMark';
import {ModalCard} from '../../../Component/ModalCard';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {zq_image_default_avatar_url} from '../../../host/images';
import * as s from '../../../style';
import type {DailyReport} from '../lesson/api';

/** What the member has studied today, on a card to look at and to show around. */
export class HyDailyReportModal extends Component<object, {report: DailyReport}> {
  /**
   * Empty rather than null, so that drawing before the first `_show` can take the fields apart
   * without a check.
   */
  state: {report: DailyReport} = {report: {}};
  private frame = createRef<ModalCard>();

  _show = (report: DailyReport): void => {
    this.setState({report});
    this.frame.current?.show();
  };

  render() {
    // The numbers go through `Number`: '12' gives 12, while a missing or unreadable value gives
    // NaN and so the fallback, which is 1 for the days and 0 for the three facts.
    const {member_avatar, member_name, date, punch_day, study_period, lession_count, comment_count} = this.state.report;
    // `as const` keeps each entry a fixed triple of label, value and unit. The label is also the
    // React key, so it must stay unique.
    const facts = [
      ['学习时长', study_period, '分钟'],
      ['学习课程', lession_count, '节'],
      ['发表评论', comment_count, '条'],
    ] as const;
    return (
      <ModalCard ref={this.frame} dim={0.6} closesOutside>
        <View style={styles.head}>
          <PlaceholderImage url={member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
          <Text numberOfLines={1} style={[s.fs_16, s.fw_m, s.c_w]}>
            {member_name}
          </Text>
          <Text style={[s.fs_12, s.c_w]}>{date}</Text>
        </View>
        <CloseMark onPress={() => this.frame.current?.hide()} />
        <View style={styles.body}>
          <Text style={[s.fs_15, s.c_3]}>
            已坚持学习 <Text style={styles.days}>{Number(punch_day) || 1}</Text> 天
          </Text>
          <View style={[s.flexRow, {alignSelf: 'stretch'}]}>
            {facts.map(([label, value, unit]) => (
              <View key={label} style={[s.flex1, s.center, s.gap_4]}>
                <Text style={[s.fs_18, s.fw_b, s.c_3]}>
                  {Number(value) || 0}
                  <Text style={[s.fs_11, s.fw_n, s.c_9]}> {unit}</Text>
                </Text>
                <Text style={[s.fs_12, s.c_6]}>{label}</Text>
              </View>
            ))}
          </View>
          <Text style={[s.fs_12, s.c_9]}>Zinquo学院 · 每天一点点，花艺一点点变好</Text>
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  head: {...s.center, gap: 6, paddingVertical: 20, backgroundColor: s.hyColor},
  avatar: {width: 60, height: 60, borderRadius: 30, borderWidth: 2, borderColor: s.colorW},
  body: {...s.center, gap: 18, paddingVertical: 20},
  days: {...s.fw_b, fontSize: 28, color: s.hyColor},
});
