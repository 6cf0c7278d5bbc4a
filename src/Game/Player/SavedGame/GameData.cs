using System;
using System.Linq;

namespace Nimbril.SavedGame;

/// <summary>
/// The older saved game. Most of what the player has lies in <see cref="UserData"/> now and is only carried along here;
/// but flags, piggy bank, star chest, free spin and start rewards still live here. There is one in a game: all share
/// their mark of change.
/// </summary>
public sealed partial class GameData
{
    /// <summary>This many levels keep their stars, and their scores, under one key.</summary>
    public const int LevelStep = 10;

    /// <summary>Only so far have older versions lost the highest level and kept the stars.</summary>
    private const int LastRepairedLevel = 44;

    private readonly ControllerList _propertyControllers = [];
    private readonly Values _values;
    private int _version = VersionHandler.Version;

    public GameData() => _values = new Values(_propertyControllers);

    public bool Dirty { get => PropertyController.Dirty; set => PropertyController.Dirty = value; }

    /// <summary>Needs a cloud.</summary>
    public bool DataVersionChanged => _values.DataVersion.Value != _values.DataVersion.CloudValue;

    public void SetDefault()
    {
        _propertyControllers.ForEach(static controller => controller.SetDefault());
        _version = VersionHandler.Version;
        Dirty = false;
    }

    public string Serialize()
    {
        var items = _propertyControllers.Select(static controller => controller.Serialize()).Where(static item => item.Length > 0);
        return $"[{Keys.Version}:{_version},{string.Join(JsonHelper.Separator, items)}]";
    }

    public void Deserialize(string text) => Deserialize(BodyText.ReadPairs(text));

    /// <summary>Reads a body as it is; <see cref="VersionHandler"/> brings an older one up to date first.</summary>
    public void Deserialize(KeyValueList keyValues)
    {
        _version = keyValues.GetInt(Keys.Version);
        foreach (var controller in _propertyControllers)
            controller.Deserialize(keyValues);
        if (MaxLevel <= LastRepairedLevel && GetMaxLevelFromStars() is var proven && proven > MaxLevel)
            ForceSetMaxLevel(Math.Max(MaxLevel, Math.Min(proven, Configs.MAX_LEVEL)));
    }

    /// <summary>The highest level that the stars prove to be open.</summary>
    public int GetMaxLevelFromStars()
    {
        for (var group = _values.StarGroups.Length - 1; group >= 0; group--)
        {
            var stars = _values.StarGroups[group].Values;
            var played = stars[^1] >= 0 ? LevelStep : stars.TakeWhile(static star => star >= 0).Count();
            if (played > 0)
                return group * LevelStep + played + (stars[played - 1] > 0 ? 1 : 0);
        }
        return 1;
    }

    public void ForceSetMaxLevel(int maxLevel)
        => (MaxLevel, CurrentLevel, MaxLevelLoseCount, MaxLevelLoseCount2) = (maxLevel, maxLevel, 0, 0);

    // The values are no longer exchanged with the cloud: each of these ends at once and touches nothing.
    public void ReadCloud(Action<SyncResult>? completion) => completion?.Invoke(SyncResult.None);
    public void WriteCloud(Action<SyncResult>? completion) => completion?.Invoke(SyncResult.None);
    public void ForceWriteCloud(Action<SyncResult>? completion) => completion?.Invoke(SyncResult.None);
    public void CheckWriteCloud(Action<SyncResult>? completion) => completion?.Invoke(SyncResult.None);

    /// <param name="completion">Is also told whether this side has changed.</param>
    public void SyncCloud(Action<SyncResult, bool>? completion) => completion?.Invoke(SyncResult.None, false);
}
