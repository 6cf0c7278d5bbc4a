using System;
using System.Linq;
using System.Text.RegularExpressions;
using Nimbril;
using Xunit;
using Xunit.Abstractions;

namespace Journey.Tests;

/// <summary>One player goes through the whole game, from an empty folder, while the weeks pass.</summary>
public sealed class JourneyTests : IDisposable
{
    private const int LevelsOnAWeekday = 5;
    private const int LevelsOnAFreeDay = 18;
    private const int MasterLevels = 4;
    private const int MostDays = 90;
    private const int DayOfATrip = 11;

    /// <summary>He sets out for a level or an icon at most so often a day; then he is out of lives, or of patience.</summary>
    private const int OutingsADay = 60;

    /// <summary>In seconds at the desk: so often he closes the window, whatever it shows.</summary>
    private const double Sitting = 1700;

    /// <summary>Patterns for the beginnings of what the diary has to tell of in the end.</summary>
    private static readonly string[] _highlights =
    [
        "Rush won", "Adventure won", "BrainOut won", "PlantsZombies won", "Match-3 level .* won", "Unblock level .* won",
        "Parking jam level 3 won", "Season stage 10", "Castle grows", "Fair ready", "Popup PopupTournamentEnded", "Wheel stopped",
        "Cards dealt", "Chest dropped", "Popup DailyReward", "Popup CollectSafeCoin",
        "Paid for Moves", "Paid for Spin", "(Paid for|Too dear:) Lives", "Tapped Joker", "Tapped Clown", "Tapped PoliceCar",
        "Tapped ChangeCar",
    ];

    /// <summary>Two are for those who pay, three are switched off, and one comes in November.</summary>
    private static readonly string[] _iconsOutOfReach
        = ["IconPremiumReward", "IconLimitedOffer", "IconHalloween", "IconThanksgiving", "IconStarterReward", "IconBlackFriday"];

    /// <summary>Whoever changes rewards or prices tries a few other journeys with <c>JOURNEY=2</c>, <c>JOURNEY=3</c> and so on.</summary>
    private static readonly ulong _seed = 1000 * ulong.Parse(Environment.GetEnvironmentVariable("JOURNEY") ?? "1");

    private readonly Desk _desk = new(new DateTime(2027, 1, 25, 17, 0, 0, DateTimeKind.Utc), _seed);
    private readonly Ledger _ledger = new();
    private readonly ITestOutputHelper _output;
    private readonly Diary _diary;
    private readonly Traveller _traveller;
    private double _nextBreak = Sitting;

    public JourneyTests(ITestOutputHelper output)
    {
        (_output, _diary) = (output, new Diary(_desk, _ledger));
        _traveller = new Traveller(_desk, _diary, _ledger);
    }

    private int MasterWins => _diary.Count($"{LevelType.Master} won");

    private double ShareTooDear
        => (double)_ledger.Stretches.Sum(static stretch => stretch.TooDear.Count)
            / _ledger.Stretches.Sum(static stretch => stretch.TooDear.Count + stretch.Afforded.Count);

    private static string Possessions
        => $"level {GamePrefs.MaxLevel}, {GamePrefs.Coins} coins, boosters {GamePrefs.Jokers} {GamePrefs.Clowns} {GamePrefs.PoliceCars} "
            + $"{GamePrefs.ChangeCars}, {GamePrefs.Tickets} tickets, "
            + $"{GamePrefs.TotalStars} stars";

    [Fact]
    public void A_player_who_never_pays_wins_every_level_and_meets_all_that_the_game_has()
    {
        for (var day = 1; MasterWins < MasterLevels; day++)
        {
            _diary.Require(day <= MostDays, "He does not get on.");
            SpendDay(day);
            _output.WriteLine($"Day {day}: {Possessions}");
            Restart();
            _desk.Restart(TimeSpan.FromHours(day == DayOfATrip ? 71 : 23));
        }
        _output.WriteLine(string.Join('\n', _ledger.Stretches));
        _output.WriteLine($"From a win to the next move: {_diary.WayOn.Total}");
        var icons = typeof(Manager).Assembly.GetTypes().Where(static type => type.IsDefined(typeof(HomeIconAttribute), inherit: false))
            .Select(static type => type.Name).Except(_iconsOutOfReach).Select(static icon => $"Tapped {icon}");
        var wins = Enumerable.Range(1, Configs.MAX_LEVEL).Select(static level => $"Level {level} won");
        Assert.Equal([], _highlights.Concat(icons).Concat(wins)
            .Where(wanted => !_diary.Entries.Any(entry => Regex.IsMatch(entry, $"^{wanted}"))));
        CheckHeCanGoOn();
        CheckHeHasToChoose();
    }

    private void CheckHeCanGoOn()
    {
        Assert.All(_ledger.Stretches, static stretch => Assert.True(stretch.Days <= 12, $"He is held up. {stretch}"));
        Assert.All(_ledger.Stretches, static stretch => Assert.True(stretch.Coins.Gained >= 600, $"He earns too little. {stretch}"));
        // Most of it are moves for a level that he has nearly won.
        Assert.True(ShareTooDear < 0.67, $"He goes without {ShareTooDear:P0} of what he wants.");
    }

    /// <summary>A lucky run may carry him through one stretch, so he need only be short in every two.</summary>
    private void CheckHeHasToChoose()
    {
        Assert.All(_ledger.Stretches, static stretch
            => Assert.True(stretch.Coins.Most < 1500 && stretch.Boosters.Most < 40, $"His things pile up. {stretch}"));
        Assert.All(_ledger.Stretches.Chunk(2), static two
            => Assert.True(two.Any(static stretch => stretch.TooDear.Count > 0), $"He has all that he wants. {two[0]}"));
        Assert.True(ShareTooDear > 0.15, $"He goes without only {ShareTooDear:P0} of what he wants.");
    }

    private void SpendDay(int day)
    {
        _traveller.BeginDay(day);
        LiveUntilRest();
        _ledger.Current.Days++;
        var isFreeDay = TimeHelper.Now.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;
        var goal = GamePrefs.MaxLevel + (isFreeDay ? LevelsOnAFreeDay : LevelsOnAWeekday);
        for (var outing = 0; outing < OutingsADay && GamePrefs.MaxLevel < goal && MasterWins < MasterLevels; outing++)
        {
            if (_traveller.MustWait)
                return;
            _traveller.SetOut();
            LiveUntilRest();
        }
    }

    private void LiveUntilRest()
    {
        var end = _desk.Time + TimeSpan.FromHours(2).TotalSeconds;
        do
        {
            _traveller.Act();
            _diary.Update();
            _diary.Require(_desk.Time < end, "He goes round in circles.");
            if (_desk.Time > _nextBreak && _diary.IsLoaded)
                Restart();
        }
        while (!_traveller.IsAtRest);
    }

    private void Restart()
    {
        var before = Possessions;
        _nextBreak = _desk.Time + Sitting;
        _desk.Restart(TimeSpan.Zero);
        do
        {
            _desk.Wait();
            _diary.Update();
        }
        while (!_diary.IsLoaded);
        _diary.Require(before == Possessions, $"He had {before} before the restart, and has {Possessions}.");
    }

    public void Dispose() => _desk.Dispose();
}
