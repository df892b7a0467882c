import { useLocalSearchParams } from 'expo-router';
import { features } from '@/core/features';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { InfoCard } from './InfoCard';

const onDevice = features.assistant
  ? 'نشست ورود و انتخاب ظاهر در ذخیره‌ساز امن دستگاه نگه‌داری می‌شوند. تاریخچهٔ دستیار کلوا با روشن بودن گزینهٔ ذخیرهٔ تاریخچه در حساب می‌ماند. متن گفت‌وگو برای تولید پاسخ به سرویس مدل زبانی فرستاده نمی‌شود.'
  : 'نشست ورود و انتخاب ظاهر در ذخیره‌ساز امن دستگاه نگه‌داری می‌شوند. ثبت‌هایت برای تولید پاسخ به هیچ سرویس مدل زبانی فرستاده نمی‌شوند.';

export function DataRightsScreen() {
  const { title } = useLocalSearchParams<{ title?: string }>();
  return (
    <JournalPage detail title={title || 'داده‌ها و حریم خصوصی'}>
      <InfoCard
        title="نسخه فعلی چه چیزی نگه می‌دارد؟"
        paragraphs={[
          'نام، تنظیمات، پاسخ‌های آنبوردینگ، اطلاعات چرخه و ثبت‌های روزانه در حساب تو ذخیره می‌شوند. پس از ورود به همین حساب می‌توانی آن‌ها را دریافت و ویرایش کنی.',
          onDevice,
        ]}
      />
      <InfoCard
        title="گرفتن فایل یا پاک کردن"
        paragraphs={[
          'در «تنظیمات حریم خصوصی»، ردیف «درخواست اطلاعات» فایل همهٔ داده‌های حسابت را می‌دهد و «پاک کردن داده‌های سلامت» ثبت‌های سلامت را پاک می‌کند.',
          'ردیف «قفل برنامه» در همان صفحه، یک رمز 4 رقمی جلوی باز شدن اپ می‌گذارد. رمز روی همین گوشی می‌ماند و به حساب فرستاده نمی‌شود.',
        ]}
      />
    </JournalPage>
  );
}
