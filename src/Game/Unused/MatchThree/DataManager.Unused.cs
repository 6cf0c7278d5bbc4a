namespace MatchThree;

public sealed partial class DataManager
{
    private PlayerData? _tempData;
    private LevelData? _tempLevelData;

    /// <summary>For the next <see cref="GetPlayerLevelData"/> only.</summary>
    public void UseData(PlayerData data) => _tempData = data;

    /// <inheritdoc cref="UseData(PlayerData)"/>
    public void UseData(LevelData data) => _tempLevelData = data;

    public LevelData GetPlayerLevelData()
    {
        if (_tempLevelData is { } levelData)
        {
            _tempLevelData = null;
            return levelData;
        }
        var level = (_tempData ?? playerData ?? new PlayerData()).Level;
        _tempData = null;
        return LoadLevelData(level);
    }
}
