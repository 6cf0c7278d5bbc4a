using System.Collections.Generic;
using System.Linq;
using Engine;
using Harrowkin.Utils;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class TimersAndTasksTests : GameTest
{
    private readonly List<string> calls = [];

    [Fact]
    public void AnOwnersTimersStopTogetherAndWithIt()
    {
        var owner = new GameObject("owner").AddComponent<KeyListener>();
        var other = new GameObject("other").AddComponent<KeyListener>();
        Service.StopAllDelayTimes(owner);
        Assert.False(DelayTimeManager.Active);

        Assert.Equal(2, Service.AddDelayTime(owner, 0.05f, () => calls.Add("once"), isOneTime: true));
        Assert.Equal(3, Service.AddDelayTime(owner, 0.05f, () => calls.Add("again"), isOneTime: false));
        var stopped = Service.AddDelayTime(owner, 0.05f, () => calls.Add("stopped"), isOneTime: true);
        Service.AddDelayTime(other, 0.25f, () => calls.Add("other"), isOneTime: true);
        Service.StopDelayTime(owner, stopped);
        Step();
        Step(0.1);
        Step(0.01);
        Assert.Equal(["once", "again", "again"], calls);
        Service.StopAllDelayTimes(owner);
        Step(0.1);
        Assert.Equal(3, calls.Count);

        Service.AddDelayTime(owner, 0.01f, () => calls.Add("dead"), isOneTime: false);
        owner.gameObject.Destroy();
        Step(0.1);
        Assert.Equal(["once", "again", "again", "other"], calls);
    }

    [Fact]
    public void TasksRunByPriorityEachWhenTheLastIsDone()
    {
        var tasks = new TaskList();
        Callback? waiting = null;
        foreach (var priority in new[] { 5, 1, 3, 3, 9, 4 })
        {
            var name = $"{priority}{(char)('a' + calls.Count)}";
            calls.Add(name);
            tasks.Add(next =>
            {
                calls.Add(name);
                if (priority == 4)
                    waiting = next;
                else
                    next();
            }, priority);
        }
        calls.Clear();
        tasks.Exec(() => calls.Add("done"));
        Assert.Equal(["1b", "3c", "3d", "4f"], calls);
        waiting!();
        Assert.Equal(["5a", "9e", "done"], calls.Skip(4));
    }

    [Fact]
    public void ABatchAndAWaitListCallBackOnce()
    {
        TaskController.Shared.Do(0, _ => calls.Add("never"), () => calls.Add("none"));
        TaskController.Shared.Do(2, index => calls.Add("task" + index), () => calls.Add("all"));
        TaskController.Shared.OnTaskCanceled();
        Assert.Equal(["none", "task0", "task1"], calls);
        TaskController.Shared.OnTaskFinished();
        TaskController.Shared.OnTaskFinished();
        Assert.Equal("all", calls[^1]);
        calls.Clear();

        var list = new WaitList();
        list.Increase();
        list.Increase();
        list.Check(() => calls.Add("ready"));
        list.Decrease();
        Assert.Empty(calls);
        list.Decrease();
        list.Increase();
        list.Decrease();
        Assert.Equal(["ready"], calls);
        list.Check(() => calls.Add("at once"));
        Assert.Equal(2, calls.Count);
    }

    [Fact]
    public void AServiceIsMadeOnceWhenAskedFor()
    {
        var services = ServiceLocator.SharedInstance;
        services.RegisterService<IEnumerable<int>, List<int>>();
        services.RegisterService<IEnumerable<int>, HashSet<int>>();
        Assert.Null(services.Resolve<IEnumerable<int>>());
        var made = services.Resolve<IEnumerable<int>>(lazyInstance: true);
        Assert.IsType<List<int>>(made);
        Assert.Same(made, services.Resolve<IEnumerable<int>>());
        services.RegisterService<IEnumerable<int>, HashSet<int>>(reflect: true);
        Assert.Same(made, services.Resolve<IEnumerable<int>>());
        Assert.True(services.UnRegisterServiceType<IEnumerable<int>>());
        Assert.Null(services.Resolve<IEnumerable<int>>(lazyInstance: true));
    }
}
