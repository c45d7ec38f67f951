/*
 * Lists the VIP lessons in two columns under the member's card and a button to buy or renew it.
 * The lessons are loaded by the list itself, while the member goes through the store: readMember
 * dispatches the request, and VipHeader and OpenButton draw what arrives there. The page holds
 * refs to the list and to the button that leads back to the top, and passes scrolling from one to
 * the other.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {HyLessonCard} from '../../../Component/academy/HyLessonCard';
import {lessonKey} from '../../../Component/academy/lessons';
import {Button} from '../../../Component/Button';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {NavBar} from '../../../Component/NavBar';
import {NetworkWarningBar} from '../../../Component/NetworkWarningBar';
import Page from '../../../Component/Page';
import type {PagedList} from '../../../Component/PagedList';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener, EventName_MemberChangedSomething} from '../../../host/events';
import {hy_static_oss_url} from '../../../host/settings';
import {Hy_Vip_Lesson_List} from '../../../host/storageKeys';
import type {HyLessonItem} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import * as s from '../../../style';
import {GoTopButton} from '../GoTopButton';
import {SwipeRefreshList} from '../SwipeRefreshList';
import {useVipWord, VipHeader} from './VipHeader';

/**
 * Defined outside the class, so the list gets the same function on every render.
 */
const drawLesson = (lesson: HyLessonItem) => <HyLessonCard data={lesson} />;
/**
 * Does nothing when logged out. The answer is not awaited; it reaches the header through the
 * store.
 */
const readMember = () => {
  if (AppIsLogin) void store.dispatch(getHyUserInfo());
};

/**
 * A component of its own because useVipWord is a hook, which the render method of a class cannot
 * call. It also redraws by itself when the member in the store changes.
 */
const OpenButton = () => (
  <Button small colors={['#6B4314', '#8A5A17']} text={useVipWord()} onPress={() => PushToPage('ZurIvVipOpenPage')} />
);

/** The lessons for VIP members, and the way to become one. */
export default class ZurIvVipLessonPage extends Page {
  private list = createRef<PagedList<HyLessonItem>>();
  /**
   * Told the scroll offset directly through its ref, so scrolling sets no state on the page and
   * does not render the list again.
   */
  private top = createRef<GoTopButton>();

  componentDidMount() {
    // Read once on opening; the events below cover later changes of login or member.
    readMember();
    // The member may have bought the VIP card on a screen above this one.
    for (const event of [EventName_LoginStatusListener, EventName_MemberChangedSomething])
      this.listen(event, readMember);
  }
  /**
   * With the line back, both halves are fetched again, since the list does not load the member. An
   * arrow field, as it is handed to the warning bar without its object.
   */
  private online = () => {
    void this.list.current?.reload();
    readMember();
  };

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="会员中心" lineColor={s.colorClear} />
        <NetworkWarningBar netWorkChange={this.online} />
        <SwipeRefreshList
          ref={this.list}
          url="hy_vip_lession_list"
          keyOf={lessonKey}
          renderRow={drawLesson}
          columns={2}
          stored={Hy_Vip_Lesson_List}
          onScroll={({nativeEvent}) => this.top.current?._changeDisplayToTop(nativeEvent.contentOffset.y)}
          header={
            <>
              <VipHeader />
              <View style={styles.offer}>
                <View style={[s.flex1, {gap: 3, paddingRight: 8}]}>
                  <Text style={[s.fs_15, s.fw_m, {color: '#6B4314'}]}>学院VIP会员</Text>
                  <Text style={[s.fs_12, {color: '#9A6F35'}]}>会员课程免费看，精品课程享折扣</Text>
                </View>
                <OpenButton />
              </View>
            </>
          }
          empty={<EmptyDataView hideBtn emptySource={{uri: `${hy_static_oss_url}empty_lesson.png`}} />}
        />
        <GoTopButton ref={this.top} callback={() => this.list.current?.toTop()} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  offer: {
    ...s.flexRow,
    ...s.aCenter,
    margin: 12,
    marginBottom: 2,
    padding: 14,
    borderRadius: 10,
    backgroundColor: '#FBE9C8',
  },
});
