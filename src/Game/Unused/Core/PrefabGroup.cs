/// <summary>Groups of templates. Each name is a key of its catalog.</summary>
public static class PrefabGroup
{
    public const string Ticket = nameof(Ticket);
    public const string Live = nameof(Live);
    public const string UnlimitedLive = nameof(UnlimitedLive);
}
