/** Pictures of the mall's goods, drawn on 200 × 200. */
const shapes = [
  ['#8fb3d9', 'M72 62h56v84a12 12 0 0 1-12 12H84a12 12 0 0 1-12-12zM80 42h40v14H80z'],
  ['#b9a7e0', 'M52 116V98a48 48 0 0 1 96 0v18h8v36h-24v-54a32 32 0 0 0-64 0v54H44v-36z'],
  ['#e0a98f', 'M58 44h78a8 8 0 0 1 8 8v104H66a10 10 0 0 1-10-10V52zM66 140h70v8H66z'],
  ['#8fcfc4', 'M100 40q36 46 36 72a36 36 0 0 1-72 0q0-26 36-72z'],
  ['#d9c48f', 'M56 78h88l8 78H48zM78 78V64a22 22 0 0 1 44 0v14h-8V64a14 14 0 0 0-28 0v14z'],
  ['#e08f9f', 'M100 44a60 60 0 0 1 60 56h-56v44a16 16 0 0 1-32 0h8a8 8 0 0 0 16 0v-44H40a60 60 0 0 1 60-56z'],
  ['#9aa5b5', 'M80 36h40l4 30H76zM70 70h60v60H70zM76 134h48l-4 30H80z'],
]

/**
 * The remainder wraps over the seven shapes, so index 9 draws the one at place 2. The index has to
 * be a whole number from 0 up, as nothing else finds a pair to unpack.
 */
export const goodsPicture = (index: number) => {
  const [colour, path] = shapes[index % shapes.length]
  // Later paths paint over earlier ones, so the pale background must come before the shape.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200"><path fill="${colour}" opacity=".22" d="M0 0h200v200H0z"/><path fill="${colour}" d="${path}"/></svg>`
}
