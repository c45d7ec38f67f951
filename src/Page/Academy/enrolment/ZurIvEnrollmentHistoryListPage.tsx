/*
 * Lists the classes from `hy_org_recruit_history_list` under a navigation bar, and shows a notice
 * without a button when there are none.
 */
import {View} from 'react-native';
import {EmptyDataView, emptyType} from '../../../Component/EmptyDataView';
import {NavBar} from '../../../Component/NavBar';
import type {HyRecruitItem} from '../../../model/enrolment';
import * as s from '../../../style';
import {SwipeRefreshList} from '../SwipeRefreshList';
import {HyRecruitListItem} from './HyRecruitListItem';

/**
 * Stands outside the component, so the list gets the same function at each render. `isShowEnd`
 * puts 往期 in place of the tag for the current stage.
 */
const draw = (data: HyRecruitItem) => <HyRecruitListItem data={data} isShowEnd="1" />;

/** Classes that are over. */
const ZurIvEnrollmentHistoryListPage = () => (
  <View style={[s.flex1, s.bgc_bg]}>
    <NavBar title="往期招生" />
    <SwipeRefreshList
      url="hy_org_recruit_history_list"
      keyOf={({recruit_id}) => recruit_id}
      renderRow={draw}
      empty={<EmptyDataView type={emptyType.ENROLLMENT} promptText="暂无历史招生记录" hideBtn />}
      contentStyle={{paddingBottom: 24}}
    />
  </View>
);
export default ZurIvEnrollmentHistoryListPage;
