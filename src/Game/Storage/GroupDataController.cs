using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>A group of the player's values with its file. A change is saved in the next frame.</summary>
public abstract partial class GroupDataController(UpgradeDataHandler? upgradeDataHandler = null)
{
    private readonly LocalDictionary _localDict = new();
    private DataController2[] _dataControllers = [];
    private float _saveTime;
    private int _pointsUnderWay;

    public abstract GroupFlags GroupFlag { get; }

    public abstract string GroupKey { get; }

    public abstract string KeyLastGlobalTime { get; }

    public abstract string KeyLastLocalTime { get; }

    public virtual string Filename => GroupKey;

    /// <summary>With fewer points a change may wait, but no longer than <see cref="MinDirtySeconds"/>.</summary>
    public virtual int MinDirtyPoints => 1;

    public virtual float MinDirtySeconds => 60;

    /// <summary>Below the folder of the player's data.</summary>
    public string FolderName { get; set; } = "";

    /// <summary>The weight of all changes that are not saved yet.</summary>
    public int DirtyPoints { get; private set; }

    /// <summary>The weight of all changes that are not merged with the server's copy yet.</summary>
    public int CloudDirtyPoints { get; set; }

    /// <summary>How often a value has changed, whoever did it.</summary>
    internal int ChangeCount { get; set; }

    internal string FolderPath => FileHelper.GetPath(FolderName);

    /// <summary>A file of its folder could not be read, so that nothing is saved there.</summary>
    internal bool IsUnreadable => SafeFile.IsUnreadable(FolderPath);

    private string FileNameOnDisk => Filename + ".data";

    /// <summary>Every key of the group, as of now: the packs of levels become more.</summary>
    public IReadOnlyList<string> Keys
    {
        get
        {
            var keys = new List<string>();
            foreach (var controller in _dataControllers)
                controller.AddKeys(keys);
            keys.Add(KeyLastGlobalTime);
            keys.Add(KeyLastLocalTime);
            keys.Add(TimesKey);
            return keys;
        }
    }

    public GroupInfo GroupInfo => new(GroupFlag, GroupKey, Keys);

    protected void Construct(params IReadOnlyList<DataController2> controllers)
    {
        _dataControllers = [.. controllers];
        _timedValues = [.. controllers.OfType<KeyedController>().Where(static value => !value.Local && value is not SharedIntController)];
        foreach (var controller in controllers)
            controller.Construct(this);
    }

    internal void AddDirtyPoints(int points, bool isCloud)
    {
        DirtyPoints += points;
        if (isCloud)
            CloudDirtyPoints += points;
    }

    /// <summary>Nothing is marked as changed.</summary>
    public void SetDefaults()
    {
        _localDict.Clear();
        ForgetTimes();
        foreach (var controller in _dataControllers)
            controller.SetDefault();
    }

    public void LoadLocalDictionary()
    {
        GroupSaver.Current.Finish();
        SafeFolder.Finish(FolderPath);
        _localDict.Deserialize(FileHelper.LoadBinary<string>($"{FolderName}/{FileNameOnDisk}"));
        _lastGlobalTime = _localDict.GetDateTime(KeyLastGlobalTime);
        _lastLocalTime = _localDict.GetDateTime(KeyLastLocalTime);
        DirtyPoints = 0;
        _saveTime = TimeHelper.CurrentTime;
    }

    public void ReadLocalDictionary()
    {
        foreach (var controller in _dataControllers)
            controller.ReadLocal(_localDict);
        ReadTimes();
    }

    /// <summary>Has the file written when its content was changed directly.</summary>
    public void SaveLocalDictionary() => DirtyPoints += _localDict.DirtyPoints;

    /// <inheritdoc cref="GroupSaver.Save"/>
    public bool Save(bool isForce) => GroupSaver.Current.Save([this], isForce);

    /// <summary>Whether a change has waited long enough to be saved.</summary>
    internal bool IsDue => DirtyPoints > 0 && (DirtyPoints >= MinDirtyPoints || TimeHelper.CurrentTime - _saveTime >= MinDirtySeconds);

    /// <summary>The new content of the file, with all that changed until now, or with all values.</summary>
    internal NamedContent BeginSave(bool isForce)
    {
        foreach (var controller in _dataControllers)
        {
            if (!isForce && !controller.Dirty)
                continue;
            controller.WriteLocal(_localDict);
            controller.Dirty = false;
        }
        WriteTimes();
        // Not remembered here: before the first merge, a save makes no value newer that was not changed.
        _localDict.SetDateTime(KeyLastGlobalTime, TimeHelper.GlobalDateTimeByStart);
        _localDict.SetDateTime(KeyLastLocalTime, TimeHelper.CurrentDateTime);
        // Also when all was forced and nothing had changed, a refused write has to be done again.
        _pointsUnderWay = DirtyPoints = Math.Max(1, DirtyPoints);
        return new NamedContent(FileNameOnDisk, GameFile.Write(_localDict.Serialize()));
    }

    /// <summary>The content is on the disk.</summary>
    internal void EndSave()
    {
        DirtyPoints -= _pointsUnderWay;
        _localDict.ResetDirty();
        _saveTime = TimeHelper.CurrentTime;
    }
}
