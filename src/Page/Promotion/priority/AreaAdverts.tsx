import {StyleSheet} from 'react-native';
import {ask} from '../../../api/ask';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {Living} from '../../../Component/Living';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {AdvType} from '../../../services/adverts';
import {openAdvert} from '../../../services/toPage';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {Advert} from './records';

/** Adverts below the areas, if there are any. */
export class AreaAdverts extends Living<object, {rows: Advert[]}> {
  state = {rows: [] as Advert[]};

  async componentDidMount() {
    const {data} = await this.latest('adverts', ask('index_new_get_adv_list', {slot: AdvType.user_center}));
    this.setState({rows: recordsIn(data?.list)});
  }

  render() {
    const {rows} = this.state;
    if (!rows.length) return null;
    return (
      <BannerSwiper autoplay={rows.length > 1} containerStyle={styles.banner}>
        {rows.map((row, at) => (
          <Touch
            key={at}
            label="广告"
            style={s.flex1}
            onPress={() => void openAdvert({...row, ikey: row.act}, AdvType.user_center)}
          >
            <PlaceholderImage url={row.adv_pic} style={styles.picture} />
          </Touch>
        ))}
      </BannerSwiper>
    );
  }
}

const styles = StyleSheet.create({
  banner: {...s.radius, height: 66, overflow: 'hidden'},
  picture: {width: '100%', height: 66},
});
