/*
 * Passes the props on to the host's native view; the caller's style comes last and so wins.
 */
import {requireNativeComponent} from 'react-native';
import * as s from '../style';
import type {PdfViewProps} from './PdfViewTypes';

const HostPdf = requireNativeComponent<PdfViewProps>('NativePdfView');

/** A PDF, drawn by the host. */
export const PdfView = ({style, ...rest}: PdfViewProps) => <HostPdf {...rest} style={[s.flex1, style]} />;
