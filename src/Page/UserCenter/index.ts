// What other areas use of the user centre.

export {SetSupplierNameModal} from './qualification/SetSupplierNameModal';
