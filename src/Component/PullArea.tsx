import type {ReactElement, ReactNode} from 'react';
import {RefreshControl, type RefreshControlProps} from 'react-native';
import {useTheme} from './theme';

interface Pull {
  refreshing: boolean;
  onRefresh: () => void;
}

/** The phone's own pull-down mark, for a scrolling view's `refreshControl`. */
export const pullControl = (pull: Pull): ReactElement<RefreshControlProps> | undefined => <Control {...pull} />;
/** On Android the scrolling view adds properties of its own. */
const Control = (props: RefreshControlProps) => {
  const {color} = useTheme();
  return <RefreshControl {...props} colors={[color]} tintColor={color} />;
};

/** Around the scrolling view; only browsers, which have no pull-down of their own, need more than the view. */
export const PullArea = ({children}: Pull & {children: ReactNode}) => children;
