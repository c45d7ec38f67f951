/*
 * The header of a label screen: a bar whose line is transparent, and a link to the example page
 * that can be handed to it for its right side.
 */
import {CircleQuestionMark} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Text} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

/** Leads to the picture of a printed label. */
export const ExampleLink = () => (
  <Touch
    onPress={() => PushToPage('DeliveryConfirmExamplePage', {isExample: true})}
    style={[s.flexRow, s.aCenter, s.gap_4, {minHeight: 44, paddingRight: 12}]}
  >
    <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_12, s.c_6]}>
      快递面单示例
    </Text>
    <CircleQuestionMark size={14} color={s.color9} />
  </Touch>
);

/**
 * `right` is a function and not an element, so ExampleLink is passed uncalled; left out, it
 * reaches NavBar as undefined.
 */
export const LabelNavBar = ({title, right}: {title: string; right?: () => ReactNode}) => (
  <NavBar title={title} lineColor={s.colorClear} rightContent={right} />
);
