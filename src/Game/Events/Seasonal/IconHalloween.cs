/*
 * Puts a pumpkin icon on the right of the home screen that leads to the Halloween gift shop.
 */
using System;
using Engine;

namespace Nimbril;

/// <summary>The way to the gift shop of Halloween. It stays hidden, as no themed event is ever selected.</summary>
[HomeIcon(HomeSide.Right, 42)]
public sealed class IconHalloween : BaseIconSaga
{
    private const int FirstLevel = 10;

    public override Type PopupType => typeof(IHalloweenGift);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.Non;

    protected override string? Title => TextManager.GetText(TextID.Text_Trick_or_Treat);

    protected override Sprite? _SpriteIcon => Resources.Load<Sprite>("objects/pumpkin");

    /// <summary>
    /// Both must hold: the event is the current one and level 10 is reached; 9 is not enough.
    /// </summary>
    protected override bool _CanActive
        => SpecialEventManager.CurrentEventType == SpecialEventType.Halloween && GamePrefs.MaxLevel >= FirstLevel;

    public override void OnClickButton()
    {
        // Being visible doesn't mean being open: events have their own unlock level, and a player
        // below it is told which one.
        if (SpecialEventManager.EventUnlocked)
            OpenPopup<IHalloweenGift>();
        else
            PanelHelper.ShowUnlockAtLevel(SpecialEventManager.LevelUnlock);
    }
}
