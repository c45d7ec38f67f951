import {View} from 'react-native';
import {bgc_w, flex1} from '../../style';

/** An empty white screen. */
const BlankPage = () => <View style={[flex1, bgc_w]} />;
export default BlankPage;
