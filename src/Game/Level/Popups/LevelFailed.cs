using Engine;
using Nimbril;
using Pellwright;

public interface ILevelFailed : IPopup
{
    void OnShow(Callback? onClose);
}

/// <summary>The moves are used up, or there is no room left.</summary>
[Popup(typeof(ILevelFailed))]
public sealed class LevelFailed : LevelBanner, ILevelFailed
{
    protected override AudioClip? OpenPopupSound => SoundFactory.GameOver;

    protected override void Build(GameObject popup) => BuildBanner(popup, TextID.Title_Level_Failed, CharacterAnimation.Sad);

    public override void OnShow(Callback? onClose)
    {
        SetTitle(LevelParts.WasClose ? TextID.Title_Level_Failed : TextID.Title_Level_Failed_Far);
        base.OnShow(onClose);
    }
}
