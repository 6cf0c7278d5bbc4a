using System;
using Engine;

namespace Nimbril;

/// <summary>The bar of the points towards the next die. It fills while points land on it, and a full one becomes a die.</summary>
public sealed class ExchangeDice : UserCounter
{
    private const float FillDuration = 0.2f;

    private FillBar _imageBar = null!;

    public override ItemType ItemType => ItemType.EventItem;

    protected override EventID ChangedEvent => EventID.EventItemChanged;

    protected override int StoredValue => GamePrefs.RollAndWinPoints;

    private static int Rate => RollAndWinConfig.DiceExchangeRate;

    /// <summary>On a hidden object, so that it wakes only when it has all its parts.</summary>
    internal void Build()
    {
        _imageBar = gameObject.Sized(170, 44).RectChild("Track").Image("ui/bar-track").Sized(170, 44)
            .RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        _imageBar.Amount = 0;
        TextNumber = gameObject.RectChild("Text").Stretched(30, 0, 30, 2).Number(25, ColorType.Non);
        gameObject.RectChild("Point").Sized(64, 64).Anchored(Anchor.Left, -32).BundleImage<LoadTextureRollnWin>("shell").Collects(ItemType);
        gameObject.RectChild("Die").Sized(58, 58).Anchored(Anchor.Right, 28).BundleImage<LoadTextureRollnWin>("dice");
        gameObject.SetActive(true);
    }

    protected override void OnItemChanged(ItemType itemType, int amount)
    {
        base.OnItemChanged(itemType, amount);
        if (itemType == ItemType && CurrentValue >= Rate)
            RollAndWinEvent.ExchangePoints(broadcast: true);
    }

    protected override void Show(int value)
    {
        PanelHelper.SetText(TextNumber, string.Format(Configs.FORMAT_COUNT_CHEST_STAR, value, Rate));
        _imageBar.SlideTo(Math.Min(1, (float)value / Math.Max(Rate, 1)), FillDuration);
    }
}
