using System;
using Engine;
using Nimbril;
using Pellwright;

public interface IBuyLiveIngame : IReffillItem;

public interface IBuyLiveMainMenu : IReffillItem;

/// <summary>Refills the lives.</summary>
public abstract class BasePopupRefillLive : BasePopupRefill
{
    public override int CurrentItem => GamePrefs.Lives;

    public override bool HasFree => GamePrefs.HasVideoLife();

    public override ItemType RefillItemType => ItemType.Live;

    public override DateTime? FreeItemNextTime => GamePrefs.FreeLifeNextTime;

    public override int OldPrice => Configs.RefillLiveOldCoin;

    public override ColorType TextNumberColor => ColorType.Red;

    public override TextID TextTitle => TextID.Title_No_More_Lives;

    public override TextID TextDescription => TextID.Text_Next_Life;

    protected override int MaxItem => GamePrefs.MaxLives;

    protected override int RefillPrice => Configs.RefilLiveCoin;

    public override void OnSetNextTimeFreeVideo() => GamePrefs.NextVideoLife();
}

/// <summary>Its button leads to the shop when the coins are too few, so the coins above it need no way there.</summary>
[Popup(typeof(IBuyLiveMainMenu))]
public sealed class PopupBuyLivesMainMenu : BasePopupRefillLive, IBuyLiveMainMenu
{
    protected override void Build(GameObject popup)
        => base.Build(popup.With<ShowCurrentCoinInOffer>(static coins => coins.SetActiveButtonAdd(false)));
}

/// <summary>A level shows no coins of its own, so this one brings the coin bar.</summary>
[Popup(typeof(IBuyLiveIngame))]
public sealed class PopupBuyLivesIngame : BasePopupRefillLive, IBuyLiveIngame
{
    protected override void Build(GameObject popup) => base.Build(popup.With<ShowCurrentCoinHandler>());
}
