/** Points spread evenly over an ellipse about the origin, from the middle outwards. */
export function scatter(
  count: number,
  rx: number,
  ry: number,
): { x: number; y: number; turn: number }[] {
  const goldenAngle = 2.39996;
  return Array.from({ length: count }, (_, i) => {
    const distance = Math.sqrt((i + 0.5) / count);
    const angle = i * goldenAngle;
    return {
      x: rx * distance * Math.cos(angle),
      y: ry * distance * Math.sin(angle),
      turn: (angle * 180) / Math.PI,
    };
  });
}
