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
        Run();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.InRange(Math.Min(calls, ticks), 390, 401);

        void Run()
        {
            for (var i = 0; i < 200; i++)
                Step();
        }
    }
}
