import type {Checks} from '../../../Component/forms';
import {UserAuthOCRType} from '../../../services/ocr';
import type {Judged} from '../../../services/proof';
import type {Flag, Row} from '../../../util';

/** Where each photo has its place among the papers. */
export const Slot = {licence: 0, front: 1, back: 2, inHand: 3} as const;
export type Slot = (typeof Slot)[keyof typeof Slot];

/** One photographed paper with what stands on it. */
export interface Paper {
  /** Its name on the server, and where it can be seen. */
  filename?: string;
  url?: string;
  base64?: string;
  status?: Flag;
  /** Name and number on the front of an identity card. */
  text1?: string;
  text2?: string;
  /** Its back. */
  idcard_start_date?: string;
  idcard_end_date?: string;
  idcard_sign_unit?: string;
  /** The licence: credit code, where the stored photo can be seen, and registered data. */
  text?: string;
  yyzz_image_url_jpg?: string;
  market_main_name?: string;
  main_types?: string;
  name?: string;
  capital_social?: string;
  found_date?: string;
  operat_date_from?: string;
  up_to_date?: string;
  register_office?: string;
  approved_date?: string;
  register_status?: string;
  provice_subjiect?: string;
  abode?: string;
  business_scope?: string;
  /** 2: runs for a term. */
  type?: Flag;
}
export const noPapers = (): Paper[] => [{}, {}, {}, {}];

/** What the phone's reader is told to read. */
export const captureOf = {
  [Slot.licence]: UserAuthOCRType.seller,
  [Slot.front]: UserAuthOCRType.cardFront,
  [Slot.back]: UserAuthOCRType.cardBackground,
  [Slot.inHand]: UserAuthOCRType.handcardFront,
};

/** 0 nothing sent, 1 passed, 2 failed, 3 something missing, 4 under review. */
export const AuditStatus = {none: 0, passed: 1, failed: 2, missing: 3, review: 4} as const;
export interface CertificationItem extends Row {
  status?: Flag;
  remark?: string;
  realname?: string;
  idcard?: string;
}
export interface CertificationRecord {
  /** The real name. */
  info_1?: CertificationItem;
  /** The licence. */
  info_5?: CertificationItem;
}
export const statusOf = (item?: CertificationItem | null): number => Number(item?.status) || 0;
/** Nothing is left to do for the member. */
export const isDone = (status: number) => status === AuditStatus.passed || status === AuditStatus.review;

const text = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');
type Named = Pick<CertificationItem, 'realname' | 'idcard'>;
const isNamed = (item: Named, {realname, idcard}: Named) => item.realname === realname && item.idcard === idcard;
/**
 * Whether the papers that were sent have arrived: their state is another than before, or a real name stands there that
 * did not. `sent` is undefined for a licence.
 */
export const haveArrived = (now: CertificationItem = {}, before: CertificationItem = {}, sent?: Named): Judged =>
  ((!sent || isNamed(now, sent)) && (statusOf(now) !== statusOf(before) || (!!sent && !isNamed(before, sent)))) ||
  'unclear';

/** The papers as they were sent before. */
export function papersOf({info_1 = {}, info_5 = {}}: CertificationRecord): Paper[] {
  const of = (item: CertificationItem, ...names: (keyof Paper)[]): Paper =>
    Object.fromEntries(names.map(name => [name, text(item[name])]));
  const photo = (item: CertificationItem, name: string): Paper => ({
    filename: text(item[name]),
    url: text(item[`${name}_url`]),
  });
  return [
    {
      filename: text(info_5.yyzz_image),
      status: statusOf(info_5),
      yyzz_image_url_jpg: text(info_5.yyzz_image_url_jpg),
      ...registeredIn(info_5),
    },
    {...photo(info_1, 'idcard_image1'), text1: text(info_1.realname), text2: text(info_1.idcard)},
    {
      ...photo(info_1, 'idcard_image2'),
      ...of(info_1, 'idcard_start_date', 'idcard_end_date', 'idcard_sign_unit'),
    },
    photo(info_1, 'idcard_image3'),
  ];
}

