using Engine;

namespace Nimbril;

/// <summary>Starts a number of tasks at once and calls back when all have reported, finished or cancelled.</summary>
public sealed class TaskController
{
    private static readonly PerGame<TaskController> _shared = new(() => new TaskController());

    private int _taskCount;
    private int _doneCount;
    private Callback? _doneCallback;

    /// <summary>One for all: start a new batch only after the last one has called back.</summary>
    public static TaskController Shared => _shared.Value;

    public void Do(int count, Callback<int> callback, Callback doneCallback)
    {
        (_taskCount, _doneCount, _doneCallback) = (count, 0, doneCallback);
        if (count < 1)
            doneCallback();
        for (var i = 0; i < count; i++)
            callback(i);
    }

    public void OnTaskFinished()
    {
        if (++_doneCount == _taskCount)
            _doneCallback?.Invoke();
    }

    public void OnTaskCanceled() => OnTaskFinished();
}
