import { later } from '@/shell/later';

export default later(({ reports }) => reports.DoctorReportScreen);
