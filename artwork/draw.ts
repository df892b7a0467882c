import { fileURLToPath } from 'node:url';
import { covers, usualCut } from './covers';
import { picture, place } from './kit/paint';
import { onboarding } from './onboarding';
import { type Picture, renderPictures } from './render';
import { stories } from './stories';

const at = (path: string) => fileURLToPath(new URL(`../${path}`, import.meta.url));

const onboardingPictures = Object.entries(onboarding).map(([name, draw]): Picture => {
  const [width, height] = [1260, 1033];
  const file = at(`app/assets/onboarding/${name}.webp`);
  return { svg: picture(width, height, draw()), file, width, height, quality: 0.92 };
});

const coverPictures = Object.entries(covers).flatMap(
  ([id, { draw, card = usualCut }]): Picture[] => {
    const file = (name: string) => at(`backend/content/pictures/covers/${name}.webp`);
    const [width, height] = [1080, 900];
    const [cardWidth, cardHeight] = [400, 480];
    const scale = cardWidth / card.width;
    const cut = place({ x: -card.x * scale, y: -card.y * scale, scale }, draw());
    return [
      { svg: picture(width, height, draw()), file: file(id), width, height, quality: 0.9 },
      {
        svg: picture(cardWidth, cardHeight, cut),
        file: file(`${id}-card`),
        width: cardWidth,
        height: cardHeight,
        quality: 0.88,
      },
    ];
  },
);

const storyPictures = Object.entries(stories).map(([name, draw]): Picture => {
  const [width, height] = [1080, 1920];
  const file = at(`backend/content/pictures/stories/${name}.webp`);
  return { svg: picture(width, height, draw()), file, width, height, quality: 0.9 };
});

const [wanted = ''] = process.argv.slice(2);
const all = [...onboardingPictures, ...coverPictures, ...storyPictures];
await renderPictures(all.filter(({ file }) => file.includes(wanted)));
