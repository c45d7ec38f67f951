import {PushToPage} from '../../../navigation';
import {HomeSection} from '../home/HomeSection';
import {HomeBoutiqueLessons} from './HomeBoutiqueLessons';
import {HomeTeachingVideos} from './HomeTeachingVideos';

/** The academy on the homes of shops, florists and organisations. */
export const HomeAcademySection = () => (
  <HomeSection title="Zinquo学院" more="进入学院" onMore={() => PushToPage('ZurIvPage')}>
    <HomeTeachingVideos />
    <HomeBoutiqueLessons />
  </HomeSection>
);
