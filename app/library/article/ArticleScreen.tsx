/*
 * Turns the route's parameters into the reader's props, with the title as the name if there is no
 * id, and remounts the reader whenever path or name changes.
 */
import { useLocalSearchParams } from 'expo-router';
import { ArticleReader } from './ArticleReader';

type Params = { id?: string; title?: string; pathId?: string };

export function ArticleScreen() {
  const params = useLocalSearchParams<Params>();
  const title = params.title || 'بدنت را بهتر بشناس';
  const name = params.id ?? title;
  const { pathId } = params;
  return <ArticleReader key={`${pathId} ${name}`} name={name} title={title} pathId={pathId} />;
}
