using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Harrowkin.Utils;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class TimersAndTasksTests : GameTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void An_owners_timers_stop_together_and_with_it()
    {
        var owner = new GameObject("owner").AddComponent<KeyListener>();
        var other = new GameObject("other").AddComponent<KeyListener>();
        Service.StopAllDelayTimes(owner);
        Assert.False(DelayTimeManager.Active);

        Assert.Equal(2, Service.AddDelayTime(owner, 0.05f, () => _calls.Add("once"), isOneTime: true));
        Assert.Equal(3, Service.AddDelayTime(owner, 0.05f, () => _calls.Add("again"), isOneTime: false));
        var stopped = Service.AddDelayTime(owner, 0.05f, () => _calls.Add("stopped"), isOneTime: true);
        Service.AddDelayTime(other, 0.25f, () => _calls.Add("other"), isOneTime: true);
        Service.StopDelayTime(owner, stopped);
        Step();
        Step(0.1);
        Step(0.01);
        Assert.Equal(["once", "again", "again"], _calls);
        Service.StopAllDelayTimes(owner);
        Step(0.1);
        Assert.Equal(3, _calls.Count);

        Service.AddDelayTime(owner, 0.01f, () => _calls.Add("dead"), isOneTime: false);
        owner.gameObject.Destroy();
        Step(0.1);
        Assert.Equal(["once", "again", "again", "other"], _calls);
    }

    [Fact]
    public void A_timer_that_fails_runs_once_and_holds_up_no_other()
    {
        var owner = new GameObject("owner").AddComponent<KeyListener>();
        Service.AddDelayTime(owner, 0.05f, () =>
        {
            _calls.Add("fails");
            throw new InvalidOperationException("broken");
        }, isOneTime: true);
        Service.AddDelayTime(owner, 0.05f, () => _calls.Add("next"), isOneTime: true);
        Host.Run(Game, 1);
        Assert.Equal(["fails", "next"], _calls);
    }

    [Fact]
    public void Timers_run_after_days_too()
    {
        var owner = new GameObject("owner").AddComponent<KeyListener>();
        Service.AddDelayTime(owner, 1, static () => { }, isOneTime: true);
        Clock.TimeScale = 1e7f;
        Step();
        Clock.TimeScale = 1;
        Service.AddDelayTime(owner, 0.05f, () => _calls.Add("due"), isOneTime: true);
        for (var frame = 0; frame < 20; frame++)
            Step(1 / 144.0);
        Assert.Equal(["due"], _calls);
    }

    [Fact]
    public void Tasks_run_by_priority_each_when_the_last_is_done()
    {
        var tasks = new TaskList();
        Callback? waiting = null;
        foreach (var priority in new[] { 5, 1, 3, 3, 9, 4 })
        {
            var name = $"{priority}{(char)('a' + _calls.Count)}";
            _calls.Add(name);
            tasks.Add(next =>
            {
                _calls.Add(name);
                if (priority == 4)
                    waiting = next;
                else
                    next();
            }, priority);
        }
        _calls.Clear();
        tasks.Exec(() => _calls.Add("done"));
        Assert.Equal(["1b", "3c", "3d", "4f"], _calls);
        waiting!();
        Assert.Equal(["5a", "9e", "done"], _calls.Skip(4));
    }

    [Fact]
    public void A_batch_and_a_wait_list_call_back_once()
    {
        TaskController.Shared.Do(0, _ => _calls.Add("never"), () => _calls.Add("none"));
        TaskController.Shared.Do(2, index => _calls.Add("task" + index), () => _calls.Add("all"));
        TaskController.Shared.OnTaskCanceled();
        Assert.Equal(["none", "task0", "task1"], _calls);
        TaskController.Shared.OnTaskFinished();
        TaskController.Shared.OnTaskFinished();
        Assert.Equal("all", _calls[^1]);
        _calls.Clear();

        var list = new WaitList();
        list.Increase();
        list.Increase();
        list.Check(() => _calls.Add("ready"));
        list.Decrease();
        Assert.Empty(_calls);
        list.Decrease();
        list.Increase();
        list.Decrease();
        Assert.Equal(["ready"], _calls);
        list.Check(() => _calls.Add("at once"));
        Assert.Equal(2, _calls.Count);
    }

    [Fact]
    public void A_service_is_made_once_when_asked_for()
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

    [Theory]
    [InlineData(true, null, 1)]
    [InlineData(true, -1f, 1)]
    [InlineData(true, 2f, 2)]
    [InlineData(false, null, 0)]
    [InlineData(false, 0.01f, 0)]
    public void An_effect_goes_when_its_clip_or_its_delay_is_over_and_says_so_once(bool hasClip, float? delay, double seconds)
    {
        var effect = new GameObject("effect").Hidden();
        if (hasClip)
            effect.Child("picture").AddComponent<Animator>().Clips.Add(new Clip("rise") { { "", ClipProperty.Y, "0:0 1:1" } });
        var remover = effect.AddComponent<AutoDestroyAnimation>();
        remover.Callback = _ => _calls.Add("gone");
        if (delay is { } given)
            remover.SetDelay(given);
        effect.SetActive(true);
        if (seconds > 0)
            Host.Run(Game, seconds - 0.1);
        Assert.Empty(_calls);
        Host.Run(Game, 0.2);
        Assert.Equal(("gone", false), (string.Concat(_calls), effect.Exists()));
    }

    [Fact]
    public void Each_moment_of_a_frame_is_handed_on_in_its_turn_and_the_late_fixed_one_only_once()
    {
        var thing = new GameObject("thing");
        foreach (var type in new[] { UpdateType.LateUpdate, UpdateType.Update, UpdateType.LateFixedUpdate, UpdateType.FixedUpdate })
            thing.AddUpdateComponent(type)!.Callback = () => _calls.Add($"{type}");
        for (var i = 0; i < 3; i++)
            Step(Clock.FixedDeltaTime);
        Assert.Single(_calls, "LateFixedUpdate");
        Assert.Equal("FixedUpdate", _calls[_calls.IndexOf("LateFixedUpdate") - 1]);
        Assert.Equal(["FixedUpdate", "Update", "LateUpdate"], _calls[^3..]);
    }

    [Fact]
    public void The_app_helper_calls_in_the_next_frame_or_later_unless_it_is_stopped()
    {
        var stopped = AppHelper.DelayCall(0.2f, () => _calls.Add("stopped"));
        AppHelper.DelayCall(0.5f, _calls.Add, "later");
        AppHelper.ExecuteInUpdate(() => _calls.Add("next"));
        AppHelper.StopDelayCall(ref stopped);
        Assert.Empty(_calls);
        Host.Run(Game, 0.4);
        Assert.Equal(["next"], _calls);
        Host.Run(Game, 0.2);
        Assert.Equal(["next", "later"], _calls);
    }

    [Fact]
    public void The_first_binding_of_the_pressed_keys_is_taken_even_when_it_does_nothing()
    {
        var keys = new KeyController();
        keys.Add(Key.Escape, null);
        keys.Add(Key.Enter, () => _calls.Add("first"));
        keys.Add(Key.Enter, () => _calls.Add("second"));
        new GameObject("keys").AddUpdateComponent(UpdateType.Update)!.Callback = keys.Update;
        Host.Input.Press(Key.Enter);
        Host.Input.Press(Key.Escape);
        Step();
        Step();
        Assert.Empty(_calls);
        Host.Input.Press(Key.Enter);
        Step();
        Assert.Equal(["first"], _calls);
        Assert.Equal((true, false), (keys.OnKeyPressed(Key.Escape), keys.OnKeyPressed(Key.Y)));
    }
}
