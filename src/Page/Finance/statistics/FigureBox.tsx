import type {ReactNode} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

interface Props {
  title: string;
  /** Name of the picture before the title; a short bar in the theme's colour when absent. */
  icon?: string;
  /** The title stands on a blue ground. */
  isBlue?: boolean;
  children?: ReactNode;
}

/** A white box of figures with its title. */
export const FigureBox = ({title, icon, isBlue, children}: Props) => (
  <View style={[s.bgc_w, styles.box]}>
    <Gradient
      colors={isBlue ? ['#DCEBFF', s.colorW] : [s.colorW, s.colorW]}
      style={[s.flexRow, s.aCenter, s.gap_8, s.ph_12, {height: 44}]}
    >
      {icon ? <Image source={{uri: imageUrl(icon)}} style={{width: 18, height: 18}} /> : <View style={styles.mark} />}
      <Text accessibilityRole="header" style={[s.fs_15, s.fw_b, s.c_3]}>
        {title}
      </Text>
    </Gradient>
    {children}
  </View>
);

const styles = StyleSheet.create({
  box: {marginHorizontal: 12, marginTop: 10, borderRadius: 6, overflow: 'hidden'},
  mark: {width: 4, height: 15, borderRadius: 2, backgroundColor: s.colorTheme},
});
