using Engine;

namespace MatchThree;

/// <summary>Counts the moves that are left, and shows them.</summary>
public sealed class LevelMoveController : Component
{
    public TextSetter MoveSetter { get; set; } = null!;

    public int Move
    {
        get;
        set
        {
            field = value;
            UpdateUI();
            GameManager.Instance!.UpdateProbabilityConfig();
        }
    }

    protected override void OnCreated()
    {
        MainGameEventID.LevelLoaded.AddEventListener<LevelData>(OnLevelLoaded);
        MainGameEventID.ResetGame.AddEventListener<LevelData>(OnLevelLoaded);
        MainGameEventID.ItemMove.AddEventListener(OnItemMove);
    }

    private void OnLevelLoaded(LevelData level) => Move = level.TargetMove.Move;

    private void OnItemMove()
    {
        if (Move > 0)
            Move--;
        Log.Debug($"Match-3 moves left: {Move}");
        if (Move == 0)
            OutOfMove();
    }

    private void UpdateUI() => MoveSetter.SetInt(Move);

    private static void OutOfMove() => MainGameEventID.OutOfMoves.BroadcastEvent();
}
