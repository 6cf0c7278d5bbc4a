/// <summary>Templates of a group. Each name is a key of its catalog.</summary>
public static class PrefabName
{
    public const string InPack = nameof(InPack);
    public const string Refill = nameof(Refill);
}
