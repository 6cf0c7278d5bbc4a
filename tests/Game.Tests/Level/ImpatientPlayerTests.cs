using System;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.Level;

/// <summary>
/// A player who taps whatever there is, at any moment, closes the game and comes back: nothing fails, and there is always
/// something that he can do.
/// </summary>
public sealed class ImpatientPlayerTests : GameTest
{
    private const int Taps = 600;

    /// <summary>In frames; the end of a won level is the longest.</summary>
    private const int LongestWait = 20 * 60;

    private Engine.Game _game;
    private int _waited;

    public ImpatientPlayerTests()
        : base(withShippedAssets: true)
    {
        _game = Game;
        Begin();
    }

    private void Begin()
    {
        _game.Scenes.Load(Scenes.Loading);
        Host.Run(_game, 3);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void There_is_always_a_way_on(int seed)
    {
        var player = new Random(seed);
        GamePrefs.SetMaxLevel(player.Next(1, Configs.MAX_LEVEL));
        (GamePrefs.Coins, GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars, GamePrefs.ChangeCars) = (2000, 2, 2, 2, 2);
        try
        {
            Play(player);
        }
        finally
        {
            _game.Dispose();
        }
    }

    private void Play(Random player)
    {
        for (var tap = 0; tap < Taps; tap++)
        {
            var what = Act(player);
            Run(player.Next(player.Next(3) == 0 ? 200 : 20));
            var errors = _game.LogLines.Where(static line => line.Level >= LogLevel.Warning).ToArray();
            if (_waited > LongestWait || errors.Length > 0)
                Assert.Fail($"After tap {tap}, {what}:\n{string.Join('\n', _game.LogLines.TakeLast(20).Select(static line => line.Text))}");
            if (!_game.IsQuitting)
                continue;
            _game.Dispose();
            _game = new Engine.Game(Host, new TypeCatalog(typeof(Manager).Assembly));
            Begin();
        }
    }

    private string Act(Random player)
    {
        if (player.Next(20) == 0)
        {
            Host.Input.Press(player.Next(2) == 0 ? Key.Escape : Key.Enter);
            return "a key";
        }
        if (player.Next(2) == 0 && MainGame.Active && Nimbril.Board.Instance.Deployers is { Count: > 0 } deployers)
        {
            var deployer = deployers[player.Next(deployers.Count)];
            Touch(deployer.transform.Position);
            return $"a deployer at {deployer.Row}, {deployer.Column}";
        }
        var buttons = _game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<BaseButton>()).ToArray();
        if (buttons.Length == 0)
            return "nothing";
        var button = buttons[player.Next(buttons.Length)].gameObject;
        Touch(button.Rect!.ToWorld(new Vector3(button.Rect.Rect.Center, 0)));
        return button.Name;
    }

    private void Touch(Vector3 place)
    {
        var pixel = Camera.Main!.WorldToScreen(place);
        Host.Input.Down(pixel);
        Run(1);
        Host.Input.Up(pixel);
        Run(1);
    }

    private void Run(int frames)
    {
        for (; frames > 0; frames--)
        {
            Host.Step(_game, 1 / 60.0);
            if (CanGoOn())
                _waited = 0;
            else if (!IsInSettings)
                _waited++;
        }
    }

    /// <summary>They open also in a level that hangs, so they are no way on; and he may stay there as long as he likes.</summary>
    private static bool IsInSettings => PanelHelper.IsOpen<ISettingInGame>() || PanelHelper.IsOpen<IConfirmRestart>();

    private bool CanGoOn()
        => UserInput.Enabled && !IsInSettings && ((MainGame.Active && MainGame.Instance.Interactable)
            || _game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<IPopupBehaviour>())
                .Any(static popup => popup.IsOpened));
}
