import {Plus} from 'lucide-react-native';
import {readReview} from '../../services/storeReview';
import * as s from '../../style';
import {EdgeDragButton} from '../EdgeDragButton';
import {Gradient} from '../Gradient';
import {Living} from '../Living';

const SIZE = 40;

/**
 * A floating plus. It waits for `_show`, and stays away while the app is in the store's review. With `bottom` it rests
 * there in full sight, where the page has left room for it.
 */
export class AddLessonFloatButton extends Living<
  {toUploadLesson: () => void; label?: string; bottom?: number},
  {isShown: boolean; inReview: boolean}
> {
  state = {isShown: false, inReview: true};

  async componentDidMount() {
    const inReview = await this.latest('review', readReview());
    this.setState({inReview});
  }
  _show = (): void => this.setState({isShown: true});
  _hide = (): void => this.setState({isShown: false});

  render() {
    const {isShown, inReview} = this.state;
    const {toUploadLesson, label = '上传课程', bottom} = this.props;
    return (
      <EdgeDragButton
        label={label}
        hidden={!isShown || inReview}
        onPress={toUploadLesson}
        width={SIZE}
        bottom={bottom ?? 80}
        lowest={bottom ?? 40}
        stays={bottom !== undefined}
        icon={Plus}
        style={{borderRadius: SIZE / 2, backgroundColor: this.theme.color}}
      >
        <Gradient
          colors={this.theme.colors}
          angle={180}
          style={[s.center, {width: SIZE, height: SIZE, borderRadius: SIZE / 2}]}
        >
          <Plus size={22} color={s.colorW} />
        </Gradient>
      </EdgeDragButton>
    );
  }
}
