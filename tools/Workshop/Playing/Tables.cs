using System;
using System.Collections.Generic;
using System.Threading;

namespace Workshop;

/// <summary>A table on every core.</summary>
public static class Tables
{
    /// <summary>Does the work for each item on some table; the results keep the order of the items.</summary>
    public static TResult[] Run<T, TResult>(IReadOnlyList<T> items, Func<Table, T, TResult> work)
    {
        var results = new TResult[items.Count];
        var next = -1;
        var threads = new Thread[Math.Min(Environment.ProcessorCount, items.Count)];
        for (var i = 0; i < threads.Length; i++)
        {
            threads[i] = new Thread(() =>
            {
                using var table = new Table();
                for (var index = Interlocked.Increment(ref next); index < items.Count; index = Interlocked.Increment(ref next))
                    results[index] = work(table, items[index]);
            });
            threads[i].Start();
        }
        foreach (var thread in threads)
            thread.Join();
        return results;
    }
}
