using System.Collections.Generic;

namespace Nimbril;

/// <summary>A value under a single key.</summary>
public abstract class KeyedController(string key) : DataController2
{
    public string Key => key;

    public override int DirtyPoint => Keys2.GetDirtyPoint(key);

    public override void AddKeys(List<string> keys) => keys.Add(key);
}
