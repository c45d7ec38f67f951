/*
 * Frames the academy's lesson videos and choice lessons in one home section, and passes a reload
 * from the home page down to the videos.
 */
import {Component, createRef} from 'react';
import {Themed} from '../../../../Component/theme';
import {PushToPage} from '../../../../navigation';
import {HomeSection} from '../HomeSection';
import {HomeBoutiqueLessons} from './HomeBoutiqueLessons';
import {HomeTeachingVideos} from './HomeTeachingVideos';

/** The academy on the homes of shops, florists and organisations. */
export class HomeAcademySection extends Component {
  /**
   * Reaches the class inside the connected component, which works because HomeTeachingVideos is
   * connected with forwardRef. Before mounting, _getData does nothing.
   */
  private videos = createRef<HomeTeachingVideos>();
  _getData = () => void this.videos.current?._getData();

  render() {
    return (
      <HomeSection title="Zinquo学院" more="进入学院" onMore={() => PushToPage('ZurIvPage')}>
        <Themed as="academy">
          <HomeTeachingVideos ref={this.videos} />
          <HomeBoutiqueLessons />
        </Themed>
      </HomeSection>
    );
  }
}
