using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using Engine;

namespace MatchThree;

/// <param name="Level">The one that the workshop opens.</param>
public sealed record PlayerData(int Level = 1);

/// <summary>The level files as the workshop reads, writes and numbers them. Files that aren't named by a number are left alone.</summary>
public sealed partial class DataManager(string resourcePath, PlayerData? playerData = null)
{
    public string ResourcePath => resourcePath;
    public string LevelFolderPath => $"{resourcePath}/Levels";

    public int LevelCount() => GetLevels().Count;

    /// <summary>Empty for a level that isn't there.</summary>
    public string LoadData(int level) => File.Exists(GetPath(level)) ? File.ReadAllText(GetPath(level)) : "";

    public LevelData LoadLevelData(int level)
    {
        var (data, text) = (new LevelData(), LoadData(level));
        data.Deserialize(text);
        Log.Debug($"loaded lecel data : {text} level: {data.Level} row {data.RowCount}");
        Log.Debug($"loaded lecel level: {data.Level} row {data.RowCount}");
        return data;
    }

    /// <summary>False when nothing was written.</summary>
    public bool SaveLevel(int index, string data)
    {
        if (index < 1)
        {
            Log.Warning($"[Datamanager] Level save failed, invalid level index: {index}");
            return false;
        }
        if (!Directory.Exists(LevelFolderPath) || !SafeFile.Write(GetPath(index), Encoding.UTF8.GetBytes(data)))
            return false;
        // It would be shipped with the levels.
        File.Delete(GetPath(index) + SafeFile.BackupEnding);
        return true;
    }

    /// <summary>The levels behind it move up.</summary>
    public bool DeleteLevel(int level)
    {
        Log.Debug($"deleting Level {level} with name {GetPath(level)}   ");
        if (!SafeFile.Delete(GetPath(level)))
        {
            Log.Warning("Delete FAILED");
            return false;
        }
        Log.Info($"Level {level} Deleted Successfull   ");
        RearrangeLevel();
        return true;
    }

    /// <summary>Numbers the levels from 1 without gaps. The lowest goes first, so none is written over one that has yet to move.</summary>
    public void RearrangeLevel()
    {
        foreach (var (index, level) in GetLevels().Index())
        {
            var data = LoadLevelData(level);
            if (level == index + 1 && data.Level == level)
            {
                Log.Debug("index corrected, Continuing");
                continue;
            }
            if (!SaveAs(data, index + 1))
                return;
            if (level == index + 1)
                continue;
            Log.Debug($"deleting file {GetPath(level)}");
            if (!SafeFile.Delete(GetPath(level)))
                Log.Warning("file deltetion failed when reordering");
        }
    }

    /// <summary>Moves the levels from this one on back by one. Its own file stays, for the new level to replace.</summary>
    public void MakeSpace(int atIndex)
    {
        if (LevelCount() < atIndex)
        {
            Log.Warning("canot make space, index is larger than level count");
            return;
        }
        var moving = GetLevels().Where(level => level >= atIndex).Select(level => (Level: level, Data: LoadLevelData(level))).ToList();
        // Passing one over would let the one before it overwrite it.
        if (moving.Find(static file => file.Data.Level != file.Level) is { Data: not null } wrong)
        {
            Log.Warning($"[MakeSpace] Data mismatch. Check level {wrong.Level}.txt");
            return;
        }
        foreach (var (level, data) in Enumerable.Reverse(moving))
        {
            if (!SaveAs(data, level + 1))
                return;
        }
    }

    private bool SaveAs(LevelData data, int level)
    {
        data.Level = level;
        return SaveLevel(level, data.ToFileText());
    }

    private string GetPath(int level) => $"{LevelFolderPath}/{level}.txt";

    private List<int> GetLevels() => !Directory.Exists(LevelFolderPath) ? [] : [.. Directory.EnumerateFiles(LevelFolderPath, "*.txt")
        .Select(static path => int.TryParse(System.IO.Path.GetFileNameWithoutExtension(path), out var level) ? level : 0)
        .Where(static level => level > 0).Order()];
}
