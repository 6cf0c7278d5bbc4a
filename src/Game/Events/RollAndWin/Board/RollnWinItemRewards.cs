using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

/// <summary>The prizes that stand on the cells of a board. They are addressed by their index in the list that was given.</summary>
public interface IInitItemRewards
{
    /// <summary>Puts each on its cell and hands it to the callback. None is seen before it is dropped.</summary>
    void InitItems(List<RollAndWinItem> items, Callback<GameObject, int> callback);

    /// <summary>One after the other.</summary>
    void DropItems(Callback? complete);

    void DropItem(int index);

    /// <summary>One after the other.</summary>
    void HideItemRewards(Callback? complete);

    void HideItem(int index);
}

/// <summary>Its cells are the <see cref="ILevelPositions"/> of its object.</summary>
public sealed class RollnWinItemRewards : Component, IInitItemRewards
{
    private const float DropInterval = 0.1f;
    private const float HideInterval = 0.15f;
    private const float ShrinkDuration = 0.1f;
    private const float AfterLast = 0.1f;

    private readonly List<RollnWinItemReward> _items = [];

    public void InitItems(List<RollAndWinItem> items, Callback<GameObject, int> callback)
    {
        var cells = GetComponent<ILevelPositions>()!.Positions;
        while (_items.Count < items.Count)
            _items.Add(UIFactory.ItemRewardRollnWin!.Copy(transform).GetComponent<RollnWinItemReward>()!);
        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].SetActive(i < items.Count);
            if (i >= items.Count)
                continue;
            _items[i].PutOn(cells[items[i].CellId % cells.Count]);
            callback(_items[i].gameObject, i);
        }
    }

    public void DropItems(Callback? complete) => Walk(0, DropInterval, DropItem, complete);

    public void HideItemRewards(Callback? complete) => Walk(0, HideInterval, HideItem, complete);

    public void DropItem(int index) => _items.ForceGet(index)?.GetComponent<IDropItem>()!.DropItem();

    public void HideItem(int index)
    {
        if (_items.ForceGet(index) is not { activeSelf: true } item)
            return;
        SoundManager.PlaySound(SoundFactory.Smog_);
        item.ScaleTo(0, ShrinkDuration, () => item.gameObject.Hidden().Scaled(1));
    }

    private void Walk(int from, float interval, Callback<int> act, Callback? complete)
    {
        var index = _items.FindIndex(from, static item => item.activeSelf);
        if (index < 0)
        {
            this.DelayCallFunc(AfterLast, () => complete?.Invoke());
            return;
        }
        this.DelayCallFunc(interval, () =>
        {
            act(index);
            Walk(index + 1, interval, act, complete);
        });
    }
}

public interface IRollnWinItemReward : IPool;

/// <summary>The icon and the amount of one prize.</summary>
public sealed class RollnWinItemReward : ObjectHasIconText, IRollnWinItemReward, IExhibit
{
    private const float IconWidth = 0.7f;

    private GameObject _look = null!;

    public Type PoolType => typeof(IRollnWinItemReward);

    public void Build()
    {
        var look = _look = gameObject.Child("Look");
        Icon = look.Child("Icon").At(0, 0.13f).Drawn(null, (int)BoardOrder.Item);
        Text = look.Child("Amount").At(0, -0.22f).Lettered(25, ColorType.Non, (int)BoardOrder.ItemText);
        gameObject.With<DropItemOnMap>(drop => (drop.DropTarget, drop.DeltaDropY) = (look.transform, 1.2f));
    }

    public void Exhibit() => SetIconText(ItemReward.GetIcon(ItemType.Coin, 50), "50");

    /// <summary>The drawings differ in size.</summary>
    public override void SetIcon(Sprite? sprite)
    {
        base.SetIcon(sprite);
        Icon!.Scaled(IconWidth / (sprite?.Size.X ?? 1));
    }

    public override void SetText(string text) => Text!.GetComponent<WorldText>()!.Text = text;

    internal void PutOn(Vector3 cell)
    {
        transform.LocalPosition = cell;
        _look.Scaled(0);
    }
}

[PoolTemplate(typeof(IRollnWinItemReward), Path, IsMultiple = true)]
internal sealed class RollnWinItemRewardTemplate : Template
{
    public const string Path = "Map/Prize";

    public override void Build(GameObject root) => root.AddComponent<RollnWinItemReward>().Build();
}

public sealed partial class UIFactory
{
    public static GameObject? ItemRewardRollnWin => Resources.Load<GameObject>(RollnWinItemRewardTemplate.Path);
}
