import encodeQR from 'qr';
import { qrCode } from './observations.css';

/** A text as a code that cameras read: always black on white, and never mirrored. */
export function QrCode({ text }: { text: string }) {
  const rows = encodeQR(text, 'raw', { border: 1 });
  const line = rows.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : []))).join('');
  return (
    <div className={qrCode} data-testid="qr-code">
      <svg viewBox={`0 0 ${rows.length} ${rows.length}`} shapeRendering="crispEdges" aria-hidden="true">
        <path d={line} fill="#000" />
      </svg>
    </div>
  );
}
