/*
 * Draws the academy part of a home: a title with an optional advert, chosen lessons, the newest
 * lessons and classes that still take people. Nothing shows while `isReview` is true. Once it is
 * false, the stored copy is drawn first and the server's answer then replaces it and is stored for
 * the next start. The advert arrives separately, through `_loadDataAdv`.
 */
import {Crown} from 'lucide-react-native';
import {Image, StyleSheet, Text} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {EventName_AppReviewVersionListener} from '../../../host/events';
import {placeHolderImage, zq_image_default_url} from '../../../host/images';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import {toPage} from '../../../services/toPage';
import {aCenter, flex1, flexRow, fs_12, isIOS} from '../../../style';
import {isCurrentTimeBetween, isOn, keyValueNotNull} from '../../../util';
import {LegacyTitle} from '../cards/LegacyTitle';
import {HomeSection} from '../home/HomeSection';
import {type HomeAdvert, listOf} from '../home/records';
import {LessonsWithSchools} from './HomeBoutiqueLessons';
import {LegacyLessonStrip} from './LegacyLessonStrip';
import {RecruitRow} from './RecruitRow';
import type {AcademyHome} from './records';
import {SectionTitle} from './SectionTitle';

/**
 * Names both the request and the stored copy of its answer.
 */
const KEY = 'index_get_zq_home_data';
/**
 * Applied after the classes that have begun are dropped, so these never use up a place.
 */
const SHOWN_CLASSES = 2;

/** Classes that have begun take nobody any more. */
const withOpenClasses = (home: AcademyHome): AcademyHome => ({
  ...home,
  ...(home.recruit && {
    recruit: listOf(home.recruit).filter(({recruit_start_time}) => Number(recruit_start_time) * 1000 > Date.now()),
  }),
});

interface State {
  isReview: boolean;
  data: AcademyHome;
  /**
   * Present only if the advert was running when `_loadDataAdv` received it; null or an advert
   * outside its dates clears it. The dates are not checked again at each drawing.
   */
  hyAdvData?: HomeAdvert;
}

/** The academy on the legacy home. */
export class LegacyAcademySection extends Living<object, State> {
  /**
   * Begins as under review, so the section cannot flash up before the host has answered.
   */
  state: State = {isReview: true, data: {}};

  componentDidMount() {
    NativeApi.getIOSSHState(isReview => {
      this.setState({isReview});
      if (!isReview) void this.loadStored();
    });
    if (isIOS())
      this.listen(EventName_AppReviewVersionListener, ({is_view}: {is_view?: string}) => {
        const isReview = isOn(is_view);
        // An event that repeats the known state must not start another request.
        if (isReview === this.state.isReview) return;
        this.setState({isReview});
        // Goes straight to the server, without the stored copy.
        if (!isReview) void this._getData();
      });
  }

  private loadStored = async () => {
    const stored = await this.latest('stored', recall<AcademyHome>(KEY));
    // Filtered again, for a class may have begun since it was stored. Start times are in seconds:
    // 1700000000 becomes 1700000000000 for the comparison with `Date.now()`. A class without a
    // start time is dropped.
    if (keyValueNotNull(stored)) this.setState({data: withOpenClasses(stored)});
    // Runs whether or not a copy was stored, for the copy only bridges the wait.
    void this._getData();
  };

  /** Loads the section anew; after a failure it stays as it is. */
  _getData = async () => {
    const {ok, data} = await this.latest('home', ask<AcademyHome>(KEY, {}, {kind: 'academy'}));
    if (!ok) return;
    // A successful answer without data counts as an empty home and replaces what was there.
    const fresh = withOpenClasses(data ?? {});
    // Not waited for, so the drawing does not depend on the storage.
    void LocalStorage.save(KEY, fresh);
    this.setState({data: fresh});
  };

  /** The academy's own advert beside the title, while it runs. */
  _loadDataAdv = (adv?: HomeAdvert | null) =>
    this.setState({
      hyAdvData:
        keyValueNotNull(adv) && isCurrentTimeBetween(adv.adv_start_date as string, adv.adv_end_date as string)
          ? adv
          : undefined,
    });

  private openAdvert = () => {
    const {act, adv_pic_url} = this.state.hyAdvData ?? {};
    // An advert with neither field is only a picture, and a tap on it does nothing. `ikey` and
    // `url` come after the spread so that they win over fields of the same name: an `act` of 12
    // without a picture link gives '12' and ''.
    if (act || adv_pic_url)
      void toPage({...this.state.hyAdvData, ikey: String(act ?? ''), url: String(adv_pic_url ?? '')});
  };

  private drawTitle() {
    // The advert takes the width left over in the title row; without one, only the publish button
    // is drawn there.
    const {hyAdvData} = this.state;
    return (
      <LegacyTitle title="Zinquo学院" onPress={() => PushToPage('ZurIvPage')}>
        {hyAdvData && (
          <Touch label={hyAdvData.adv_title || '学院活动'} onPress={this.openAdvert} style={flex1}>
            <Image
              source={{uri: hyAdvData.adv_pic || zq_image_default_url}}
              defaultSource={placeHolderImage}
              resizeMode="stretch"
              style={styles.advert}
            />
          </Touch>
        )}
        <Touch
          label="发布我的作品"
          hitSlop={7}
          onPress={() => PushToPage('ZurIvLessonUpLoadPage')}
          style={[flexRow, aCenter, styles.publish]}
        >
          <Crown size={13} color="#B8863B" />
          <Text style={[fs_12, {color: '#7E5855'}]}>发布我的作品{'>>'}</Text>
        </Touch>
      </LegacyTitle>
    );
  }

  render() {
    const {isReview, data} = this.state;
    if (isReview || !keyValueNotNull(data)) return null;
    const choice = listOf(data.lession_jp);
    const classes = listOf(data.recruit).slice(0, SHOWN_CLASSES);
    // The newest lessons keep their title and strip even when the list is empty, while chosen
    // lessons and classes appear only if there are some.
    return (
      <>
        {this.drawTitle()}
        <HomeSection>
          {choice.length > 0 && <LessonsWithSchools list={choice} />}
          <SectionTitle title="最新课程" onMore={() => PushToPage('ZurIvLessonListPage', {isNewLesson: true})} />
          <LegacyLessonStrip data={listOf(data.lession)} />
          {classes.length > 0 && (
            <>
              <SectionTitle title="招生信息" onMore={() => PushToPage('ZurIvPage', {index: 2})} />
              {classes.map((recruit, index) => (
                <RecruitRow key={index} data={recruit} isFirst={!index} />
              ))}
            </>
          )}
        </HomeSection>
      </>
    );
  }
}

/**
 * The advert and the publish button share the height of 26, and a radius of 13 gives the button
 * round ends.
 */
const styles = StyleSheet.create({
  advert: {height: 26, borderRadius: 4},
  publish: {height: 26, gap: 4, paddingHorizontal: 10, borderRadius: 13, backgroundColor: '#F8DFC8'},
});
