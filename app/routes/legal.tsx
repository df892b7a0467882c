import { later } from '@/shell/later';

export default later(({ legal }) => legal.LegalDocumentScreen);
