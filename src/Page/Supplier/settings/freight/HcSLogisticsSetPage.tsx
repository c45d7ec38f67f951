/*
 * Puts the flower and consumable freight lists under two tabs.
 */
import {View} from 'react-native';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {TabPages} from '../../../../Component/TabPages';
import * as s from '../../../../style';
import {LogisticsType} from '../records';
import type {SettingsRoutes} from '../routes';
import {HcSFreightTemplateList} from './HcSFreightTemplateList';

/**
 * The order here is the tab index: titles and pages are both taken from it, so a new kind needs
 * just one entry.
 */
const kinds = [
  {title: '花材运费', type: LogisticsType.Flower},
  {title: '耗材运费', type: LogisticsType.Consumable},
];

/** What carriers cost, for flowers and for consumables. */
export default class HcSLogisticsSetPage extends Page<SettingsRoutes['HcSLogisticsSetPage'], {index: number}> {
  state = {index: 0};

  componentDidMount() {
    // Whoever opened this page hears about it at its end, not after each change in a list.
    this.atEnd(() => this.call('callback'));
  }
  /**
   * An index outside kinds falls back to the flower list.
   */
  private renderPage = (index: number) => <HcSFreightTemplateList type={kinds[index]?.type ?? LogisticsType.Flower} />;

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="物流设置" lineColor={s.colorClear} />
        <TabPages
          titles={kinds.map(({title}) => title)}
          index={this.state.index}
          onChange={index => this.setState({index})}
          renderPage={this.renderPage}
        />
      </View>
    );
  }
}
