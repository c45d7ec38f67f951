import {Image, StyleSheet} from 'react-native';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import * as s from '../../../style';

/** Leads to what was applied for; it can be dragged out of the way. */
export const InvoiceRecordFloatButton = ({callback, hidden}: {callback: () => void; hidden?: boolean}) => (
  <EdgeDragButton
    label="开票记录"
    width={60}
    bottom={100}
    highest={s.SCREEN_HEIGHT - s.NavBarHeight}
    hidden={hidden}
    onPress={() => NativeApi.getLoginfo(loggedIn => loggedIn && callback())}
  >
    <Image source={{uri: imageUrl('InvoiceRecord_Float.png')}} style={styles.picture} />
  </EdgeDragButton>
);

const styles = StyleSheet.create({picture: {width: 60, height: 60}});
