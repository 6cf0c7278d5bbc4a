using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Engine;
using Nimbril;

namespace Pellwright.Server.Local;

/// <summary>A computer player. All about it follows from its number, so nothing has to be stored.</summary>
internal sealed class Rival
{
    private static readonly ImmutableArray<string> _firstNames =
        ["Turbo", "Zippy", "Rusty", "Sunny", "Jolly", "Nifty", "Dizzy", "Plucky", "Breezy", "Sparky", "Mellow", "Snappy", "Bumpy"];

    private static readonly ImmutableArray<string> _lastNames =
        ["Piston", "Hubcap", "Bumper", "Wiper", "Beacon", "Gasket", "Fender", "Spanner", "Dynamo", "Axle", "Sprocket", "Honker"];

    private static readonly ImmutableArray<UserAvatarType> _avatars
        = [.. Enum.GetValues<UserAvatarType>().Where(static avatar => avatar != UserAvatarType.Limit)];

    private readonly int _number;

    /// <summary>How far it is when the player begins, and how far it ever gets, as shares of all levels.</summary>
    private readonly double _start, _goal;

    private readonly double _levelsPerDay;
    private readonly double _starsPerLevel;

    private Rival(int number)
    {
        var dice = new Dice((ulong)number);
        _number = number;
        _start = 0.05 + 0.6 * Math.Pow(dice.Value, 2);
        _goal = Math.Min(1, _start + dice.Range(0.1f, 0.7f));
        _levelsPerDay = dice.Range(0.3f, 3f);
        _starsPerLevel = dice.Range(1.7f, 2.8f);
    }

    /// <summary>As many as there are names: the two lists have no common divisor, so none comes twice.</summary>
    public static ImmutableArray<Rival> All { get; }
        = [.. Enumerable.Range(0, _firstNames.Length * _lastNames.Length).Select(static number => new Rival(number))];

    public string ID => $"{ServerHelper.FakeUserPrefix}{_number:000}";

    /// <summary>It lives in the player's country, whichever that is.</summary>
    public bool IsNeighbour => _number % 5 == 0;

    /// <summary>Its profile, as a real user has it among his values.</summary>
    public Dictionary<string, string> Values => new()
    {
        [Keys2.UserName] = $"{_firstNames[_number % _firstNames.Length]} {_lastNames[_number % _lastNames.Length]}",
        [Keys2.AvatarID] = JsonHelper.Serialize((int)_avatars[_number / 3 % _avatars.Length]),
        [Keys2.AvatarBorderID] = JsonHelper.Serialize(Border),
        [Keys2.PreviewAvatarBorderID] = JsonHelper.Serialize(Border),
    };

    private int Border => _number / 7 % (int)UserAvatarBorderType.Silver;

    public SagaRankingResult StandingAfter(TimeSpan time, int lastLevel)
    {
        var won = (int)Math.Min(_start * lastLevel + _levelsPerDay * Math.Max(0, time.TotalDays), _goal * lastLevel);
        return new SagaRankingResult(ID, 0, won + 1, (int)(won * _starsPerLevel));
    }

    /// <summary>
    /// It plays three times a day at its own hours, sometimes more and sometimes less, and has played once when it sits down.
    /// </summary>
    public int PointsAfter(TimeSpan time, int tournament, double pointsPerDay)
    {
        const int SessionsPerDay = 3;
        var dice = new Dice((ulong)(tournament * All.Length + _number));
        var sessions = 1 + (int)(dice.Value + SessionsPerDay * Math.Max(0, time.TotalDays));
        return (int)Enumerable.Range(0, sessions).Sum(_ => dice.Range(0, 2f) * pointsPerDay / SessionsPerDay);
    }
}
