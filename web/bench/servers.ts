import {platform} from '../../standin/platform';

// On a phone the servers are elsewhere: what they do to see whether their records have changed costs it nothing.
platform.save = () => '';
