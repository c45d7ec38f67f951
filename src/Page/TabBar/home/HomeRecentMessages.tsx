/*
 * Draws a card with the newest article, taken from the store, and the notices that the caller
 * passes in. Guests see the article alone, and without either there is no card. `RecentMessages`
 * does the drawing and leaves the number of notices to its caller; `HomeRecentMessages` passes at
 * most one, from the record of the home.
 */
import {ChevronRight} from 'lucide-react-native';
import {memo, type ReactNode} from 'react';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {Touch} from '../../../Component/Touch';
import type {HomeNotice} from '../../../model/home';
import {PushToPage} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {dateTimeFormatter, recordsIn} from '../../../util';
import {noticeInBrief, openNotice, openNotices} from '../../Messages';
import type {SectionProps} from './sectionTypes';

/**
 * `kind` is both the word on the label and the choice of its colours.
 */
interface RowProps {
  kind: '资讯' | '通知';
  text?: string;
  time?: string | number;
  isNew?: boolean;
  onPress: () => void;
}
const MessageRow = ({kind, text, time = '', isNew, onPress}: RowProps) => (
  <Touch onPress={onPress} style={[s.flexRow, s.aCenter, s.gap_8, styles.row]}>
    <View>
      <Text style={[s.fs_12, s.fw_m, styles.kind, kind === '资讯' ? styles.news : styles.notice]}>{kind}</Text>
      {isNew && <View accessibilityLabel="未读" style={styles.dot} />}
    </View>
    <Text numberOfLines={1} style={[s.fs_14, s.c_3, s.flex1]}>
      {text}
    </Text>
    <Text style={[s.fs_12, s.c_9]}>{time}</Text>
  </Touch>
);

const openNews = () => PushToPage('NewsPage');

interface Props {
  /** The member's own notices. An empty one keeps the room for a notice that is being loaded. */
  notices: HomeNotice[];
  /** Beside the way to all messages. */
  mark?: ReactNode;
  style?: StyleProp<ViewStyle>;
}
/** The newest article and the newest notices of the platform. */
export const RecentMessages = ({notices, mark, style}: Props) => {
  // Both reads of the store are hooks and have to stay above the early return, since React needs
  // the same hooks on every render.
  const isLogin = useStore(({user}) => user.loginState);
  const [news] = recordsIn(useStore(({zqData}) => zqData.homeOtherData.consultation));
  // Notices are dropped for a guest even if the caller still passes some.
  const own = isLogin ? notices : [];
  // An empty notice counts here too, so the card already stands while its notice is being loaded.
  if (!news && !own.length) return null;
  // The heading leads to the news when there is an article, and to the notices otherwise.
  return (
    <View style={[styles.card, style]}>
      <Touch onPress={news ? openNews : openNotices} style={[s.flexRow, s.aCenter, s.between, {minHeight: 28}]}>
        <Text style={[s.fs_16, s.fw_b, s.c_3]}>最近消息</Text>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          {isLogin && mark}
          <Text style={[s.fs_13, s.c_9]}>更多</Text>
          <ChevronRight size={14} color={s.color9} />
        </View>
      </Touch>
      {news && (
        <MessageRow kind="资讯" text={news.title} time={String(news.time ?? '').slice(0, 10)} onPress={openNews} />
      )}
      {own.map(({time, ...record}, index) => {
        // The time may come as a number in text form. '5000' becomes 5000 and is formatted below;
        // a text such as 'today' becomes NaN, which counts as no time, and is drawn as it came.
        const notice = {...record, time: Number(time)};
        const {title, isNew} = noticeInBrief(notice);
        // A notice without a title is drawn as an empty row in the same style. It keeps the
        // minimum height of 32, so the card needn't grow when a one-line notice takes its place.
        return title ? (
          <MessageRow
            key={index}
            kind="通知"
            onPress={() => openNotice(notice)}
            text={title}
            time={notice.time ? dateTimeFormatter(notice.time) : time}
            isNew={isNew}
          />
        ) : (
          <View key={index} style={styles.row} />
        );
      })}
    </View>
  );
};

/** On the homes of today the newest notice is enough. */
export const HomeRecentMessages = memo(({home}: SectionProps) => (
  <RecentMessages notices={recordsIn(home.system_info).slice(0, 1)} />
));

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, marginTop: 10, marginHorizontal: 10, padding: 12, paddingBottom: 8},
  row: {minHeight: 32},
  kind: {borderRadius: 4, paddingHorizontal: 6, lineHeight: 20, overflow: 'hidden'},
  news: {backgroundColor: '#EAF2FF', color: '#3E7BFA'},
  notice: {backgroundColor: '#FFF0EF', color: s.colorTheme},
  dot: {position: 'absolute', right: -3, top: -3, width: 7, height: 7, borderRadius: 4, backgroundColor: '#EF2228'},
});
