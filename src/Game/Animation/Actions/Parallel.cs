/*
 * Plays, updates, stops and resets a set of actions together. After each play or update IsOver
 * decides whether the group has finished, by the flag _isOne: with it the first finished part is
 * enough, without it all must be.
 */
using System;
using System.Collections.Generic;

namespace Nimbril.Actions;

/// <summary>
/// Actions side by side, until all are finished, or the first is; then the others are left where they stand.
/// </summary>
public sealed class Parallel : ActionGroup
{
    private readonly bool _isOne;

    private Parallel(ActionX[] actions, bool isOne) : base(actions) => _isOne = isOne;

    /// <summary>That of the longest (or the first to finish); negative when one part is endless.</summary>
    public override float Duration
    {
        get
        {
            // Starts from the first part, since a start of 0 would win every Math.Min.
            var result = _actions.Length == 0 ? 0 : _actions[0].Duration;
            foreach (var action in _actions)
            {
                var duration = action.Duration;
                if (duration < 0)
                    return duration;
                // Parts of 2 and 3 seconds give 2 with _isOne and 3 without.
                result = _isOne ? Math.Min(result, duration) : Math.Max(result, duration);
            }
            return result;
        }
    }

    public static ActionX Create(params ActionX[] actions) => new Parallel(actions, isOne: false);

    public static ActionX CreateOne(params ActionX[] actions) => new Parallel(actions, isOne: true);

    /// <summary>
    /// A single action comes back unwrapped, so the result need not be a Parallel.
    /// </summary>
    public static ActionX Create(List<ActionX> actions, bool isOne)
        => actions.Count == 1 ? actions[0] : new Parallel([.. actions], isOne);

    public static ActionX Create(ActionX action1, ActionX action2, bool isOne) => new Parallel([action1, action2], isOne);

    protected override bool OnPlay()
    {
        // All parts begin before the check, even if the first finishes instantly.
        foreach (var action in _actions)
            action.Play();
        return IsOver();
    }

    protected override bool OnUpdate(float deltaTime)
    {
        foreach (var action in _actions)
            action.Update(deltaTime);
        return IsOver();
    }

    private bool IsOver()
    {
        foreach (var action in _actions)
        {
            // One test for both modes: it looks for a finished part with _isOne, for an unfinished
            // one without, and either settles the answer.
            if (action.Finished == _isOne)
                return _isOne;
        }
        return !_isOne;
    }

    protected override void OnStop(bool forceEnd)
    {
        foreach (var action in _actions)
            action.Stop(forceEnd);
    }

    public override void Reset()
    {
        base.Reset();
        // Backwards, so that where two parts change the same thing, the earlier one has the last
        // word.
        for (var i = _actions.Length - 1; i >= 0; i--)
            _actions[i].Reset();
    }
}
