namespace Nimbril;

/// <content>Its file may state these, and nothing in the game reads them.</content>
public sealed partial class LevelUnlockFunctionScriptableObject
{
    internal readonly string _linkCsv = "CSV//LevelUnlockFunction";
    internal readonly int _unlockSaga = 4;
    internal readonly int _unlockShowAdsWinGame = 16;
    internal readonly int _unlockLuckyCard = 13;
    internal readonly int _unlockRanking = 50;
    private readonly int _unlockRetryAndHelp = 10;

    public int LevelRetryAndHelp => _unlockRetryAndHelp;
}
