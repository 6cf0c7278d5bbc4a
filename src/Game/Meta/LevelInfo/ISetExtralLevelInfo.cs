/// <summary>What else a level brings, on the popup that tells of it.</summary>
public interface ISetExtralLevelInfo
{
    /// <summary>Points of the live events; 0 for none.</summary>
    void SetReward(int count, int multiple);

    /// <summary>The same for a special event.</summary>
    void SetReward(int count, bool isDouble);

    /// <summary>Shows the feature that opens at this level, and tells whether there is one.</summary>
    bool SetUnlockItem(int currentLevel);
}
