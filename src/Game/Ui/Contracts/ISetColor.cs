using Engine;

namespace Pellwright;

/// <summary>Takes a colour preset, a colour, or one of its own colours by index. Calls chain.</summary>
public interface ISetColor
{
    ISetColor SetColor(ColorType colorType);

    ISetColor SetColor(Color color);

    ISetColor SetColor(int indexColor);
}
