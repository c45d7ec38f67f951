import {HostDocuments} from '../host/documents';

let path = '';
/** Full path of the app's documents; '' until it was asked for once. */
export const documentsPath = () => path;
export async function findDocuments(): Promise<string> {
  path ||= await HostDocuments.folder();
  return path;
}
/** Address of a page that lies on the phone. */
export const fileAddress = async (name: string) => `file://${await findDocuments()}/${name}`;
