/*
 * Asks before a platform is switched off, and remembers on the device whether to ask again.
 * `isCloseSettled` reads the mark that `ok` writes, so a caller checks it first and opens the
 * dialog only when it is not set.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {Choice} from '../../../Component/Choice';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import * as s from '../../../style';
import {isOn} from '../../../util';

const SHOW_CLOSE_PLATFORM_KEY = 'show_close_platform_key';
/** The member has asked to be asked no more. */
export const isCloseSettled = async (): Promise<boolean> => isOn(await recall(SHOW_CLOSE_PLATFORM_KEY));

/** Asks before a platform is left out of the send screens. */
export const ClosePlatformConfirmModal = ({answer}: Answers<true>) => {
  const [isTicked, setTicked] = useState(false);
  const ok = () => {
    // Written only on confirmation, so a tick in a dialog that is then dismissed has no effect.
    // The answer does not wait for the storage.
    void LocalStorage.keep(SHOW_CLOSE_PLATFORM_KEY, isTicked ? '1' : '0');
    answer(true);
  };
  return (
    <CommonAlertModal contentText="关闭后配送发单时将不再显示, 确认关闭吗？" isClickEmptyHide okCallback={ok}>
      <View style={[s.aCenter, s.mt_8]}>
        <Choice text="不再提醒" on={isTicked} onPress={() => setTicked(!isTicked)} />
      </View>
    </CommonAlertModal>
  );
};
