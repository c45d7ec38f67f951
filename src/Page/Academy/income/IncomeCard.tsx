import {ChevronRight} from 'lucide-react-native';
import type {ComponentProps} from 'react';
import {Text} from 'react-native';
import {TitledCard} from '../../../Component/TileGrid';
import {Touch} from '../../../Component/Touch';
import {haveLimit, needLogin, PushToPage} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {PeriodFigures} from './PeriodFigures';

interface Props {
  figures: ComponentProps<typeof PeriodFigures>['figures'];
  /** The florist or the organisation is certified: only then it can earn. */
  isCertified: boolean;
  /** Leads to the certification; 'MyIncome' for whoever wants to see all of its income. */
  toAuth: (kind?: string) => void;
}
/** What was earned at the academy, on the member's own page. */
export const IncomeCard = ({figures, isCertified, toAuth}: Props) => {
  const centre = useStore(({zqData}) => zqData.userCenterData);
  if (!haveLimit('hy_teacher')) return null;
  const open = () => {
    if (!needLogin()) return;
    if (isCertified) PushToPage('ZurIvMyIncomePage');
    else toAuth('MyIncome');
  };
  return (
    <TitledCard
      title="我的收益"
      right={
        <Touch hitSlop={8} onPress={open} style={[s.flexRow, s.aCenter]}>
          <Text style={[s.fs_12, s.c_9]}>查看全部</Text>
          <ChevronRight size={13} color={s.color9} />
        </Touch>
      }
    >
      <PeriodFigures
        figures={figures}
        record={centre}
        clickCallBack={() => {
          if (!needLogin()) return true;
          if (!isCertified) toAuth();
          return !isCertified;
        }}
        onPress={open}
      />
    </TitledCard>
  );
};
