using System;
using System.Collections.Generic;
using System.IO;
using System.Threading;
using Engine;
using Nimbril;
using Xunit;
using Path = System.IO.Path;

namespace Game.Tests.Config;

public sealed class RemoteConfigTests : GameTest
{
    private readonly List<bool> _answers = [];

    private void Fetch(IRemoteConfigService? service = null, float timeout = 0)
    {
        if (service is not null)
            RemoteConfig.Service = service;
        RemoteConfig.Init(true, _answers.Add, timeout);
        TakeAnswers();
    }

    /// <summary>Each comes in the next frame.</summary>
    private void TakeAnswers()
    {
        Step();
        Step();
    }

    [Fact]
    public void The_players_own_file_goes_over_the_one_of_the_game()
    {
        Assets.Add("config/remote.json",
            """{ "saga_unlock_level": 9, "max_level": 25, "infinity_level": false, "win_show_offers": [7, 8] }""");
        Directory.CreateDirectory(Host.Folders.Data);
        File.AppendAllText(Path.Combine(Host.Folders.Data, "remote.json"), """{ "max_level": 12 }""");

        Assert.Equal((4, 0, true), (RemoteConfig.SagaUnlockLevel, RemoteConfig.MaxLevel, RemoteConfig.ActiveInfinityLevel));
        Fetch();
        Assert.Equal([true], _answers);
        Assert.Equal((9, 12, false), (RemoteConfig.SagaUnlockLevel, RemoteConfig.MaxLevel, RemoteConfig.ActiveInfinityLevel));
        Assert.Equal((7, 8, 8), (RemoteConfig.GetWinToShowOffer(-1), RemoteConfig.GetWinToShowOffer(1), RemoteConfig.GetWinToShowOffer(5)));
        Assert.Equal((20, "Coin|10"), (RemoteConfig.ValueWeekend2, RemoteConfig.FirstItemLuckyCard.ToCSV()));
    }

    [Fact]
    public void Without_an_answer_the_last_one_counts()
    {
        var service = new TestService { ["season_enabled"] = "1", ["tournament_id"] = "8", ["iap_required_show_weekends"] = "1,2,3" };
        Fetch(service);
        Assert.True(RemoteConfig.SeasonEnabled);

        // An event that ended must not start again when the network is gone.
        service.Clear();
        Fetch();
        Assert.Equal((false, 3), (RemoteConfig.SeasonEnabled, RemoteConfig.TournamentId));
        service["tournament_id"] = "9";
        Fetch();
        service.Fails = true;
        service["tournament_id"] = "10";
        Fetch();
        Assert.Equal((false, 9, 20), (RemoteConfig.SeasonEnabled, RemoteConfig.TournamentId, RemoteConfig.ValueWeekend2));
        Assert.Equal([true, true, true, false], _answers);
    }

    [Fact]
    public void A_value_that_the_service_cannot_read_costs_no_other()
    {
        Fetch(new TestService { ["max_level"] = "ten", ["win_show_offers"] = null!, ["support_mail"] = null!, ["tournament_id"] = "8" });
        Assert.Equal([true], _answers);
        Assert.Equal((0, 8), (RemoteConfig.MaxLevel, RemoteConfig.TournamentId));
    }

    [Fact]
    public void Values_that_fail_to_become_active_are_reported()
    {
        Fetch(new TestService { CanActivate = false, ["tournament_id"] = "8" });
        Host.Run(Game, 3.5);
        Assert.Equal([false], _answers);
        Assert.Equal(3, RemoteConfig.TournamentId);
    }

    [Theory]
    [InlineData(0, 3.5)]
    [InlineData(1, 1)]
    public void Who_waits_hears_once_but_late_values_still_count(float timeout, double waited)
    {
        var service = new TestService { Waits = true, ["tournament_id"] = "8" };
        Fetch(service, timeout);
        Host.Run(Game, waited - 0.1);
        Assert.Empty(_answers);
        Host.Run(Game, 0.2);
        Assert.Equal([false], _answers);

        service.Release();
        TakeAnswers();
        Assert.Equal([false], _answers);
        Assert.Equal(8, RemoteConfig.TournamentId);
    }

    [Fact]
    public void An_answer_may_come_on_another_thread()
    {
        var service = new TestService { Waits = true, ["tournament_id"] = "8" };
        Fetch(service);
        Exception? fault = null;
        var thread = new Thread(() => fault = Record.Exception(service.Release));
        thread.Start();
        thread.Join();
        Assert.Null(fault);
        TakeAnswers();
        Assert.Equal([true], _answers);
        Assert.Equal(8, RemoteConfig.TournamentId);
    }

