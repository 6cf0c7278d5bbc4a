using System;
using Pellwright;

namespace Nimbril;

public interface IHarvestGift : IPopup;

/// <summary>The gift shops of the game have always ended. This one is for the gallery, and always has a day left.</summary>
[Popup(typeof(IHarvestGift))]
public sealed class HarvestGift : PopupThanksgivingGift, IHarvestGift
{
    protected override bool _Ended => false;

    protected override DateTime? _EndTime => TimeHelper.Now.AddDays(1);

    public override void Exhibit()
    {
        GamePrefs.InitForExhibit();
        (_CurrentItem, _FreeReward) = (45, true);
        OpenPopup();
    }
}
