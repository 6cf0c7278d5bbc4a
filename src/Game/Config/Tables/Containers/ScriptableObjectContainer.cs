using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>What is made of the rows of one table. <see cref="ReferenceStorage"/> fills it.</summary>
public abstract class ScriptableObjectContainer
{
    /// <summary>The table's path among the assets, without ending.</summary>
    public string linkCsv { get; init; } = "";

    /// <summary>With fewer the game can't do anything with it.</summary>
    public virtual int LeastRows => 1;

    /// <summary>The row at which the last load stopped, and why; null if it read them all.</summary>
    internal string? Fault { get; private set; }

    /// <summary>Replaces the content. Of a broken table the rows before the broken one are kept.</summary>
    public abstract void LoadDataFromCSV(List<Dictionary<string, object>> rows);

    protected List<T> ReadRows<T>(List<Dictionary<string, object>> rows, Func<Dictionary<string, object>, T> read)
    {
        var result = new List<T>();
        Fault = ConfigTable.ReadRows(rows, read, result);
        return result;
    }
}
