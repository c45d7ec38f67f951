import {createContext} from 'react';

/** How far the edges of the card are from what stands in it: the mark of a field that is to be mended reaches them. */
export const CardEdge = createContext(0);
