/// <summary>The popups that tell of a level.</summary>
public enum LevelInfoType
{
    Non,
    Normal,
    NormalWinstreak,
    BeginBooster,
    BeginBoosterWinstreak,
}
