using System;

namespace Nimbril;

/// <summary>How a step takes part in keeping the popups of one visit few.</summary>
public enum MenuStepKind
{
    /// <summary>Shows nothing, or only lets things fly. Always runs.</summary>
    Silent,

    /// <summary>Always runs; if it shows a popup, it uses up one of the budget.</summary>
    Must,

    /// <summary>Isn't even asked when the budget is used up.</summary>
    Budgeted,

    /// <summary>Budgeted, and only one of this kind shows in a visit.</summary>
    EventStart,

    /// <summary>Budgeted, and the only such kind that follows <see cref="MenuVisit.KeepBudgetForOffer"/>.</summary>
    Offer,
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
