/*
 * Builds the template of one item type: picture, optional sign and smoke, clips, and the Item
 * component that gives it its behaviour. Build works from the inside out and calls Construct last,
 * since that looks for what was added before. GetClips and GetClass rely on the order of the
 * values in ItemType.
 */
using System;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>An item is an object with a "body", which its clips move, and in that its picture.</summary>
internal static class ItemTemplates
{
    public static void Build(GameObject root, ItemType type)
    {
        var picture = root.Child("body").Child("picture").AddComponent<SpriteRenderer>();
        picture.Sprite = type switch
        {
            ItemType.RailRoad => Config.GetSprite("rail"),
            ItemType.RailRoadCurve => Config.GetSprite("rail-curve"),
            ItemType.PlaceHolder => Config.GetSprite("selected"),
            _ => Config.GetTargetSprite(type),
        };

        // With a sign, the group takes the item's order and the sign's 1 counts only inside it.
        // Without the group, a picture at the resting order 2 would cover its own sign.
        if (Config.GetSignSprite(type) is { } emblem)
        {
            root.With<SortingGroup>();
            picture.gameObject.Child("sign").Scaled(Config.SignScale).With<SpriteRenderer>(sign =>
                (sign.Sprite, sign.SortingOrder, sign.IsMasked) = (emblem, 1, true));
        }
        // Train moves the picture's first child to the front of the engine, so "smoke" must stay
        // first; the chimney keeps its own offset below it.
        if (type == ItemType.Train)
            picture.gameObject.Child("smoke").Child("chimney").At(0, 0.45f).Chimney(2.5f, 0.7f, EffectPaints.Smoke);
        if (!type.IsBotItem())
            root.With<Animator>(animator => animator.Clips.AddRange(GetClips(type)));
        ((Item)root.AddComponent(GetClass(type))).Construct(type, picture);
    }

    /// <summary>
    /// The first arm that fits wins; the one for the colours adds the fade that belongs to the
    /// type.
    /// </summary>
    private static Clip[] GetClips(ItemType type) => type switch
    {
        ItemType.Tnt or ItemType.Rocket => [.. Clips.Pulsing, .. Clips.Common, Clips.Bursting],
        ItemType.LightBall => [.. Clips.Turning, .. Clips.Common, Clips.Shining],
        ItemType.Propeller => [.. Clips.Turning, .. Clips.Common, Clips.Whirling],
        <= ItemType.Purple => [.. Clips.Still, .. Clips.Common, Clips.Fading(MatchableItem.GetFade(type))],
        _ => [.. Clips.Still, .. Clips.Common],
    };

    /// <summary>
    /// A type without an arm becomes a MatchableItem, so a new kind with other behaviour needs its
    /// own. Each class must derive from Item, or the cast in Build fails.
    /// </summary>
    private static Type GetClass(ItemType type) => type switch
    {
        >= ItemType.WoodenBox and <= ItemType.BoxPurple => typeof(Box),
        ItemType.Barrier => typeof(BarrierParent),
        ItemType.BarrierChild => typeof(BarrierChild),
        ItemType.Train => typeof(Train),
        ItemType.TrainChild => typeof(TrainChild),
        ItemType.Ice => typeof(Ice),
        ItemType.RailRoad => typeof(RailRoad),
        ItemType.RailRoadCurve => typeof(RailRoadCurve),
        ItemType.Tnt => typeof(Tnt),
        ItemType.Rocket => typeof(Rocket),
        ItemType.LightBall => typeof(LightBall),
        ItemType.Propeller => typeof(Propeller),
        _ => typeof(MatchableItem),
    };
}
