import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {HomeSection} from '../../home/HomeSection';

interface Props {
  title: string;
  /** Beside the title. */
  mark?: ReactNode;
  onMore: () => void;
  children: ReactNode;
}

/** A white part of the red wholesale card. */
export const WholesalePart = (props: Props) => <HomeSection {...props} style={styles.part} />;

const styles = StyleSheet.create({
  part: {marginTop: 8, marginHorizontal: 0, padding: 10, paddingTop: 8, borderRadius: 8},
});
