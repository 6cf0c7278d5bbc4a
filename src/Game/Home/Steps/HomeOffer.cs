using System;

namespace Nimbril;

[AttributeUsage(AttributeTargets.Class)]
public sealed class HomeOfferAttribute(int order) : OrderedAttribute(order)
{
    /// <summary>It comes after all others, and takes turns with those that are marked alike.</summary>
    public bool InTurn { get; set; }
}

/// <summary>
/// An offer that may come up by itself on the home screen. It is found by its <see cref="HomeOfferAttribute"/>; of those
/// that are due only the first is shown.
/// </summary>
public abstract class HomeOffer : ChainStep;
