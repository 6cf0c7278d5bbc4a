using Engine;

namespace Pellwright;

public interface ISetSprite
{
    Sprite? Sprite { get; set; }
}
