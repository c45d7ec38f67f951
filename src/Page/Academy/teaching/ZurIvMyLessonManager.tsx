import {createRef} from 'react';
import {View} from 'react-native';
import {AddLessonFloatButton} from '../../../Component/academy/AddLessonFloatButton';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import {AppIsLogin} from '../../../globals';
import {
  EventName_ChangeHyIdentityListener,
  EventName_LoginStatusListener,
  EventName_ReceivePush,
  HY_GETUSERINFO_SUCCESS,
} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {HyMineData} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import {floristGate} from '../../../services/academy';
import * as s from '../../../style';
import type {TeacherRoutes} from '../teacherRoutes';
import {HyUploadedLessonList} from './HyUploadedLessonList';

/** The member's lists of lessons with their tabs. */
export const lessonTabs = [
  {title: '我的授课', type: HyMineData.MyLesson},
  {title: '我学习过', type: HyMineData.MyStudy},
  {title: '我的购买', type: HyMineData.MyBuy},
  {title: '我的收藏', type: HyMineData.MyCollect},
];

/** What a member teaches, studies, has bought and keeps; the second main tab of florists. */
export default class ZurIvMyLessonManager extends Page<TeacherRoutes['ZurIvMyLessonManager'], {index: number}> {
  state = {index: lessonTabs[Number(this.params.index)] ? Number(this.params.index) : 0};
  private lists = lessonTabs.map(() => createRef<HyUploadedLessonList>());
  private button = createRef<AddLessonFloatButton>();

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, () => this.forceUpdate(this.turnButton));
    this.listen(HY_GETUSERINFO_SUCCESS, this.freshen);
    this.listen(EventName_ChangeHyIdentityListener, this.freshen);
    // A lesson may have been reviewed. A main tab needs no listener for this: it is refreshed when it comes to the front.
    if (this.props.route) this.listen(EventName_ReceivePush, this.freshen);
    this.turnButton();
  }

  /** Shows the button that adds lessons on the first tab only. */
  private turnButton = () => this.button.current?.[this.state.index === 0 && AppIsLogin ? '_show' : '_hide']();
  /** The main tabs call this too, when the page is one of them. */
  freshen = () => void this.lists[this.state.index]!.current?._refresh();
  private change = (index: number) =>
    this.setState({index}, () => {
      this.turnButton();
      this.freshen();
    });

  private upload = async () => {
    if (await floristGate({confirm: this.confirm, callback: this.freshen}))
      PushToPage('ZurIvLessonUpLoadPage', {callback: () => void this.lists[0]!.current?._getData()});
  };
  private toUpload = () => void this.upload();

  private drawList = (index: number) => (
    <HyUploadedLessonList
      ref={this.lists[index]}
      type={lessonTabs[index]!.type}
      examineStatus={this.params.examineStatus}
      toUploadLesson={this.toUpload}
    />
  );

  render() {
    const isTab = !this.props.route;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="课程管理" hideLeftTouch={isTab} />
        {AppIsLogin ? (
          <TabPages
            lazy
            titles={lessonTabs.map(({title}) => title)}
            index={this.state.index}
            onChange={this.change}
            renderPage={this.drawList}
          />
        ) : (
          <LoadStateView
            promptText="登录后方可查看我的课程"
            btnText="立即登录"
            callback={() => NativeApi.getLoginfo()}
          />
        )}
        <AddLessonFloatButton ref={this.button} toUploadLesson={this.toUpload} />
      </View>
    );
  }
}
