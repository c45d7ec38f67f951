import type {Picture} from '../../Component/PictureGrid';

/** The category of a report on intellectual property, among feedbacks and complaints alike. */
export const isRightsType = (type_id: unknown): boolean => String(type_id) === '117';
/** Said after a lost answer, for no list shows what was reported. */
export const SENT_PERHAPS = '网络不稳定，没有收到结果，举报可能已经提交，请勿重复提交';
export const ReportedPartyType = {dealer: '1', store: '2'} as const;
export const reportedParties = ['经销商', '实体花店'];
export const RightsHolderType = {person: '1', company: '2', other: '3'} as const;

/** Who reports an infringement, and with what proofs. */
export interface Rights {
  to_member_type: string;
  to_member_name: string;
  member_email: string;
  member_mobile: string;
  /** '1': the reported member may learn the phone number. */
  disclosure: string;
  right_type: string;
  right_name: string;
  right_identity: Picture[];
  /** '1': somebody acts for the holder of the right. */
  agent_bool: string;
  agent_name: string;
  agent_identity: Picture[];
  proxy_statement: Picture[];
  agreed: boolean;
}
export const noRights = (to_member_name = ''): Rights => ({
  to_member_type: '',
  to_member_name,
  member_email: '',
  member_mobile: '',
  disclosure: '2',
  right_type: RightsHolderType.person,
  right_name: '',
  right_identity: [],
  agent_bool: '2',
  agent_name: '',
  agent_identity: [],
  proxy_statement: [],
  agreed: false,
});

export const namesOf = (pictures: readonly Picture[]): string[] => pictures.map(({name}) => name).filter(Boolean);
export const joined = (pictures: readonly Picture[]): string => namesOf(pictures).join(',');
