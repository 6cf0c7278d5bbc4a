/*
 * Stores each group's serialized text as a local preference and calls back before Load or Save
 * returns, so callers must be ready for the answer during the call.
 */
using System;
using System.Linq;
using Engine;
using Nimbril.SavedGame;
using Pellwright.Server;
using static Nimbril.LocalCloudAccount;

namespace Nimbril;

/// <summary>A copy on this device, a preference for each group. The game uses the server's instead.</summary>
public sealed class GroupedLocalCloudController : GroupedCloudController
{
    private readonly LocalCloudAccount _account = new();

    public override string UserID => _account.UserID;

    public override bool Authenticated => UserID.Length > 0;

    public override void Authenticate(AuthenticateCallback callback, float timeout) => _account.Authenticate(callback);

    /// <summary>Loads all groups, whichever are asked for.</summary>
    protected override void Load(GroupFlags groupFlags, Action<ErrorCode> callback)
    {
        foreach (var info in UserData.GroupInfos)
            Add(info, LocalPrefs.GetString(ToPreference(info.GroupKey)));
        callback(ErrorCode.None);
    }

    protected override void Save(int minDirtyPoints, Action<bool, ErrorCode> callback)
    {
        // The minimum itself counts as due: at 5, groups with 5 and 8 points are written and one
        // with 4 waits.
        var due = Groups.Where(group => group.DirtyPoints >= minDirtyPoints).ToList();
        foreach (var group in due)
            LocalPrefs.SetString(ToPreference(group.GroupKey), group.Serialize());
        // The first value tells whether any group was due, and the error tells whether the flush
        // worked. With none due, no flush is tried.
        callback(due.Count > 0, due.Count == 0 || Preferences.Save() ? ErrorCode.None : ErrorCode.Unknown);
    }
}
