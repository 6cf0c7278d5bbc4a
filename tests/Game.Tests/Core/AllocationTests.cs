using System;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class AllocationTests : GameTest
{
    [Fact]
    public void Due_calls_and_timers_allocate_nothing()
    {
        var (calls, ticks) = (0, 0);
        Callback call = null!;
        call = () =>
        {
            calls++;
            Manager.Instance.CallOnUpdate(call);
        };
        call();
        Service.AddDelayTime(new GameObject().AddComponent<Flags>(), 0, () => ticks++, isOneTime: false);
        Host.Run(Game, 3);
        Assert.InRange(Math.Min(calls, ticks), 170, 181);
        Assert.Equal(0, CountAllocated(3));
    }
}
