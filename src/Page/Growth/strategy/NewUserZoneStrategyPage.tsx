/*
 * Puts together the starting page for one kind of newcomer. The kind is settled once from the
 * route and handed to each block, which chooses its own content by it. The operation tiles and the
 * steps card are siblings, so a tapped wholesale tile travels up to this page and down again
 * through a ref to the card, which knows the steps still undone and decides where to go.
 */
import {Headset} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import {NewUserType} from '../../../model/newUserType';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {CommonQuestionBlock} from '../../TabBar';
import type {GrowthRoutes} from '../routes';
import {BeginnerArticleList} from './BeginnerArticleList';
import {OnboardingSteps, type OnboardingStepsCard} from './OnboardingStepsCard';
import {OperationBlock} from './OperationBlock';

/**
 * Kinds without an entry get the fallback title in render.
 */
const titles: Partial<Record<NewUserType, string>> = {
  [NewUserType.Releaser]: '鲜花经销商攻略',
  [NewUserType.Supplier]: '认证批发商',
};
/**
 * Shared by the icon in the bar and the link at the bottom of the page.
 */
const toService = () => PushToPage('UserCustomerServicePage');

/** How a newcomer of one kind begins: its steps, something to try, articles and questions. */
export default class NewUserZoneStrategyPage extends Page<GrowthRoutes['NewUserZoneStrategyPage']> {
  /**
   * An unknown or absent type in the route becomes Receiver, so the blocks below receive a value
   * of NewUserType. It is read when the page is created and not again.
   */
  private type = Object.values(NewUserType).find(type => type === this.params.type) ?? NewUserType.Receiver;
  /**
   * Holds the StepsCard instance inside the connected component. It is null until the card has
   * mounted, hence the optional call in render.
   */
  private steps = createRef<OnboardingStepsCard>();

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }

  render() {
    const {type} = this;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title={titles[type] ?? '接单方攻略'}
          rightContent={() => (
            <Touch label="联系客服" onPress={toService} style={[s.center, {width: 48, height: 44}]}>
              <Image source={{uri: ossImageUrl('CreditPointsPage_service.png')}} style={{width: 24, height: 24}} />
            </Touch>
          )}
        />
        <ScrollView contentContainerStyle={[s.p_12, s.gap_12, {paddingBottom: 24 + s.BottomInset}]}>
          <OnboardingSteps ref={this.steps} type={type} />
          <View style={s.card}>
            <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3, s.mb_4]}>
              {type === NewUserType.Supplier ? '店铺运营' : '快速体验'}
            </Text>
            <OperationBlock
              type={type}
              toMiniProgram={operation => this.steps.current?._supplierOperation(operation)}
            />
          </View>
          <BeginnerArticleList type={type} />
          <CommonQuestionBlock type={type} style={{marginHorizontal: 0, marginTop: 0, paddingHorizontal: 12}} />
          <View style={[s.flexRow, s.center, s.minH]}>
            <Headset size={16} color={s.color9} />
            <Text style={[s.fs_13, s.c_9]}> 如有问题，请</Text>
            <Touch onPress={toService} hitSlop={12}>
              <Text style={[s.fs_13, {color: s.colorLink}]}>联系我们</Text>
            </Touch>
          </View>
        </ScrollView>
      </View>
    );
  }
}
