/*
 * Shows the academy's part of the legacy home: chosen lessons, the latest lessons and classes that
 * still take people. The copy on the phone is drawn first, then the platform's answer replaces it
 * and is stored in turn. Both pass through withoutBegun, so a class whose start has passed is
 * dropped from either source. The home page calls _getData again when it refreshes.
 */
import {Image} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {placeHolderImage, zq_image_default_url} from '../../../host/images';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import type {AcademyHome} from '../../../model/academy';
import type {HomeAdvert} from '../../../model/home';
import {PushToPage} from '../../../navigation';
import {toPage} from '../../../services/toPage';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {isCurrentTimeBetween, keyValueNotNull, recordsIn} from '../../../util';
import {LessonsWithSchools} from '../home/academy/HomeBoutiqueLessons';
import {RecruitRow} from '../home/academy/RecruitRow';
import {SectionTitle} from '../home/academy/SectionTitle';
import {HomeSection} from '../home/HomeSection';
import {LegacyTitle} from '../home/LegacyTitle';
import {OutsideReview} from '../home/OutsideReview';
import {CrownButton} from './CrownButton';
import {LegacyLessonStrip} from './LegacyLessonStrip';

/**
 * Names the request and the stored copy alike.
 */
const KEY = 'index_get_zq_home_data';
/**
 * Counted after the begun classes are removed: of five classes with two begun, the first two of
 * the remaining three are shown.
 */
const SHOWN_CLASSES = 2;

/** Classes that have begun take nobody any more. */
const withoutBegun = ({recruit, ...data}: AcademyHome): AcademyHome =>
  recruit
    ? {...data, recruit: recordsIn(recruit).filter(({recruit_start_time: start}) => Number(start) * 1000 > Date.now())}
    : data;

/**
 * The code goes to toPage as ikey and adv_pic_url as the link. An advert with neither is a picture
 * that does not react.
 */
const openAdvert = ({act, adv_pic_url, ...advert}: HomeAdvert) => {
  if (act || adv_pic_url) void toPage({...advert, ikey: act, url: adv_pic_url});
};
/** The academy's own advert stands beside the title while it runs. */
const Title = () => {
  const advert = useStore(({zqData}) => zqData.homeOtherData.hy_adv);
  return (
    <LegacyTitle title="Zinquo学院" onPress={() => PushToPage('ZurIvPage')}>
      {keyValueNotNull(advert) && isCurrentTimeBetween(advert.adv_start_date, advert.adv_end_date) && (
        <Touch label={advert.adv_title || '学院活动'} onPress={() => openAdvert(advert)} style={s.flex1}>
          <Image
            source={{uri: advert.adv_pic || zq_image_default_url}}
            defaultSource={placeHolderImage}
            resizeMode="stretch"
            style={{height: 26, borderRadius: 4}}
          />
        </Touch>
      )}
      <CrownButton text="发布我的作品" onPress={() => PushToPage('ZurIvLessonUpLoadPage')} />
    </LegacyTitle>
  );
};

/** The academy on the legacy home. */
export class LegacyAcademySection extends Living<object, {data: AcademyHome}> {
  /**
   * An empty record makes render return null, so not even the title shows before there is data.
   */
  state = {data: {} as AcademyHome};

  /**
   * The stored copy is filtered again because a class may have begun since it was written. The
   * request starts after the copy has been read, so this first answer cannot be covered by older
   * data.
   */
  async componentDidMount() {
    const stored = await this.latest('stored', recall<AcademyHome>(KEY));
    if (stored) this.setState({data: withoutBegun(stored)});
    void this._getData();
  }

  /** Loads the section anew; after a failure it stays as it is. */
  _getData = async () => {
    const {ok, data: sent} = await this.latest('home', ask(KEY));
    if (!ok) return;
    // A successful answer without data counts as an empty academy: it replaces the stored copy and
    // the section disappears.
    const data = withoutBegun(sent ?? {});
    void LocalStorage.keep(KEY, data);
    this.setState({data});
  };

  render() {
    const {data} = this.state;
    if (!keyValueNotNull(data)) return null;
    const choice = recordsIn(data.lession_jp);
    // If no class is left, the recruiting title is omitted together with its rows.
    const classes = recordsIn(data.recruit).slice(0, SHOWN_CLASSES);
    return (
      <OutsideReview>
        <Title />
        <HomeSection>
          {choice.length > 0 && <LessonsWithSchools list={choice} />}
          <SectionTitle title="最新课程" onMore={() => PushToPage('ZurIvLessonListPage', {isNewLesson: true})} />
          <LegacyLessonStrip data={recordsIn(data.lession)} />
          {classes.length > 0 && (
            <>
              <SectionTitle title="招生信息" onMore={() => PushToPage('ZurIvPage', {index: 2})} />
              {classes.map((recruit, index) => (
                <RecruitRow key={index} data={recruit} isFirst={!index} />
              ))}
            </>
          )}
        </HomeSection>
      </OutsideReview>
    );
  }
}
