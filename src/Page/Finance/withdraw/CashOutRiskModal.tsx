import {useState} from 'react';
import {Text} from 'react-native';
import {Choice} from '../../../Component/Choice';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import {toast} from '../../../host/toast';
import * as s from '../../../style';

const RISK =
  '当前交易可能属于信用卡套现！根据《中国人民银行法》及信用卡业务管理办法等相关法律法规要求，如继续提现，则本次交易将收取5%的手续费！';
const RULES = '《Zinquo网交易规则》';

interface Props extends Answers<'agrees' | 'reads'> {
  content?: string;
  /** The page keeps it, so that whoever has agreed finds it so the next time. */
  agreement: {isAgree: boolean};
}
/** Warns that a withdrawal looks like cash from a credit card. Whoever has agreed to the rules may go on. */
export const CashOutRiskModal = ({content, agreement, answer}: Props) => {
  const [isAgree, setAgree] = useState(agreement.isAgree);
  const toggle = () => {
    agreement.isAgree = !isAgree;
    setAgree(!isAgree);
  };
  return (
    <CommonAlertModal
      title="交易涉嫌违规操作"
      contentText={content || RISK}
      contentTextAlign="left"
      okText="继续提现"
      isNotHide
      okCallback={() => (isAgree ? answer('agrees') : toast(`请先同意${RULES}`))}
    >
      <Choice text="我同意" on={isAgree} onPress={toggle} textStyle={[s.fs_13, s.c_6]} style={s.mt_8}>
        <Text onPress={() => answer('reads')} style={[s.fs_13, {color: s.colorLink}]}>
          {RULES}
        </Text>
      </Choice>
    </CommonAlertModal>
  );
};
