using System.Linq;

namespace Nimbril;

/// <content>
/// Boosters. A special car takes the place of the waiting car, which comes back when the player thinks better of it; it
/// is paid for when it goes in, and a remote value says whether it costs a move too. The change of colour works at once.
/// </content>
public sealed partial class MainGame
{
    private bool _isUseBoosterWithMove;
    private BoosterButton? _selectedButton;
    private BoosterOverlay? _boosterOverlay;

    /// <summary>The booster that waits to go in.</summary>
    public BoosterType SelectedBooster
        => _moveCar.SourceType != MoveCarSourceType.Booster ? BoosterType.None : _moveCar.CarType switch
        {
            CarType.Joker => BoosterType.Joker,
            CarType.Clown => BoosterType.Clown,
            CarType.PoliceCar => BoosterType.PoliceCar,
            _ => BoosterType.None,
        };

    public void OnBoosterClicked(BoosterType type)
    {
        if (!Interactable || IsGuided)
            return;
        ResetPrompts();
        if (SelectedBooster == type)
            CancelBooster();
        else if (type == BoosterType.ChangeCar)
            UseChangeCar();
        else if (GamePrefs.GetBoosterCount(type) < 1)
            GameController.ShowBuyBooster(type);
        else
            SelectBooster(type);
    }

    private void UseChangeCar()
    {
        CancelBooster();
        if (!CanChangeMoveCar())
        {
            PanelHelper.ShowNoticeMessage(TextID.Message_No_Other_Colour);
        }
        else if (GamePrefs.ChangeCars < 1)
        {
            GameController.ShowBuyBooster(BoosterType.ChangeCar);
        }
        else
        {
            SpendBooster(BoosterType.ChangeCar);
            ChangeMoveCar();
        }
    }

    private void SelectBooster(BoosterType type)
    {
        CancelBooster();
        ReplaceMoveCar(new MoveCarData(type.ToCarType(), MoveCarSourceType.Booster));
        OnBoosterSelected(_boosters.GetComponentsInChildren<BoosterButton>(includeInactive: true)
            .First(button => button.Type == type));
    }

    /// <summary>The booster of a lesson can't be put back, and the lesson has an overlay of its own.</summary>
    private void OnBoosterSelected(BoosterButton boosterButton)
    {
        _selectedButton = boosterButton;
        var canCancel = boosterButton != _tutorialBooster;
        boosterButton.OnSelected(canCancel);
        if (!canCancel)
            return;
        (_boosterOverlay ??= BoosterOverlay.Create(_boosters.transform.Parent!)).Show();
        Board.Instance.IgnoresTouchesOverUi = false;
    }

    private void UnselectBooster(bool isDeploy)
    {
        _selectedButton?.OnUnselected(isDeploy);
        _selectedButton = null;
        _boosterOverlay?.Hide();
        Board.Instance.IgnoresTouchesOverUi = true;
    }

    public void CancelBooster()
    {
        if (_selectedButton is not null)
            OnBoosterCancelled();
    }

    private void OnBoosterCancelled()
    {
        UnselectBooster(isDeploy: false);
        _moveCar = _nextMoveCars[0];
        _nextMoveCars.RemoveAt(0);
        MainGameEvent.Broadcast(MainGameEventID.PopMoveCar, _moveCar);
        FillNextMoveCars();
        MoveController.SetCar(_moveCar);
    }

    private void SpendBooster(BoosterType type)
    {
        CountBooster(type);
        switch (type)
        {
            case BoosterType.Joker: GamePrefs.Jokers--; break;
            case BoosterType.Clown: GamePrefs.Clowns--; break;
            case BoosterType.PoliceCar: GamePrefs.PoliceCars--; break;
            case BoosterType.ChangeCar: GamePrefs.ChangeCars--; break;
        }
    }
}
