using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;

namespace Workshop;

/// <summary>Several tables, each on a thread of its own, that play at the same time.</summary>
public sealed class Tables : IDisposable
{
    private readonly BlockingCollection<Task> _work = [];
    private readonly ThreadLocal<Table> _table = new();
    private readonly Thread[] _threads;

    public Tables(int count)
    {
        _threads = [.. Enumerable.Range(0, count).Select(_ => new Thread(Work))];
        Array.ForEach(_threads, static thread => thread.Start());
    }

    private void Work()
    {
        using var table = _table.Value = new Table();
        foreach (var task in _work.GetConsumingEnumerable())
            task.RunSynchronously();
    }

    /// <summary>Does the work for each item on some table; the results keep the order of the items.</summary>
    public TResult[] Run<T, TResult>(IEnumerable<T> items, Func<Table, T, TResult> work)
    {
        var tasks = items.Select(item => new Task<TResult>(() => work(_table.Value!, item))).ToArray();
        Array.ForEach(tasks, _work.Add);
        return Array.ConvertAll(tasks, static task => task.GetAwaiter().GetResult());
    }

    public void Dispose()
    {
        _work.CompleteAdding();
        Array.ForEach(_threads, static thread => thread.Join());
        _table.Dispose();
        _work.Dispose();
    }
}
