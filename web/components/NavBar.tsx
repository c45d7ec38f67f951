/*
 * Shows the navigation bar with text, icons, a gradient, a search box and an overlong title. The
 * left, centre and right parts are set by separate props, so one can be replaced without touching
 * the others.
 */
import {Bell} from 'lucide-react-native';
import {NavBar} from '../../src/Component/NavBar';
import {SearchBar} from '../../src/Component/SearchBar';
import {Touch} from '../../src/Component/Touch';
import {icon_back_white, icon_tip} from '../../src/host/images';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

/**
 * Simple cases pass rightText or rightSource along with showRightTouch; rightContent takes a
 * function for a free-form button. On the gradient, title and icons are white to stay readable,
 * and lineColor has zero alpha, which makes the bottom line invisible. The search box needs flex:
 * 1 to fill the centre. The last title is long enough to compete with the right button for width.
 */
export default [
  {title: '标题和返回', element: <NavBar title="订单详情" />},
  {
    title: '右侧文字',
    element: (
      <NavBar
        title="收货地址"
        showRightTouch
        rightText="保存"
        rightColor={s.colorTheme}
        rightAction={() => toast('保存')}
      />
    ),
  },
  {
    title: '右侧图标，左侧文字',
    element: (
      <NavBar title="消息" leftText="关闭" showRightTouch rightSource={icon_tip} rightAction={() => toast('说明')} />
    ),
  },
  {
    title: '渐变背景和自定义按钮',
    element: (
      <NavBar
        title="接单中心"
        colors={s.themeColors}
        titleColor={s.colorW}
        leftSource={icon_back_white}
        lineColor="#00000000"
        rightContent={() => (
          <Touch label="通知" onPress={() => toast('通知')} style={[s.center, {width: 44, height: 44}]}>
            <Bell size={20} color={s.colorW} />
          </Touch>
        )}
      />
    ),
  },
  {
    title: '搜索框代替标题',
    element: (
      <NavBar
        leftImageStyle={{tintColor: s.color3}}
        centerContent={() => <SearchBar isHideSearchTouch placeholder="搜索订单" containerStyle={{flex: 1}} />}
      />
    ),
  },
  {
    title: '很长的标题',
    element: <NavBar title="国庆节期间鲜花配送服务调整及加价说明公告" showRightTouch rightText="确定" />,
  },
];
