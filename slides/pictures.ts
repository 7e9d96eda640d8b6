/** Small drawings for the worked examples. They need no file beside them, so that the examples show anywhere. */

const picture = (shapes: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="320" height="320" viewBox="0 0 160 160"><circle cx="80" cy="80" r="80" fill="#dcf6ff"/>${shapes}</svg>`,
  )}`;

export const mugPicture = picture(
  '<path d="M104 70h7a13 13 0 0 1 0 26h-7" fill="none" stroke="#0095cc" stroke-width="8"/>' +
    '<path d="M46 58h60v42a20 20 0 0 1-20 20H66a20 20 0 0 1-20-20z" fill="#00baff"/>' +
    '<path d="M64 46c-5-7 5-9 0-16M78 46c-5-7 5-9 0-16M92 46c-5-7 5-9 0-16" fill="none" stroke="#1f232f" stroke-width="4" stroke-linecap="round"/>',
);

export const lampPicture = picture(
  '<path d="M62 34h36l16 40H46z" fill="#ffa726"/>' +
    '<path d="M77 74h6v42h-6z" fill="#1f232f"/>' +
    '<rect x="56" y="114" width="48" height="8" rx="4" fill="#1f232f"/>' +
    '<circle cx="80" cy="78" r="7" fill="#ffe0a3"/>',
);

export const plantPicture = picture(
  '<path d="M80 88c-2-28-18-40-34-42 0 24 12 38 34 42z" fill="#2bb673"/>' +
    '<path d="M80 88c2-34 18-48 36-52 2 30-12 46-36 52z" fill="#1f9a5f"/>' +
    '<path d="M54 88h52l-7 34H61z" fill="#f0654a"/>' +
    '<rect x="50" y="84" width="60" height="10" rx="3" fill="#c94a32"/>',
);
