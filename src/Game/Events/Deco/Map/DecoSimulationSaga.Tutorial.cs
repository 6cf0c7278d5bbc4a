using System.Numerics;
using Engine;
using Tuning = Nimbril.DecoSimulationConfigsAssetBundle;

namespace Nimbril;

/// <content>The first visit of an edition: the ground is cleared for a gift, and the first object built from that.</content>
public sealed partial class DecoSimulationSaga
{
    private const float PointerSize = 2;
    private const float TextAbove = 1.7f;

    private DecoWeeds? _clearGroundAnimation;
    private bool _isTutorialFirstBuild;

    private void CoverGround()
    {
        _clearGroundAnimation ??= DecoSimulationAssetBundle.ClearGroundAnimation!.Copy(transform).GetComponent<DecoWeeds>();
        _clearGroundAnimation?.Cover();
    }

    private static void ShowMessage(string? text, Callback then)
        => PanelHelper.GetInstance<IPopupStartDecoSimulation>()!.OnShow(text, then);

    private void CheckPlayTutorialClearGround()
    {
        if (GamePrefs.DecoSimulationPlayedTutorial)
            CheckPlayTutorialFirstBuild();
        else
            _popup.HideFrame(ShowTutorialClearGround);
    }

    private void ShowTutorialClearGround()
    {
        _buttonClearGround.SetActive(true);
        ShowPopupTutorial(_buttonClearGround, Tuning.TextClearGround, ClearGround);
    }

    public void ClearGround()
    {
        _buttonClearGround.SetActive(false);
        if (_clearGroundAnimation is null)
            OnCleared();
        else
            _clearGroundAnimation.Clear(UserInput.HoldUntil(this, OnCleared));

        void OnCleared() => ShowMessage(Tuning.TextStartRewardMessage, () => _popup.ShowFrame(ClaimFirstReward));
    }

    private void ClaimFirstReward()
    {
        GamePrefs.DecoSimulationPlayedTutorial = true;
        GamePrefs.ClaimeDecoSimulationTutorialRewards(() => _popup.HideFrame(() =>
        {
            _elements[0].ShowPrice(true);
            FadeAnimations(_elements[0], 1, UserInput.HoldUntil(this, CheckPlayTutorialFirstBuild));
        }));
    }

    private void CheckPlayTutorialFirstBuild()
    {
        var element = _elements.ForceGet(DecoPlot.TutorialIndex)!;
        if (GamePrefs.DecoSimulationPlayedTutorial2 || element.IsFinished)
            _popup.ShowFrame(Rest);
        else
            _popup.HideFrame(() => ShowTutorialFirstBuild(element));
    }

    private void ShowTutorialFirstBuild(Decoration element)
    {
        _isTutorialFirstBuild = true;
        ShowPopupTutorial(element.Marks.CostObject, Tuning.TextFirstBuild, () =>
        {
            Bars.OnSetShow(hideMain: true);
            Select(element);
            _popup.ShowFrame(ShowButtonBuildTutorial);
        });
    }

    private void ShowButtonBuildTutorial()
        => WaitAt(Spotlight.Show(UpgradeData.ButtonObject, OnUpgrade, LeaveLesson));

    private void FinishTutorialFirstBuild()
    {
        _isTutorialFirstBuild = false;
        _popup.HideFrame(() => PopupDecoSimulation.ShowHowToPlay(() =>
        {
            if (Interruption.HasRoom)
                ShowOffer(GoOn);
            else
                GoOn();
        }));

        void GoOn() => _popup.ShowFrame(Rest);
    }

    private void ShowPopupTutorial(GameObject target, string? text, Callback onTap)
    {
        var place = target.transform.Position with { Z = 0 };
        TutorialHelper.ShowPopup(new(text ?? "", new Vector3(0, place.Y + TextAbove, 0), Alignment.BottomCenter)
        {
            ShowDoneCallback = () => WaitAt(Spotlight.Show(target, new Vector2(PointerSize), onTap, LeaveLesson)),
        }).SetSortingOrder(Spotlight.Order + 1);
    }

    private static void WaitAt(Pellwright.IBlockButton spotlight)
    {
        spotlight.OnBlockOthers();
        Log.Info("Fair lesson waits");
    }

    /// <summary>Under the weeds there is nothing to do, so the player comes home.</summary>
    private void LeaveLesson()
    {
        _buttonClearGround.SetActive(false);
        if (!GamePrefs.DecoSimulationPlayedTutorial)
        {
            _popup.ShowFrame(() => _popup.ClosePopup());
            return;
        }
        (GamePrefs.DecoSimulationPlayedTutorial2, _isTutorialFirstBuild) = (true, false);
        ResetSelected();
        Bars.OnSetHide(showMain: true);
        _popup.ShowFrame(Rest);
    }
}
