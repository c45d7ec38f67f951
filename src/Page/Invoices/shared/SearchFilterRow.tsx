import {View} from 'react-native';
import {SearchBar} from '../../../Component/SearchBar';
import type {InvoiceFilter} from '../../../model/invoice';
import * as s from '../../../style';
import {FilterLink, limits} from './InvoiceFilterDrawer';

interface Props {
  placeholder: string;
  /** Searches for the words; '' shows everything again. */
  onSearch: (keyword: string) => void;
  filter: InvoiceFilter;
  onFilter: () => void;
}

/** Above a list: words to search for, and the way to its filter. */
export const SearchFilterRow = ({placeholder, onSearch, filter, onFilter}: Props) => (
  <View style={[s.flexRow, s.aCenter, s.bgc_w, {paddingRight: 12}]}>
    <SearchBar placeholder={placeholder} onFind={onSearch} containerStyle={s.flex1} />
    <FilterLink isOn={limits(filter)} onPress={onFilter} />
  </View>
);
