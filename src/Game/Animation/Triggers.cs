/*
 * Keeps the ids that Animator gives for a fixed set of names, so that callers pass a ready number
 * instead of text. Each field hands its own name to Animator.GetId through nameof, and the result
 * is stored once when the class is initialised. Renaming a field therefore also changes the text
 * that is looked up, and the name in the animator has to change with it. The fields don't depend
 * on one another, so their order is free.
 */
using Engine;

namespace Nimbril;

/// <summary>The ids of triggers, states and numbers of animators; each stands for its own name.</summary>
public static class Triggers
{
    /// <summary>
    /// Looked up by the text "None" like the rest, so it is an ordinary id and not a fixed 0 or -1
    /// to test against.
    /// </summary>
    public static readonly int None = Animator.GetId(nameof(None));
    public static readonly int Reset = Animator.GetId(nameof(Reset));
    public static readonly int Normal = Animator.GetId(nameof(Normal));
    public static readonly int Deploy = Animator.GetId(nameof(Deploy));
    public static readonly int Appear = Animator.GetId(nameof(Appear));
    public static readonly int Highlight = Animator.GetId(nameof(Highlight));
    public static readonly int Collect = Animator.GetId(nameof(Collect));
    public static readonly int Idle1 = Animator.GetId(nameof(Idle1));
    public static readonly int Idle2 = Animator.GetId(nameof(Idle2));
    public static readonly int Hit1 = Animator.GetId(nameof(Hit1));
    public static readonly int Hit2 = Animator.GetId(nameof(Hit2));
    public static readonly int Hit3 = Animator.GetId(nameof(Hit3));
    public static readonly int Drive = Animator.GetId(nameof(Drive));
    public static readonly int Pushed = Animator.GetId(nameof(Pushed));
    public static readonly int Stop = Animator.GetId(nameof(Stop));
    public static readonly int Stop2 = Animator.GetId(nameof(Stop2));
    public static readonly int Wrong = Animator.GetId(nameof(Wrong));
    public static readonly int Matching = Animator.GetId(nameof(Matching));
    public static readonly int Hint = Animator.GetId(nameof(Hint));
    public static readonly int Ready = Animator.GetId(nameof(Ready));
    public static readonly int Fly = Animator.GetId(nameof(Fly));
    public static readonly int Fly2 = Animator.GetId(nameof(Fly2));
    public static readonly int Land = Animator.GetId(nameof(Land));
    public static readonly int Land2 = Animator.GetId(nameof(Land2));
    public static readonly int Removed = Animator.GetId(nameof(Removed));
    /// <summary>
    /// The whole field name is the text: On, ToggleOn, OnBlink and OnIdle are four separate
    /// lookups, and none stands for a group of the others.
    /// </summary>
    public static readonly int On = Animator.GetId(nameof(On));
    public static readonly int Off = Animator.GetId(nameof(Off));
    public static readonly int ToggleOn = Animator.GetId(nameof(ToggleOn));
    public static readonly int ToggleOff = Animator.GetId(nameof(ToggleOff));
    public static readonly int OnBlink = Animator.GetId(nameof(OnBlink));
    public static readonly int OnIdle = Animator.GetId(nameof(OnIdle));
    public static readonly int OffIdle = Animator.GetId(nameof(OffIdle));
    public static readonly int TouchHint = Animator.GetId(nameof(TouchHint));
    public static readonly int TouchHintLoop = Animator.GetId(nameof(TouchHintLoop));
    public static readonly int TouchHint2 = Animator.GetId(nameof(TouchHint2));
    public static readonly int Direction = Animator.GetId(nameof(Direction));
    public static readonly int Hold = Animator.GetId(nameof(Hold));
    public static readonly int Release = Animator.GetId(nameof(Release));
    public static readonly int Level1 = Animator.GetId(nameof(Level1));
    public static readonly int Level2 = Animator.GetId(nameof(Level2));
    /// <summary>
    /// The underscore belongs to the text, so the animator's name has to be "Level2_2", spelled
    /// just like the field.
    /// </summary>
    public static readonly int Level2_2 = Animator.GetId(nameof(Level2_2));
    public static readonly int Level3 = Animator.GetId(nameof(Level3));
    public static readonly int Activate = Animator.GetId(nameof(Activate));
}
