using Engine;

namespace Nimbril;

/// <summary>The base of every map of levels: it tells of a chosen level, and decides what Play does.</summary>
public abstract class SagaBehaviour : Component
{
    private int _winPoints;
    private int _multipleWinPoints = 1;

    /// <summary>The level that was told of last; a refill leads back to it.</summary>
    protected int LevelSelected { get; set; }

    /// <summary>The highest level that the map opens.</summary>
    protected virtual int _LevelMax => LevelConfig.MaxLevel;

    /// <summary>The player has what a level costs.</summary>
    protected abstract bool CanPlay { get; }

    protected abstract LevelType LevelType { get; }

    protected virtual LevelData? GetLevelData(int level) => LevelData.LoadSaga(level);

    public virtual void OnSelectLevel(int level, Callback? onClose) => ShowLevelInfo(level, viaItem: true, null);

    /// <summary>The map's time has run out.</summary>
    public virtual void OnEndCountdow() { }

    /// <summary>Returns the popup; null, after calling back, for a level that isn't there.</summary>
    /// <param name="viaItem">The player has tapped the level.</param>
    /// <param name="onClose">Called when the player closes it without playing.</param>
    protected virtual GameObject? ShowLevelInfo(int level, bool viaItem, Callback? onClose)
    {
        if (level > _LevelMax || GetLevelData(level) is not { } levelData)
        {
            onClose?.Invoke();
            return null;
        }
        LevelSelected = level;
        var popup = PanelHelper.ShowFilledLevelInfo(levelData, level, LevelType, OnPlay, viaItem, onClose);
        SetExtraInfo(popup, level);
        return popup;
    }

    /// <summary>Shows what else the level brings, and keeps its points for Play.</summary>
    protected void SetExtraInfo(GameObject? popup, int level)
        => PanelHelper.SetExtraInfo(popup, LevelType, level, out _winPoints, out _multipleWinPoints);

    protected void PlayLevel(int level) => OnPlay(level);

    protected virtual void OnPlay(int level)
    {
        // Also when there are none: those of a level that was chosen and never played must not be paid.
        MainGame.SetWinPoints(_winPoints, _multipleWinPoints);
        (_winPoints, _multipleWinPoints) = (0, 1);
        PlayOrRefill(level);
    }

    protected virtual void LoadMainGame(int level)
    {
        MainGame.LevelType = LevelType;
        SetPlayLevel(level);
        PanelHelper.LoadMainGame();
    }

    /// <summary>Stores the level where its rules will look for it.</summary>
    protected virtual void SetPlayLevel(int level) => GamePrefs.CurrentChallengeLevel = level;

    /// <summary>Give <see cref="OnRefillSucces"/> and <see cref="OnCloseRefill"/> to the popup.</summary>
    protected virtual void ShowPopupRefill() { }

    protected void OnRefillSucces() => PlayOrRefill(LevelSelected);

    protected virtual void OnCloseRefill() => ShowLevelInfo(LevelSelected, viaItem: false, null);

    private void PlayOrRefill(int level)
    {
        if (CanPlay)
            LoadMainGame(level);
        else
            ShowPopupRefill();
    }
}
