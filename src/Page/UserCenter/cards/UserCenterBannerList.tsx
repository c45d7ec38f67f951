/*
 * Shows the adverts handed to it through _loadData and fetches none itself. Rows that isOffered
 * rejects are dropped at drawing; what is left decides between nothing, one picture and a
 * carousel. A tap opens the advert or merely counts the click.
 */
import isEqual from 'fast-deep-equal';
import {StyleSheet} from 'react-native';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {FitWidthImage} from '../../../Component/FitWidthImage';
import {Living} from '../../../Component/Living';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import type {JumpData} from '../../../model/jump';
import type {UserType} from '../../../model/userType';
import {AdvType, statisticsClickAdv} from '../../../services/adverts';
import {isOffered, openAdvert} from '../../../services/toPage';
import {store} from '../../../store';
import * as s from '../../../style';

type Banner = JumpData & {image_url_url?: string};
/** Where the adverts of a user type stand. */
export const bannerSlots: Partial<Record<UserType, AdvType>> = {
  OLDER: AdvType.older_userCenter,
  RECEIVE: AdvType.receive_userCenter,
  RELEASE: AdvType.release_userCenter,
};

/** The adverts of the member's own page: one picture, or several that turn. */
export class UserCenterBannerList extends Living<object, {rows: Banner[]}> {
  state = {rows: [] as Banner[]};
  /**
   * Replaces the whole list; an empty array makes the banner disappear.
   */
  _loadData = (rows: Banner[]): void => this.setState({rows});

  /**
   * Compares by content, so loading the same adverts again in a new array does not redraw the
   * running carousel. Props are ignored: a change in them alone never redraws.
   */
  shouldComponentUpdate(_: object, {rows}: {rows: Banner[]}) {
    return !isEqual(rows, this.state.rows);
  }

  private _itemOnPress = (row: Banner) => {
    // The user type is read at the tap. A type without an entry in bannerSlots passes undefined as
    // the slot. A row with no target is only counted, and one without adv_id too does nothing.
    if (row.url || row.ikey) void openAdvert(row, bannerSlots[store.getState().zqData.userType]);
    else if (row.adv_id) statisticsClickAdv(row.adv_id);
  };

  render() {
    const rows = this.state.rows.filter(isOffered);
    const [first] = rows;
    if (!first) return null;
    // With || an empty address also falls back to the default picture.
    const url = ({image_url_url}: Banner) => image_url_url || zq_image_default_url;
    if (rows.length === 1)
      return (
        <Touch label="广告" style={styles.single} onPress={() => this._itemOnPress(first)}>
          <FitWidthImage data={url(first)} width={WIDTH} />
        </Touch>
      );
    return (
      <BannerSwiper containerStyle={styles.banner} autoplay autoplayTimeout={3} showsPagination={false}>
        {rows.map((row, at) => (
          <Touch key={at} label="广告" style={s.flex1} onPress={() => this._itemOnPress(row)}>
            <PlaceholderImage url={url(row)} style={styles.picture} />
          </Touch>
        ))}
      </BannerSwiper>
    );
  }
}

const WIDTH = s.SCREEN_WIDTH - 30;
/**
 * Keeps the proportion 690 to 96: a screen 375 wide gives a width of 345 and a height of 48.
 */
const height = (WIDTH * 96) / 690;
const styles = StyleSheet.create({
  single: {marginTop: 10, borderRadius: 12, overflow: 'hidden'},
  banner: {marginTop: 10, width: WIDTH, height, borderRadius: 12, overflow: 'hidden'},
  picture: {width: WIDTH, height},
});
