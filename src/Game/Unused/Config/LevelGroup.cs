namespace Nimbril;

/// <summary>Sets of levels, each with folders of its own.</summary>
public enum LevelGroup
{
    Non = -1,
    Classic,
    Simulation,
    PaidApp,
    Reskin,
    ReskinIOS,
}
