using System.Collections.Generic;

namespace Nimbril;

/// <summary>Tasks run one after the other, in ascending priority; each starts when the one before says that it is done.</summary>
public sealed class TaskList
{
    private readonly List<TaskItem> _items = [];
    private readonly Callback _next;
    private Callback? _doneCallback;
    private int _currentIndex;

    public TaskList() => _next = Next;

    public void Add(Callback<Callback> task, int priority)
    {
        var index = _items.FindIndex(item => item.Priority > priority);
        _items.Insert(index < 0 ? _items.Count : index, new TaskItem(task, priority));
    }

    /// <summary>Runs all tasks, also those that ran before. A second call during a run begins anew.</summary>
    public void Exec(Callback? doneCallback)
    {
        _doneCallback = doneCallback;
        _currentIndex = -1;
        Next();
    }

    private void Next()
    {
        if (++_currentIndex < _items.Count)
            _items[_currentIndex].Do(_next);
        else
            _doneCallback?.Invoke();
    }

    public sealed class TaskItem(Callback<Callback> callback, int priority)
    {
        public int Priority { get; } = priority;

        public void Do(Callback doneCallback) => callback(doneCallback);
    }
}
