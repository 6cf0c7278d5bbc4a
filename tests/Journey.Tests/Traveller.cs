using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using Workshop;

namespace Journey.Tests;

/// <summary>
/// A player who never pays. Each day he looks into every icon, tries what is behind it, and then plays the map: casually at first,
/// and with care once he has lost. He acts only through the screen.
/// </summary>
internal sealed partial class Traveller(Desk desk, Diary diary, Ledger ledger)
{
    /// <summary>This many times he says yes behind one icon, before he looks for the way back.</summary>
    private const int Curiosity = 3;

    /// <summary>On a bad day he doesn't look where his cars go and fights for no level, until he is out of lives.</summary>
    private const int DaysBetweenBadDays = 5;

    /// <summary>What he taps wherever it shows: lessons, gifts, and the way on.</summary>
    private static readonly string[] _lessons = ["TutorialButton", "FirstRoll", "Hole"];
    private static readonly string[] _gifts = ["ClaimButton", "SkipButton", "ContinueButton", "JoinButton", "NextButton", "OkButton"];

    /// <summary>What he taps while he is curious.</summary>
    private static readonly string[] _invitations
        = ["StartButton", "RollButton", "BuildButton", "OpenButton", "FreeButton", "RetryButton"];

    private readonly Player _careless = new CarelessPlayer();
    private readonly Player _casual = new CasualPlayer();
    private readonly Player _careful = new CarefulPlayer();
    private readonly HashSet<string> _visitedToday = [];
    private bool _hasBadDay;
    private bool _isInAHurry;
    private int _yeses;
    private int _calmFrames;

    /// <summary>The home screen shows the map, and nothing is going on.</summary>
    public bool IsAtRest => _calmFrames > 5;

    /// <summary>He has been everywhere, and has neither a life nor the coins for more.</summary>
    public bool MustWait => _isOutOfLives && !GamePrefs.HasLife && _visitedToday.Contains("PlayButton");

    private bool IsCareless => _hasBadDay && IsOnTheMap && !GamePrefs.HasUnlimitedLives;

    public void BeginDay(int day)
    {
        _visitedToday.Clear();
        (_isOutOfLives, _wantsSpin) = (false, day % DaysBetweenPaidSpins == 0);
        // Lives without limit may save him today, but not for ever.
        _hasBadDay |= day % DaysBetweenBadDays == 0;
        _isInAHurry = day % 2 == 0;
    }

    public void Act()
    {
        var isHome = MainMenu.Instance is { Visit.IsSettled: true } && Desk.FrontPopup is null && UserInput.Enabled;
        _calmFrames = isHome ? _calmFrames + 1 : 0;
        if (!UserInput.Enabled || TransitionManager.IsSwitching)
            desk.Wait();
        else if (desk.Find(null, _lessons) is { } lesson)
            Learn(lesson);
        else if (TutorialPopup.WaitsForTap)
            desk.Tap(Vector3.Zero);
        else if (Info.Active)
            desk.Wait();
        else if (Desk.FrontPopup is { } popup)
            Answer(popup);
        else if (MainGame.Active)
            PlayTurn();
        else if (MainMenu.Active)
            desk.Wait();
        else
            PlayMiniGame();
    }

    private void Learn(Vector3 lesson)
    {
        if (diary.WayOn.IsOpen && MainMenu.Active && _isInAHurry)
        {
            desk.Press(Key.Escape);
            return;
        }
        if (MainMenu.Active)
            diary.WayOn.Leave();
        desk.Tap(lesson);
    }

    /// <summary>From a home screen at rest.</summary>
    public void SetOut()
    {
        var home = ((PanelHome)PanelHelper.GetMainMenu()!).gameObject;
        var icon = home.GetComponentsInChildren<BaseIconSaga>().FirstOrDefault(icon => !_visitedToday.Contains(icon.GetType().Name));
        var name = icon?.GetType().Name ?? (_visitedToday.Contains("RushTab") ? "PlayButton" : "RushTab");
        (_yeses, _calmFrames, _wantsVideo) = (Curiosity, 0, false);
        _visitedToday.Add(name);
        if (desk.Find(home, name) is { } place)
        {
            diary.Note($"Tapped {name}");
            desk.Tap(place);
        }
        else
        {
            desk.Press(Key.Escape);
        }
    }

