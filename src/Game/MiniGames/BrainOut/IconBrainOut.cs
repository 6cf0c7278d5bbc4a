using System;
using Engine;

namespace Nimbril;

/// <summary>Leads to the next puzzle, and tells how many are solved.</summary>
[HomeIcon(HomeSide.Left, 70)]
public sealed class IconBrainOut : BaseIconSaga
{
    private GameObject _caption = null!;

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.BrainOut;

    public override Type PopupType => typeof(IPopupBrainOut);

    protected override bool _CanActive => GamePrefs.BrainOutUnlocked;

    protected override void Build(GameObject plate) => _caption = AddCaption(plate);

    protected override void SetActiveIcon()
    {
        base.SetActiveIcon();
        PanelHelper.SetText(_caption, $"{Math.Min(GamePrefs.BrainOutMaxLevel - 1, BrainOutConfig.MaxLevel)}/{BrainOutConfig.MaxLevel}");
    }

    public override bool MoveTargetComplete()
    {
        GamePrefs.UnlockBrainOut();
        return true;
    }

    public override void OnClickButton()
    {
        // A player who was past the opening level when the series was switched on has seen no announcement.
        GamePrefs.UnlockBrainOut();
        if (BrainOutConfig.HasLevel(GamePrefs.BrainOutCurrentLevel))
            PanelHelper.ShowNextBrainOut(null);
        else
            PanelHelper.ShowNoticeMessage(TextID.Text_Coming_Soon);
    }
}
