using Engine;
using Nimbril;
using Pellwright;

public interface IBaseLevelInfo : IPopup
{
    /// <summary>Opens it; whoever does so fills its parts afterwards.</summary>
    /// <param name="onPlay">Called with the level, once the popup has closed.</param>
    /// <param name="viaItem">The player has tapped the level; else it comes as the next one.</param>
    /// <param name="isRush">A level of a challenge, which has no stars.</param>
    /// <param name="onClose">Called when the player leaves instead.</param>
    void SelectLevel(int level, Callback<int>? onPlay, bool viaItem, bool isRush, Callback? onClose);
}

public interface IPopupLevelInfo : IBaseLevelInfo;

/// <summary>With the row of wins.</summary>
public interface IPopupLevelInfoEvent : IBaseLevelInfo;

/// <summary>With the begin boosters.</summary>
public interface INewLevelInfo : IBaseLevelInfo;

/// <summary>With both.</summary>
public interface IPopupNewLevelInfoEvent : IBaseLevelInfo;

/// <summary>Explains what each win in a row brings.</summary>
public interface IPopupWinStreakInfo : IPopup
{
    /// <param name="indexSelected">The step that the player has reached; -1 for none.</param>
    void OnShow(int[]? bonus, Sprite?[]? icons, int indexSelected, Callback? onClose);
}
