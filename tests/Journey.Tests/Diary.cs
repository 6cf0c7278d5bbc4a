using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Journey.Tests;

/// <summary>Follows the game's log: counts what has happened, and fails at what must not happen.</summary>
internal sealed class Diary(Desk desk, Ledger ledger)
{
    /// <summary>In seconds. Nothing takes so long without a line in the log; the longest is a level.</summary>
    private const double LongestSilence = 600;

    /// <summary>In seconds; the end of a won level is the longest.</summary>
    private const double LongestInputOff = 40;

    private const string EventMapLine = "Event map on level ";
    private const string CoinsOfAnOffer = "Popup CurrentCoinInOffer";

    private readonly Dictionary<string, int> _counts = [];
    private readonly Queue<string> _lastLines = new();
    private readonly HashSet<string> _doneInTry = [];

    /// <summary>The popups that the home screen has brought up by itself in this visit.</summary>
    private readonly List<string> _unasked = [];
    private double _lastNews;
    private double _lastInput;

    public int EventLevel { get; private set; } = 1;

    /// <summary>The player's saved game has been read since the last start.</summary>
    public bool IsLoaded { get; private set; }

    public bool HasLostLast { get; private set; }

    public string LastLines => string.Join('\n', _lastLines);

    public IEnumerable<string> Entries => _counts.Keys;

    public WayOn WayOn { get; } = new(desk);

    public int Count(string entry) => _counts.GetValueOrDefault(entry);

    /// <summary>True once in each try of a level.</summary>
    public bool IsFirstInTry(string deed) => _doneInTry.Add(deed);

    public void Note(string entry)
    {
        _counts[entry] = Count(entry) + 1;
        _lastLines.Enqueue(entry);
        if (_lastLines.Count > 30)
            _lastLines.Dequeue();
    }

    public void Update()
    {
        while (desk.News.TryDequeue(out var line))
            Read(line);
        if (UserInput.Enabled)
            _lastInput = desk.Time;
        Require(desk.Time - _lastInput < LongestInputOff, "The input stays off.");
        Require(desk.Time - _lastNews < LongestSilence, "He is stuck.");
        if (MainGame.Active || MainMenu.Active)
            ledger.Update();
    }

    public void Require(bool condition, string fault)
    {
        if (!condition)
            Assert.Fail($"{fault} Level {GamePrefs.MaxLevel}, {TimeHelper.Now:d MMM HH:mm}, {Desk.FrontPopup?.Name}:\n{LastLines}");
    }

    private void Read(LogLine line)
    {
        var text = line.Text;
        Note(text);
        WayOn.Read(text);
        _lastNews = desk.Time;
        Require(line.Level < LogLevel.Warning, "Something went wrong.");
        IsLoaded = text == "Loaded" || (IsLoaded && text != $"Scene {Scenes.Loading}");
        if (text.EndsWith(" started", StringComparison.Ordinal))
            _doneInTry.Clear();
        if (text.Split(' ') is ["Level", _, ("won" or "lost") and var outcome])
        {
            HasLostLast = outcome == "lost";
            ledger.Current.Losses += HasLostLast ? 1 : 0;
            Note($"{MainGame.LevelType} {outcome}");
        }
        if (text.StartsWith(EventMapLine, StringComparison.Ordinal))
            EventLevel = int.Parse(text[EventMapLine.Length..]);
        if (text == $"Scene {Scenes.MainMenu}")
            _unasked.Clear();
        else if (text == "Home settled")
            CheckBudget();
        else
            _unasked.Add(text);
    }

    /// <summary>A visit brings up at most one offer and one start of an event, and at most two such things with the daily gift.</summary>
    private void CheckBudget()
    {
        var popups = _unasked.Where(static line => line.StartsWith("Popup ", StringComparison.Ordinal)).Distinct().ToArray();
        var offers = popups.Count(static popup => popup.Contains("Offer", StringComparison.Ordinal) && popup != CoinsOfAnOffer);
        var starts = popups.Count(static popup => popup.Contains("PopupStart", StringComparison.Ordinal));
        var gifts = popups.Count(static popup => popup.Contains("DailyReward", StringComparison.Ordinal));
        Require(offers <= 1 && starts <= 1 && offers + starts + gifts <= 2, "A visit brought up too much.");
    }
}
