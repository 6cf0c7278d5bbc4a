using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Journey.Tests;

/// <summary>
/// What lies between a won level and the first move of the next: how often he has to tap, and what comes up that he hasn't asked for.
/// </summary>
internal sealed class WayOn(Desk desk)
{
    private const int MostTaps = 3;
    private const int MostScreens = 1;

    /// <summary>They belong to every win and every start, or follow something else by themselves.</summary>
    private static readonly string[] _expected =
    [
        "LevelComplete", "Win", "PanelHome", "PopupLevelInfo", "PopupLevelInfoEvent", "StartLevel", "CurrentCoin", "CurrentCoinInOffer",
        "PopupTournamentEnded", "Reward",
    ];

    private readonly List<string> _screens = [];
    private int _firstTap;
    private int _ownTaps;

    /// <summary>He has won, and wants to play on.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>How many ways were short enough, and how many taps they took.</summary>
    public (int Ways, int Taps) Total { get; private set; }

    public static bool IsExpected(string popup) => _expected.Contains(popup);

    public void Read(string line)
    {
        if (line.EndsWith(" won", StringComparison.Ordinal) && MainGame.Active && MainGame.IsSagaLevel)
        {
            (IsOpen, _firstTap, _ownTaps) = (true, desk.Taps, 0);
            _screens.Clear();
        }
        else if (line == $"Scene {Scenes.Loading}" || line == "Popup LuckyCard")
        {
            // Who closes the window takes one tap more when he comes back: the map waits for him. The cards begin with a gift.
            Leave();
        }
        else if (line is "Popup Reward" or "Popup PopupUnlock" or "Popup SafePack" or "Popup PopupStartTournament"
            or "Popup TournamentRanking" or "Popup Dialogue" or "Popup LevelMessage" or "Demonstration closed")
        {
            // A gift is taken, what is new is looked at, and what the level has to say is read, with a tap of its own.
            _ownTaps++;
        }
        else if (line.Split(' ') is ["Popup", var name] && !IsExpected(name))
        {
            _screens.Add(name);
        }
    }

    /// <summary>He has let himself be led elsewhere.</summary>
    public void Leave() => IsOpen = false;

    /// <summary>Returns what was wrong with the way.</summary>
    public string? End()
    {
        if (!IsOpen)
            return null;
        IsOpen = false;
        var taps = desk.Taps - _firstTap;
        Total = (Total.Ways + 1, Total.Taps + taps);
        return taps <= MostTaps + _ownTaps && _screens.Count <= MostScreens
            ? null
            : $"It took him {taps} taps to play on, past {string.Join(", ", _screens)}.";
    }
}
