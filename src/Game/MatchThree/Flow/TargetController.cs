using System.Collections.Generic;
using Engine;

namespace MatchThree;

/// <summary>Counts what is collected against the goals, and says when the last one is met.</summary>
public sealed class TargetController : Component
{
    public List<TargetItem> Items { get; } = [];

    public bool Finished => Items.TrueForAll(static goal => goal.UICurrent == 0);

    public bool IsNeeded(ItemType type) => Find(type) is { Current: > 0 };

    protected override void OnCreated()
    {
        MainGameEventID.LevelLoaded.AddEventListener<LevelData>(OnLevelLoaded);
        MainGameEventID.ResetGame.AddEventListener<LevelData>(OnLevelLoaded);
        MainGameEventID.ItemMatch.AddEventListener<Item>(OnItemMatch);
        MainGameEventID.TopItemMatch.AddEventListener<Item>(OnItemMatch);
        MainGameEventID.ItemDestroy.AddEventListener<Item>(OnItemMatch);
        MainGameEventID.StartCollectTarget.AddEventListener<ItemType>(OnStartCollectTarget);
        MainGameEventID.EndCollectTarget.AddEventListener<ItemType>(OnEndCollectTarget);
    }

    private TargetItem? Find(ItemType type)
    {
        foreach (var goal in Items)
        {
            if (goal.Type == type)
                return goal;
        }
        return null;
    }

    private void OnLevelLoaded(LevelData level)
    {
        Items.ForEach(static goal => goal.gameObject.Destroy());
        Items.Clear();
        var count = level.TargetMove.Targets.Count;
        var spacing = count <= 3 ? 120f : 360f / count;
        level.BrowseTargets((type, number) =>
        {
            var place = gameObject.RectChild($"{type}").Sized(110, 110)
                .Anchored(Anchor.Center, (Items.Count - (count - 1) / 2f) * spacing, 4);
            Items.Add(place.Scaled(spacing / 120).AddComponent<TargetItem>());
            Items[^1].Construct(type, number);
        });
    }

    private void OnItemMatch(Item item)
    {
        OnStartCollectTarget(item.Type);
        OnEndCollectTarget(item.Type);
    }

    private void OnStartCollectTarget(ItemType type)
    {
        if (Find(type) is { Current: > 0 } goal)
            goal.Current--;
    }

    private void OnEndCollectTarget(ItemType type)
    {
        if (Find(type) is not { UICurrent: > 0 } goal)
            return;
        goal.CountDown();
        if (Finished)
            MainGameEventID.LevelCompleted.BroadcastEvent();
    }
}
