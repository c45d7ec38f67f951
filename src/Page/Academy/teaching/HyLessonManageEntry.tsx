import {TileGrid, TitledCard} from '../../../Component/TileGrid';
import type {OrganisationRecord} from '../../../model/academy';
import {needLogin, PushToPage} from '../../../navigation';
import {isRunning} from '../../../services/academy';

interface Props {
  data: OrganisationRecord;
  /** Runs when an organisation that is not certified yet taps what only certified ones may use. */
  toAuth: () => void;
}
/** The way of an organisation to its lessons. */
export const HyLessonManageEntry = ({data, toAuth}: Props) => {
  const open = (currentIndex: number) => () => {
    if (!needLogin()) return;
    if (isRunning(data.org)) PushToPage('ZurIvLessonManagerPage', {currentIndex});
    else toAuth();
  };
  return (
    <TitledCard title="课程管理">
      <TileGrid
        tiles={[
          {label: '单集课程', picture: 'zq_userCenter/zq_icon_hy_kkz.png', onPress: open(0)},
          {label: '合集课程', picture: 'zq_userCenter/zq_icon_hy_yjk.png', onPress: open(1)},
        ]}
      />
    </TitledCard>
  );
};
