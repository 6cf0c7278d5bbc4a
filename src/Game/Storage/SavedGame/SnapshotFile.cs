using System.Collections.Generic;
using Engine;
using Snapshot = Nimbril.SavedGame.GameDataManager.UserData;

namespace Nimbril.SavedGame;

/// <summary>
/// The file with a saved game for each user of this device; the last is of the one who played last. What the disk refuses
/// stays due.
/// </summary>
internal sealed class SnapshotFile
{
    private readonly string _filename;
    private readonly List<Snapshot> _snapshots;
    private readonly FileSaver _saver = new();
    private bool _isRefused;

    /// <summary>Reads the file; one that is missing or damaged beyond its backup holds nobody.</summary>
    public SnapshotFile(string filename)
    {
        _filename = filename;
        _snapshots = FileHelper.LoadBinary<List<Snapshot>>(filename) ?? [];
        RemoveDuplicatesOfLast();
    }

    public IReadOnlyList<Snapshot> Snapshots => _snapshots;

    /// <summary>Preferences whose values have moved into a snapshot. They are deleted once that is on the disk.</summary>
    public List<string> MovedPreferences { get; } = [];

    /// <summary>The list has changed, or the last write has failed.</summary>
    public bool Dirty { get; private set; }

    /// <summary>Of a user's snapshots the one that has come furthest, and of those the latest.</summary>
    public Snapshot? GetBestUserData(string? id)
    {
        Snapshot? best = null;
        foreach (var snapshot in _snapshots)
        {
            if (snapshot.ID.IsSame(id) && (best is null || snapshot.MaxLevel >= best.MaxLevel))
                best = snapshot;
        }
        return best;
    }

    public Snapshot Add(string? id, string json)
    {
        _snapshots.Add(new Snapshot(id, json) { Dirty = true });
        return _snapshots[^1];
    }

    /// <summary>Keeps a game that another one has replaced. It is never loaded, but the support can get at it.</summary>
    public void BackupUserData(string id, string json) => _snapshots.Insert(0, new Snapshot(id + "_2", json) { Dirty = true });

    public void Clear() => _snapshots.Clear();

    public void MoveUserDataToLast(Snapshot snapshot)
    {
        if (_snapshots[^1] == snapshot)
            return;
        _snapshots.Remove(snapshot);
        _snapshots.Add(snapshot);
        Dirty = true;
    }

    /// <summary>Writes if anything has changed, and waits for the disk.</summary>
    public void Save()
    {
        // Nobody is told how a write that is under way ends, so it is made again.
        Dirty |= _saver.IsBusy;
        _saver.Finish();
        if (TakeChanges())
            EndSave(SafeFile.Write(FileHelper.GetPath(_filename), GameFile.Write(_snapshots), out var error) ? null : error);
    }

    /// <summary>The same beside the frames. What changes while a write is under way stays due.</summary>
    public void BeginSave()
    {
        if (_saver.IsBusy)
            Dirty = true;
        else if (TakeChanges())
            _saver.Begin(FileHelper.GetPath(_filename), GameFile.Write(_snapshots), EndSave);
    }

    private bool TakeChanges()
    {
        var isChanged = Dirty || _snapshots.Exists(static snapshot => snapshot.Dirty);
        _snapshots.ForEach(static snapshot => snapshot.Dirty = false);
        Dirty = false;
        return isChanged;
    }

    private void EndSave(string? error)
    {
        if (error is null)
        {
            MovedPreferences.ForEach(LocalPrefs.DeleteKey);
            MovedPreferences.Clear();
        }
        else
        {
            Dirty = true;
            FileHelper.ReportSaveError(_filename, error);
            // Once for all files, until it works again.
            if (!_isRefused && !GroupSaver.Current.IsRefused)
                Messenger.Broadcast(EventID.SavingFailed);
        }
        _isRefused = error is not null;
    }

    private void RemoveDuplicatesOfLast()
    {
        if (_snapshots is not [.., var last] || GetBestUserData(last.ID) is not { } best)
            return;
        if (_snapshots.RemoveAll(snapshot => snapshot != best && snapshot.ID.IsSame(best.ID)) == 0)
            return;
        MoveUserDataToLast(best);
        Dirty = true;
        Save();
    }
}
