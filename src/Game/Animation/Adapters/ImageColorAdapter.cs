/*
 * Fades and recolours an Image, wholly through what ComponentColorAdapter supplies.
 */
using Engine;

namespace Nimbril;

public sealed class ImageColorAdapter(Image image) : ComponentColorAdapter<Image>(image);
