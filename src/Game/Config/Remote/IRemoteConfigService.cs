using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>
/// Where the remote values come from. Every call back comes exactly once, on any thread. The numbers of events, such as "season_id", go
/// on from those in remote.json, or a running event begins anew.
/// </summary>
public interface IRemoteConfigService
{
    /// <summary>What the readings give for keys that the service does not know.</summary>
    void SetDefaults(IReadOnlyDictionary<string, object> defaults);

    void Fetch(Action<bool> onFetched);

    /// <summary>Makes the fetched values the ones that are read. That none of them is new is no failure.</summary>
    void Activate(Action onActivated);

    bool GetBool(string key);

    long GetLong(string key);

    string GetString(string key);
}
