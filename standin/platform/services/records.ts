/** The coupon with which the mall welcomes a member; it is offered until it is claimed. */
export interface WelcomeCoupon {
  coupon_id: string;
  member_id: string;
  face_value: string;
  threshold: string;
  effective_days: string;
  claimed_at: number;
}
export interface ServiceRecords {
  welcome_coupons: WelcomeCoupon[];
}
