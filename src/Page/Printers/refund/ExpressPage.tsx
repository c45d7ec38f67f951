/*
 * Lists the express companies that the opener passes along and gives the name of the tapped one
 * back as the page finishes. Nothing is loaded here, so an empty list shows the prompt in place of
 * rows.
 */
import {Check} from 'lucide-react-native';
import {FlatList, StyleSheet, Text, View} from 'react-native';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {ExpressCompany} from '../records';
import type {PrintersRoutes} from '../routes';

/** The company that takes a parcel. */
export default class ExpressPage extends Page<PrintersRoutes['ExpressPage']> {
  /**
   * An arrow field, because FlatList calls it without its object and `this` has to hold
   * nevertheless.
   */
  private row = ({item: {name}}: {item: ExpressCompany}) => {
    // Compared by name, which is also the list key and the answer given back, so names have to be
    // unique in the list.
    const isChosen = name === this.params.express;
    return (
      <Touch role="radio" selected={isChosen} onPress={() => this.finish({give: [name]})} style={styles.row}>
        <Text style={[s.flex1, s.fs_15, isChosen ? s.c_t : s.c_3]}>{name}</Text>
        {isChosen && <Check size={18} color={s.colorTheme} />}
      </Touch>
    );
  };

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="选择快递公司" />
        <FlatList
          data={recordsIn(this.given('list'))}
          keyExtractor={({name}) => name}
          renderItem={this.row}
          ListEmptyComponent={<LoadStateView promptText="暂无快递公司" hideBtn />}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.bgc_w, ...s.border_b, minHeight: 50, paddingHorizontal: 16},
});
