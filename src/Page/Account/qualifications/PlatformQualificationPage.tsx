/*
 * Lists the platform's licences as rows, each opening the detail page with its title and its
 * position.
 */
import {View} from 'react-native';
import {FormCard, FormRow} from '../../../Component/forms';
import {NavBar} from '../../../Component/NavBar';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

/**
 * The order matters: the index is sent as `type`, and the detail page takes 0 for the business
 * licence and anything else for the permit.
 */
const licences = ['营业执照', '增值电信业务经营许可证'];

/** What the platform itself is licensed for. */
const PlatformQualificationPage = () => (
  <View style={[s.flex1, s.bgc_bg]}>
    <NavBar title="Zinquo资质" />
    <FormCard style={{margin: 12}}>
      {licences.map((title, type) => (
        <FormRow
          key={title}
          label={title}
          labelWidth={220}
          onPress={() => PushToPage('LicenseDetailPage', {title, type})}
        />
      ))}
    </FormCard>
  </View>
);
export default PlatformQualificationPage;
