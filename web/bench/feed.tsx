// Five hundred posts with pictures: in the feed, and in a bare list of the same rows.
import '../../standin/host/install';
import './servers';
import {createRoot} from 'react-dom/client';
import {FlatList} from 'react-native';
import {readLoginAtStart} from '../../src/AppRoot/login';
import {ask} from '../../src/api/ask';
import NewDynamicPage from '../../src/Page/Feed/NewDynamicPage';
import {PostRow} from '../../src/Page/Feed/posts/PostRow';
import {host} from '../../standin/host';
import {inTurn} from '../../standin/host/inTurn';
import {platform} from '../../standin/platform';
import {Frame} from '../Frame';

// The kept world has come.
await inTurn(() => {});
const COUNT = 500;
/**
 * Only open posts with at least one picture serve as patterns. There has to be one: with none, the
 * index below is NaN and each row would hold nothing but its id.
 */
const patterns = platform.world.posts.filter(({pictures, closed}) => pictures.length && !closed);
// The patterns take turns: with 3 of them, row 4 copies the one at index 1 and becomes 100004. The
// new ids come after the spread, so they replace the copied ones and keep the list's keys unique.
platform.world.posts = Array.from({length: COUNT}, (_, at) => ({
  ...patterns[at % patterns.length]!,
  theme_id: String(100000 + at),
}));

host.logIn('10001');
await readLoginAtStart();

const nothing = () => {};
const none = () => null;
/**
 * One page as large as the whole feed, so the bare list has its rows before the first render.
 */
const {data} = await ask('circle_new_get_list_new', {curpage: 0, is_my: 0, pagesize: COUNT} as never);

const route = {key: 'feed', name: 'NewDynamicPage', params: {}};
const Feed = () => <NewDynamicPage route={route} />;
const Bare = () => (
  <FlatList
    data={data}
    renderItem={({item}) => <PostRow post={item} actions={none} onPictures={nothing} />}
    keyExtractor={({theme_id = ''}) => theme_id}
    windowSize={9}
    initialNumToRender={8}
  />
);
/**
 * Only the name counts: `?own` and `?own=0` both show the app's page.
 */
const own = new URLSearchParams(location.search).has('own');
createRoot(document.getElementById('root')!).render(<Frame first={own ? Feed : Bare} />);
