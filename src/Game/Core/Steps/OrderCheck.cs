/*
 * Groups the classes that carry an OrderedAttribute by attribute type, List and Order, and logs an
 * error naming the classes of each group that has more than one.
 */
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Names classes that claim the same place in a list.</summary>
internal sealed class OrderCheck : ICheck
{
    public void Run()
    {
        var places = OrderedAttribute.Find<OrderedAttribute>().GroupBy(
            static found => (Kind: found.Attribute.GetType(), found.Attribute.List, found.Attribute.Order),
            static found => found.Type.Name);
        foreach (var place in places.Where(static place => place.Count() > 1))
            Log.Error($"{string.Join(" and ", place)} have the same order, {place.Key.Order}.");
    }
}
