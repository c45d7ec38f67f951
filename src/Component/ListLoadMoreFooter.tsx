import type {ReactNode} from 'react';
import {ActivityIndicator, type StyleProp, Text, View, type ViewStyle} from 'react-native';
import * as s from '../style';
import {LoadMoreState} from './PagedLoader';

interface Props {
  state: LoadMoreState;
  /** Said at the end of the list instead of "没有更多数据了". */
  noMoreTitle?: string;
  customNoMoreData?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
}

const {notDataState, LoadingDataState, LoadingStateDefailt, hintState} = LoadMoreState;

/** The end of a paged list: more rows are coming, or that was all. */
export const ListLoadMoreFooter = ({state, noMoreTitle, customNoMoreData, style}: Props) => {
  if (state === hintState) return null;
  const ended = state === notDataState;
  const text = ended
    ? noMoreTitle || '没有更多数据了'
    : state === LoadingDataState
      ? '正在加载更多数据...'
      : '数据加载中...';
  return (
    <View style={[s.flexRow, s.center, s.gap_8, {paddingTop: 10, paddingBottom: s.isIOS() ? 30 : 20}, style]}>
      {(state === LoadingDataState || state === LoadingStateDefailt) && (
        <ActivityIndicator size="small" color={s.color9} />
      )}
      {ended && customNoMoreData ? customNoMoreData() : <Text style={[s.fs_12, s.c_9]}>{text}</Text>}
    </View>
  );
};
