/*
 * Offers the ways to customer service on a page without state: calling the hotline, opening the
 * help centre or the feedback form, and a QR code that can be saved to be scanned. Each row or
 * button acts directly through a shared service or the navigation.
 */
import {Phone} from 'lucide-react-native';
import {Image, Text, View} from 'react-native';
import {Button} from '../../Component/Button';
import {FormCard, FormFrame, FormRow} from '../../Component/forms';
import {ossImageUrl} from '../../host/images';
import {zq_service_phone} from '../../host/settings';
import {PushToPage} from '../../navigation';
import {saveImageUrl} from '../../services/media';
import {callMobile} from '../../services/phone';
import * as s from '../../style';

/**
 * Worked out once when the module loads and used for both the image and the save button, so the
 * picture saved is the one on display.
 */
const code = ossImageUrl('service_page_code.png');

/** The ways to a person at customer service. */
const UserCustomerServicePage = () => (
  <FormFrame title="官方客服">
    <FormCard>
      <FormRow
        label="客服热线"
        right={<Phone size={18} color={s.colorTheme} />}
        onPress={() => callMobile(zq_service_phone)}
      >
        <Text style={[s.fs_15, s.c_3, s.ta_r]}>{zq_service_phone}</Text>
      </FormRow>
      <FormRow label="帮助中心" onPress={() => PushToPage('CommonQuestion')} />
      <FormRow label="意见反馈" onPress={() => PushToPage('AddFeedbackPage')} />
    </FormCard>
    <FormCard>
      <View style={[s.aCenter, s.gap_12, {paddingVertical: 24}]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>扫码添加官方客服</Text>
        <Image alt="客服二维码" source={{uri: code}} style={{width: 180, height: 180}} />
        <Text style={[s.fs_12, s.c_9]}>服务时间：9:00 - 21:00</Text>
        <Button small text="保存二维码" look="line" onPress={() => void saveImageUrl(code)} />
      </View>
    </FormCard>
  </FormFrame>
);
export default UserCustomerServicePage;
