using Engine;

namespace Nimbril;

[Template("Entities/ColorBomb")]
internal sealed class ColorBombTemplate() : EntityTemplate("objects/colour-bomb:none");

[Template("Entities/SnowBomb")]
internal sealed class SnowBombTemplate() : EntityTemplate("objects/snow-bomb");
