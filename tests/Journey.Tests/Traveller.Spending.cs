using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

namespace Journey.Tests;

/// <content>
/// What he does with coins and boosters. He doesn't save up: he taps what he wants, finds the shop if it is too dear, and comes
/// back from there to take a video instead, where there is one.
/// </content>
internal sealed partial class Traveller
{
    /// <summary>With so few moves left, a level goes badly.</summary>
    private const int LastMoves = 3;

    private const int DaysBetweenPaidSpins = 3;

    private static readonly BoosterType[] _specialCars = [BoosterType.Joker, BoosterType.Clown, BoosterType.PoliceCar];

    private bool _wantsSpin;
    private bool _wantsBooster;
    private bool _wantsVideo;
    private bool _isOutOfLives;

    private static bool IsOnTheMap => MainGame.LevelType is LevelType.Saga or LevelType.Master;

    private static int PacksBought => MainGame.Instance.EndLevelData.BuyMoreMoves;

    private bool IsFighting => IsOnTheMap && !IsCareless;

    /// <summary>False when the popup sells nothing that he cares for.</summary>
    private bool Haggle(BasePopup popup)
    {
        if (popup is not (IAddMove or IAddMoveOption or BasePopupRefillLive or IBuyItemByCoin or ILuckyWheel))
            return false;
        if (!popup.IsOpen)
            desk.Wait();
        else if (popup is ILuckyWheel)
            return _wantsSpin && desk.Find(popup.gameObject, "FreeButton") is null && Spin(popup);
        else if (_wantsVideo)
            TakeVideo(popup);
        else if (popup is BasePopupRefillLive && !_isOutOfLives)
            Refill(popup);
        else if (popup is IBuyItemByCoin && _wantsBooster)
            BuyBoosters(popup);
        else if (popup is IAddMove or IAddMoveOption && IsNearMiss())
            _wantsVideo = !Buy(PacksBought == 0 ? Wish.Moves : Wish.MovesAgain, popup, "KeepPlayingButton");
        else
            Decline(popup);
        return true;
    }

    /// <summary>Once for each offer of moves, as the same one comes back after the shop. A third pack is not worth it to him.</summary>
    private bool IsNearMiss()
        => IsFighting && TargetController.Instance!.IsNearlyDone && PacksBought < 2 && diary.IsFirstInTry($"Offer {PacksBought}");

    private void Refill(BasePopup popup)
    {
        _hasBadDay = false;
        _wantsVideo = _isOutOfLives = !Buy(Wish.Lives, popup, "RefillButton");
    }

    private void BuyBoosters(BasePopup popup)
    {
        _wantsBooster = false;
        Buy(Wish.Booster, popup, "BuyButton");
    }

    private void Decline(BasePopup popup)
    {
        if (popup is BasePopupRefillLive)
            _yeses = 0;
        desk.Press(Key.Escape);
    }

    private bool Spin(BasePopup wheel)
    {
        if (!wheel.GetComponent<IPopupBehaviour>()!.CanClose)
            return false;
        _wantsSpin = false;
        Buy(Wish.Spin, wheel, "CoinButton");
        return true;
    }

    private void TakeVideo(BasePopup popup)
    {
        _wantsVideo = false;
        if (desk.Find(popup.gameObject, "VideoButton") is { } video)
            desk.Tap(video);
        desk.Wait(10);
    }

    private bool Buy(Wish wish, BasePopup popup, string button)
    {
        desk.Wait(10);
        diary.Update();
        var coins = GamePrefs.Coins;
        var place = desk.Find(popup.gameObject, button);
        diary.Require(place is not null, $"He finds no {button}.");
        desk.Tap(place!.Value);
        desk.Wait(10);
        var hasPaid = GamePrefs.Coins != coins;
        (hasPaid ? ledger.Current.Afforded : ledger.Current.TooDear).Add(wish);
        diary.Note(hasPaid ? $"Paid for {wish}" : $"Too dear: {wish}");
        if (!hasPaid && MainGame.Active)
        {
            // The shop that lies over a level stands in for the popup, so he never has it as his front popup.
            desk.Wait(10);
            desk.Press(Key.Escape);
            desk.Wait(10);
        }
        return hasPaid;
    }

    /// <summary>
    /// In each of the last moves of a try he changes a car that matches nothing, or sends in a special car, of the kind that he has
    /// most of. If he has none he wants to buy some, but only once a day.
    /// </summary>
    private bool ReachForBooster(MainGame level)
    {
        if (!IsFighting || level.Tutorial is not null || level.MoveController.Moves > LastMoves || !level.CurrentCarType.IsColorCar())
            return false;
        var moves = level.MoveController.Moves;
        if (GamePrefs.ChangeCars > 0 && !HasMatch(level) && diary.IsFirstInTry($"Change {moves}"))
            return TapBooster(BoosterType.ChangeCar);
        var type = _specialCars.Where(GamePrefs.IsBoosterUnlocked).DefaultIfEmpty(BoosterType.None).MaxBy(GamePrefs.GetBoosterCount);
        if (GamePrefs.GetBoosterCount(type) > 0)
            return diary.IsFirstInTry($"Special car {moves}") && TapBooster(type);
        return _wantsBooster = type != BoosterType.None && _visitedToday.Add("BuyButton") && TapBooster(type);
    }

    private static bool HasMatch(MainGame level)
        => Board.Instance.GetHint(level.CurrentCarType.GetEntityColor(), isSmart: false, out _, []) is not null;

    private bool TapBooster(BoosterType type)
    {
        if (desk.Find(null, $"{type}Button") is not { } button)
            return false;
        diary.Note($"Tapped {type}");
        desk.Tap(button);
        desk.Wait(3);
        return true;
    }
}
