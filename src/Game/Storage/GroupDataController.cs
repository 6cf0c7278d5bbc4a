using System;
using System.Collections.Generic;
using System.Security.Cryptography;
using Engine;

namespace Nimbril;

/// <summary>
/// A group of the player's values with its file. A change is saved in the next frame; when the disk refuses, it is tried
/// again until it succeeds.
/// </summary>
public abstract partial class GroupDataController
{
    private const float SecondsBetweenTries = 5;
    private const string InstallationKey = "sid";

    private static readonly PerGame<int> _refusedGroups = new();

    private readonly LocalDictionary _localDict = new();
    private readonly FileSaver _saver = new();
    private DataController2[] _dataControllers = [];
    private float _saveTime;
    private float _nextTry;
    private bool _isRefused;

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

    private string Path => $"{FolderName}/{Filename}.data";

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
            return keys;
        }
    }

    public GroupInfo GroupInfo => new(GroupFlag, GroupKey, Keys);

    /// <summary>
    /// Names this copy of the values on the server. It lives and dies with the file, as the counts do that belong to it.
    /// </summary>
    internal string InstallationID
    {
        get
        {
            if (!_localDict.HasKey(InstallationKey))
                _localDict.SetString(InstallationKey, RandomNumberGenerator.GetHexString(12, lowercase: true));
            return _localDict.GetString(InstallationKey)!;
        }
    }

    protected void Construct(params IReadOnlyList<DataController2> controllers)
    {
        _dataControllers = [.. controllers];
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
        foreach (var controller in _dataControllers)
            controller.SetDefault();
    }

    public void LoadLocalDictionary()
    {
        _saver.Finish();
        _localDict.Deserialize(FileHelper.LoadBinary<string>(Path));
        _lastGlobalTime = _localDict.GetDateTime(KeyLastGlobalTime);
        _lastLocalTime = _localDict.GetDateTime(KeyLastLocalTime);
        DirtyPoints = 0;
        _saveTime = TimeHelper.CurrentTime;
    }

    public void ReadLocalDictionary()
    {
        foreach (var controller in _dataControllers)
            controller.ReadLocal(_localDict);
    }

    /// <summary>Writes the file when its content was changed directly.</summary>
    public void SaveLocalDictionary()
    {
        if (_localDict.DirtyPoints > 0)
            WriteFile();
    }

    /// <summary>
    /// Writes what changed, or all values, and waits for the disk. False when that refuses: the changes then stay marked.
    /// </summary>
    public bool Save(bool isForce)
    {
        WriteValues(isForce);
        return WriteFile();
    }

    private void WriteValues(bool isForce)
    {
        foreach (var controller in _dataControllers)
        {
            if (!isForce && !controller.Dirty)
                continue;
            controller.WriteLocal(_localDict);
            controller.Dirty = false;
        }
        _lastGlobalTime = TimeHelper.GlobalDateTimeByStart;
        _lastLocalTime = TimeHelper.CurrentDateTime;
        _localDict.SetDateTime(KeyLastGlobalTime, _lastGlobalTime);
        _localDict.SetDateTime(KeyLastLocalTime, _lastLocalTime);
        // Made here at the latest: no count may be stored without it.
        _ = InstallationID;
    }

    private bool WriteFile()
    {
        _saver.Finish();
        var isWritten = FileHelper.SaveBinary(_localDict.Serialize(), Path, createDirectoryIfNotExists: true);
        // Also when all was forced and nothing had changed, a refused write has to be done again.
        OnWritten(isWritten, DirtyPoints = Math.Max(1, DirtyPoints));
        return isWritten;
    }

    private void OnWritten(bool isWritten, int points)
    {
        if (isWritten)
        {
            DirtyPoints -= points;
            _localDict.ResetDirty();
            _saveTime = TimeHelper.CurrentTime;
        }
        else
        {
            _nextTry = TimeHelper.CurrentTime + SecondsBetweenTries;
        }
        if (_isRefused == isWritten)
            SetRefused(!isWritten);
    }

    /// <summary>The player hears of it once, not for each group.</summary>
    private void SetRefused(bool isRefused)
    {
        if (isRefused && _refusedGroups.Value == 0)
            Messenger.Broadcast(EventID.SavingFailed);
        _isRefused = isRefused;
        _refusedGroups.Value += isRefused ? 1 : -1;
    }

    /// <summary>Once a frame. What changes while a write is under way goes with the next.</summary>
    public void Update()
    {
        if (DirtyPoints < 1 || _saver.IsBusy || TimeHelper.CurrentTime < _nextTry)
            return;
        if (DirtyPoints < MinDirtyPoints && TimeHelper.CurrentTime - _saveTime < MinDirtySeconds)
            return;
        WriteValues(isForce: false);
        var points = DirtyPoints;
        _saver.SaveAside(_localDict.Serialize(), Path, isWritten => OnWritten(isWritten, points));
    }
}
