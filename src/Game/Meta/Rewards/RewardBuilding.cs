using System;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

/// <summary>Short calls that make the views of rewards and the places to which they fly.</summary>
public static class RewardBuilding
{
    /// <summary>Of the amounts: small icons need numbers that can be read, too.</summary>
    private const float SmallestSize = 30;

    /// <summary>Makes the object a square view of one item: the icon, and the amount across its foot.</summary>
    public static ItemReward RewardItem(this GameObject item, float size)
    {
        var view = item.Sized(size, size).AddComponent<ItemReward>();
        var icon = item.RectChild("Icon").Image("icons/icon-gift").Sized(size * 0.82f, size * 0.82f).Anchored(Anchor.Top);
        view.Icon = icon.GetComponent<Image>()!;
        (view.Icon.PreservesAspect, view.Icon.RaycastTarget) = (true, false);
        view.TextCenterIcon = icon.RectChild("Center").Stretched(bottom: size * 0.08f).Number(size * 0.32f, ColorType.Red).Hidden();
        var amountSize = Math.Max(SmallestSize, size * 0.28f);
        view.TextAmount = item.RectChild("Amount").Sized(size, amountSize * 1.4f)
            .Anchored(Anchor.Bottom, 0, size * 0.18f - amountSize * 0.7f).Number(amountSize, ColorType.Non);
        return view;
    }

    /// <summary>Makes the object a row of such views, or several rows if they are many.</summary>
    public static RewardList RewardRow(this GameObject row, float itemSize, float spacing = 8)
    {
        var list = row.FittingGrid(itemSize, itemSize, spacing).AddComponent<RewardList>();
        list.PoolItem = row.RectChild("Item", item => item.RewardItem(itemSize)).Hidden();
        return list;
    }

    /// <summary>Rewards of these kinds fly to the object, which swells while they land.</summary>
    public static GameObject Collects(this GameObject target, params ItemType[] itemTypes)
    {
        foreach (var itemType in itemTypes)
            target.With<CollectItemRewards>(collector => (collector.ItemType, collector.TargetScale) = (itemType, target.transform));
        return target;
    }

    /// <summary>A claim button shrinks away, then the mark of a claimed reward grows.</summary>
    internal static void GiveWayTo(this GameObject button, GameObject mark, Callback? callback)
    {
        const float Duration = 0.2f;
        var isSeen = button.ActiveInHierarchy;
        mark.Scaled(isSeen ? 0 : 1).SetActive(true);
        if (!isSeen)
        {
            button.SetActive(false);
            callback?.Invoke();
            return;
        }
        button.ScaleTo(0, Duration, () =>
        {
            button.SetActive(false);
            mark.ScaleTo(1, Duration, callback);
        });
    }

    /// <summary>A short text in one line that code fills in and colours.</summary>
    internal static GameObject Number(this GameObject place, float size, ColorType ground)
    {
        place.Text("", size, UIFactory.GetTextMeshMaterial(ground)).With<TextComponent>().With<SetupText>()
            .With<SetTextMeshMaterial>().With<SetTextMeshColor>();
        place.GetComponent<UiText>()!.Wraps = false;
        return place;
    }
}
