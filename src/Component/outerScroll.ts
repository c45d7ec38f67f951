import type {ScrollView} from 'react-native';

/** Phones hand a scroll from the outer to the inner view by themselves. */
export const scrollOuterFirst = (_: ScrollView | null): (() => void) | undefined => undefined;
