// What the academy offers to other areas; everything else here is its own.

/** Of the member's own page, while it works as an organisation. */
export {HyOrgHomeCard, HyOrgIncomeCard} from './organisation/centre/cards';
export {organisationNews} from './organisation/centre/news';
