/*
 * Draws one organisation's page from a record fetched by org_id. Pictures and facts form a header
 * that scrolls away above three tabs, and the scroll offset is passed to the navigation bar so
 * that it can fade. The same page serves visitors and the organisation's own people: mayExhibit
 * decides on each draw whether the facts offer editing or following. Changes made through the
 * buttons and pages opened here come back through changed, which tells the opener and loads the
 * record again.
 */
import {Award, MapPin} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import type {FadingBar} from '../../../../Component/FadingBar';
import {FoldedText} from '../../../../Component/FoldedText';
import {NestedScrollView, NestedScrollViewHeader} from '../../../../Component/NestedScrollView';
import {NetworkWarningTip} from '../../../../Component/NetworkWarningTip';
import {PictureCarousel} from '../../../../Component/PictureCarousel';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {RecordPage} from '../../../../Component/RecordPage';
import {TabPages} from '../../../../Component/TabPages';
import {Touch} from '../../../../Component/Touch';
import {HY_GETUSERINFO_SUCCESS} from '../../../../host/events';
import {zq_image_default_url} from '../../../../host/images';
import {mayOpen, PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {textsIn} from '../../../../util';
import {FollowButton} from '../../teacher/FollowButton';
import type {HyOrgRecord} from '../api';
import type {OrganisationRoutes} from '../routes';
import {mayExhibit} from './exhibits';
import {HyOrgNavHeader, PICTURES} from './HyOrgNavHeader';
import {OrgLessonShowList, OrgRecruitShowList, OrgTeacherShowList} from './showLists';

/**
 * The order is part of the route's contract: pageIndex 1 opens the classes, 2 the florists and 3
 * the lessons. Moving an entry changes where existing links to this page land.
 */
const tabs = [
  {title: '招生信息', List: OrgRecruitShowList},
  {title: '花艺师', List: OrgTeacherShowList},
  {title: '花艺课程', List: OrgLessonShowList},
];

type Params = OrganisationRoutes['ZurIvOrganizationMainPage'];

/** How an organisation presents itself: pictures, introduction, and what it chose to show. Its own people change it here. */
export default class ZurIvOrganizationPage extends RecordPage<Params, HyOrgRecord, {index: number}> {
  /**
   * pageIndex counts from 1 and index from 0. A missing or unreadable value becomes 1 and so index
   * 0, 2 gives index 1, and 9 is cut to the 3 tabs and gives index 2. The bounds keep the lookup
   * in drawTab from running past the list.
   */
  state = {index: Math.min(tabs.length, Math.max(1, Number(this.params.pageIndex) || 1)) - 1};
  protected scrolls = false;
  /**
   * Null until the header is mounted, which is why the scroll handler calls it with a question
   * mark. The alpha goes straight to the bar, so scrolling does not redraw the whole page.
   */
  private bar = createRef<FadingBar>();

  protected load = () => ask('hy_org_org_info', {org_id: this.params.org_id});

  componentDidMount() {
    // mayExhibit reads module globals, which React does not watch. Without this forced draw the
    // edit button could stay missing, or stay visible, after the user's data has changed.
    this.listen(HY_GETUSERINFO_SUCCESS, () => this.forceUpdate());
  }

  /**
   * Shared by the follow buttons, the edit page and the avatar page. The opener is told first
   * because its own list may show the same organisation, then this page fetches its record anew.
   */
  private changed = () => {
    this.call('callback');
    void this.reload();
  };
  protected offline() {
    return <NetworkWarningTip callback={this.reload} />;
  }
  protected head(org: HyOrgRecord | null) {
    return <HyOrgNavHeader ref={this.bar} data={org} onFollow={this.changed} />;
  }

  /**
   * TabPages hands over nothing but an index, so the organisation is read from the record at the
   * time of drawing. An empty id stands in while there is no record.
   */
  private drawTab = (index: number) => {
    const {List} = tabs[index]!;
    return <List org_id={this.record.value?.org_id ?? ''} />;
  };

  protected draw(org: HyOrgRecord) {
    const {index} = this.state;
    return (
      <NestedScrollView>
        <NestedScrollViewHeader
          stickyHeight={s.NavBarHeight}
          onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
        >
          {this.drawPictures(org)}
          {this.drawFacts(org)}
        </NestedScrollViewHeader>
        <TabPages
          titles={tabs.map(({title}) => title)}
          index={index}
          onChange={at => this.setState({index: at})}
          lazy
          renderPage={this.drawTab}
        />
      </NestedScrollView>
    );
  }

  private drawPictures({org_imgs_thumb}: HyOrgRecord) {
    // Without pictures a placeholder fills the same box, so the facts below keep their position
    // either way.
    const pictures = textsIn(org_imgs_thumb);
    return (
      <View style={styles.pictures}>
        {pictures.length ? (
          <PictureCarousel hidesOne pictures={pictures} marginTop={PICTURES - 48} />
        ) : (
          <PlaceholderImage style={s.fill} />
        )}
        <View style={[s.fill, styles.veil]} />
      </View>
    );
  }

  private drawFacts(org: HyOrgRecord) {
    const {org_id, org_name, org_cover_thumb, org_desc} = org;
    // Decides two things below: own people get the edit link in place of the follow button, and
    // the avatar may become pressable.
    const isOwn = mayExhibit(org_id);
    // Empty parts are dropped before joining, so a missing address leaves no trailing space. If
    // both are missing the result is an empty string and the whole row is left out.
    const place = [org.area_info, org.address].filter(Boolean).join(' ');
    // The avatar page is given no org_id and writes for hy_org_id. That is right here because
    // isOwn has already established that the two are the same. Without this permission onPress
    // stays undefined.
    const toAvatar = isOwn && mayOpen('ZurIvOrganizationAvatarPage');
    return (
      <View style={styles.facts}>
        <View style={[s.flexRow, s.gap_12]}>
          <Touch
            role="imagebutton"
            label="机构头像"
            onPress={toAvatar ? () => PushToPage('ZurIvOrganizationAvatarPage', {callback: this.changed}) : undefined}
          >
            <PlaceholderImage url={org_cover_thumb || zq_image_default_url} style={styles.cover} />
          </Touch>
          <View style={[s.flex1, s.jCenter, s.gap_4]}>
            <Text numberOfLines={2} style={[s.fs_17, s.fw_m, s.c_3]}>
              {org_name}
            </Text>
            {!!place && (
              <View style={[s.flexRow, s.aCenter, s.gap_4]}>
                <MapPin size={12} color={s.color9} />
                <Text numberOfLines={1} style={[s.flex1, s.fs_12, s.c_9]}>
                  {place}
                </Text>
              </View>
            )}
          </View>
          {isOwn ? (
            <Touch
              onPress={() => PushToPage('ZurIvEditOrganizationPage', {org_id, callback: this.changed})}
              style={styles.edit}
            >
              <Text style={[s.fs_13, this.theme.c_t]}>编辑资料</Text>
            </Touch>
          ) : (
            <FollowButton memberId={org.member_id} isFollowed={org.is_follow ?? 0} onChange={this.changed} />
          )}
        </View>
        {!!org_desc && <FoldedText text={org_desc} lines={3} lineHeight={21} style={[s.fs_14, s.c_6]} />}
        {textsIn(org.org_honor).map(honour => (
          <View key={honour} style={[s.flexRow, s.gap_4]}>
            <Award size={14} color="#D99A2B" style={{marginTop: 2}} />
            <Text style={[s.flex1, s.fs_13, s.c_6]}>{honour}</Text>
          </View>
        ))}
      </View>
    );
  }
}

/**
 * The veil lies over the carousel, so it has to let touches through or the pictures could not be
 * swiped. The facts card is pulled up by 16, the same as its corner radius, so that its rounded
 * top overlaps the pictures.
 */
const styles = StyleSheet.create({
  pictures: {height: PICTURES, backgroundColor: '#E9EEEA'},
  veil: {backgroundColor: '#00000033', pointerEvents: 'none'},
  facts: {
    ...s.bgc_w,
    marginTop: -16,
    marginBottom: 8,
    padding: 16,
    gap: 10,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  cover: {width: 56, height: 56, borderRadius: 28, backgroundColor: '#F2F2F4'},
  edit: {...s.center, height: 30, paddingHorizontal: 6},
});
