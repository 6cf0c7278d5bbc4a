using Via = Nimbril.IAPPathID;

namespace Nimbril;

/// <content>The paths: where the player was, the screen that made the offer, and where he pays.</content>
public static partial class PathTypeIDWrap
{
    public static readonly Via[] _errorPath = [Via.Unknow];
    public static readonly Via[] _oneTimePath = [Via.Menu, Via.WelcomePack];
    public static readonly Via[] _2PackPath = [Via.Menu, Via.TwoOffer];
    public static readonly Via[] _2PackPath2 = [Via.Menu, Via.WelcomePack, Via.TwoOffer];
    public static readonly Via[] _weekendPackPath = [Via.Menu, Via.WeekenPack];
    public static readonly Via[] _memeberShipPackPath = [Via.Menu, Via.MemberShip];
    public static readonly Via[] _menuShopPath = [Via.Menu, Via.Shop];
    public static readonly Via[] _menuBuyLivePath = [Via.Menu, Via.NoMoreLive, Via.Shop];
    public static readonly Via[] _menuBuyLivePath2 = [Via.Menu, Via.LevelInfo, Via.NoMoreLive, Via.Shop];
    public static readonly Via[] _inGameBuyLivePath = [Via.InGame, Via.ConfirmRetry, Via.NoMoreLive, Via.Shop];
    public static readonly Via[] _inGameBuyLivePath2 = [Via.InGame, Via.Retry, Via.NoMoreLive, Via.Shop];
    public static readonly Via[] _inGameBuyLivePath3 = [Via.InGame, Via.ConfirmRetry, Via.NoMoreLive, Via.WeekenPack];
    public static readonly Via[] _inGameBuyLivePath4 = [Via.InGame, Via.Retry, Via.NoMoreLive, Via.WeekenPack];
    public static readonly Via[] _menuLuckyWheelPath = [Via.Menu, Via.LuckyWheel, Via.Shop];
    public static readonly Via[] _menuRefillTicketPath = [Via.Menu, Via.RefillTicket, Via.Shop];
    public static readonly Via[] _menuRefillTicketPath2 = [Via.Menu, Via.LevelInfo, Via.RefillTicket, Via.Shop];
    public static readonly Via[] _inGameRefillTicketPath = [Via.InGame, Via.ConfirmRetry, Via.RefillTicket, Via.Shop];
    public static readonly Via[] _inGameRefillTicketPath2 = [Via.InGame, Via.Retry, Via.RefillTicket, Via.Shop];
    public static readonly Via[] _inGameRefillTicketPath3 = [Via.InGame, Via.ConfirmRetry, Via.RefillTicket, Via.WeekenPack];
    public static readonly Via[] _inGameRefillTicketPath4 = [Via.InGame, Via.Retry, Via.RefillTicket, Via.WeekenPack];
    public static readonly Via[] _menuRefillBrainOutTicketPath = [Via.Menu, Via.BrainOut, Via.RefillBrainOutTicket, Via.Shop];
    public static readonly Via[] _inGameRefillBrainOutTicketPath = [Via.InGame, Via.ConfirmRetry, Via.RefillBrainOutTicket, Via.Shop];
    public static readonly Via[] _inGameRefillBrainOutTicketPath2 = [Via.InGame, Via.Retry, Via.RefillBrainOutTicket, Via.Shop];
    public static readonly Via[] _inGameRefillBrainOutTicketPath3
        = [Via.InGame, Via.ConfirmRetry, Via.RefillBrainOutTicket, Via.WeekenPack];
    public static readonly Via[] _inGameRefillBrainOutTicketPath4
        = [Via.InGame, Via.Retry, Via.BrainOut, Via.RefillBrainOutTicket, Via.WeekenPack];
    public static readonly Via[] _ingameBuyBoosterPath = [Via.InGame, Via.BuyBooster, Via.Shop];
    public static readonly Via[] _ingameBuyBoosterPath2 = [Via.InGame, Via.BuyBooster, Via.WeekenPack];
    public static readonly Via[] _ingameNoMoreMovePath = [Via.InGame, Via.NoMoreMove, Via.Shop];
    public static readonly Via[] _ingameNoMoreMovePath2 = [Via.InGame, Via.NoMoreMove, Via.WeekenPack];
    public static readonly Via[] _menuBuyBeginBoosterPath = [Via.Menu, Via.LevelInfo, Via.BuyBeginBooster, Via.Shop];
    public static readonly Via[] _inGameBuyBeginBoosterPath = [Via.InGame, Via.LevelInfo, Via.BuyBeginBooster, Via.Shop];
    public static readonly Via[] _inGameBuyBeginBoosterPath2 = [Via.InGame, Via.LevelInfo, Via.BuyBeginBooster, Via.WeekenPack];
    public static readonly Via[] _retryAndHelp = [Via.InGame, Via.Retry];
    public static readonly Via[] _menuBuySuperPassPath = [Via.Menu, Via.Season];
    public static readonly Via[] _inGameBuyParkingJamTicketPath = [Via.ParkingJam, Via.ConfirmRetry, Via.RefillTicket, Via.Shop];
    public static readonly Via[] _inGameBuyParkingJamTicketPath2 = [Via.ParkingJam, Via.Retry, Via.ParkingJam, Via.Shop];
    public static readonly Via[] _ingameBuyParkingJamIceBoosterPath = [Via.InGame, Via.ParkingJam, Via.BuyBooster, Via.Shop];
    public static readonly Via[] _menuBuyParkingJamTicketPath = [Via.Menu, Via.ParkingJam, Via.RefillTicket, Via.Shop];
    public static readonly Via[] _menuBuyRollnWinDice = [Via.Menu, Via.RollAndWin, Via.BuyBooster, Via.Shop];
    public static readonly Via[] _menuBuyBlackFriday = [Via.Menu, Via.BlackFriday];
    public static readonly Via[] _menuBuySubsription = [Via.Menu, Via.Location1];
    public static readonly Via[] _tournamentPath = [Via.Menu, Via.Location2];
    public static readonly Via[] _2PackPath3 = [Via.Menu, Via.Location2, Via.TwoOffer];
    public static readonly Via[] _rollnWinPath = [Via.Menu, Via.Location3];
    public static readonly Via[] _instanceMenuPath = [Via.Menu, Via.Instance];
    public static readonly Via[] _instanceAddMovePath = [Via.InGame, Via.NoMoreMove];
    public static readonly Via[] _instanceRetryPath = [Via.InGame, Via.Retry];
    public static readonly Via[] _instanceBuyBoosterPath = [Via.InGame, Via.BuyBooster];
    public static readonly Via[] _noAdsPath = [Via.Menu, Via.NoAds];
}
