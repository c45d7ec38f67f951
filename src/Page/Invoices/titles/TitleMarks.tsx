import {StyleSheet, Text} from 'react-native';
import type {InvoiceTitle} from '../../../model/invoice';
import * as s from '../../../style';
import {isOn} from '../../../util';

const Mark = ({text, color, ground}: {text: string; color: string; ground: string}) => (
  <Text style={[s.fs_11, styles.mark, {color, backgroundColor: ground}]}>{text}</Text>
);

/** Whether a title is a company's or a person's, and whether it comes first. */
export const TitleMarks = ({title}: {title: InvoiceTitle}) => (
  <>
    {title.invoice_duty ? (
      <Mark text="企业单位" color={s.colorLink} ground="#2F85FC33" />
    ) : (
      <Mark text="个人" color={s.colorHcTheme} ground="#048F4033" />
    )}
    {isOn(title.is_default) && <Mark text="默认" color={s.colorTheme} ground="#F54E5233" />}
  </>
);

const styles = StyleSheet.create({
  // As high as its text, also beside a name of several lines.
  mark: {alignSelf: 'flex-start', borderRadius: 4, paddingHorizontal: 6, lineHeight: 18, overflow: 'hidden'},
});
