/*
 * Draws how the papers of a verification stand, going by a status number. One table gives the
 * words, colour and mark for both uses: the small badge above a paper's photos and the large mark
 * over the whole result. They differ for a number the table lacks, where the badge is left out and
 * the large mark falls back to the look of AuditStatus.none.
 */
import {BadgeCheck, CircleX, Clock} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {FormCard, FormRow} from '../../../Component/forms';
import * as s from '../../../style';
import {AuditStatus} from './papers';

const badges: Record<number, {text: string; colour: string; mark: typeof Clock}> = {
  [AuditStatus.none]: {text: '缺少信息', colour: s.colorTheme, mark: CircleX},
  [AuditStatus.passed]: {text: '审核通过', colour: '#2BA471', mark: BadgeCheck},
  [AuditStatus.failed]: {text: '上传认证', colour: s.colorTheme, mark: CircleX},
  [AuditStatus.missing]: {text: '缺少信息', colour: s.colorTheme, mark: CircleX},
  [AuditStatus.review]: {text: '审核中', colour: '#3E7BFA', mark: Clock},
};

/** Where a paper stands with the platform. */
const AuditBadge = ({status}: {status: number}) => {
  // A status without an entry draws nothing, so the title then stands alone.
  const badge = badges[status];
  if (!badge) return null;
  const {text, colour, mark: Mark} = badge;
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_4]}>
      <Mark size={14} color={colour} />
      <Text style={[s.fs_13, {color: colour}]}>{text}</Text>
    </View>
  );
};

interface HeadProps {
  title: string;
  status: number;
  remark?: string;
  /** All photos are there, ready to be sent: nothing is missing any more. */
  isReady: boolean;
}
/**
 * Typed as plain numbers so that includes takes any status, not just these two.
 */
const lacks: number[] = [AuditStatus.none, AuditStatus.missing];
/** Above the photos of a paper: what it is, where it stands, and why it was turned down. */
export const PaperHead = ({title, status, remark, isReady}: HeadProps) => {
  // Once the photos are there, "missing" would contradict what the member sees, so badge and
  // remark go. A paper that failed keeps both even with new photos, for the reason is still needed
  // while correcting it.
  const isSettled = isReady && lacks.includes(status);
  return (
    <View style={s.pv_12}>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>{title}</Text>
        {!isSettled && <AuditBadge status={status} />}
      </View>
      {!!remark && !isSettled && <Text style={[s.fs_13, s.c_t, s.mt_8, {lineHeight: 19}]}>失败原因：{remark}</Text>}
    </View>
  );
};

interface Props {
  status: number;
  title: string;
  text?: string;
  /**
   * The label also serves as the key of its row, so it may not occur twice. An empty or missing
   * value is shown as a dash.
   */
  rows?: [label: string, value: string | undefined][];
  children?: ReactNode;
}

/** What has become of the papers, with what was verified. */
export const CertificationView = ({status, title, text, rows = [], children}: Props) => {
  // The large mark is always drawn, so an unknown status needs a fallback here.
  const {mark: Mark, colour} = badges[status] ?? badges[AuditStatus.none]!;
  return (
    <>
      <View style={[s.card, s.aCenter, styles.top]}>
        <Mark size={56} color={colour} strokeWidth={1.4} />
        <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_3]}>
          {title}
        </Text>
        {!!text && <Text style={[s.fs_14, s.c_6, s.ta_c, {lineHeight: 22}]}>{text}</Text>}
        {children}
      </View>
      {rows.length > 0 && (
        <FormCard>
          {rows.map(([label, value]) => (
            <FormRow key={label} label={label} labelWidth={112}>
              <Text style={[s.fs_15, s.c_3, {lineHeight: 21}]}>{value || '-'}</Text>
            </FormRow>
          ))}
        </FormCard>
      )}
    </>
  );
};

const styles = StyleSheet.create({top: {gap: 12, paddingVertical: 32, paddingHorizontal: 20}});
