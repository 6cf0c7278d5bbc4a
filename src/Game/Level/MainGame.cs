using System;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>
/// The controller of a level: it drives the turns, and the board with them, and is where everything in the level finds
/// what it shares.
/// </summary>
public sealed partial class MainGame : BaseGameController<MainGame>, ITapListener
{
    private static readonly PerGame<LevelType> _levelType = new(() => LevelType.Saga);

    /// <summary>Exists while a level is played; ask <c>MainGame.Active</c> where there may be none.</summary>
    public static new MainGame Instance
        => BaseGameController<MainGame>.Instance ?? throw new InvalidOperationException("No level is being played.");

    /// <summary>The kind of the level that is played, was played last or is about to be.</summary>
    public static LevelType LevelType
    {
        get => _levelType.Value;
        set => _levelType.Value = value;
    }

    public static bool IsSagaLevel => LevelType == LevelType.Saga;

    /// <summary>The one after the last of the saga, which never ends.</summary>
    public static bool IsInfinityLevel() => LevelType == LevelType.Master;

    /// <summary>The rules of its kind of level.</summary>
    public GameController GameController { get; set; } = null!;

    public int Level { get; set; } = 1;

    public int Sublevel { get; set; }

    /// <summary>For a level that isn't on the main map: its kind.</summary>
    public TextID? LevelLabel { get; private set; }

    /// <summary>What stands in place of the level's number.</summary>
    public string? LevelText { get; private set; }

    /// <summary>The level whose zone gives the ground and the border.</summary>
    public int BoardBackgroundLevel => Level;

    /// <summary>Shown when the board has loaded, as is the text.</summary>
    public void SetLevelLabel(TextID label) => LevelLabel = label;

    public void SetLevelText(string text) => LevelText = text;

    protected override void OnAwake()
    {
        base.OnAwake();
        EffectHelper.Init(EffectParent);
        PopupHelper.OnAnyPopupOpen += OnAnyPopupOpen;
        PopupHelper.OnAnyPopupClose += OnAnyPopupClose;
    }

    protected override void OnRestart() => GameController.ShowConfirmRestartLevel();

    protected override void OnQuit() => GameController.ShowConfirmQuitLevel();

    protected override void OnFrame()
    {
        base.OnFrame();
        UpdateTaps();
        UpdatePrompts();
        EffectHelper.Update();
        SoundTracker.Update();
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        PopupHelper.OnAnyPopupOpen -= OnAnyPopupOpen;
        PopupHelper.OnAnyPopupClose -= OnAnyPopupClose;
        SoundManager.StopAllLoopSounds();
        SoundTracker.Clear();
        EffectHelper.Destroy();
        ManaController.Clear();
        Entity.DoClear();
        LinkedEntity.ClearPool();
        LinkedEntityList.ClearPool();
        MainGameEvent.Clear();
    }
}
