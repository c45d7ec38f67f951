import {History} from 'lucide-react-native';
import {NativeApi} from '../../../host/NativeApi';
import * as s from '../../../style';
import {EdgeTab} from '../shared/EdgeTab';

/** Leads to what was applied for; it can be dragged out of the way. */
export const InvoiceRecordFloatButton = ({callback, hidden}: {callback: () => void; hidden?: boolean}) => (
  <EdgeTab
    text="开票记录"
    icon={History}
    bottom={100}
    highest={s.SCREEN_HEIGHT - s.NavBarHeight}
    hidden={hidden}
    onPress={() => NativeApi.getLoginfo(loggedIn => loggedIn && callback())}
  />
);
