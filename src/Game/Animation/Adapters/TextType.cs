using System;

namespace Nimbril;

/// <summary>Kinds of text: in a screen, and in the world.</summary>
[Flags]
public enum TextType
{
    UIText = 1,
    TextMesh = 2,
    All = UIText | TextMesh,
}
