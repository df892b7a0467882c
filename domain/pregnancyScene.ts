import { meshRenderer } from './pregnancyMesh';

/**
 * The script of the page that draws a pregnancy's pictures. It lives here because the app writes the
 * page and the server, which serves the app to browsers, lets exactly this text run in it. Whatever
 * changes from page to page stands beside the script as data.
 */
export const sceneScript = `${meshRenderer}

(() => {
  const { sheet, stages } = JSON.parse(document.getElementById('scene-data').textContent);
  const scene = document.querySelector('.scene');
  const container = document.querySelector('.fetus-scale');
  const picture = document.querySelector('.picture');
  let assetsReady = false;
  let presented = false;

  // On a phone the app is told through its web view; in a browser it is the page around this one.
  const tell = (message) =>
    (window.ReactNativeWebView || { postMessage: (text) => parent.postMessage(text, '*') })
      .postMessage(message);

  let renderer;
  try {
    renderer = createFetalMotion(container, [sheet], stages);
  } catch {
    // The plain picture shows the same.
  }

  for (let i = 0; i < 12; i++) {
    const particle = document.createElement('i');
    particle.style.left = 14 + ((29 * i) % 74) + '%';
    particle.style.top = 16 + ((19 * i) % 66) + '%';
    particle.style.animationDelay = -0.7 * i + 's';
    document.querySelector('.particles').append(particle);
  }

  window.setPregnancyScene = ({ stage: index, motion }) => {
    const stage = stages[index];
    if (!stage || stage.atlas === undefined) return;
    document.documentElement.dataset.motion = motion ? 'on' : 'off';
    scene.dataset.kind = stage.kind;
    scene.classList.toggle('head-down', stage.headDown === true);
    container.style.setProperty('--size', stage.kind === 'early' ? 0.92 : 1);
    picture.style.backgroundImage = 'url(' + sheet + ')';
    picture.style.backgroundSize = '200% ' + (stage.rows === 1 ? 100 : 200) + '%';
    picture.style.backgroundPosition =
      (stage.cell % 2) * 100 + '% ' + Math.floor(stage.cell / 2) * 100 + '%';
    if (renderer) {
      renderer.setStage(index, presented);
      renderer.setMotion(motion && stage.kind === 'fetal');
    }
    if (!assetsReady) return;
    requestAnimationFrame(() =>
      requestAnimationFrame(() => {
        presented = true;
        tell('rendered');
      }),
    );
  };
  window.setPregnancyScene({ stage: 5, motion: false });
  if (parent !== window)
    window.addEventListener('message', ({ source, data }) => {
      if (source === parent) window.setPregnancyScene(data);
    });

  const image = new Image();
  image.onload = () => {
    assetsReady = true;
    tell('ready');
  };
  image.onerror = () => tell('error');
  image.src = sheet;
})();
`;
