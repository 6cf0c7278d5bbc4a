using Nimbril;
using Pellwright;

/// <summary>Tells of the next puzzle, and asks whether to play it.</summary>
public interface IPopupBrainOut : IPopup
{
    /// <param name="onPlay">Called with the level.</param>
    void OnShow(Callback<int>? onPlay, Callback? onClose);
}

/// <summary>The same with the begin boosters.</summary>
public interface IPopupBrainOutNew : IPopupBrainOut;

/// <summary>Lists what the puzzles bring.</summary>
public interface IPopupBrainOutReward : IPopup
{
    void OnShow(Callback? onClose);
}
