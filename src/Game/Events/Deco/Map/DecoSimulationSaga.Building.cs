using System;
using System.Linq;
using Engine;
using Nimbril.Actions;
using Tuning = Nimbril.DecoSimulationConfigsAssetBundle;

namespace Nimbril;

/// <content>A build: it is booked first, and then shown step by step.</content>
public sealed partial class DecoSimulationSaga
{
    private const float HurriedSpeed = 5;
    private const float DelayEffect = 2;
    private const float FadeShadow = 100 / 255f;
    private const float FadeShadowDuration = 0.15f;
    private const float ClearShadowDuration = 0.1f;

    private bool _isBuilding;
    private bool _isAtLevelInfo;

    private void OnUpgrade()
    {
        if (_selected is { } element && _popup.IsOpen)
            element.Unselect(UserInput.HoldUntil(this, () => CheckUpgradeElement(element)));
    }

    private void CheckUpgradeElement(Decoration element)
    {
        var points = GamePrefs.DecoSimulationPoints;
        if (!GamePrefs.UpgradeDecoSimulation(element.Index, out _, out var cost))
        {
            _popup.HideFrame(() =>
            {
                ShowLevelInfo();
                // After the level's info, or it would be behind it.
                if (cost > points)
                    PanelHelper.OnShowNoticeFormat(TextID.Text_Deco_Points_Missing, cost - points);
            });
            return;
        }
        GamePrefs.DecoSimulationPlayedTutorial2 = true;
        _isBuilding = true;
        var finish = UserInput.HoldUntil(this, () => OnUpgradeFinished(element));
        UpgradeData.SetActiveSlider(false);
        UseTokenEffect(cost, share => _popup.Points.OnUpdateItemValue(points -= share), () => _popup.HideFrame(() =>
        {
            _popup.Points.OnUpdateItemValue(GamePrefs.DecoSimulationPoints);
            UpgradeData.SetActiveSlider(true);
            FadeAnimations(element, 0, () => GrowUpAnimation(element, finish));
        }));
    }

    private void UseTokenEffect(int total, Callback<int> onUsed, Callback then)
    {
        var flight = Tuning.GetUseTokenCollectParams(total);
        flight?.StartPos = _popup.GetComponent<IPositionCacher>()!.TransformPosition!.Position;
        flight?.EndPos = UpgradeData.IconButtonPosition;
        flight?.StartCallback = onUsed;
        Collector.Collect(flight, then);
    }

    private void GrowUpAnimation(Decoration element, Callback then)
    {
        var oldLevel = element.Level - 1;
        _shadow.FadeTo(FadeShadow, FadeShadowDuration);
        element.ComeToFront(() => element.Grow(() =>
        {
            SoundManager.PlaySound(SoundFactory.DecoBuilt);
            element.Marks.SetActiveEffect(oldLevel, active: true);
            element.IdleAnimation();
            if (element.IsFinished)
                Celebrate();
            element.StayInFront(GoBack);
        }));

        void GoBack()
        {
            _effectCompleted.SetActive(false);
            element.GoBack(() =>
            {
                element.DelayCallFunc(DelayEffect, () => element.Marks.SetActiveEffect(oldLevel, active: false));
                _shadow.FadeTo(0, ClearShadowDuration);
                FadeAnimations(element, 1, then);
            });
        }
    }

    private void Celebrate()
    {
        _effectCompleted.SetActive(true);
        SoundManager.PlaySound(SoundFactory.FireworkStart);
        EffectFactory.Instance?.EffectFirework?.Copy(transform).At(0, 2.6f).Scaled(1.6f);
    }

    private void FadeAnimations(Decoration except, float alpha, Callback then)
    {
        var others = Array.FindAll(_elements, element => element != except);
        var left = others.Length;
        if (left == 0)
            then();
        foreach (var element in others)
        {
            element.FadeAnimation(alpha, () =>
            {
                if (--left == 0)
                    then();
            });
        }
    }

    private void SetSpeed(float speed)
    {
        foreach (var element in _elements)
            element.Speed = speed;
    }

    private void OnUpgradeFinished(Decoration element)
    {
        _isBuilding = false;
        SetSpeed(1);
        if (element.IsFinished || GamePrefs.HasDecoSimulationReward())
            Bars.OnSetHide(showMain: true);
        if (element.IsFinished)
        {
            ResetSelected();
            ShowOffer(ShowProgress);
        }
        else
        {
            Select(element);
            ShowProgress();
        }

        void ShowProgress() => _popup.ShowFrame(() => FlyStagePoint(element, () => ClaimStage(() =>
        {
            if (element.IsFinished)
                Rest();
            else
                Bars.OnShow(Rest, hideMain: true);
        })));
    }

    private void FlyStagePoint(Decoration element, Callback then)
    {
        var done = UserInput.HoldUntil(this, then);
        _popup.StagePoint.SetActive(true);
        Tuning.RewardPointEffectMoveData!.Play(_popup.StagePoint, element.Marks.Center, StageBar.FrontBarPosition, () =>
        {
            _popup.StagePoint.SetActive(false);
            StageBar.UpdateProgress(GamePrefs.DecoSimulationRewardPoints, Tuning.MaxRewardPoints, done);
        });
    }

    /// <summary>One stage for each build; after the last build, all that are left.</summary>
    private void ClaimStage(Callback then)
    {
        if (_elements.All(static element => element.IsFinished))
            DecoEvent.ClaimStages(ShowClaimed, then);
        else if (GamePrefs.HasDecoSimulationReward(out var stage))
            GamePrefs.ClaimeDecoSimulationStageRewards(stage, _ => OnClaimed(stage));
        else
            then();

        void OnClaimed(int stage)
        {
            ShowClaimed(stage);
            then();
        }
    }

    /// <summary>The points are too few, and the next level earns more.</summary>
    private void ShowLevelInfo()
    {
        Bars.OnSetHide(showMain: false);
        PanelHome.SetForceShowLevelInfo();
        PanelHelper.GetInstance<IMainSaga>(parent: null, autoSpawn: false)?.CheckShowLevelInfo(null);
        _isAtLevelInfo = true;
    }

    protected override void OnFrame()
    {
        if (_isBuilding && (Input.Touch is { Phase: TouchPhase.Began } || KeyManager.EnterPressed || KeyManager.BackPressed))
            SetSpeed(HurriedSpeed);
        CheckReturnFromLevelInfo();
    }

    /// <summary>
    /// The level's info doesn't call back once the player has been to the refill of lives, so the map looks for itself when he
    /// has returned.
    /// </summary>
    private void CheckReturnFromLevelInfo()
    {
        if (!_isAtLevelInfo || !_popup.IsAlone)
            return;
        _isAtLevelInfo = false;
        MainGame.LevelType = LevelType.None;
        ShowOffer(() =>
        {
            if (_selected is null)
                Bars.OnSetHide(showMain: true);
            else
                Bars.OnSetShow(hideMain: true);
            _selected?.PlaySelectAnimation();
            _popup.ShowFrame(Rest);
        });
    }
}
