import type {Subject} from '../subject';
import {academyOrderPaid, renewVips} from './checkout';
import {enrolmentHandlers} from './enrolments';
import {homeHandlers} from './home';
import {incomeHandlers} from './income';
import {learnerHandlers} from './learner';
import {lessonHandlers} from './lessons';
import {liveClock} from './liveClasses';
import {academyMemberHandlers} from './members';
import {membershipHandlers} from './membership';
import {messageHandlers} from './messages';
import {decideOrganisation, organisationClock, organisationHandlers} from './organisations';
import {peopleHandlers} from './people';
import {profileHandlers} from './profile';
import type {AcademyRecords} from './records';
import {decideRecruit, recruitClock, recruitingHandlers} from './recruiting';
import {academyDecisions, reviewClock} from './reviews';
import {settleClasses} from './sales';
import {seedAcademy} from './seed';
import {sharedPageHandlers} from './sharedPages';
import {showcaseHandlers} from './showcase';

/** Lessons, teachers, organisations and their classes. */
export const academy: Subject<AcademyRecords> = {
  seed: seedAcademy,
  handlers: [
    ...learnerHandlers,
    homeHandlers,
    academyMemberHandlers,
    lessonHandlers,
    enrolmentHandlers,
    recruitingHandlers,
    organisationHandlers,
    showcaseHandlers,
    membershipHandlers,
    sharedPageHandlers,
    peopleHandlers,
    profileHandlers,
    messageHandlers,
    incomeHandlers,
  ],
  clocks: [settleClasses, renewVips, organisationClock, recruitClock, reviewClock, liveClock],
  paid: {academy: academyOrderPaid},
  decisions: {organisation: decideOrganisation, recruit: decideRecruit, ...academyDecisions},
};
