import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {haveLimit} from '../../../navigation';
import {aCenter, between, c_6, color3, flexRow, flexWrap, fw_m, SCREEN_WIDTH} from '../../../style';
import {PublishDialog} from './PublishDialog';
import {type PublishEntry, publishEntries} from './publishEntries';
import {StoreModePrompt, ToBeCitySupplierModal} from './StoreModePrompt';

const GAP = 8;

/** What a shop can do on the platform, behind the middle button of the tabs. */
export class AppHomeDialogPage extends Living<object, {isReview: boolean}> {
  state = {isReview: true};
  private frame = createRef<PublishDialog>();
  private storeMode = createRef<StoreModePrompt>();
  private citySupplier = createRef<StoreModePrompt>();

  componentDidMount() {
    NativeApi.getIOSSHState(isReview => this.setState({isReview}));
  }

  _show = () => this.frame.current?._show();
  _hide = () => this.frame.current?._hide();
  _back = () => this.frame.current?._back() ?? false;

  private open = ({needsLogin, open}: PublishEntry) => {
    if (needsLogin && !AppIsLogin) return NativeApi.getLoginfo();
    open({
      sellsInCity: () =>
        this.storeMode.current?._show({
          content: '您目前的经营模式是“同城店铺”\n若要售卖全国花材，\n需注册新账号并开通店铺',
        }),
      sellsNationwide: () => this.citySupplier.current?._show(),
    });
  };

  private draw = (entry: PublishEntry) => {
    const {type, title, text, large} = entry;
    const [colour = color3, ground = '#F7F7F7', border = ground, picture] = large ?? [];
    return (
      <Touch
        key={type}
        label={title}
        onPress={() => this.open(entry)}
        style={[styles.tile, large ? styles.large : styles.small, {backgroundColor: ground, borderColor: border}]}
      >
        <View style={{flexShrink: 1}}>
          <View style={[flexRow, aCenter, {gap: 2}]}>
            <Text numberOfLines={1} style={[fw_m, {color: colour, fontSize: large ? 20 : 15, flexShrink: 1}]}>
              {title}
            </Text>
            <ChevronRight size={large ? 18 : 14} color={colour} />
          </View>
          <Text numberOfLines={1} style={[c_6, styles.text]}>
            {text}
          </Text>
        </View>
        {picture && <Image source={{uri: imageUrl(picture)}} style={styles.picture} />}
      </Touch>
    );
  };

  render() {
    const offered = publishEntries.filter(
      ({isReviewed, limit}) => !(isReviewed && this.state.isReview) && (!limit || haveLimit(limit)),
    );
    return (
      <>
        <PublishDialog ref={this.frame}>
          <View style={[flexRow, flexWrap, styles.tiles]}>{offered.map(this.draw)}</View>
        </PublishDialog>
        <StoreModePrompt ref={this.storeMode} />
        <ToBeCitySupplierModal ref={this.citySupplier} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  tiles: {paddingHorizontal: 12, columnGap: GAP, rowGap: 5},
  tile: {...flexRow, ...aCenter, ...between, height: 68, borderRadius: 10, borderWidth: 1, paddingLeft: 8},
  small: {width: Math.floor((SCREEN_WIDTH - 24 - 2 * GAP) / 3), paddingRight: 2},
  large: {width: SCREEN_WIDTH - 24, marginTop: 25, paddingRight: 10},
  text: {fontSize: SCREEN_WIDTH < 375 ? 11 : 12, marginTop: 4},
  picture: {width: 46, height: 46, marginLeft: 8},
});
