using System.Collections.Generic;
using Nimbril;

namespace MatchThree;

/// <content>For trying things out; the game itself calls none of these.</content>
public sealed partial class GameManager
{
    public bool IsIngame { get; private set; }

    /// <summary>In the place of a random piece. Null when there is none.</summary>
    public Item? GiveItem(ItemType type) => Board.SpawnDebugItem(type);

    public Dictionary<ItemType, int> GetItemCount() => Board.GetItemCount();

    public void PauseCheck(bool isPaused)
    {
        if (isPaused)
            Board.DisableCheckCycle();
        else
            Board.EnableCheckCycle();
    }

    public void LoadGame()
    {
        IsIngame = true;
        TransitionManager.LoadMatchThree();
    }

    public static void CLeanPool() => ItemManager.Clear();
}
