using System;
using System.Globalization;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Shows how many of a booster the player has, and sways while it waits to go in.</summary>
public sealed class BoosterButton : Component
{
    private PingPongZoom? _swing;
    private int _count;

    public BoosterType Type { get; set; }

    /// <summary>None for the change of colour.</summary>
    public SpecialCarType SpecialCarType => Type.ToCarType().ToSpecialCarType();

    public UiText CountText { get; set; } = null!;

    public GameObject Badge { get; set; } = null!;

    /// <summary>In place of the count when there is none.</summary>
    public GameObject Plus { get; set; } = null!;

    /// <summary>Covers the count while another tap would put the booster back.</summary>
    public GameObject CancelMark { get; set; } = null!;

    /// <summary>In place of the whole button until the booster opens. Before the first one opens there is neither.</summary>
    public GameObject Locked { get; set; } = null!;

    /// <summary>In the world.</summary>
    public Vector3 Center => gameObject.Rect!.ToWorld(new Vector3(gameObject.Rect.Rect.Center, 0)) with { Z = 0 };

    internal static bool IsAnyOpen
        => IsOpen(BoosterType.Joker) || IsOpen(BoosterType.Clown) || IsOpen(BoosterType.PoliceCar) || IsOpen(BoosterType.ChangeCar);

    /// <summary>Nothing announces the change of colour: it opens with its level.</summary>
    private static bool IsOpen(BoosterType type)
        => GamePrefs.IsBoosterUnlocked(type) || (type == BoosterType.ChangeCar && LevelUnlockFunctionScriptableObject.IsChangeCarUnlocked);

    /// <summary>The change of colour opens with its level, the others once theirs is won.</summary>
    public static void ShowOpeningLevel(BoosterType type) => PanelHelper.ShowUnlockAtLevel(
        LevelUnlockFunctionScriptableObject.GetLevelUnlockBooster(type) + (type == BoosterType.ChangeCar ? 0 : 1));

    /// <summary>Whether the count shows.</summary>
    public void SetShowContainer(bool isShown)
    {
        Badge.SetActive(isShown && _count > 0);
        Plus.SetActive(isShown && _count <= 0);
    }

    protected override void OnStarted()
    {
        Messenger.AddListener<int>(Type switch
        {
            BoosterType.Joker => EventID.JokersChanged,
            BoosterType.Clown => EventID.ClownsChanged,
            BoosterType.PoliceCar => EventID.PoliceCarsChanged,
            _ => EventID.ChangeCarsChanged,
        }, Show);
        Messenger.AddListener<UnlockFunctionType, Vector3>(EventID.UnlockFunction, (_, _) => Show(GamePrefs.GetBoosterCount(Type)));
        Messenger.AddListener<ItemType, int>(EventID.ItemChanged, OnItemChanged);
        Show(GamePrefs.GetBoosterCount(Type));
    }

    private void OnItemChanged(ItemType itemType, int amount)
    {
        if (itemType == Type.ToItemType())
            Show(Math.Min(_count + amount, GamePrefs.GetBoosterCount(Type)));
    }

    private void Show(int count)
    {
        _count = count;
        var isOpen = IsOpen(Type);
        gameObject.SetActive(isOpen);
        Locked.SetActive(!isOpen && IsAnyOpen);
        CountText.Text = count.ToString(CultureInfo.InvariantCulture);
        SetShowContainer(true);
    }

    public void OnSelected(bool canCancel)
    {
        _swing = gameObject.AddComponent<PingPongZoom>();
        _swing.Construct(1, 0.9f, 1.1f, 0.9f, duration: 0.3f);
        // Both would set its size.
        GetComponent<ScaleButton>()!.enabled = false;
        CancelMark.SetActive(canCancel);
    }

    /// <param name="isDeploy">It goes in, which has a sound of its own.</param>
    public void OnUnselected(bool isDeploy)
    {
        _swing.OrNull()?.Destroy();
        _swing = null;
        transform.LocalScale = Vector3.One;
        GetComponent<ScaleButton>()!.enabled = true;
        CancelMark.SetActive(false);
        if (!isDeploy)
            SoundManager.PlaySound(SoundFactory.ClickCloseButton);
    }

    public void SetSortingOrderAboveOverlay() => gameObject.OverrideUISortingOrder(SortingOrders.UIAboveTutorialOverlay);

    public void ResetSortingOrder() => GetComponent<Canvas>()?.Destroy();
}
