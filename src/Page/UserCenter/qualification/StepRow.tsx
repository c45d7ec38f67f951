/*
 * Draws a row of steps from the list it is given, without any state. The finished flag of each
 * step decides its mark, its text colour and the line that leads to it.
 */
import {Fragment} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {imageUrl} from '../../../host/images';
import type {AuthStep} from '../../../model/qualification';
import * as s from '../../../style';

/** Steps side by side: a tick for each that is done, its place for each that is not. */
export const StepRow = ({steps, isGreen}: {steps: AuthStep[]; isGreen?: boolean}) => {
  // A line takes the colour of the step after it: with steps done, done, open, the first line is
  // coloured and the second grey.
  const theme = isGreen ? s.colorHcTheme : s.colorTheme;
  return (
    <View style={[s.flexRow, s.aCenter, s.mt_12]}>
      {steps.map(({type, title, isAuth}, at) => (
        <Fragment key={type}>
          {at > 0 && <View style={[styles.joint, {backgroundColor: isAuth ? theme : '#CCCCCC'}]} />}
          <View style={[s.aCenter, s.gap_4]}>
            {isAuth ? (
              <Image
                source={{uri: imageUrl(isGreen ? 'submit_success_green.png' : 'submit_success.png')}}
                style={styles.number}
              />
            ) : (
              <View style={[s.center, styles.number, {backgroundColor: '#CCCCCC'}]}>
                <Text style={[s.fs_11, s.c_w]}>{at + 1}</Text>
              </View>
            )}
            <Text style={[s.fs_11, {color: isAuth ? theme : s.color9}]}>{title}</Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
};

/**
 * The bottom margin lifts the line from the middle of the whole column towards the marks, as the
 * titles stand below them.
 */
const styles = StyleSheet.create({
  joint: {flex: 1, height: 1, marginBottom: 18, marginHorizontal: 4},
  number: {width: 20, height: 20, borderRadius: 10},
});
