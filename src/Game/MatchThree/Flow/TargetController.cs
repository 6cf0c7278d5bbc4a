using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>Counts what is collected against the goals, and says when the last one is met.</summary>
public sealed class TargetController : Component
{
    /// <summary>In a wide window the goals stand one below the other. More than four move closer together.</summary>
    private const float WideSpacing = 114;

    private GameObject? _panel;

    public List<TargetItemController> TargetItemControllers { get; } = [];

    public bool Finished => TargetItemControllers.TrueForAll(static goal => goal.UICurrent == 0);

    public bool IsNeeded(ItemType type) => Find(type) is { Current: > 0 };

    protected override void OnCreated()
    {
        MainGameEventID.LevelLoaded.AddEventListener<LevelData>(OnLevelLoaded);
        MainGameEventID.ResetGame.AddEventListener<LevelData>(_ => TargetItemControllers.ForEach(static goal => goal.Reset()));
        MainGameEventID.ItemMatch.AddEventListener<Item>(OnItemMatch);
        MainGameEventID.TopItemMatch.AddEventListener<Item>(OnItemMatch);
        MainGameEventID.ItemDestroy.AddEventListener<Item>(OnItemMatch);
        MainGameEventID.StartCollectTarget.AddEventListener<ItemType>(OnStartCollectTarget);
        MainGameEventID.EndCollectTarget.AddEventListener<ItemType>(OnEndCollectTarget);
    }

    /// <summary>In the world. False when no goal is of that kind.</summary>
    public bool GetTargetPosition(ItemType type, out Vector3 position)
    {
        var goal = Find(type);
        position = goal?.TargetPosition ?? default;
        return goal is not null;
    }

    /// <summary>Crosses out the goals that weren't met.</summary>
    public void ShowMissed()
        => TargetItemControllers.FindAll(static goal => goal.UICurrent > 0).ForEach(static goal => goal.Displayitem.SetFinished(false));

    internal void OnTargetFinished()
    {
        if (Finished)
            MainGameEventID.LevelCompleted.BroadcastEvent();
    }

    private TargetItemController? Find(ItemType type)
    {
        foreach (var goal in TargetItemControllers)
        {
            if (goal.ItemType == type)
                return goal;
        }
        return null;
    }

    private void OnLevelLoaded(LevelData level)
    {
        TargetItemControllers.Clear();
        _panel.OrNull()?.Destroy();
        var count = level.TargetMove.Targets.Count;
        var (spacing, wideSpacing) = (360f / Math.Max(count, 3), 4 * WideSpacing / Math.Max(count, 4));
        var height = count * wideSpacing + 38;
        _panel = gameObject.RectChild("Panel").Image("ui/panel").Placed(
            static panel => panel.Sized(414, 148).Anchored(Anchor.Top, 0, -10),
            panel => panel.Sized(170, height).Anchored(Anchor.Center, 0, 50 - height / 2));
        level.BrowseTargets((type, number) =>
        {
            var index = TargetItemControllers.Count - (count - 1) / 2f;
            var place = _panel.RectChild($"{type}").Sized(110, 110).Placed(
                place => place.Anchored(Anchor.Center, index * spacing, 4).Scaled(spacing / 120),
                place => place.Anchored(Anchor.Center, 0, 4 - index * wideSpacing).Scaled(wideSpacing / WideSpacing));
            TargetItemControllers.Add(new(this, new(type, number), place.AddComponent<TargetItem>()));
        });
    }

    private void OnItemMatch(Item item)
    {
        OnStartCollectTarget(item.Type);
        OnEndCollectTarget(item.Type);
    }

    private void OnStartCollectTarget(ItemType type) => Find(type)?.OnStartCollectTarget();

    private void OnEndCollectTarget(ItemType type) => Find(type)?.OnEndCollectTarget();
}
