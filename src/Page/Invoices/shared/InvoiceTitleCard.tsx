import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {useState} from 'react';
import {Text} from 'react-native';
import {Fact, FactLink, Section} from '../../../Component/Fact';
import {Touch} from '../../../Component/Touch';
import type {InvoiceRequestRecord} from '../../../model/invoice';
import {copyAs} from '../../../services/phone';
import * as s from '../../../style';

interface Props {
  record: Pick<
    InvoiceRequestRecord,
    | 'invoice_type'
    | 'invoice_title'
    | 'invoice_code'
    | 'invoice_addr'
    | 'invoice_phone'
    | 'invoice_bank_name'
    | 'invoice_bank_account'
  > & {invoice_email?: string};
  /**
   * For the releaser, who reads its own title: a company's further lines fold away. Without it the shop can copy each
   * line.
   */
  folds?: boolean;
  /** For an invoice that the platform issues: a company's further lines show after a tap, and stay. */
  unfolds?: boolean;
}

/** A fact with a link that copies it. */
export const CopiedFact = ({name, value = '', width}: {name: string; value?: string; width?: number}) => (
  <Fact name={name} value={value} width={width}>
    <FactLink text="复制" onPress={() => copyAs(name.replace('：', ''), value)} />
  </Fact>
);

/** Whom an invoice is made out to. */
export const InvoiceTitleCard = ({record, folds, unfolds}: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  const type = String(record.invoice_type ?? '');
  const Named = folds ? Fact : CopiedFact;
  const isCompany = type === '2';
  const isPerson = unfolds ? !isCompany : type === '1';
  const further: [name: string, value?: string][] = [
    ['公司地址：', record.invoice_addr],
    ['公司电话：', record.invoice_phone],
    ['开户银行：', record.invoice_bank_name],
    [folds ? '开户账户：' : '开户账号：', record.invoice_bank_account],
  ];
  const hasMore =
    folds || (unfolds && !isOpen && [record.invoice_email, ...further.map(([, value]) => value)].some(Boolean));
  return (
    <Section title="发票信息">
      <Fact name="抬头类型：" value={isPerson ? '个人/非企业单位' : '企业单位'} />
      <Named name={isPerson ? '抬头名称：' : '公司抬头：'} value={record.invoice_title} />
      {(unfolds ? !!record.invoice_code : isCompany) && (
        <Named name={isCompany ? '公司税号：' : '税号：'} value={record.invoice_code} />
      )}
      {isCompany && unfolds && isOpen && !!record.invoice_email && (
        <CopiedFact name="公司邮箱：" value={record.invoice_email} />
      )}
      {isCompany &&
        further
          .filter(([, value]) => (folds ? isOpen : value && (isOpen || !unfolds)))
          .map(([name, value]) => <Fact key={name} name={name} value={value} />)}
      {isCompany && hasMore && (
        <Touch onPress={() => setIsOpen(!isOpen)} style={[s.flexRow, s.center, s.gap_4, s.minH]}>
          <Text style={[s.fs_13, s.c_9]}>{isOpen ? '收起' : unfolds ? '展开查看更多信息' : '展开'}</Text>
          {isOpen ? <ChevronUp size={14} color={s.color9} /> : <ChevronDown size={14} color={s.color9} />}
        </Touch>
      )}
    </Section>
  );
};
