import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {useState} from 'react';
import {Text} from 'react-native';
import {Fact, FactLink, Section} from '../../../Component/Fact';
import {Touch} from '../../../Component/Touch';
import type {InvoiceRequestRecord} from '../../../model/invoice';
import {copyAs} from '../../../services/phone';
import * as s from '../../../style';

interface Props {
  record: InvoiceRequestRecord;
  /** The releaser reads its own title: a company's further lines fold away. Else the shop copies it into an invoice. */
  folds?: boolean;
}

/** A fact with the word that copies it, under its own name. */
export const CopiedFact = ({name, value = ''}: {name: string; value?: string}) => (
  <Fact name={name} value={value}>
    <FactLink text="复制" onPress={() => copyAs(name.replace('：', ''), value)} />
  </Fact>
);

/** Whom an invoice is made out to. */
export const InvoiceTitleCard = ({record, folds}: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  const type = String(record.invoice_type ?? '');
  const Named = folds ? Fact : CopiedFact;
  const isCompany = type === '2';
  const further: [name: string, value?: string][] = [
    ['公司地址：', record.invoice_addr],
    ['公司电话：', record.invoice_phone],
    ['开户银行：', record.invoice_bank_name],
    [folds ? '开户账户：' : '开户账号：', record.invoice_bank_account],
  ];
  return (
    <Section title="发票信息">
      <Fact name="抬头类型：" value={type === '1' ? '个人/非企业单位' : '企业单位'} />
      <Named name={type === '1' ? '抬头名称：' : '公司抬头：'} value={record.invoice_title} />
      {isCompany && <Named name="公司税号：" value={record.invoice_code} />}
      {isCompany &&
        further
          .filter(([, value]) => (folds ? isOpen : value))
          .map(([name, value]) => <Fact key={name} name={name} value={value} />)}
      {isCompany && folds && (
        <Touch onPress={() => setIsOpen(!isOpen)} style={[s.flexRow, s.center, s.gap_4, s.minH]}>
          <Text style={[s.fs_13, s.c_9]}>{isOpen ? '收起' : '展开'}</Text>
          {isOpen ? <ChevronUp size={14} color={s.color9} /> : <ChevronDown size={14} color={s.color9} />}
        </Touch>
      )}
    </Section>
  );
};
