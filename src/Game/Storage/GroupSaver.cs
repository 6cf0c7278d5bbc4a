using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>
/// Writes the files of a player's groups together: whenever the game is killed, the coins and the stars that are left are
/// of the same moment. When the disk refuses, it is tried again until it succeeds.
/// </summary>
internal sealed class GroupSaver
{
    private const float SecondsBetweenTries = 5;

    private static readonly PerGame<GroupSaver> _current = new(() => new GroupSaver());

    private readonly FileSaver _saver = new();
    private float _nextTry;

    /// <summary>The disk took nothing when it was last tried.</summary>
    public bool IsRefused { get; private set; }

    public static GroupSaver Current => _current.Value;

    /// <summary>Once a frame. What changes while a write is under way goes with the next.</summary>
    public void Update(GroupDataController[] groups)
    {
        if (_saver.IsBusy || TimeHelper.CurrentTime < _nextTry || !Array.Exists(groups, static group => group.IsDue))
            return;
        var changed = GetChanged(groups);
        _saver.Begin(changed[0].FolderPath, BeginSave(changed, isForce: false), error => EndSave(changed, error));
    }

    public static GroupDataController[] GetChanged(GroupDataController[] groups)
        => Array.FindAll(groups, static group => group.DirtyPoints > 0);

    /// <summary>
    /// Writes what changed, or all values, and waits for the disk. False when that refuses: the changes then stay marked.
    /// </summary>
    public bool Save(GroupDataController[] groups, bool isForce)
    {
        if (groups.Length == 0)
            return true;
        Finish();
        var error = SafeFolder.Write(groups[0].FolderPath, BeginSave(groups, isForce));
        EndSave(groups, error);
        return error is null;
    }

    /// <summary>Waits for a write that is under way.</summary>
    public void Finish() => _saver.Finish();

    private static List<NamedContent> BeginSave(GroupDataController[] groups, bool isForce)
        => [.. groups.Select(group => group.BeginSave(isForce))];

    private void EndSave(GroupDataController[] groups, string? error)
    {
        if (error is null)
        {
            foreach (var group in groups)
                group.EndSave();
        }
        else
        {
            _nextTry = TimeHelper.CurrentTime + SecondsBetweenTries;
            FileHelper.ReportSaveError(string.Join('+', groups.Select(group => group.Filename)), error);
            // Once, until it works again. Of a file that can't be read the player has been told at the start.
            if (!IsRefused && !groups[0].IsUnreadable)
                Messenger.Broadcast(EventID.SavingFailed);
        }
        IsRefused = error is not null;
    }
}
