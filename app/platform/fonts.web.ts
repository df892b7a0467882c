import Vazirmatn_400Regular from '@expo-google-fonts/vazirmatn/400Regular/Vazirmatn_400Regular.ttf';
import Vazirmatn_500Medium from '@expo-google-fonts/vazirmatn/500Medium/Vazirmatn_500Medium.ttf';
import Vazirmatn_600SemiBold from '@expo-google-fonts/vazirmatn/600SemiBold/Vazirmatn_600SemiBold.ttf';
import Vazirmatn_700Bold from '@expo-google-fonts/vazirmatn/700Bold/Vazirmatn_700Bold.ttf';

const files = {
  Vazirmatn_400Regular,
  Vazirmatn_500Medium,
  Vazirmatn_600SemiBold,
  Vazirmatn_700Bold,
};

/** A browser fetches the typeface; without it no text is drawn, so a failure is worth a retry. */
export async function loadFonts(): Promise<void> {
  await Promise.all(
    Object.entries(files).map(async ([family, file]) => {
      document.fonts.add(await new FontFace(family, `url("${file}")`).load());
    }),
  );
}
