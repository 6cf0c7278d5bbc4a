using Engine;

namespace Pellwright;

/// <summary>Names a sprite of the <see cref="SpriteStorage"/> for its object. It loads nothing by itself.</summary>
public sealed class SpriteLoader : Component
{
    public bool AutoLoad { get; set; }

    public GroupSpriteName GroupSpriteName { get; set; } = GroupSpriteName.Non;

    public string GroupName { get; set; } = "";

    public int SpriteIndex { get; set; }

    public string SpriteName { get; set; } = "";
}
