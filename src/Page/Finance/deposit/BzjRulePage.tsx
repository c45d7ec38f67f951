/*
 * Shows a fixed table of credit rights and, under it, supplementary deposit rules read from the
 * server. Mounting starts the read, the answer lands in `lines`, and the second section is drawn
 * once that array has an entry. The table needs nothing from the read, so it stands while the
 * request runs and after it fails.
 */
import {ScrollView, Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {CreditRightsTable} from '../../../Component/shops/CreditRightsTable';
import {WaitToDo} from '../../../host/toast';
import {haveLimit} from '../../../navigation';
import * as s from '../../../style';
import type {FinanceRoutes} from '../routes';
import {askDeposit} from './DepositBalance';

/** What a shop may do with its credit score, and the deposit that goes with it. */
export default class BzjRulePage extends Page<FinanceRoutes['BzjRulePage'], {lines: string[]}> {
  state = {lines: [] as string[]};

  componentDidMount() {
    this.readAlways(this._getData);
  }
  private _getData = async () => {
    // Without this limit nothing is asked, `lines` stays empty and the page ends after the table.
    if (!haveLimit('bond')) return;
    const {ok, data, msg} = await this.latest('rules', askDeposit());
    // `data` may be absent, and anything but an array leaves the state as it is. Entries that are
    // no strings become '' and are not dropped, so positions hold: ['标题', null, 'a'] becomes
    // ['标题', '', 'a'], and `slice(1)` in `render` still removes just the heading.
    const lines = data?.festival_max_date_txt;
    if (!ok) WaitToDo(msg || '数据获取失败');
    else if (Array.isArray(lines)) this.setState({lines: lines.map(line => (typeof line === 'string' ? line : ''))});
  };

  render() {
    const {lines} = this.state;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="保证金规则说明" lineColor={s.colorClear} />
        <ScrollView contentContainerStyle={[s.p_12, {paddingBottom: 50}]}>
          <Heading text="信用分(X)对花店权限的影响" />
          <CreditRightsTable />
          {lines.length > 0 && (
            <View style={s.mt_16}>
              <Heading text="保证金补充规则：" />
              {lines.slice(1).map((line, at) => (
                <Text key={at} style={[s.fs_13, s.c_6, {lineHeight: 22}]}>
                  {line}
                </Text>
              ))}
            </View>
          )}
        </ScrollView>
      </View>
    );
  }
}

const Heading = ({text}: {text: string}) => (
  <View style={[s.flexRow, s.aCenter, s.gap_8, s.mb_12]}>
    <View style={{width: 3, height: 14, borderRadius: 2, backgroundColor: s.colorTheme}} />
    <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
      {text}
    </Text>
  </View>
);
