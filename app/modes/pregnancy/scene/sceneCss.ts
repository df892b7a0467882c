/** The layers around a stage's picture; their colours are the palette's. */
export const sceneCss = `
.scene { position: relative; isolation: isolate; overflow: hidden; height: 330px; }
.scene i { position: absolute; pointer-events: none; }
.halo { inset: 4% 5%; opacity: .6; filter: blur(12px); background: radial-gradient(closest-side, var(--peach), transparent); }
.halo::after { content: ''; position: absolute; inset: 8%; opacity: .22; background: radial-gradient(closest-side, var(--accent), transparent); }
.orbit { inset: 16% 3%; opacity: .5; border: 1px solid var(--peach); border-radius: 50%; transform: rotate(24deg); }
.orbit.second { inset: 20% 6%; border-color: var(--lilac); transform: rotate(-32deg); }
.membrane, .sheen { inset: 4% 15%; border-radius: 54% 46% 48% 52% / 58% 54% 46% 42%; transform: rotate(-18deg); animation: breathe 12s ease-in-out infinite alternate; }
.membrane { border: 1px solid var(--peach); opacity: .9; background: radial-gradient(circle at 30% 22%, var(--surface), transparent 46%); box-shadow: inset 0 0 34px -12px var(--peach); }
.membrane::after { content: ''; position: absolute; inset: 0; border-radius: inherit; opacity: .16; background: radial-gradient(circle at 74% 80%, var(--accent), transparent 52%); }
.sheen { opacity: .12; background: linear-gradient(125deg, #fff, transparent 42%); }
.particles { position: absolute; inset: 0; }
.particles i { width: 3px; height: 3px; border-radius: 50%; opacity: .5; background: var(--peach); animation: rise 8s ease-in-out infinite alternate; }
.float { position: absolute; inset: 0; display: grid; place-items: center; animation: float 7.8s ease-in-out infinite; }
.scene[data-kind=early] .float { animation: none; }
.fetus-scale { position: relative; width: min(86%, 320px); aspect-ratio: 1; transform: scale(var(--size, .94)); transition: transform .9s ease; }
.picture { inset: 0; background-repeat: no-repeat; filter: drop-shadow(0 10px 14px rgba(64, 32, 42, .14)); }
.mesh-ready .picture { visibility: hidden; }
.fetus-scale canvas { position: absolute; inset: 0; width: 100%; height: 100%; pointer-events: none; }
.head-down .fetus-scale > * { transform: rotate(180deg); }
.floor { left: 24%; right: 24%; bottom: 4%; height: 7%; z-index: -1; border-radius: 50%; opacity: .5; filter: blur(9px); background: var(--peach); }
@keyframes breathe { from { transform: rotate(-18deg) scale(1); } to { transform: rotate(-14deg) scale(1.02); } }
@keyframes rise { from { transform: translateY(7px); opacity: .15; } to { transform: translateY(-12px); opacity: .6; } }
@keyframes float { 0%, 100% { transform: translateY(3px) rotate(-2deg); } 50% { transform: translate(3px, -7px) rotate(1.5deg); } }
[data-motion=off] * { transition: none !important; }
[data-motion=off] *, [data-motion=off] *::after { animation-play-state: paused !important; }
@media (prefers-reduced-motion: reduce) { * { animation: none !important; transition: none !important; } }
`;
