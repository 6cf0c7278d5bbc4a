using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Journey.Tests;

/// <summary>What the traveller would spend coins on.</summary>
internal enum Wish
{
    Moves,

    /// <summary>A second pack in one try, at a higher price.</summary>
    MovesAgain,
    Lives,
    Booster,
    Spin,
}

/// <summary>What he got, what he used and what he had to do without, for each stretch of the map.</summary>
internal sealed class Ledger
{
    private const int StretchLength = 50;

    private readonly List<Stretch> _stretches = [];
    private int _coins;
    private int _boosters;

    public IReadOnlyList<Stretch> Stretches => _stretches;

    /// <summary>The master levels count to the last one.</summary>
    public Stretch Current
    {
        get
        {
            var index = (Math.Min(GamePrefs.MaxLevel, Configs.MAX_LEVEL) - 1) / StretchLength;
            while (_stretches.Count <= index)
                _stretches.Add(new Stretch(_stretches.Count * StretchLength + 1));
            return _stretches[index];
        }
    }

    public void Update()
    {
        var (coins, boosters) = (GamePrefs.Coins, GamePrefs.Jokers + GamePrefs.Clowns + GamePrefs.PoliceCars + GamePrefs.ChangeCars);
        Current.Coins.Change(_coins, coins);
        Current.Boosters.Change(_boosters, boosters);
        (_coins, _boosters) = (coins, boosters);
    }

    internal sealed class Stock
    {
        public int Gained { get; private set; }

        public int Used { get; private set; }

        public int Most { get; private set; }

        public void Change(int before, int now)
            => (Gained, Used, Most) = (Gained + Math.Max(0, now - before), Used + Math.Max(0, before - now), Math.Max(Most, now));

        public override string ToString() => $"+{Gained} -{Used}, at most {Most}";
    }

    internal sealed class Stretch(int firstLevel)
    {
        public Stock Coins { get; } = new();

        public Stock Boosters { get; } = new();

        public List<Wish> Afforded { get; } = [];

        public List<Wish> TooDear { get; } = [];

        public int Days { get; set; }

        public int Losses { get; set; }

        public override string ToString()
            => $"From level {firstLevel}: {Days} days, {Losses} losses; coins {Coins}; boosters {Boosters}; afforded "
                + string.Join(", ", Enum.GetValues<Wish>().Select(wish
                    => $"{wish} {Afforded.Count(other => other == wish)}/{Afforded.Concat(TooDear).Count(other => other == wish)}"));
    }
}
