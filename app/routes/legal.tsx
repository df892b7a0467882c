import { later } from '@/shell/later';

export default later(({ shell }) => shell.LegalDocumentScreen);
