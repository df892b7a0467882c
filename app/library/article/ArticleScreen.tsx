import { useLocalSearchParams } from 'expo-router';
import { ArticleReader } from './ArticleReader';

type Params = { id?: string; title?: string };

export function ArticleScreen() {
  const params = useLocalSearchParams<Params>();
  const title = params.title || 'بدنت را بهتر بشناس';
  const name = params.id ?? title;
  return <ArticleReader key={name} name={name} title={title} />;
}
