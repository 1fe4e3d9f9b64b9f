export function Video({ url }: { url: string }) {
  return <video src={url} controls loop playsInline preload="metadata" style={{ width: '100%', height: '100%', objectFit: 'cover' }} />;
}