/** What the public register holds about a licence, besides its code. */
const registered = [
  'type',
  'market_main_name',
  'main_types',
  'name',
  'capital_social',
  'found_date',
  'operat_date_from',
  'up_to_date',
  'register_office',
  'approved_date',
  'register_status',
  'provice_subjiect',
  'abode',
  'business_scope',
] as const satisfies (keyof Paper)[];
export const registeredIn = (record: Row): Paper => ({
  text: text(record.idcard),
  ...Object.fromEntries(registered.map(name => [name, text(record[name])])),
});

export const type_TitleArr = ['个体工商户', '企业'];
export const registerStatus_TitleArr = ['存续', '在业', '开业', '迁出', '吊销', '注销'];

export const hasTerm = ({type}: Paper) => String(type) === '2';

export const licenceChecks = (paper: Paper, isFood: boolean): Checks => {
  const code = paper.text ?? '';
  return [
    [paper.filename || paper.yyzz_image_url_jpg, isFood ? '请重新上传营业执照' : '请上传营业执照', 'photo'],
    [[15, 18].includes(code.length), '请核对营业执照编码', 'code'],
    [/^[A-Za-z0-9]+$/.test(code), '请核对营业执照编码是否正确', 'code'],
    [paper.market_main_name, '请核对 市场主体名称', 'market_main_name'],
    [type_TitleArr.includes(paper.main_types ?? ''), '请核对 主体类型、登记类型', 'main_types'],
    [paper.name, '请核对 法定代表人/负责人姓名', 'name'],
    [paper.register_office, '请核对 登记机关', 'register_office'],
    [registerStatus_TitleArr.includes(paper.register_status ?? ''), '请核对 登记状态', 'register_status'],
    [paper.approved_date, '请核对 核准日期', 'approved_date'],
    [paper.provice_subjiect, '请核对 主体所属省份', 'provice_subjiect'],
    [paper.abode, '请核对 住所', 'abode'],
    [paper.business_scope, '请核对 经营范围', 'business_scope'],
    [!hasTerm(paper) || paper.operat_date_from, '请核对 营业期限自', 'operat_date_from'],
    [!hasTerm(paper) || paper.up_to_date, '请核对 营业期限至', 'up_to_date'],
  ];
};

export const licenceParams = (paper: Paper, three_name: string, store_id: string) => {
  const {main_types, operat_date_from, approved_date, found_date} = paper;
  const fields = Object.fromEntries(registered.filter(name => name !== 'type').map(name => [name, paper[name] ?? '']));
  return {
    ...fields,
    three_name,
    store_id,
    yyzz_image: paper.filename ?? '',
    yyzz_image_base64: paper.base64 ?? '',
    idcard: paper.text ?? '',
    register_type: main_types ?? '',
    found_date: found_date || (hasTerm(paper) ? operat_date_from : approved_date) || '',
  };
};

export const realNameChecks = ({text1, text2 = ''}: Paper): Checks => [
  [text1, '请输入身份证姓名', 'text1'],
  [text2, '请输入身份证号码', 'text2'],
  [text2.length >= 8, '身份证号码错误', 'text2'],
];

export const realNameParams = ([, front = {}, back = {}, inHand = {}]: Paper[]) => ({
  ...(inHand.filename && {idcard_image3: inHand.filename}),
  realname: front.text1 ?? '',
  idcard: front.text2 ?? '',
  idcard_image1: front.filename ?? '',
  idcard_image2: back.filename ?? '',
  idcard_base64: front.base64 ?? '',
  idcard_start_date: back.idcard_start_date ?? '',
  idcard_end_date: back.idcard_end_date ?? '',
  idcard_sign_unit: back.idcard_sign_unit ?? '',
  no_check_img: '',
});
