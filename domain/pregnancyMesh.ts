/** Small regions of the picture sway: an arm, the feet, the head and the cord. */
const vertexShader = `
attribute vec2 point;
uniform float time;
uniform float strength;
varying vec2 place;
float near(vec2 centre, float reach) {
  vec2 away = point - centre;
  return exp(-dot(away, away) / reach);
}
void main() {
  float arm = near(vec2(0.43, 0.46), 0.016);
  float feet = near(vec2(0.40, 0.73), 0.014);
  float head = near(vec2(0.54, 0.27), 0.036);
  float cord = near(vec2(0.24, 0.57), 0.011);
  float wave = sin(0.72 * time);
  vec2 moved = point + strength * vec2(
    0.007 * arm * wave + 0.009 * feet * sin(0.49 * time + 1.4) + 0.006 * cord * sin(0.57 * time),
    0.004 * arm * wave + 0.004 * feet * cos(0.49 * time) + 0.0018 * head * sin(0.38 * time)
  );
  gl_Position = vec4(moved.x * 2.0 - 1.0, 1.0 - moved.y * 2.0, 0.0, 1.0);
  place = point;
}`;

const fragmentShader = `
precision mediump float;
uniform sampler2D sheet;
uniform vec2 grid;
uniform vec2 cell;
uniform float opacity;
varying vec2 place;
void main() {
  vec4 colour = texture2D(sheet, (place + cell) / grid);
  gl_FragColor = colour * opacity;
}`;

/** Draws a stage's picture as a mesh that can move; gives nothing where that is not possible. */
export const meshRenderer = `
function createFetalMotion(container, images, stages) {
  const FADE_MS = 800;
  const SIDE = 36;
  const canvas = document.createElement('canvas');
  canvas.setAttribute('aria-hidden', 'true');
  const gl = canvas.getContext('webgl', { alpha: true, antialias: true, premultipliedAlpha: true });
  if (!gl) return undefined;

  const program = gl.createProgram();
  const sources = [
    [gl.VERTEX_SHADER, ${JSON.stringify(vertexShader)}],
    [gl.FRAGMENT_SHADER, ${JSON.stringify(fragmentShader)}],
  ];
  for (const [type, source] of sources) {
    const shader = gl.createShader(type);
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    if (!gl.getShaderParameter(shader, gl.COMPILE_STATUS))
      throw new Error('Illustration shader unavailable');
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  if (!gl.getProgramParameter(program, gl.LINK_STATUS)) return undefined;
  gl.useProgram(program);

  const points = [];
  for (let y = 0; y < SIDE; y++)
    for (let x = 0; x < SIDE; x++)
      for (const [right, down] of [[0, 0], [1, 0], [0, 1], [0, 1], [1, 0], [1, 1]])
        points.push((x + right) / SIDE, (y + down) / SIDE);
  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
  gl.bufferData(gl.ARRAY_BUFFER, new Float32Array(points), gl.STATIC_DRAW);
  const point = gl.getAttribLocation(program, 'point');
  gl.enableVertexAttribArray(point);
  gl.vertexAttribPointer(point, 2, gl.FLOAT, false, 0, 0);
  gl.enable(gl.BLEND);
  gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA);
  const uniform = (name) => gl.getUniformLocation(program, name);
  const [time, strength, grid, cell, opacity] =
    ['time', 'strength', 'grid', 'cell', 'opacity'].map(uniform);

  const textures = [];
  let active = 0;
  let previous = 0;
  let changedAt = 0;
  let moving = false;
  let loaded = false;
  let pending;
  let elapsed = 0;
  let lastFrame;

  function drawStage(index, visible) {
    const stage = stages[index];
    if (!stage || stage.atlas === undefined) return;
    gl.bindTexture(gl.TEXTURE_2D, textures[stage.atlas]);
    gl.uniform2f(grid, 2, stage.rows || 2);
    gl.uniform2f(cell, stage.cell % 2, Math.floor(stage.cell / 2));
    gl.uniform1f(opacity, visible);
    gl.uniform1f(time, elapsed);
    gl.uniform1f(strength, moving && stage.kind === 'fetal' ? 1 : 0);
    gl.drawArrays(gl.TRIANGLES, 0, points.length / 2);
  }

  function drawFrame(now) {
    pending = undefined;
    const width = container.clientWidth;
    if (!loaded || document.hidden || !width) return;
    const side = Math.min(900, Math.round(width * Math.min(2, window.devicePixelRatio || 1)));
    if (canvas.width !== side) {
      canvas.width = side;
      canvas.height = side;
      gl.viewport(0, 0, side, side);
    }
    if (moving && lastFrame !== undefined) elapsed += Math.min(50, now - lastFrame) / 1000;
    lastFrame = now;
    gl.clearColor(0, 0, 0, 0);
    gl.clear(gl.COLOR_BUFFER_BIT);
    const mix = moving ? Math.min(1, Math.max(0, now - changedAt) / FADE_MS) : 1;
    const fading = previous !== active;
    if (fading && mix < 1) drawStage(previous, 1 - mix);
    drawStage(active, fading ? mix : 1);
    if (moving) requestDraw();
  }

  function requestDraw() {
    pending = pending || requestAnimationFrame(drawFrame);
  }

  function stopDrawing() {
    cancelAnimationFrame(pending);
    pending = undefined;
    lastFrame = undefined;
  }

  const upload = (address, index) =>
    new Promise((resolve, reject) => {
      const image = new Image();
      image.onerror = reject;
      image.onload = () => {
        textures[index] = gl.createTexture();
        gl.bindTexture(gl.TEXTURE_2D, textures[index]);
        // Transparent pixels are black: mixed in as they are, they would draw a dark edge.
        gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
        gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, image);
        gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR_MIPMAP_LINEAR);
        for (const edge of [gl.TEXTURE_WRAP_S, gl.TEXTURE_WRAP_T])
          gl.texParameteri(gl.TEXTURE_2D, edge, gl.CLAMP_TO_EDGE);
        gl.generateMipmap(gl.TEXTURE_2D);
        resolve();
      };
      image.src = address;
    });
  Promise.all(images.map(upload)).then(
    () => {
      if (gl.isContextLost()) return;
      loaded = true;
      container.append(canvas);
      container.classList.add('mesh-ready');
      requestDraw();
    },
    () => {},
  );

  canvas.addEventListener('webglcontextlost', (event) => {
    event.preventDefault();
    loaded = false;
    stopDrawing();
    container.classList.remove('mesh-ready');
    canvas.hidden = true;
  });
  document.addEventListener('visibilitychange', () =>
    document.hidden ? stopDrawing() : requestDraw(),
  );
  window.addEventListener('resize', requestDraw);

  return {
    setStage(stage, transition = true) {
      if (stage !== active) {
        previous = transition ? active : stage;
        active = stage;
        changedAt = performance.now();
      } else if (!transition) previous = active;
      requestDraw();
    },
    setMotion(motion) {
      moving = motion;
      lastFrame = undefined;
      requestDraw();
    },
  };
}`;
