using System;

namespace Nimbril;

public enum LevelMoment
{
    /// <summary>The board is laid out; the goal card follows.</summary>
    Start,

    /// <summary>The win is kept and the score is final; the win popup follows.</summary>
    Won,

    /// <summary>The win popup has closed; the level is left next.</summary>
    WinClosed,

    /// <summary>The loss is kept; the popups that ask for another try follow.</summary>
    Lost,

    /// <summary>The player wants the level again, after a loss or from the settings; it is loaded next.</summary>
    Retry,

    /// <summary>The player has confirmed that he leaves in the middle of the level.</summary>
    Quit,
}

/// <summary>A class may stand at several moments.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class LevelStepAttribute(LevelMoment moment, int order) : OrderedAttribute(order)
{
    public LevelMoment Moment { get; } = moment;

    public override object List => Moment;
}

/// <summary>
/// Something that is shown around a level of any kind. It is found by its <see cref="LevelStepAttribute"/>.
/// </summary>
public abstract class LevelStep : ChainStep
{
    protected static MainGame MainGame => MainGame.Instance;

    protected internal LevelMoment Moment { get; internal set; }
}
