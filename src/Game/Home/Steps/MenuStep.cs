using System;

namespace Nimbril;

/// <summary>How a step takes part in leaving the player in peace; see <see cref="Interruption"/>.</summary>
public enum MenuStepKind
{
    /// <summary>Shows nothing, or only lets things fly. Always runs.</summary>
    Silent,

    /// <summary>
    /// Runs in each visit, unless the player has gone on to another page: what he expects, or what can't wait. If it shows a popup,
    /// only others of this kind may follow, and what has waited long.
    /// </summary>
    Must,

    /// <summary>Isn't even asked when something has come up, unless it has waited for many visits. The rarest comes first.</summary>
    Budgeted,

    /// <summary>Budgeted, and never after a loss.</summary>
    EventStart,
}

[AttributeUsage(AttributeTargets.Class)]
public sealed class MenuStepAttribute(int order, MenuStepKind kind = MenuStepKind.Silent) : OrderedAttribute(order)
{
    public MenuStepKind Kind { get; } = kind;
}

/// <summary>
/// Something that happens when the player comes to the home screen. It is found by its <see cref="MenuStepAttribute"/>.
/// What is passed over or cut off by leaving is asked again at the next visit.
/// </summary>
public abstract class MenuStep : ChainStep
{
    protected static MenuVisit Visit => MainMenu.Instance!.Visit;
}
