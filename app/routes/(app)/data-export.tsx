import { later } from '@/shell/later';

export default later(({ settings }) => settings.DataExportScreen);
