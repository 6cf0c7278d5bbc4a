using Nimbril;
using Pellwright;

/// <summary>The player's next puzzle. Play reaches the caller only with a ticket; without one, tickets are offered first.</summary>
public abstract class BasePopupBrainOut : LevelBrainOut, IPopupBrainOut
{
    private Callback<int>? _onPlay;

    public virtual void OnShow(Callback<int>? onPlay, Callback? onClose)
    {
        _onPlay = onPlay;
        OnShow(GamePrefs.BrainOutCurrentLevel, OnPlayLevel, onClose);
    }

    private void OnPlayLevel()
    {
        if (GamePrefs.HasBrainOutTicket)
            PlayLevel();
        else
            PanelHelper.ShowNoMoreTicket(PlayLevel, PlayOpenAnimation, () => ClosePopup(playAnimation: false));
    }

    private void PlayLevel() => Answer(() => _onPlay?.Invoke(GamePrefs.BrainOutCurrentLevel));

    public override void Exhibit() => OnShow(null, null);
}

[Popup(typeof(IPopupBrainOut))]
public sealed class PopupBrainOut : BasePopupBrainOut;

[Popup(typeof(IPopupBrainOutNew))]
public sealed class PopupBrainOutNew : BasePopupBrainOut, IPopupBrainOutNew
{
    protected override bool HasBeginBoosters => true;

    public override void OnShow(Callback<int>? onPlay, Callback? onClose)
    {
        GetComponent<BeginBoosters>()!.ResetSelectdItems();
        base.OnShow(onPlay, onClose);
    }
}
