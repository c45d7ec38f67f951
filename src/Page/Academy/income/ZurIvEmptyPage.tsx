/*
 * Draws one full-size white view, without state or data.
 */
import {View} from 'react-native';
import * as s from '../../../style';

/** A blank screen. */
const ZurIvEmptyPage = () => <View style={[s.flex1, s.bgc_w]} />;
export default ZurIvEmptyPage;
