import type {Cents, Review} from '../members/records';

export interface Organisation {
  org_id: string;
  /** The member that runs it. */
  member_id: string;
  org_name: string;
  org_cover: string;
  org_desc: string;
  city_id: string;
  review: Review;
}
/** A class that an organisation enrols for. Its stage follows from the four times (Unix seconds). */
export interface Enrolment {
  recruit_id: string;
  org_id: string;
  title: string;
  img: string;
  desc: string;
  /** 1 free, 2 paid. */
  recruit_type: number;
  price: Cents;
  /** Places, 0 for no limit. */
  recruit_num: number;
  /** 1 in a classroom, 2 online. */
  recruit_form: number;
  phone: string;
  city_id: string;
  addr: string;
  apply_start: number;
  apply_end: number;
  starts: number;
  ends: number;
  teacher_ids: string[];
  /** Members who had a look. */
  interested: number;
  review: Review;
  /** Takes registrations. */
  open: boolean;
}
export interface Registration {
  apply_id: string;
  recruit_id: string;
  member_id: string;
  time: number;
  signed: boolean;
  /** '' until the certificate is issued. */
  cert_img: string;
}

export interface EnrolmentRecords {
  organisations: Organisation[];
  enrolments: Enrolment[];
  registrations: Registration[];
}
