/*
 * Draws the promotional part of the union page as a fixed column of sections. Each section
 * component hands its content to Section, which puts a title picture on top and chooses between a
 * stretched picture ground and a gold gradient card. Texts and lists come from unionTexts, and
 * several pictures are addressed by an item's position in its list, so reordering a list also
 * reassigns its pictures. Only the live room carousel and the question list hold state, each its
 * own. The size and style constants stand at the end of the module, which works because the
 * components read them only when they render.
 */
import {type ReactNode, useState} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Carousel} from '../../../Component/Carousel';
import {Gradient} from '../../../Component/Gradient';
import {showPictures} from '../../../Component/ImagePagerModal';
import {Touch} from '../../../Component/Touch';
import {imageUrl, ossImageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {corvane_office_address, corvane_team_video_url} from '../../../host/settings';
import * as s from '../../../style';
import {range} from '../../../util';
import {FESTIVAL, JOINED, joinSteps, PARTNERS, questions, teams, UnionFestivalTableRows} from './unionTexts';

/**
 * Gives a whole image source, so it goes straight into `source`. The name comes without an
 * extension, because '.png' is added here.
 */
const picture = (name: string) => ({uri: imageUrl(`zq_topicCorvaneUnionNew/${name}.png`)});
/**
 * Gives only the address, so callers wrap it in `{uri}` or `{url}` themselves. Unlike `picture`,
 * it needs the name with its extension: 'partner_desc.png' becomes
 * 'TopicCorvaneUnionNewPage_partner_desc.png'.
 */
const photo = (name: string) => ossImageUrl(`TopicCorvaneUnionNewPage_${name}`);

interface SectionProps {
  /** The picture with its title, and what it says. */
  title: string;
  /**
   * The title is a picture, so this text stands in for it as the `alt` that a screen reader
   * speaks.
   */
  label: string;
  /**
   * Width of the title picture before px2dp. The height stays at 68 whatever is given, and
   * `contain` keeps the picture's proportions within that box.
   */
  width?: number;
  /** The stretched picture behind it; a gold card without. */
  ground?: string;
  children: ReactNode;
}
/**
 * The head is built once and used by both branches, so the two looks differ only in what lies
 * behind it.
 */
const Section = ({title, label, width = 240, ground, children}: SectionProps) => {
  const head = (
    <Image
      alt={label}
      source={picture(title)}
      resizeMode="contain"
      style={{width: s.px2dp(width), height: s.px2dp(68)}}
    />
  );
  // The ground comes before the head and the children because later siblings paint over earlier
  // ones; placed after them it would cover the content.
  return ground ? (
    <View style={styles.wide}>
      <Image source={picture(ground)} resizeMode="stretch" style={s.fill} />
      {head}
      {children}
    </View>
  ) : (
    <Gradient colors={['#FFF3D6', '#FBE2AE', '#F3C983']} angle={180} style={styles.gold}>
      {head}
      {children}
    </Gradient>
  );
};

/**
 * A remote picture has no size of its own in React Native, so styles.partners has to give both
 * width and height, or nothing would show.
 */
const UnionPartnerSection = () => (
  <Section title="cv_join_title_1" label="官方合作" ground="cv_join_content_bg_477">
    <Image source={{uri: photo('partner_desc.png')}} style={styles.partners} />
    <Text style={styles.bold}>{PARTNERS}</Text>
  </Section>
);

/**
 * Built once when the module loads. The same array feeds the slides and the full-screen viewer, so
 * a slide's index is also the index of the picture to open.
 */
const rooms = range(1, 9).map(at => ({url: photo(`live_room_${at}.jpg`)}));
const UnionLiveRoomSection = () => {
  // Index of the slide in front, as the carousel reports it through onPage. It starts at 0 so that
  // the first slide has full size before any report; the other slides are drawn at 0.9.
  const [at, setAt] = useState(0);
  return (
    <Section title="cv_join_title_3" label="直播间实景" ground="cv_join_content_bg_477">
      <Text style={styles.bold}>
        场景不同风格不同，强大专业，日售<Text style={styles.number}>2</Text>万单
      </Text>
      <View style={styles.rooms}>
        <Carousel pageLength={ROOM} autoplay={3} onPage={setAt} style={styles.turning}>
          {rooms.map(({url}, room) => (
            <Touch key={url} label={`直播间${room + 1}`} onPress={() => showPictures(rooms, room)} style={s.flex1}>
              <Image
                source={{uri: url}}
                resizeMode="cover"
                style={[styles.room, room !== at && {transform: [{scale: 0.9}]}]}
              />
            </Touch>
          ))}
        </Carousel>
      </View>
    </Section>
  );
};

/**
 * The `!!` turns an empty address into false, since a View cannot hold a bare string; the line is
 * then left out. Team pictures count from 1, so teams[0] shows team_td1.png. Two pictures of
 * (SCREEN_WIDTH - 60) / 2 fit into WIDTH, which is SCREEN_WIDTH - 40, with 20 left between them,
 * and a third wraps to the next row.
 */
const UnionTeamSection = () => (
  <Section title="cv_join_title_5" label="团队风采">
    {!!corvane_office_address && <Text style={styles.brown}>地址：{corvane_office_address}</Text>}
    <Text style={styles.brown}>200人规模，随时欢迎实地考察。</Text>
    <Touch label="播放团队视频" onPress={() => NativeApi.playVideo(corvane_team_video_url)} style={styles.film}>
      <Image source={{uri: photo('team_video_poster.jpg')}} resizeMode="cover" style={s.fill} />
      <Image source={picture('cv_join_play')} style={{width: s.px2dp(52), height: s.px2dp(52)}} />
    </Touch>
    <Text style={styles.brown}>点击观看Corvane团队风采</Text>
    <View style={[s.flexRow, s.flexWrap, s.between, {width: WIDTH, rowGap: 12}]}>
      {teams.map((team, at) => (
        <View key={team} style={[s.aCenter, s.gap_4]}>
          <Image source={{uri: photo(`team_td${at + 1}.png`)}} resizeMode="cover" style={styles.team} />
          <Text style={[s.fs_12, {color: BROWN}]}>{team}</Text>
        </View>
      ))}
    </View>
  </Section>
);

/**
 * Each arrow belongs to the step on its right, so the first step has none and three steps get two
 * arrows. Step pictures count from 1 by position, and the step texts serve as keys, so they must
 * differ.
 */
const UnionJoinProcessSection = () => (
  <Section title="cv_join_title_7" label="入驻流程">
    <View style={[s.flexRow, s.aCenter, s.between, {width: WIDTH}]}>
      {joinSteps.map((step, at) => (
        <View key={step} style={[s.flexRow, s.aCenter]}>
          {at > 0 && <Image source={picture('cv_join_arrow')} style={styles.arrow} />}
          <View style={s.aCenter}>
            <Image source={picture(`zq_cv_join_step_${at + 1}`)} style={styles.step} />
            <Text style={[s.fs_13, s.fw_b, {color: BROWN, marginTop: -5}]}>{step}</Text>
          </View>
        </View>
      ))}
    </View>
  </Section>
);

/**
 * How many questions show before the shop asks for more; with the eight in `questions`, the button
 * brings out the other four.
 */
const FIRST_QUESTIONS = 4;
/**
 * An end of `undefined` makes slice run to the end of the list. Both slices start at 0, so Q1 to
 * Q4 keep their numbers when the rest appears below them.
 */
const UnionQuestionSection = () => {
  // Goes from false to true only: the button that sets it disappears with it, and the list stays
  // open until the section is mounted anew.
  const [isAll, setAll] = useState(false);
  return (
    <Section title="cv_join_title_8" label="常见问题">
      {questions.slice(0, isAll ? undefined : FIRST_QUESTIONS).map(([question, answer], at) => (
        <View key={question} style={{width: WIDTH, gap: 6}}>
          <Text style={styles.question}>
            Q{at + 1}:{question}
          </Text>
          <Text style={styles.answer}>A:{answer}</Text>
        </View>
      ))}
      {!isAll && <Button small text="查看更多" onPress={() => setAll(true)} />}
    </Section>
  );
};

const UnionFestivalResultSection = () => (
  <Section title="cv_join_title_9_qixi" label="七夕战报" width={280} ground="cv_join_content_bg_622">
    <Image
      alt="七夕订单再创新高"
      source={picture('cv_join_festival_title_qixi')}
      resizeMode="contain"
      style={{width: s.px2dp(300), height: 40}}
    />
    {[1, 2, 3].map(at => (
      <Image key={at} source={picture(`cv_join_festival_content_${at}`)} style={styles.result} />
    ))}
    <Text style={styles.bold}>{FESTIVAL}</Text>
  </Section>
);

/**
 * The headings are put in front as an ordinary row, so they pass through the same equal-width
 * cells and line up with the columns below. Names serve as row keys and texts as cell keys, so
 * names must differ between rows and the three texts within a row. Long names are cut to one line,
 * which keeps the rows even.
 */
const UnionFestivalTableSection = () => (
  <Section title="cv_join_title_10_qixi" label="七夕花店榜单" width={311}>
    <View style={styles.table}>
      {[{name: '花店名', number: '销量(单）', price: '利润(元）'}, ...UnionFestivalTableRows].map(row => (
        <View key={row.name} style={[s.flexRow, styles.tableRow]}>
          {[row.name, row.number, row.price].map(text => (
            <Text key={text} numberOfLines={1} style={styles.cell}>
              {text}
            </Text>
          ))}
        </View>
      ))}
    </View>
    <Text style={styles.brown}>
      目前已有<Text style={styles.number}>{JOINED}</Text>家花店加入Corvane抖音团购
    </Text>
  </Section>
);

/** What the union says of itself, from top to bottom. */
export const UnionSections = () => (
  <>
    <UnionPartnerSection />
    <UnionLiveRoomSection />
    <UnionTeamSection />
    <UnionJoinProcessSection />
    <UnionQuestionSection />
    <UnionFestivalResultSection />
    <UnionFestivalTableSection />
  </>
);

const BROWN = '#7A4A1C';
/**
 * Content width, leaving 20 on either side once centred. On a screen 390 wide it is 350, inside a
 * gold card of 370.
 */
const WIDTH = s.SCREEN_WIDTH - 40;
/**
 * One slide of the carousel, narrower than its frame so that the neighbours can be seen. For a
 * WIDTH of 350 it is 280, and the left margin in `turning` is (350 - 280) / 2 = 35, which centres
 * the slide.
 */
const ROOM = WIDTH * 0.8;
/**
 * Shared styles are spread first and own values follow, because the later key wins. `rooms` and
 * `turning` work as a pair: the carousel lets its slides overflow so that the neighbours show, and
 * the frame around it clips them at WIDTH.
 */
const styles = StyleSheet.create({
  wide: {...s.aCenter, width: s.SCREEN_WIDTH, gap: 14, paddingTop: 10, paddingBottom: 36},
  gold: {...s.aCenter, width: s.SCREEN_WIDTH - 20, gap: 12, paddingTop: 4, paddingBottom: 20, borderRadius: 14},
  bold: {...s.fw_b, ...s.fs_14, color: BROWN, lineHeight: 23, paddingHorizontal: 30},
  brown: {...s.fs_13, color: BROWN, lineHeight: 20, paddingHorizontal: 12, textAlign: 'center'},
  number: {...s.fw_b, color: '#E8302F', fontSize: 22},
  partners: {width: s.px2dp(336), height: s.px2dp(252)},
  rooms: {width: WIDTH, height: s.px2dp(360), overflow: 'hidden'},
  turning: {...s.flex1, marginLeft: (WIDTH - ROOM) / 2, overflow: 'visible'},
  room: {width: ROOM, height: s.px2dp(360), borderRadius: 12},
  film: {...s.center, width: WIDTH, height: s.px2dp(201), borderRadius: 10, overflow: 'hidden'},
  team: {width: (s.SCREEN_WIDTH - 60) / 2, height: s.px2dp(108), borderRadius: 8},
  arrow: {width: 18, height: 14, marginRight: 8},
  step: {width: s.px2dp(73), height: s.px2dp(73)},
  question: {
    ...s.fs_13,
    ...s.fw_m,
    ...s.c_w,
    alignSelf: 'flex-start',
    lineHeight: 19,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: '#C4752B',
  },
  answer: {...s.fs_13, color: BROWN, lineHeight: 21},
  result: {width: s.px2dp(325), height: s.px2dp(125.5)},
  table: {width: WIDTH - 20, borderWidth: 1, borderColor: '#C9974B'},
  tableRow: {minHeight: s.px2dp(30), borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#C9974B'},
  cell: {...s.flex1, ...s.ta_c, ...s.fs_13, color: BROWN, lineHeight: s.px2dp(30)},
});
