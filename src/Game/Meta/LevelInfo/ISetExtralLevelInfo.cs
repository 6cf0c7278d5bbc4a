/// <summary>What else a level brings, on the popup that tells of it.</summary>
public interface ISetExtralLevelInfo
{
    /// <summary>Points of the live events; 0 for none.</summary>
    void SetReward(int count, int multiple);
}
