import type {ReactNode} from 'react';
import {View} from 'react-native';
import {Choice} from '../../../Component/Choice';
import {FormCard, FormRow, TextRow} from '../../../Component/forms';
import {type InvoiceTitle, InvoiceType} from '../../../model/invoice';
import * as s from '../../../style';

interface Props {
  title: InvoiceTitle;
  isCompany: boolean;
  onKind: (isCompany: boolean) => void;
  onChange: (part: InvoiceTitle) => void;
  /** Behind the name. */
  right?: ReactNode;
  /** Between a company's tax number and its address. */
  children?: ReactNode;
}

const kinds = [
  ['企业单位', true],
  ['个人/非企业单位', false],
] as const;
/** At most so many characters each. */
const LONGEST = 30;

/** Whom an invoice is made out to, to be typed in. What was typed for a company stays while a person is chosen. */
export const TitleFields = ({title, isCompany, onKind, onChange, right, children}: Props) => {
  const row = (
    name: string,
    field: InvoiceType,
    own: {required?: boolean; plain?: boolean; right?: ReactNode} = {},
  ) => (
    <TextRow
      key={field}
      label={`${name}：`}
      placeholder={`请输入${name}`}
      required={own.required}
      field={field}
      kind={own.plain ? 'noChinese' : undefined}
      maxLength={LONGEST}
      clearButtonMode="while-editing"
      right={own.right}
      value={title[field]}
      onChange={text => onChange({[field]: text})}
    />
  );
  return (
    <FormCard>
      <TitleKindRow isCompany={isCompany} onKind={onKind} />
      {row(isCompany ? '公司抬头' : '抬头名称', InvoiceType.Company, {required: true, right})}
      {isCompany && row('公司税号', InvoiceType.Duty, {required: true, plain: true})}
      {isCompany && children}
      {isCompany && row('公司地址', InvoiceType.Address)}
      {isCompany && row('公司电话', InvoiceType.Mobile, {plain: true})}
      {isCompany && row('开户银行', InvoiceType.Name)}
      {isCompany && row('开户账户', InvoiceType.Account, {plain: true})}
    </FormCard>
  );
};

/** Whether the invoice is made out to a company or to a person. */
export const TitleKindRow = ({isCompany, onKind}: Pick<Props, 'isCompany' | 'onKind'>) => (
  <FormRow label="抬头类型：">
    <View style={[s.flexRow, s.flexWrap, {columnGap: 16}]}>
      {kinds.map(([text, value]) => (
        <Choice
          key={text}
          radio
          text={text}
          on={isCompany === value}
          onPress={() => isCompany !== value && onKind(value)}
        />
      ))}
    </View>
  </FormRow>
);
