namespace Nimbril;

/// <summary>A player who has come far is asked for a rating, once.</summary>
[LevelStep(LevelMoment.WinClosed, 200)]
internal sealed class RatingStep : LevelStep
{
    public override bool IsDue => MainGame.IsSagaLevel && GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.Instance!.LevelRating
        && !GamePrefs.RatedUs && !GamePrefs.IsFunctionUnlocked(UnlockFunctionType.Rating) && Interruption.HasRoom;

    public override void Run(Callback done)
    {
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.Rating);
        Interruption.Note();
        PanelHelper.OpenPopup<IRating>(done);
    }
}
