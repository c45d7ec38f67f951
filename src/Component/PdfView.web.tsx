/*
 * Turns the base64 text into a blob address and shows it in an iframe, leaving the drawing to the
 * browser.
 */
import {createElement, useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {bytesOf} from '../util';
import type {PdfViewProps} from './PdfViewTypes';

/** A PDF, drawn by the browser. */
export const PdfView = ({base64, onLoaded, style}: PdfViewProps) => {
  const [address, setAddress] = useState('');
  useEffect(() => {
    const url = URL.createObjectURL(new Blob([bytesOf(base64)], {type: 'application/pdf'}));
    setAddress(url);
    // Runs when the document changes or the view goes; an address not revoked would keep its bytes
    // in memory.
    return () => URL.revokeObjectURL(url);
  }, [base64]);
  // The effect runs after the first render, so there is no address yet.
  if (!address) return null;
  return createElement('iframe', {
    src: `${address}#toolbar=0&navpanes=0&view=FitH`,
    title: 'PDF',
    onLoad: onLoaded,
    style: {flex: 1, width: '100%', border: 0, ...(StyleSheet.flatten(style) as object)},
  });
};
