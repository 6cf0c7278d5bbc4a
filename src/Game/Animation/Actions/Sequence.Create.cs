/*
 * Builds sequences in the smallest form that will do, which is why the factories return ActionX.
 * None gives an empty action, one comes back as it is, two become a Sequence2, and only three or
 * more make a Sequence. The private constructor thus gets no empty array from here, which matters
 * because OnPlay starts with the first element unasked.
 */
using System;
using System.Collections.Generic;

namespace Nimbril.Actions;

public sealed partial class Sequence
{
    public static ActionX Create(params ActionX[] actions) => actions.Length switch
    {
        0 => new ActionX(),
        1 => actions[0],
        2 => Sequence2.Create(actions[0], actions[1]),
        _ => new Sequence(actions),
    };

    /// <summary>
    /// Works on a copy, so the list can be changed or reused afterwards.
    /// </summary>
    public static ActionX Create(List<ActionX> actions) => Create(actions.ToArray());

    /// <summary>Leaves out what is missing; null when nothing is left.</summary>
    public static ActionX? SafeCreate(params ActionX?[] actions)
    {
        // Filtering comes first, so the count picks the form: two actions with a null between them
        // become a Sequence2.
        var present = Array.FindAll(actions, action => action is not null);
        return present.Length == 0 ? null : Create(present!);
    }

    public static ActionX Create(ActionX action1, ActionX action2) => Sequence2.Create(action1, action2);

    public static ActionX Create(float delay, ActionX action) => Sequence2.Create(delay, action);

    /// <summary>
    /// A null callback is kept as an empty call; the result is then a plain wait.
    /// </summary>
    public static ActionX Create(float delay, Callback? callback) => Sequence2.Create(delay, CallFunc.Create(callback));

    /// <summary>
    /// The value is caught now and passed on after the delay.
    /// </summary>
    public static ActionX Create<T>(float delay, Callback<T>? callback, T value) => Create(delay, () => callback?.Invoke(value));

    /// <summary>
    /// Without a callback the very same action is returned, with nothing around it.
    /// </summary>
    public static ActionX Create(ActionX action, Callback? callback)
        => callback is null ? action : Sequence2.Create(action, CallFunc.Create(callback));

    public static ActionX Create(ActionX action1, ActionX action2, Callback? callback)
        => callback is null ? Create(action1, action2) : Create(action1, action2, CallFunc.Create(callback));

    public static ActionX Create(ActionX action1, ActionX action2, ActionX action3, Callback? callback)
        => callback is null ? Create(action1, action2, action3) : Create(action1, action2, action3, CallFunc.Create(callback));

    public static ActionX Create(ActionX action1, ActionX action2, ActionX action3, ActionX action4, Callback? callback)
        => callback is null
            ? Create(action1, action2, action3, action4)
            : Create(action1, action2, action3, action4, CallFunc.Create(callback));
}
