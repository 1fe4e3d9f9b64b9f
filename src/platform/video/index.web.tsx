/**
 * Plays videos with the browser's own element, cropped to fill the container.
 */
const fill = { width: '100%', height: '100%', objectFit: 'cover' } as const;

export function Video({ url }: { url: string }) {
  return <video src={url} controls loop playsInline preload="metadata" style={fill} />;
}

export function BackgroundVideo({ url }: { url: string }) {
  // Browsers commonly refuse to start a video by themselves unless it is muted.
  return <video src={url} autoPlay muted loop playsInline style={fill} />;
}
