using System.Collections.Generic;

namespace Nimbril;

/// <summary>A value under a single key.</summary>
public abstract class KeyedController(string key) : DataController2
{
    public string Key => key;

    /// <summary>Merged by its rule, the value keeps all that either side has, and nothing was taken back that would return.</summary>
    internal virtual bool IsMergedWhole => false;

    public override int DirtyPoint => Keys2.GetDirtyPoint(key);

    public override void AddKeys(List<string> keys) => keys.Add(key);
}
