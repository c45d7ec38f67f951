/*
 * Draws the bar at the foot of a class's page from the `now` state that EnrolmentNow hands to its
 * child function. The organisation itself gets a single certificate button, other viewers a status
 * strip, the share and phone tools and the main button. Nothing is kept or decided about
 * registration here: a tap passes the whole `now` on through onApply, and the page acts on it.
 */
import {Clock3, type LucideIcon, Phone, Share2} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {EnrolmentNow} from '../../../../Component/EnrolmentNow';
import {Touch} from '../../../../Component/Touch';
import {type EnrolmentState, type RecruitDetail, RecruitStatus} from '../../../../model/enrolment';
import {callMobile} from '../../../../services/phone';
import * as s from '../../../../style';
import {isOn} from '../../../../util';

interface Props {
  data: RecruitDetail;
  isMySelf: boolean;
  /** Runs when a countdown has ended. */
  onTurn: () => void;
  /** Runs when the button that registers is tapped. */
  onApply: (now: EnrolmentState) => void;
  /** Issues the certificates, or shows them; for the organisation itself. */
  onCertificate: () => void;
  shareData: () => void;
}

const Tool = ({Icon, text, onPress}: {Icon: LucideIcon; text: string; onPress: () => void}) => (
  <Touch onPress={onPress} style={[s.center, styles.tool]}>
    <Icon size={19} color={s.color6} />
    <Text style={[s.fs_11, s.c_6]}>{text}</Text>
  </Touch>
);

/** Where a class stands for its viewer, and what can be done about it. */
export const HyRecruitBottomBar = ({data, isMySelf, onTurn, onApply, onCertificate, shareData}: Props) => {
  // Taken out as a constant so that the check for a phone number below still holds inside the
  // onPress closure; a property read from data would lose that narrowing there.
  const {recruit_phone, is_cert_img} = data;
  return (
    <EnrolmentNow data={data} onTurn={onTurn}>
      {now => {
        const isOver = now.stage === RecruitStatus.RECRUIT_END;
        // The organisation sees nothing until the stage is RECRUIT_END. After that is_cert_img
        // changes only the wording: both labels run the same onCertificate, which has to tell the
        // two cases apart itself.
        if (isMySelf)
          return isOver ? (
            <View style={s.foot}>
              <Button
                text={isOn(is_cert_img) ? '查看结课证书' : '发放结课证书'}
                onPress={onCertificate}
                style={s.flex1}
              />
            </View>
          ) : null;
        // Shared by clock and text, so that both change together when the stage becomes
        // RECRUIT_END.
        const color = isOver ? s.color9 : '#FF4D4F';
        return (
          <View style={s.bgc_w}>
            {!!now.strip && (
              <View style={[s.flexRow, s.center, s.gap_4, styles.strip]}>
                {now.isTimed && <Clock3 size={13} color={color} />}
                <Text style={[s.fs_13, {color}]}>{now.strip}</Text>
              </View>
            )}
            <View style={s.foot}>
              <Tool Icon={Share2} text="我要分享" onPress={shareData} />
              {!!recruit_phone && <Tool Icon={Phone} text="招生咨询" onPress={() => callMobile(recruit_phone)} />}
              {/* Never disabled: when no registration is possible, a tap says why. */}
              <Button
                text={now.label}
                look={now.isActive ? 'fill' : 'grey'}
                onPress={() => onApply(now)}
                style={s.flex1}
              />
            </View>
          </View>
        );
      }}
    </EnrolmentNow>
  );
};

const styles = StyleSheet.create({
  strip: {minHeight: 30, paddingHorizontal: 12, backgroundColor: '#FFF1F0'},
  tool: {minWidth: 54, minHeight: 44, gap: 3},
});
