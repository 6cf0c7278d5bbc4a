using System.Collections.Generic;

namespace Nimbril;

/// <summary>Numbers by number; a missing one is 0.</summary>
public interface IDictIntInt
{
    /// <summary>For reading: changes go through the other members.</summary>
    Dictionary<int, int> Dict { get; }

    int GetValue(int key);

    void SetValue(int key, int newValue);

    void Remove(int key);

    void Clear();
}
