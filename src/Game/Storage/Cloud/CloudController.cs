using System;
using Pellwright.Server;

namespace Nimbril;

/// <summary>
/// The server's copy of the player's values, in memory. It is loaded, merged with and saved back, one after the other:
/// a request that comes meanwhile fails at once.
/// </summary>
public abstract class CloudController : IDictionary
{
    public CloudControllerStatus Status { get; private set; }

    public bool Ready => Status == CloudControllerStatus.Ready;

    public bool Local => false;

    public abstract int DirtyPoints { get; }

    public abstract bool Authenticated { get; }

    /// <summary>Empty while nobody is signed in.</summary>
    public abstract string UserID { get; }

    public abstract bool Empty { get; }

    public abstract int KeyCount { get; }

    /// <summary>How far the clock that all devices share is ahead of this device's.</summary>
    public virtual TimeSpan ClockLead => TimeSpan.Zero;

    public virtual void Init()
    {
    }

    public abstract void Authenticate(SavedGame.AuthenticateCallback callback, float timeout);

    public abstract bool HasKey(string key);

    public abstract bool RemoveKey(string key);

    public abstract string? GetString(string key, string? defaultValue = "");

    public abstract void SetString(string key, string? value);

    /// <summary>Loads these groups' keys; others may be gone afterwards.</summary>
    public void Load(GroupFlags groupFlags, Action<LoadCloudResult> callback)
    {
        if (!Ready)
        {
            callback(LoadCloudResult.NotReady);
            return;
        }
        Status = CloudControllerStatus.Loading;
        OnStartLoad();
        Load(groupFlags, error =>
        {
            OnLoadFinished();
            Status = CloudControllerStatus.Ready;
            callback(error.ToLoadCloudResult());
        });
    }

    /// <summary>Sends what changed if it weighs enough; the answer is None when nothing was sent.</summary>
    public void Save(Action<SaveCloudResult> callback, int minDirtyPoints)
    {
        if (!Ready)
        {
            callback(SaveCloudResult.NotReady);
            return;
        }
        Status = CloudControllerStatus.Saving;
        Save(minDirtyPoints, (isSent, error) =>
        {
            Status = CloudControllerStatus.Ready;
            callback(isSent ? error.ToSaveCloudResult() : SaveCloudResult.None);
        });
    }

    /// <summary>Ends the load or save that is under way as a time-out would. Its answer is dropped, should it still come.</summary>
    public virtual void GiveUp()
    {
    }

    protected virtual void OnStartLoad() { }

    protected virtual void OnLoadFinished() { }

    /// <summary>Calls back exactly once.</summary>
    protected abstract void Load(GroupFlags groupFlags, Action<ErrorCode> callback);

    /// <summary>Calls back exactly once, and tells whether anything had to be sent.</summary>
    protected abstract void Save(int minDirtyPoints, Action<bool, ErrorCode> callback);
}
