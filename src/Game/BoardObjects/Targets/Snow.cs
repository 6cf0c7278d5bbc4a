/*
 * Clears snow at once when a car hits it, but only after the match when a match does. OnDamaged
 * puts matched snow in _damagedSnows, which the snows of a game share, and SnowGoal.OnMatched then
 * calls ClearDamagedSnows to work through that list. Both ways end in OnCleared, which counts the
 * goal and starts the flight. The first real snow also registers the list's clearing and the
 * highlight.
 */
using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Lies on the road. A match on it marks it, and it is cleared when the match is over.</summary>
public sealed class Snow : Entity
{
    /// <summary>The part that lies in front of what stands on the snow, which would hide all the rest.</summary>
    internal const string DriftName = "Drift";

    private const float MarkedTime = 0.5f;
    private const float FrameTime = 0.1f;
    private const float AfterFlightTime = 0.5f;

    private static readonly DelayLoopData _clearGaps = new(MainGame.SnowDelayTime, 0.99f, 0.1f);
    private static readonly PerGame<List<Snow>> _damagedSnows = new(() => []);

    public override EntityType Type => EntityType.Snow;

    public override bool Target => true;

    public override int Score => Configs.SnowScore;

    private SpriteRenderer Drift => gameObject.GetChild(DriftName, includeInactive: true)!.GetComponent<SpriteRenderer>()!;

    public void Construct(bool isInfo)
    {
        InfoOnly = isInfo;
        // Tied to the row, one below what GetObjectAbove gives for it; a demonstration is lifted
        // by InfoStart on top of that.
        Drift.SortingOrder = SortingOrders.GetObjectAbove(Row) - 1 + (isInfo ? SortingOrders.InfoStart : 0);
        // Snow in a demonstration must not register anything, and for the rest the first one does
        // it for all.
        if (isInfo || HasStatic(Type))
            return;
        AddStatic(Type, static () => _damagedSnows.Value.Clear());
        _board.SetHighlightTargets(HighlightAll);
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (damageType == DamageType.Matching)
        {
            // Only noted here: the snow keeps its cell, and goal and score wait for OnCleared.
            _damagedSnows.Value.Add(this);
            return MarkedTime;
        }
        return damageType == DamageType.SnowCar || damageType.IsSpecialCar() ? OnCleared(damageType) : -1;
    }

    private float OnCleared(DamageType damageType)
    {
        // Goal, score and cell are settled before the flight, so the board need not wait for it.
        // The drift is switched off and only the rest of the snow flies.
        BroadcastTarget();
        SpawnScore(0, isSmall: true);
        RemoveFromCell();
        Drift.enabled = false;
        return PlayCollect(gameObject, 0, () =>
        {
            // Snow cleared by a police car goes through PlaySingleSound; for other causes the
            // tracker spaces the sounds by CollectDelayStep.
            if (damageType == DamageType.PoliceCar)
                SoundManager.PlaySingleSound(SoundFactory.Snow);
            else
                SoundTracker.PlaySound(SoundFactory.Snow, CollectDelayStep);
        }, moveDown: false, null);
    }

    /// <summary>What matches have marked, one after the other. False when there is nothing, and no call then.</summary>
    public static bool ClearDamagedSnows(Callback done)
    {
        var snows = _damagedSnows.Value;
        if (snows.Count == 0)
            return false;
        var flightTime = 0f;
        MainGame.Instance.PlayAction(Sequence.Create(
            Delay.Create(MainGameConfig.Instance!.SnowClearDelayTime),
            DelayCallFuncLoop.Create(_clearGaps, snows.Count, index => flightTime = snows[index].OnCleared(DamageType.Matching)),
            CallFunc.Create(() =>
            {
                // The list may be emptied only now, since the loop above reads it by index up to a
                // count taken at the start.
                snows.Clear();
                MainGame.Instance.DelayCall(flightTime + AfterFlightTime, done);
            })));
        return true;
    }

    /// <summary>All glitter together.</summary>
    private static void HighlightAll(Callback done)
    {
        // The highlight is skipped, but done still has to be called, or whoever waits for it would
        // not go on.
        if (_board.IsSkipLayout() || EffectFactory.Instance is not { } effects)
        {
            done();
            return;
        }
        SoundManager.PlaySound(SoundFactory.Snow);
        var shown = new List<GameObject>();
        foreach (var snow in _board.GetEntities(EntityType.Snow))
        {
            if (effects.SnowHighlight.Create(_board.transform, snow.Position) is { } highlight)
                shown.Add(highlight);
        }
        var frames = effects.SnowSprites;
        // Shows one frame every 0.1 s on all highlights at once; the delay after the loop lets the
        // last frame be seen before they are destroyed.
        _board.gameObject.PlayAction(Sequence.Create(
            DelayCallFuncLoop.Create(FrameTime, 1, FrameTime, frames.Length, index =>
            {
                foreach (var highlight in shown)
                    highlight.GetComponentInChildren<SpriteRenderer>()?.SetSprite(frames[index]);
            }),
            Delay.Create(FrameTime),
            CallFunc.Create(() =>
            {
                for (var i = shown.Count - 1; i >= 0; i--)
                    shown[i].Destroy();
                done();
            })));
    }
}

public static partial class Configs
{
    public const int SnowScore = 100;
}

internal sealed class SnowGoal : GoalRules
{
    /// <summary>
    /// The cells are not needed, as the hits have already filled the list. True promises that done
    /// will be called later; on false the caller has to go on by itself.
    /// </summary>
    public override bool OnMatched(IReadOnlyList<Cell> cells, Callback done) => Snow.ClearDamagedSnows(done);
}
