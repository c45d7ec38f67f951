/** Which of the platform's three parts a report belongs to. */
export const ComplaintPlatformType = {ZINQUO: 1, HC_MALL: 2, HY_SCHOOL: 3} as const;
/** What kind of thing is reported. */
export const ComplaintType = {NONE: 0, DYNAMIC: 1, ZQ_ORDER: 2, HC_GOODS: 3, HY_COURSE: 4} as const;
