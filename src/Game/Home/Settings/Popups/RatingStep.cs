namespace Nimbril;

/// <summary>
/// A player who has come far is asked for a rating, once: on a later day than his first, when a level went well.
/// </summary>
[LevelStep(LevelMoment.WinClosed, 200)]
internal sealed class RatingStep : LevelStep
{
    public override bool IsDue => GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.Instance!.LevelRating
        && !GamePrefs.RatedUs && !GamePrefs.IsFunctionUnlocked(UnlockFunctionType.Rating)
        && TimeHelper.DaysFromFirstOpen >= 1 && WentWell && Interruption.HasRoom;

    private const int MostStars = 3;

    private static bool WentWell => MainGame.IsSagaLevel && MainGame.LevelData.GetStars(MainGame.Score) == MostStars;

    public override void Run(Callback done)
    {
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.Rating);
        Interruption.Note();
        PanelHelper.OpenPopup<IRating>(done);
    }
}
