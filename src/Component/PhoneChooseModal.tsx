/*
 * Lists the numbers in a card and hands the outcome to `answer`: the tapped number, or undefined
 * when the card is closed without a choice. Dialling is left to the caller.
 */
import {StyleSheet, Text} from 'react-native';
import * as s from '../style';
import {BottomClose} from './CommonAlertModal';
import {ModalCard} from './ModalCard';
import type {Answers} from './screen/Opened';
import {Touch} from './Touch';
import {useTheme} from './theme';

/** A shop's phone numbers, one of which is to be dialled. */
export const PhoneChooseModal = ({phones, answer}: {phones: readonly string[]} & Answers<string | undefined>) => {
  const theme = useTheme();
  // Shared by the title and the button below the card, so a tap on either counts as no choice.
  const close = () => answer(undefined);
  return (
    <ModalCard dim={0.5} closesOutside style={{width: s.SCREEN_WIDTH - 60}} below={<BottomClose onPress={close} />}>
      <Text onPress={close} accessibilityRole="header" style={styles.title}>
        选择联系电话
      </Text>
      {phones.map((phone, index) => (
        <Touch key={index} onPress={() => answer(phone)} style={styles.row}>
          <Text style={[s.fs_15, s.c_3]}>
            {`电话${index + 1}： `}
            <Text style={theme.c_t}>{phone}</Text>
          </Text>
        </Touch>
      ))}
    </ModalCard>
  );
};

/**
 * Title and rows have fixed heights, so the card grows by 50 with each number.
 */
const styles = StyleSheet.create({
  title: {...s.fs_16, ...s.fw_b, ...s.c_3, ...s.ta_c, lineHeight: 56},
  row: {...s.center, ...s.br_t, height: 50},
});
