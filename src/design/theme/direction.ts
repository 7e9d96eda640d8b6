/** A distance or angle in the direction of reading. Style sheets turn it round where lines run from right to left. */
export const forward = (amount: string) => `calc(${amount} * var(--forward))`;

export const moveForward = (distance: string) => `translateX(${forward(distance)})`;
