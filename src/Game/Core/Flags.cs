using Engine;

namespace Nimbril;

/// <summary>Stands on a sprite whose colour an animation drives, so that the colour code keeps its hands off.</summary>
public sealed class Flags : Component
{
    private FlagType _flags;

    public bool RGBChangedByAnimation => (_flags & FlagType.RGBChangedByAnimation) != 0;

    public bool AlphaChangedByAnimation => (_flags & FlagType.AlphaChangedByAnimation) != 0;

    public void Set(FlagType flags) => _flags = flags;
}
