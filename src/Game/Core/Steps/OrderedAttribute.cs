using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Gives a class its place in a list that nobody has to keep: steps, pages, icons. Lower orders come first.</summary>
public abstract class OrderedAttribute(int order) : Attribute
{
    public int Order { get; } = order;

    /// <summary>Tells lists apart that share an attribute.</summary>
    public virtual object? List => null;

    public static IEnumerable<(Type Type, TAttribute Attribute)> Find<TAttribute>() where TAttribute : OrderedAttribute
        => Game.Current.Types.With<TAttribute>().OrderBy(static found => found.Attribute.Order);

    /// <summary>A new instance of each class, in order.</summary>
    public static IEnumerable<(T Item, TAttribute Attribute)> Create<T, TAttribute>() where TAttribute : OrderedAttribute
        => Find<TAttribute>().Select(static found => ((T)Activator.CreateInstance(found.Type)!, found.Attribute));
}
