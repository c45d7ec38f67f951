import type {Review} from '../members/records';

export interface Organisation {
  org_id: string;
  /** The member that runs it. */
  member_id: string;
  org_name: string;
  /** Pictures go by their names on the picture host. */
  org_cover: string;
  org_desc: string;
  legal_person: string;
  phone: string;
  province_id: string;
  city_id: string;
  area_id: string;
  address: string;
  lat: string;
  lng: string;
  licence: string;
  honours: string[];
  env_imgs: string[];
  class_imgs: string[];
  work_imgs: string[];
  review: Review;
  refusal: string;
  /** Unix seconds at which it was sent in last. */
  sent_at: number;
}
/** Something that an organisation shows on its page; a florist goes by the member. */
export interface Exhibit {
  org_id: string;
  kind: 'lession' | 'collection' | 'recruit' | 'florist';
  id: string;
}

export interface OrganisationRecords {
  organisations: Organisation[];
  showcase: Exhibit[];
  /** Florists who were asked to teach for an organisation, until they answer. */
  florist_invitations: {org_id: string; member_id: string; time: number}[];
  /** Members who may not register with an organisation. */
  barred_learners: {org_id: string; member_id: string; time: number}[];
}
