import {Component} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {SearchField} from '../../../Component/SearchField';
import {Touch} from '../../../Component/Touch';
import {icon_back} from '../../../host/images';
import {GoBack} from '../../../navigation';
import * as s from '../../../style';

interface Props {
  placeholder: string;
  /** Runs at the keyboard's search key, and with '' as soon as the field is empty. */
  callbackKeyword: (keyword: string) => void;
}

/** The way back beside a search field, in place of a title bar. */
export class DealSearchHeader extends Component<Props, {keyword: string}> {
  state = {keyword: ''};

  private type = (keyword: string) => {
    this.setState({keyword});
    if (!keyword) this.props.callbackKeyword('');
  };

  render() {
    const {keyword} = this.state;
    return (
      <View style={[s.flexRow, s.aCenter, s.bgc_w, styles.bar]}>
        <Touch label="返回" onPress={() => GoBack()} style={[s.center, {width: 50, height: 44}]}>
          <Image source={icon_back} style={{width: 20, height: 20}} resizeMode="contain" />
        </Touch>
        <SearchField
          value={keyword}
          onChange={this.type}
          onSubmit={() => this.props.callbackKeyword(keyword)}
          placeholder={this.props.placeholder}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({bar: {paddingTop: s.StatusBarHeight, paddingRight: 15}});
