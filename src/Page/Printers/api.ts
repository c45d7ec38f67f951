import {reads} from '../../api/contract';

/** What this area asks the servers, and what comes back. */
export const printersApi = {
  print_test: reads<{id: string}, {list: {id: string; name?: string}[]}>(),
  print_all: reads<{id?: string}, {list: {id: string; name?: string}[]}>(),
};
