using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <content>
/// For a player who waits: first the deployers remind of themselves, then a hand shows a good place. Now and then a car
/// stirs.
/// </content>
public sealed partial class MainGame
{
    private const float MinCarIdleTime = 3;
    private const float MaxCarIdleTime = 7;

    private readonly HashSet<Type> _openPopups = [];
    private float _arrowTime = -1;
    private float _hintTime = -1;
    private float _carTime = -1;

    /// <summary>How long they wait; by the player's highest level unless it is set.</summary>
    public HintConfig? HintConfig { get; set; }

    private void InitIdle()
    {
        HintConfig ??= MainGameConfig.Instance!.GetHintConfig(GamePrefs.MaxLevel);
        (_arrowTime, _hintTime) = (-1, -1);
        _carTime = GetCarIdleTime();
        if (HintConfig is not { } config)
            return;
        if (config.ArrowDelayTime >= 0)
            _arrowTime = config.ArrowDelayTime;
        if (config.HintDelayTime >= 0)
            _hintTime = config.HintDelayTime + (config.ArrowDelayTime >= 0 ? config.ArrowDelayTime : 0);
    }

    private void StopPrompts()
    {
        (_arrowTime, _hintTime, _carTime) = (-1, -1, -1);
        Board.Instance.StopIdle();
        StopHint();
    }

    /// <summary>The player does something: the wait begins anew.</summary>
    private void ResetPrompts()
    {
        StopPrompts();
        if (Interactable)
            InitIdle();
    }

    /// <summary>The hand is drawn above popups, where it would seem to point at their buttons.</summary>
    private void OnAnyPopupOpen(Type popupType)
    {
        _openPopups.Add(popupType);
        if (Interactable && Tutorial is null)
            ResetPrompts();
    }

    private void OnAnyPopupClose(Type popupType) => _openPopups.Remove(popupType);

    private void UpdatePrompts()
    {
        if (!Interactable || Tutorial is not null || _openPopups.Count > 0)
            return;
        if (IsDue(ref _carTime, GetCarIdleTime()) && Board.Instance.Cars is { Count: > 0 } cars)
            cars[Chance.Effects.Range(0, cars.Count)].PlayIdle();
        if (IsHinting || HintConfig is not { } config)
            return;
        if (IsDue(ref _arrowTime, config.ArrowDelayTime))
            Board.Instance.PlayIdle(null);
        if (IsDue(ref _hintTime, config.ArrowDelayTime >= 0 ? config.ArrowDelayTime : config.HintDelayTime)
            && !Hint(null, repeatCount: 1, isForceFlip: false))
            _hintTime = -1;
    }

    private static float GetCarIdleTime() => Chance.Effects.Range(MinCarIdleTime, MaxCarIdleTime);

    /// <summary>Negative for never.</summary>
    private static bool IsDue(ref float time, float repeat)
    {
        if (time < 0)
            return false;
        time -= Clock.DeltaTime;
        if (time >= 0)
            return false;
        time = repeat;
        return true;
    }
}
