/*
 * Lists the articles of one kind page by page and opens a pressed one as a web page. The kind goes
 * to PagedList as its query and comes back to load as news_type, so that each request names it.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {PushToWebPage} from '../../../webProjects';
import type {NewsItem} from '../api';
import type {NewsType} from './NewsPage';

/**
 * An article without a url still shows, but pressing it does nothing. Without a picture the text
 * takes the whole width.
 */
const drawRow = ({title, img, time, url}: NewsItem) => (
  <Touch onPress={() => url && PushToWebPage({url, title: 'Zinquo资讯'})} style={[s.flexRow, s.gap_12, styles.row]}>
    <View style={[s.flex1, s.between]}>
      <Text numberOfLines={2} style={[s.fs_15, s.c_3, {lineHeight: 22}]}>
        {title ?? ''}
      </Text>
      <Text style={[s.fs_12, s.c_9]}>{time ?? ''}</Text>
    </View>
    {!!img && <PlaceholderImage url={img} style={styles.picture} />}
  </Touch>
);

/** The news of one kind, newest first. */
export const NewsTypeList = ({item}: {item: NewsType}) => (
  <PagedList<NewsItem, string>
    load={(page, size, news_type) => ask('index/news_type_list', {news_type, page, size})}
    query={String(item.news_type ?? '')}
    keyOf={({id}) => id}
    renderRow={drawRow}
    emptyText="暂无资讯"
    contentStyle={{paddingBottom: 16}}
  />
);

/**
 * The least height, 94, is the picture's 70 with the padding of 12 above and below, so rows
 * without a picture are no lower.
 */
const styles = StyleSheet.create({
  row: {...s.bgc_w, ...s.radius, marginTop: 10, marginHorizontal: 10, padding: 12, minHeight: 94},
  picture: {width: 104, height: 70, borderRadius: 6, backgroundColor: '#F2F2F4'},
});
