namespace Nimbril;

/// <summary>The keys of <see cref="LocalPrefs"/> that are also used outside of it.</summary>
public static class LocalKeys
{
    public const string RequireUpdateVersion = "ruv";
}
