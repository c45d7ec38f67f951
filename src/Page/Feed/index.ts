// What other areas use of the feed: a followed author is followed in all of his posts.

export {EventName_PostsChanged} from './posts/events';
export {followed} from './posts/post';
