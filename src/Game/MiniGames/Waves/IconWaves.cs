using System;
using Engine;

namespace Nimbril.MiniGames;

/// <summary>Leads to the parade. Like the other mini games it pays once in a period, so after a win it counts down.</summary>
[HomeIcon(HomeSide.Left, 80)]
public sealed class IconWaves : BaseIconSagaHasCountdown
{
    public const int UnlockLevel = 215;

    public static Sprite? Picture => Resources.Load<Sprite>("icons/icon-parade");

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.Non;

    public override Type PopupType => typeof(IconWaves);

    protected override bool _CanActive => GamePrefs.MaxLevel >= UnlockLevel;

    protected override string? Title => TextManager.GetText(TextID.Waves_Name);

    protected override Sprite? _SpriteIcon => Picture;

    protected override DateTime? _EndTime
        => LocalPrefs.WavesWinTime?.AddSeconds((long)Configs.TimePlayMiniGame + Configs.TimeRestPlayMiniGame) is { } next
            && next > TimeHelper.CurrentDateTime ? next : null;

    protected override void OnFinish() => SetTimeCooldown(null, null);

    public override void OnClickButton()
    {
        if (_EndTime is { } next)
        {
            IconMiniGame.ShowTimeLeft(next);
            return;
        }
        MainGame.LevelType = LevelType.PlantsZombies;
        TransitionManager.LoadMainGame();
    }
}
