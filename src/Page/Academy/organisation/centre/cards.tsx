/*
 * Shows an organisation's entries, share links and income to the member who runs it. Everything
 * depends on the record passed in as `data`, and its audit status decides whether an action runs
 * or leads to `toAuth`. The share links apply that check here, the four entries leave the decision
 * to openOwnOrganisation, and the income card receives it as a flag.
 */
import {BookOpen, House, type LucideIcon, UserRound, UsersRound} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {AcademyShare, ownOrganisationPage} from '../../../../Component/academy/AcademyShare';
import {TitledCard} from '../../../../Component/TileGrid';
import {Touch} from '../../../../Component/Touch';
import {NativeApi} from '../../../../host/NativeApi';
import {HyOrginalId} from '../../../../host/settings';
import type {OrganisationRecord} from '../../../../model/academy';
import {needLogin} from '../../../../navigation';
import {OrgHomeAction, openOwnOrganisation} from '../../../../services/academy';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import {HY_Mini_Program_OrgHome} from '../../../../webProjects/paths';
import {IncomeCard} from '../../income/IncomeCard';
import {yuanOf} from '../../income/PeriodFigures';

interface Props {
  data: OrganisationRecord;
  /** Leads to what the organisation lacks for its certification. */
  toAuth: () => void;
}
/**
 * The action serves both as the React key and as the target given to openOwnOrganisation, so each
 * may occur only once.
 */
const entries: [action: OrgHomeAction, title: string, Icon: LucideIcon][] = [
  [OrgHomeAction.ORG_HOME, '机构主页', House],
  [OrgHomeAction.TEACHER, '花艺师', UserRound],
  [OrgHomeAction.COURSE, '课程', BookOpen],
  [OrgHomeAction.STUDENT, '学员', UsersRound],
];

/** The organisation's page, its people and lessons; and the page to share. */
export class HyOrgHomeCard extends Acting<Props> {
  /**
   * Filled once the sheet at the end of the card is mounted; it is read at the press, not when the
   * handlers are made.
   */
  private sheet = createRef<AcademyShare>();

  /** Only certified organisations have a page that others can see. */
  private certified = (open: () => void) => () => {
    // The login comes first: without it the audit status is not looked at and nobody is sent to
    // the certification. Of the statuses 0 waiting, 1 approved and 2 refused, only 1 runs the
    // action; a missing organisation counts as not certified.
    if (!needLogin()) return;
    if (isOn(this.props.data.org?.audit_status)) open();
    else this.props.toAuth();
  };
  /**
   * This field and the next call `certified` while the instance is being built, so both must stay
   * below it. The wrapped functions read the props at the press and thus see the latest record.
   */
  private share = this.certified(() => this.sheet.current?.show(ownOrganisationPage()));
  private openMiniProgram = this.certified(() =>
    NativeApi.toWeChatMiniProgram(HyOrginalId, HY_Mini_Program_OrgHome(this.props.data.org?.org_id ?? '')),
  );

  render() {
    const {data, toAuth} = this.props;
    const {org} = data;
    // Adds no check of its own, since both handlers given to it are already wrapped.
    const link = (text: string, open: () => void) => (
      <Touch hitSlop={8} onPress={open}>
        <Text style={[s.fs_12, s.c_9]}>{text}</Text>
      </Touch>
    );
    // The entries are not wrapped in `certified`; they pass the organisation, possibly undefined,
    // together with `toAuth`, so that the service can choose the way. The share sheet is rendered
    // here because its ref needs a mounted instance.
    return (
      <TitledCard
        title="我的机构"
        right={
          <View style={[s.flexRow, {gap: 18}]}>
            {link('小程序', this.openMiniProgram)}
            {link('分享主页', this.share)}
          </View>
        }
      >
        <View style={[s.flexRow, s.pv_8]}>
          {entries.map(([action, title, Icon]) => (
            <Touch
              key={action}
              onPress={() => openOwnOrganisation(action, org, toAuth)}
              style={[s.flex1, s.aCenter, {gap: 6}]}
            >
              <Icon size={24} color={s.hyStyleColor} strokeWidth={1.8} />
              <Text style={[s.fs_12, s.c_6]}>{title}</Text>
            </Touch>
          ))}
        </View>
        <AcademyShare ref={this.sheet} />
      </TitledCard>
    );
  }
}

/** What the organisation earned at the academy. */
export const HyOrgIncomeCard = ({data, toAuth}: Props) => (
  <IncomeCard
    isCertified={isOn(data.org?.audit_status)}
    toAuth={toAuth}
    figures={({all_amount, lession_income, recruit_income}) => [
      ['合计收益', yuanOf(all_amount)],
      ['课程收益', yuanOf(lession_income)],
      ['招生收益', yuanOf(recruit_income)],
    ]}
  />
);
