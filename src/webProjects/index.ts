export {downZip, safeDownload} from './download';
export {loadHtml} from './loadHtml';
export * from './openers';
export {isOwnPage, isPlatformAddress, isUnpackedPage} from './ownPages';
export * from './paths';
export {
  HCSC_Version_Data,
  HcSupplier_Version_Data,
  isProject,
  LocalHtmlVersionData,
  New_Zinquo_Version_Data,
  NK_IM_Data,
  NK_Version_Data,
  NKCustomer_Version_Data,
  type WebProjectParams,
  type WebProjectRecord,
} from './projects';
export {EventName_WebBase_Local_AppVersion, getNKVersionInfo, loadLocalHtml} from './updates';
