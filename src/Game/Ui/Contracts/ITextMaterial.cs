using Engine;

namespace Pellwright;

/// <summary>Takes the look of its letters as it is, or by a colour preset.</summary>
public interface ITextMaterial
{
    void SetMaterial(TextMaterial? material);

    void SetMaterial(ColorType colorType);
}
