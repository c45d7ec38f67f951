// Suppliers and the academy's members are offered the shops' entries until they have dialogs of their own.
export {AppHomeDialogPage as HyOrgHomeDialogPage, AppHomeDialogPage as SupplierHomeDialog} from './AppHomeDialogPage';
