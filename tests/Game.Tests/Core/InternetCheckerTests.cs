/*
 * Tests how InternetChecker decides whether there is a connection and how soon it asks again. The
 * constructor touches Manager.Instance, then records HasConnection in _flips whenever the change
 * event comes. A test sets the reachability and the web reply, calls Init and moves the game on
 * with Step or Host.Run before it reads the result.
 */
using System.Collections.Generic;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class InternetCheckerTests : GameTest
{
    private readonly List<bool> _flips = [];

    public InternetCheckerTests()
    {
        // The frames of the game drive the checks.
        _ = Manager.Instance;
        InternetChecker.onConnectionChanged += () => _flips.Add(InternetChecker.HasConnection);
    }

    [Theory]
    [InlineData(Reachability.Network, 0, true, 0)]
    [InlineData(Reachability.None, 200, true, 1)]
    [InlineData(Reachability.None, 404, false, 1)]
    [InlineData(Reachability.None, 0, false, 1)]
    public void The_network_is_asked_only_when_the_system_says_no(Reachability reachability, int status, bool hasConnection, int requests)
    {
        Host.Device.Reachability = reachability;
        Host.Web.Answer = _ => new WebReply(status, [], status == 200 ? null : "fault");
        var isReady = false;
        InternetChecker.Init(() => isReady = true);
        Step();
        Assert.Equal((true, hasConnection, requests), (isReady, InternetChecker.HasConnection, Host.Web.Requests.Count));
        // A failed check leaves the list empty instead of adding false, so the event stands for a
        // change and not for a finished check.
        Assert.Equal(hasConnection ? [true] : [], _flips);
    }

    [Fact]
    public void The_same_answer_is_asked_for_more_and_more_seldom()
    {
        Host.Device.Reachability = Reachability.None;
        Host.Web.CutOff();
        InternetChecker.Init(null);
        // Loading again must not make it count twice.
        InternetChecker.Init(null);
        Step();
        Host.Web.Requests.Clear();
        // With the web cut off, the next request falls between 9 and 11 and the one after it
        // between 29 and 32, so the wait grows from about 10 to about 20.
        Host.Run(Game, 9);
        Assert.Empty(Host.Web.Requests);
        Host.Run(Game, 2);
        Assert.Single(Host.Web.Requests);
        Host.Run(Game, 18);
        Assert.Single(Host.Web.Requests);
        Host.Run(Game, 3);
        Assert.Equal(2, Host.Web.Requests.Count);

        Host.Device.Reachability = Reachability.Network;
        var answers = new List<bool>();
        InternetChecker.CheckConnection(answers.Add);
        Step();
        Step();
        Assert.Equal([true], answers);
        Assert.Equal([true], _flips);
    }
}
