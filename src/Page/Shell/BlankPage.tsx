import {View} from 'react-native';
import * as s from '../../style';

/** An empty white screen. */
const BlankPage = () => <View style={[s.flex1, s.bgc_w]} />;
export default BlankPage;
