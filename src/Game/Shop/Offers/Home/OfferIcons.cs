using System;
using Engine;

namespace Nimbril;

/// <summary>Shows from its level on. Offers are never announced: that is for gifts and games.</summary>
[HomeIcon(HomeSide.Right, 70)]
public sealed class IconOneTimeOffer : BaseIconOffer
{
    public override Type PopupType => typeof(IOneTimeOffer);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.SpecialOffer;

    protected override Sprite? _SpriteIcon => Resources.Load<Sprite>("icons/icon-tag");

    protected override bool _CanActive => GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.Instance!.LevelSpecialOffer;

    protected override string? Title => TextManager.GetText(TextID.Title_Special_Offer);

    public override void OnClickButton()
    {
        if (RemoteConfig.EnableTestRollnWinIAP)
            RollAndWinEvent.LoadBundles(static _ => ShowOffer<IRollnWinOffer>());
        else if (Configs.CanShowTwoPack)
            ShowOffer<IOffer2Pack>();
        else
            ShowOffer<IOneTimeOffer>();
    }
}

/// <summary>Shows while its offer is on sale, and is never announced.</summary>
public abstract class IconTimedOffer<T> : BaseIconOfferCountdown where T : class, IPopupOffer
{
    public override Type PopupType => typeof(T);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.Non;

    public override void OnClickButton() => ShowOffer<T>();
}

[HomeIcon(HomeSide.Right, 80)]
public sealed class IconWeekendOffer : IconTimedOffer<IWeekendOffer>
{
    protected override string? Title => TextManager.GetText(TextID.weekend_499);

    protected override Sprite? _SpriteIcon => Resources.Load<Sprite>("icons/icon-gift");

    protected override bool _CanActive => Configs.HasWeekendOffer;

    protected override DateTime? _EndTime => Configs.WeekendEndTime;
}

[HomeIcon(HomeSide.Right, 81)]
public sealed class IconLimitedOffer : IconTimedOffer<ILimitedOffer>
{
    protected override string? Title => TextManager.GetText(Configs.GetPackTitle(Configs.typeIAPLimitedBooster));

    protected override Sprite? _SpriteIcon => Resources.Load<Sprite>("shop/offer-toolbox");

    protected override bool _CanActive => Configs.CanShowLimitedPack;

    protected override DateTime? _EndTime => Configs.GetEndTimeLimited;
}

[HomeIcon(HomeSide.Right, 82)]
public sealed class IconBlackFriday : IconTimedOffer<IPopupBlackFriday>
{
    protected override string? Title => TextManager.GetText(TextID.Title_Black_Friday);

    protected override Sprite? _SpriteIcon => ThanksgivingAssetBundle.SagaIconBlackFriday ?? Resources.Load<Sprite>("shop/offer-bags");

    protected override bool _CanActive => MainMenu.HasBlackFriday;

    protected override DateTime? _EndTime => Configs.BlackFridayOfferEndTime;
}