    private void Answer(BasePopup popup)
    {
        if (IsStillComing(popup))
        {
            desk.Wait();
            return;
        }
        if (HurryPast(popup) || Haggle(popup))
            return;
        if (desk.Find(popup.gameObject, _gifts) is { } gift)
        {
            desk.Tap(gift);
        }
        else if (popup.Name == "TestAd")
        {
            desk.Wait();
        }
        else if (_yeses > 0 && popup.IsOpen && FindInvitation(popup) is { } invitation)
        {
            _yeses--;
            desk.Tap(invitation);
            desk.Wait(5);
        }
        else
        {
            desk.Wait(5);
            if (Desk.FrontPopup == popup && UserInput.Enabled && (_yeses == 0 || FindInvitation(popup) is null))
                Leave(popup);
        }
    }

    /// <summary>He doesn't tap in vain: a gift shows itself first, and some words go by themselves.</summary>
    private bool IsStillComing(BasePopup popup)
        => !popup.IsOpen || (popup is IDialogue && !popup.GetComponent<IPopupBehaviour>()!.CanClose)
            || (popup is IReward && desk.Find(popup.gameObject, "ClaimButton") is null);

    /// <summary>On his way to the next level he says no to all that comes up, on every second day; else he lets it lead him away.</summary>
    private bool HurryPast(BasePopup popup)
    {
        if (!diary.WayOn.IsOpen || WayOn.IsExpected(popup.Name) || popup is IDialogue)
            return false;
        if (!_isInAHurry)
        {
            diary.WayOn.Leave();
            return false;
        }
        desk.Press(popup.GetComponent<IPopupBehaviour>()!.CanClose ? Key.Escape : Key.Enter);
        return true;
    }

    /// <summary>Cards that are dealt have to be picked.</summary>
    private void Leave(BasePopup popup)
    {
        diary.WayOn.Leave();
        desk.Press(popup.GetComponent<IPopupBehaviour>()!.CanClose ? Key.Escape : Key.Enter);
        if (Desk.FrontPopup == popup && desk.Find(popup.gameObject, "Card4") is { } card)
            desk.Tap(card);
    }

    private Vector3? FindInvitation(BasePopup popup)
        => popup is IPopupChallenge or IPopupMinEvent ? desk.Find(null, $"Level{diary.EventLevel}")
            : desk.Find(popup.gameObject, _invitations);

    private void PlayTurn()
    {
        var level = MainGame.Instance;
        if (!level.Interactable)
        {
            desk.Wait();
            return;
        }
        if (diary.WayOn.End() is { } fault)
            diary.Require(false, fault);
        if (level.Tutorial?.StepCell is not null || MainGame.LevelType is LevelType.BrainOut or LevelType.PlantsZombies)
            desk.Tap(desk.Find(null, "BestMove") ?? Vector3.Zero);
        else if (!ReachForBooster(level))
            desk.Tap(GetPlayer(level).Choose(Board.Instance, level)!.GetDeployer()!.transform.Position);
    }

    private Player GetPlayer(MainGame level)
        => IsCareless ? _careless : diary.HasLostLast || level.SelectedBooster != BoosterType.None ? _careful : _casual;

    private void PlayMiniGame()
    {
        if (desk.Find(null, "NextTap") is { } car)
            desk.Tap(car);
        else if (desk.Find(null, "SwipeStart", "DragStart") is { } from && desk.Find(null, "SwipeEnd", "DragEnd") is { } to)
            desk.Drag(from, to);
        desk.Wait();
    }
}
