using Engine;

namespace Nimbril;

/// <summary>The way by which the player came to the store, reported with his purchase. The last screen that sets it wins.</summary>
public static partial class PathTypeIDWrap
{
    private static readonly PerGame<IAPPathID[]?> _fullPathIDType = new();
    private static readonly PerGame<IAPPathID[]?> _previous = new();

    public static IAPPathID[] FullPathIDType
    {
        get => _fullPathIDType.Value ??= _errorPath;
        set => (_previous.Value, _fullPathIDType.Value) = (_fullPathIDType.Value, value);
    }

    public static IAPPathID[]? FullPathIDTypePrevious => _previous.Value;

    /// <summary>Swaps the path with the one before it.</summary>
    public static void SetPrevious()
    {
        if (FullPathIDTypePrevious is { } previous)
            FullPathIDType = previous;
    }

    public static void OneTimePack() => FullPathIDType = _oneTimePath;
    public static void TwoPack() => FullPathIDType = _2PackPath;
    public static void TwoPack2() => FullPathIDType = _2PackPath2;
    public static void Weekend() => FullPathIDType = _weekendPackPath;
    public static void MemeberShip() => FullPathIDType = _memeberShipPackPath;
    public static void MenuShop() => FullPathIDType = _menuShopPath;
    public static void MenuRefillLive() => FullPathIDType = _menuBuyLivePath;
    public static void MenuRefillLive2() => FullPathIDType = _menuBuyLivePath2;
    public static void LuckyWheel() => FullPathIDType = _menuLuckyWheelPath;
    public static void MenuRefillTicket() => FullPathIDType = _menuRefillTicketPath;
    public static void MenuRefillTicket2() => FullPathIDType = _menuRefillTicketPath2;
    public static void MenuRefillBrainOutTicket() => FullPathIDType = _menuRefillBrainOutTicketPath;
    public static void MenuBuyBeginBooster() => FullPathIDType = _menuBuyBeginBoosterPath;
    public static void RetryAndHelp() => FullPathIDType = _retryAndHelp;
    public static void MenuBuySuperPass() => FullPathIDType = _menuBuySuperPassPath;
    public static void MenuBuySubscription() => FullPathIDType = _menuBuySubsription;
    public static void TournamentOfferPath() => FullPathIDType = _tournamentPath;
    public static void TwoPack3() => FullPathIDType = _2PackPath3;
    public static void RollnWinOfferPath() => FullPathIDType = _rollnWinPath;
    public static void InstanceMenuPath() => FullPathIDType = _instanceMenuPath;
    public static void InstanceAddMovesPath() => FullPathIDType = _instanceAddMovePath;
    public static void InstanceRetryPath() => FullPathIDType = _instanceRetryPath;
    public static void InstanceBuyBoosterPath() => FullPathIDType = _instanceBuyBoosterPath;
    public static void NoAdsPath() => FullPathIDType = _noAdsPath;

    public static void InGameRefillLive() => SetInGame(_inGameBuyLivePath, _inGameBuyLivePath3);
    public static void InGameRefillTicket() => SetInGame(_inGameRefillTicketPath, _inGameRefillTicketPath3);
    public static void InGameRefillBrainOutTicket() => SetInGame(_inGameRefillBrainOutTicketPath, _inGameRefillBrainOutTicketPath3);
    public static void InGameBuyBooster() => SetInGame(_ingameBuyBoosterPath, _ingameBuyBoosterPath2);
    public static void InGameBuyMoreMove() => SetInGame(_ingameNoMoreMovePath, _ingameNoMoreMovePath2);
    public static void InGameBuyBeginBooster() => SetInGame(_inGameBuyBeginBoosterPath, _inGameBuyBeginBoosterPath2);

    /// <summary>In a level the weekend offer can take the place of the shop.</summary>
    private static void SetInGame(IAPPathID[] toShop, IAPPathID[] toWeekendOffer)
        => FullPathIDType = Configs.WeekendInGame && Configs.HasWeekendOffer ? toWeekendOffer : toShop;
}
