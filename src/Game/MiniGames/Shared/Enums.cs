using System;

namespace Nimbril.MiniGames;

public static class Enums
{
    public static int MiniGameTypeCount { get; } = Enum.GetValues<MiniGameType>().Length;
}
