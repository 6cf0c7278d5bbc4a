using System;

namespace Nimbril;

public static partial class LocalPrefs
{
    /// <summary>When the parade was won last; null before the first win.</summary>
    public static DateTime? WavesWinTime
    {
        get => GetDateTime("wv_won").WithinWait();
        set => SetDateTime("wv_won", value);
    }
}
