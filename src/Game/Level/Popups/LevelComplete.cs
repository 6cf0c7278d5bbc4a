using Engine;
using Nimbril;
using Pellwright;

public interface ILevelComplete : IPopup
{
    void OnShow(Callback? onClose);
}

/// <summary>The goal is reached.</summary>
[Popup(typeof(ILevelComplete))]
public sealed class LevelComplete : LevelBanner, ILevelComplete, IPlayAnimationDB
{
    public const string Normal = nameof(Normal);
    public const string Hard = nameof(Hard);

    protected override AudioClip? OpenPopupSound => SoundFactory.GetSoundByID(SoundID.PanelLevelCompleted);

    protected override void Build(GameObject popup) => BuildBanner(popup, TextID.Title_Level_Complete, CharacterAnimation.Win);

    /// <summary>The confetti outlasts the banner.</summary>
    public override void OnOpenPopup() => transform.Parent?.Celebrate(EffectFactory.Instance?.ConfettiCannons);

    /// <summary>The look for a normal or a hard level; the motion comes with the popup.</summary>
    public void OnPlay(object animationState, int playTime = 1, params object[] values) => SetHard(animationState is Hard);
}
