/*
 * Creates text materials in code for four fixed paths, so that they can be requested like other
 * resources by type and path.
 */
using System;
using Engine;

namespace Nimbril;

/// <summary>The colours of words that a text stresses; they want a white text.</summary>
internal sealed class TextMaterialLoader : ResourceLoader
{
    public override Type Kind => typeof(TextMaterial);

    /// <summary>
    /// A known path gives a new material at each call, from a face colour and an outline colour;
    /// other paths give null.
    /// </summary>
    public override object? Load(string path) => path switch
    {
        TextHelper.CommonGreen => Create("#63d23c", "#0f5a38"),
        TextHelper.CommonPurple => Create("#a653ea", "#421a7a"),
        TextHelper.CommonRed => Create("#f4473f", "#7d1236"),
        TextHelper.CommonYellow => Create("#ffd21f", "#8a4a08"),
        _ => null,
    };

    private static TextMaterial Create(string face, string outline) => new() { Face = Color.Parse(face), Outline = Color.Parse(outline) };
}