    [Theory]
    [InlineData(Reachability.Network, 3.5)]
    [InlineData(Reachability.None, 1)]
    public void A_start_without_a_connection_waits_for_a_second_only(Reachability reachability, double waited)
    {
        Host.Web.CutOff();
        Host.Device.Reachability = reachability;
        InternetChecker.Init(null);
        RemoteConfig.Service = new TestService { Waits = true };
        new RemoteConfigStep().Run(() => _answers.Add(false));
        Host.Run(Game, waited - 0.1);
        Assert.Empty(_answers);
        Host.Run(Game, 0.3);
        Assert.Single(_answers);
    }

    [Theory]
    [InlineData("01/08/22", "2022-08-01")]
    [InlineData("25/11/2022", "2022-11-25")]
    [InlineData("2024-02-29", "2024-02-29")]
    [InlineData("31/06/24", null)]
    [InlineData("32/01/24", null)]
    [InlineData("12/24", null)]
    [InlineData("soon", null)]
    [InlineData("", null)]
    public void Dates_are_written_day_first(string text, string? expected)
        => Assert.Equal(expected, RemoteConfig.ParseTime(text)?.ToString("yyyy-MM-dd"));

    [Theory]
    [InlineData("halloween_3", 1, SpecialEventType.Halloween, 3)]
    [InlineData("xmas", 0, SpecialEventType.Xmas, 1)]
    [InlineData("Halloween_3", 1, SpecialEventType.None, 0)]
    [InlineData("xmas_2", -2, SpecialEventType.None, 0)]
    public void The_seasonal_event_has_a_name_a_number_and_an_end(string name, int endsInDays, SpecialEventType type, int id)
    {
        var end = TimeHelper.Now.Date.AddDays(endsInDays + 1).ToStringDDMMYYYY();
        Fetch(new TestService { ["event_name_id"] = name, ["event_end_time"] = end });
        Assert.Equal((type, id), (RemoteConfig.EventType, RemoteConfig.EventId));
    }

    [Theory]
    [InlineData("", 119, true)]
    [InlineData("", 120, false)]
    [InlineData("117,118", 118, true)]
    [InlineData("117,118", 119, false)]
    public void Old_versions_must_update(string versions, int version, bool expected)
    {
        Fetch(new TestService { ["required_version"] = "120", ["force_update_versions"] = versions });
        Assert.Equal(expected, RemoteConfig.IsForceUpdate(version));
    }

    [Fact]
    public void Dates_of_the_built_in_file_move_with_the_calendar()
    {
        Assets.Add("config/remote.json", """{ "season_id": { "countOfDays": 14 }, "season_end_time": { "endOfDays": 14 } }""");
        Fetch();
        var (id, end) = (RemoteConfig.SeasonId, RemoteConfig.SeasonEndTime);
        Assert.InRange((end!.Value - TimeHelper.Now).TotalDays, 0, 14);

        Host.WallClockOffset = TimeSpan.FromDays(14);
        Fetch();
        Assert.Equal((id + 1, end.Value.AddDays(14)), (RemoteConfig.SeasonId, RemoteConfig.SeasonEndTime));
    }

    private sealed class TestService : Dictionary<string, string>, IRemoteConfigService
    {
        private IReadOnlyDictionary<string, object> _defaults = new Dictionary<string, object>();
        private Action? _waiting;

        public bool Fails { get; set; }

        public bool Waits { get; set; }

        public bool CanActivate { get; set; } = true;

        public void SetDefaults(IReadOnlyDictionary<string, object> defaults) => _defaults = defaults;

        public void Fetch(Action<bool> onFetched)
        {
            if (Waits)
                _waiting = () => onFetched(true);
            else
                onFetched(!Fails);
        }

        public void Release() => _waiting!();

        public void Activate(Action onActivated)
        {
            if (!CanActivate)
                throw new InvalidOperationException();
            onActivated();
        }

        public bool GetBool(string key) => TryGetValue(key, out var text) ? text == "1" : (bool)_defaults[key];

        public long GetLong(string key) => TryGetValue(key, out var text) ? long.Parse(text) : (int)_defaults[key];

        public string GetString(string key) => TryGetValue(key, out var text) ? text : (string)_defaults[key];
    }
}
