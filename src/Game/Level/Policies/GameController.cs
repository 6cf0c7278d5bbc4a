using System;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>
/// The rules of a kind of level: which record it plays, how its colours come, what winning and losing mean, and what the
/// player is shown. This one shows nothing and goes on at once.
/// </summary>
public abstract class GameController(MainGame mainGame)
{
    protected MainGame MainGame { get; } = mainGame;

    public static GameController Create(LevelType levelType, MainGame mainGame)
    {
        foreach (var (type, attribute) in Game.Current.Types.With<LevelPolicyAttribute>())
        {
            if (attribute.LevelType == levelType)
                return (GameController)Activator.CreateInstance(type, mainGame)!;
        }
        throw new InvalidOperationException($"Levels of the kind {levelType} have no rules.");
    }

    /// <summary>Moves the board from the middle of its band.</summary>
    public virtual Vector2 BoardOffset => Vector2.Zero;

    /// <summary>A wide window has room for at least so many in both directions.</summary>
    public virtual int LeastWideCells => Configs.BoardMaxRow;

    /// <summary>The drawing behind the board; null for that of the level's district.</summary>
    public virtual string? Backdrop => null;

    /// <summary>What takes the backdrop's place during a seasonal event.</summary>
    public virtual BackdropSkin? BackdropSkin => EventAssetBundle.MainGameBackdrop;

    /// <summary>The longest run of one colour among new cars.</summary>
    public virtual int MaxSameColor => 3;

    public virtual int ColorRepeat => 3;

    /// <summary>The level may be played in other colours than it is written in.</summary>
    public virtual bool SwapColorEnabled => true;

    /// <summary>A colour that is gone from the board doesn't come again.</summary>
    public virtual bool RemoveColorEnabled => true;

    /// <summary>The level's tutorial is played, if there is one.</summary>
    public virtual bool HasTutorial => Teaches;

    /// <summary>The game also explains and coaches by itself.</summary>
    public virtual bool Teaches => false;

    /// <summary>The player plans all moves ahead: the queue shows the car of each, and no garage sends another between them.</summary>
    public virtual bool IsPuzzle => false;

    /// <summary>The garage may send a police car; before that opens, a joker comes in its place.</summary>
    public virtual bool HasPoliceCar => GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.LevelUnlockPoliceCar;

    /// <summary>What the goal's info button tells where the goal's demonstration would not explain the game.</summary>
    public virtual TextID? Rules => null;

    /// <summary>Before the level is loaded.</summary>
    public virtual void Init() { }

    /// <summary>Null when it can't be loaded.</summary>
    public abstract LevelData? LoadLevelData();

    /// <summary>Says which level it is.</summary>
    public virtual void ShowLoadFailed()
    {
        var name = MainGame.Sublevel > 0 ? $"{MainGame.Level}-{MainGame.Sublevel}" : $"{MainGame.Level}";
        PanelHelper.ShowPopupConfirm(TextManager.GetText(TextID.Title_Failed), TextManager.GetText(TextID.Message_Level_Not_Loaded, name),
            TextManager.GetText(TextID.Text_Button_Ok), OnLoadFailed, OnLoadFailed);
    }

    /// <summary>The player has read it, and wants to go on.</summary>
    protected virtual void OnLoadFailed() => Leave();

    /// <summary>Given on top of the moves of the level.</summary>
    public virtual int ExtraMoves => 0;

    /// <summary>Which easier version of the level is played; 0 for the level as it is.</summary>
    public virtual int GetVariant(LevelData levelData) => 0;

    /// <summary>Tells the goal.</summary>
    public virtual void ShowStart(Callback callback) => callback();

    public virtual void ShowOutOfSpace(Callback callback) => callback();

    /// <summary>No move is left: the player gets some more, or gives up.</summary>
    public virtual void ShowNoMoreMoves(Callback<int> onKeepPlaying, Callback onClose) => onClose();

    /// <summary>The player wants a booster of which none is left.</summary>
    public virtual void ShowBuyBooster(BoosterType type) { }

