/*
 * Shows single lessons and collections in two tabs and lets the member add to either. The tab
 * index picks the kind, the title and the ref of a list, so these must keep the same order. Events
 * and finished uploads reach the lists through their refs, and changes are passed on to the
 * opener's callback. Without a route the page stands as a main tab and hides its back button;
 * without a login it offers one in place of the lists.
 */
import {Plus} from 'lucide-react-native';
import {createRef} from 'react';
import {View} from 'react-native';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {EventName_ChangeHyIdentityListener, EventName_ReceivePush} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {TeacherRoutes} from '../teacherRoutes';
import {LessonItemType} from './HyLessonFilterBar';
import {HyLessonManageList} from './HyLessonManageList';

/**
 * The values are route names and go straight to PushToPage.
 */
const ways = [
  {label: '上传课程', value: 'ZurIvLessonUpLoadPage'},
  {label: '创建合集', value: 'ZurIvCreatCollectPage'},
] as const;
/**
 * Same order as the tab titles in render: 0 for single lessons, 1 for collections.
 */
const kinds = [LessonItemType.SingleClass, LessonItemType.CollectedClass];

/** All lessons and collections that a florist or an organisation runs. */
export default class ZurIvLessonManagerPage extends Page<TeacherRoutes['ZurIvLessonManagerPage'], {index: number}> {
  /**
   * Both 1 and '1' open the collections; any other value, or none, opens the single lessons.
   */
  state = {index: Number(this.params.currentIndex) === 1 ? 1 : 0};
  /**
   * A lazy tab that was not opened yet has no list behind its ref, which is why the calls below
   * use ?. and skip it.
   */
  private lists = kinds.map(() => createRef<HyLessonManageList>());

  componentDidMount() {
    // Each role, florist and organisation, has lessons of its own.
    this.listen(EventName_ChangeHyIdentityListener, this.reload);
    // A lesson may have been reviewed. A main tab needs no listener for this: it is refreshed when it comes to the front.
    if (this.props.route) this.listen(EventName_ReceivePush, this.freshen);
  }

  /**
   * Not private, so that it can be called from outside when this page is a main tab. It uses the
   * lists' _refresh, where reload uses _getData.
   */
  freshen = () => {
    for (const list of this.lists) list.current?._refresh();
  };
  private reload = () => {
    for (const list of this.lists) void list.current?._getData();
  };
  private changed = () => this.call('callback');
  /**
   * Either form can lead here, so both lists are reloaded before the opener is told.
   */
  private added = () => {
    this.reload();
    this.changed();
  };

  private add = async () => {
    const page = await this.oneOf('', ways);
    if (page) PushToPage(page, {callback: this.added});
  };

  /**
   * A fee type that is missing, 0 or not a number becomes undefined, which sets no filter value.
   */
  private drawList = (index: number) => (
    <HyLessonManageList
      ref={this.lists[index]}
      type={kinds[index]!}
      lessonFeeType={Number(this.params.lessonFeeType) || undefined}
      isTabBar={!this.props.route}
      onChange={this.changed}
    />
  );

  render() {
    const {index} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="课程管理"
          hideLeftTouch={!this.props.route}
          rightContent={() =>
            AppIsLogin && (
              <Touch label="添加课程" onPress={() => void this.add()} style={[s.center, {width: 48, height: 44}]}>
                <Plus size={22} color={s.color3} />
              </Touch>
            )
          }
        />
        {AppIsLogin ? (
          <TabPages
            lazy
            titles={['单集课程', '合集课程']}
            index={index}
            onChange={next => this.setState({index: next})}
            renderPage={this.drawList}
          />
        ) : (
          <LoadStateView
            promptText="登录后方可查看我的授课"
            btnText="立即登录"
            callback={() => NativeApi.getLoginfo()}
          />
        )}
      </View>
    );
  }
}
