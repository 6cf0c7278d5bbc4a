/*
 * Narrows an item to one of its concrete kinds with a type test, giving null rather than throwing
 * for any other kind.
 */
namespace MatchThree;

public abstract partial class Item
{
    public Tnt? ToTnt() => this as Tnt;

    public Box? ToBox() => this as Box;

    public TopItem? ToTopItem() => this as TopItem;

    public Ice? ToIce() => this as Ice;

    public BotItem? ToBotItem() => this as BotItem;

    public RailRoad? ToRailRoad() => this as RailRoad;

    public RailRoadCurve? ToRailRoadCurve() => this as RailRoadCurve;
}