    /// <summary>Whether a video for another colour is still to be had in this level.</summary>
    public virtual bool CheckShowVideoChangeCar() => false;

    public virtual void OnUseVideoChangeCar() { }

    /// <summary>Keeps what the win earns, before anything is shown: whoever closes the game now has won all the same.</summary>
    public virtual void OnWin() { }

    /// <summary>Pays for the win, in the same frame as <see cref="OnWin"/>.</summary>
    public virtual void AddWinRewards() { }

    /// <summary>Tells of the win, before the moves that are left become score.</summary>
    public virtual void ShowComplete(Callback callback) => callback();

    /// <summary>The score is final.</summary>
    public virtual void OnWinEnded() => MainGame.ReportEnd(EndType.Win);

    /// <summary>The board and the controls have left the screen.</summary>
    public virtual void ShowWin() { }

    public virtual void OnLose() { }

    /// <summary>Another try?</summary>
    public virtual void ShowLose() { }

    /// <summary>The player gives the level up to begin it anew.</summary>
    public virtual void ShowConfirmRestartLevel() { }

    public virtual void ShowConfirmQuitLevel() { }

    /// <summary>Tells of the level before another try. Closing that leads to the map.</summary>
    public virtual void ShowLevelInfo(LevelType levelType, int level, int subLevel, bool isRetry)
        => PanelHelper.ShowLevelInfo(level, levelType, _ => ReplayWithBeginItems(levelType, level, subLevel, isRetry), Leave);

    protected void ReplayWithBeginItems(LevelType levelType, int level, int subLevel, bool isRetry)
    {
        MainGame.UseBeginItem();
        Replay(levelType, level, subLevel, isRetry);
    }

    /// <summary>Loads the level once more.</summary>
    public virtual void Replay(LevelType levelType, int level, int subLevel, bool isRetry)
    {
        if (isRetry)
            AnalyticsManager.LogRetry(levelType, level, subLevel);
        PlayAgain();
    }

    /// <summary>Shows on a question what its answer costs; 0 shows nothing.</summary>
    public static void SetCostIcon(IPopup? popup, ItemType itemType, int value)
        => SetCostIcon(popup, UIFactory.GetSpriteItemRewards(itemType), value);

    /// <inheritdoc cref="SetCostIcon(IPopup?, ItemType, int)"/>
    public static void SetCostIcon(IPopup? popup, Sprite? icon, int value)
        => popup?.GetComponent<ISetCostIcon>()?.OnSetIcon(icon, value, Configs.FORMAT_USE_ITEM);

    /// <summary>Puts a ticket on the retry button; the popup's own price is that of its help.</summary>
    protected static void SetRetryCost(IPopup? popup, ItemData cost)
    {
        if (popup?.transform.GetChildBFS("RetryButton", includeInactive: true) is not { } button
            || button.GetChildBFS("Ticket", includeInactive: true) is not null)
            return;
        button.gameObject.RectChild("Ticket").Image(UIFactory.GetSpriteItemRewards(cost.itemType)).Sized(84, 84)
            .Anchored(Anchor.TopLeft, -34, 24).Turned(10).RectChild("Number").Sized(70, 40).Anchored(Anchor.Bottom, 0, -10)
            .Text(string.Format(Configs.FORMAT_USE_ITEM, cost.number), 32, UIFactory.GetTextMeshMaterial(ColorType.Orange));
    }

    /// <summary>To the map. The first levels have none: whoever leaves one of them leaves the game.</summary>
    public static void Leave()
    {
        if (Loading.HasMap)
            TransitionManager.LoadMainMenu();
        else
            Game.Current.Quit();
    }

    protected static void PlayAgain() => TransitionManager.LoadMainGame();

    /// <summary>The level that a player without a map comes to.</summary>
    internal static void PlayCurrentLevel()
    {
        MainGame.LevelType = GamePrefs.CurrentLevel > Configs.MAX_LEVEL ? LevelType.Master : LevelType.Saga;
        PlayAgain();
    }
}
