using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;

namespace Workshop;

/// <summary>
/// Plays levels without a window, as fast as the processor can: the game itself, in long frames. It belongs to the
/// thread that made it.
/// </summary>
public sealed class Table : IDisposable
{
    /// <summary>A frame is at most a tenth of a second long; with this it is half a second of game time.</summary>
    private const float TimeScale = 5;

    /// <summary>A turn that takes longer never ends.</summary>
    private const int LongestTurn = 2000;

    private static readonly TypeCatalog _types = new(typeof(Manager).Assembly, typeof(Table).Assembly);

    private readonly HeadlessHost _host = new(FolderAssets.BesideProgram());
    private readonly Engine.Game _game;

    public Table()
    {
        _game = new Engine.Game(_host, _types);
        // It says what help losers get.
        var isReady = false;
        RemoteConfig.Init(continueOnMainThread: true, _ => isReady = true);
        while (!isReady)
            Step();
    }

    /// <summary>The level's text, with other moves than its own.</summary>
    public static string WithMoves(LevelData level, int moves)
    {
        var copy = LevelData.Deserialize(level.Serialize());
        copy.MoveCount = moves;
        return copy.Serialize();
    }

    /// <summary>The same seed deals the same cars.</summary>
    /// <param name="losses">Whoever lost the level as often as this gets help.</param>
    /// <param name="isScored">Also wait for the score of the moves that are left.</param>
    public Play Play(string level, Player player, int number, int seed, bool isScored = false, int losses = 0)
    {
        Chance.Seed((ulong)seed);
        player.Begin(seed);
        Clock.TimeScale = TimeScale;
        WorkshopRules.Lay(level, number, losses);
        // In the game the manager does this, and a table has none.
        Messenger.Clear();
        _game.Scenes.Load(Scenes.MainGame);
        Step();

        var play = new Play();
        MainGameEvent.AddListener<List<Car>>(MainGameEventID.Matching, cars => play.AddMatch(cars.Count));
        while (Settle(play, static () => MainGame.Instance.Interactable || MainGame.Instance.IsEnded) && !MainGame.Instance.IsEnded)
        {
            var board = Board.Instance;
            if (player.Choose(board, MainGame.Instance) is not { } cell)
                break;
            play.BeginMove(cell.Row, cell.Column, cell.GetDistance(Player.GetEnd(board, cell, out _)),
                Player.CountChoices(board, MainGame.Instance.CurrentCarType), board.Cars);
            _game.Post(() => MainGame.Instance.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false));
            Step();
        }
        if (isScored && WorkshopRules.HasWon)
            Settle(play, static () => WorkshopRules.IsOver);
        play.End(WorkshopRules.HasWon, MainGame.Instance.Score);
        return play;
    }

    /// <summary>False when the turn never ends.</summary>
    private bool Settle(Play play, Func<bool> condition)
    {
        for (var frame = 0; frame < LongestTurn; frame++)
        {
            Step();
            if (condition())
                return true;
        }
        var errors = _game.LogLines.Where(static line => line.Level == LogLevel.Error).Select(static line => line.Text);
        play.Freeze(string.Join('\n', errors.Prepend($"Move {play.Moves} never ended.")));
        return false;
    }

    private void Step() => _host.Step(_game, Clock.LongestFrame);

    public void Dispose() => _game.Dispose();
}
