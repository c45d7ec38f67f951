import type {ReactElement, ReactNode} from 'react';
import {RefreshControl, type RefreshControlProps} from 'react-native';
import * as s from '../style';

interface Pull {
  refreshing: boolean;
  onRefresh: () => void;
}

/** The phone's own pull-down mark, for a scrolling view's `refreshControl`. */
export const pullControl = ({refreshing, onRefresh}: Pull): ReactElement<RefreshControlProps> | undefined => (
  <RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[s.colorTheme]} tintColor={s.colorTheme} />
);

/** Around the scrolling view; only browsers, which have no pull-down of their own, need more than the view. */
export const PullArea = ({children}: Pull & {children: ReactNode}) => children;
