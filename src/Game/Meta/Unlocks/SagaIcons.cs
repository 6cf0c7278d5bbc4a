using System;
using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>The icons beside the map. Each call goes to the first one with that popup type, if there is one.</summary>
public interface ISagaIcon : IPool
{
    void SetActiveIcon(Type popupType, bool isActive);

    GameObject? SagaIcon(Type popupType);

    /// <summary>Lets the icon load its picture again.</summary>
    void SetSagaIcon(Type popupType);
}

/// <summary>
/// Every <see cref="HomeIconAttribute"/>, in a column at each side of the map. What has no room at the right stands at the end of
/// the left column, and when that is full, too, a second one begins beside each. They step aside for popups.
/// </summary>
[PoolTemplate(typeof(ISagaIcon), "Home/SagaIcons")]
public sealed class SagaIcons : BasePopup, ISagaIcon
{
    private const float Width = 132;
    private const float Spacing = 18;

    /// <summary>In a full column.</summary>
    private const float MinSpacing = 9;

    private readonly List<BaseIconSaga> _sagaIconObjects = [];
    private readonly List<BaseIconSaga> _atLeft = [];
    private readonly List<BaseIconSaga> _atRight = [];
    private GameObject _left = null!;
    private GameObject _right = null!;

    public override Type PopupType => typeof(ISagaIcon);

    /// <summary>The columns end above the tabs, and at the right of a wide window above the button of the newest level.</summary>
    protected override void Build(GameObject popup)
    {
        var (left, right) = (popup.RectChild("Left").Stretched(), popup.RectChild("Right").Stretched());
        _left = left.RectChild("Column").Placed(
            static column => column.Stretched(0, MenuPage.TopMargin + 12, 0, MenuPage.BottomMargin),
            static column => column.Stretched(10, MenuPage.TopMargin + 18, 0, 150));
        _right = right.RectChild("Column").Placed(
            static column => column.Stretched(0, MenuPage.TopMargin + 12, 0, MenuPage.BottomMargin),
            static column => column.Stretched(0, 12, 10, 146));
        popup.With<SlideAway>(slide => slide.Add(left, -Width, 0).Add(right, Width, 0))
            .With<PopupChangeStateListener>().SetActive(true);
    }

    /// <summary>Not with the template: an icon asks the player's values and listens to its scene.</summary>
    protected override void OnCreated()
    {
        foreach (var (type, attribute) in OrderedAttribute.Find<HomeIconAttribute>())
        {
            var place = gameObject.RectChild(type.Name).Sized(BaseIconSaga.Size, BaseIconSaga.Size).Hidden();
            var icon = (BaseIconSaga)place.AddComponent(type);
            icon.Construct(attribute.Side);
            _sagaIconObjects.Add(icon);
        }
    }

    /// <summary>Icons come and go by themselves.</summary>
    protected override void OnLateFrame()
    {
        _atLeft.Clear();
        _atRight.Clear();
        foreach (var icon in _sagaIconObjects)
        {
            if (icon.gameObject.ActiveSelf)
                (icon.Side == HomeSide.Left ? _atLeft : _atRight).Add(icon);
        }
        // Icons move over while the right column is too full, and fuller than the left one would get.
        var ownLeft = _atLeft.Count;
        while (_atRight.Count - CountRows(_right) > Math.Max(0, _atLeft.Count + 1 - CountRows(_left)))
        {
            _atLeft.Insert(ownLeft, _atRight[^1]);
            _atRight.RemoveAt(_atRight.Count - 1);
        }
        Place(_atLeft, _left, Anchor.TopLeft);
        Place(_atRight, _right, Anchor.TopRight);
    }

    private static int CountRows(GameObject column)
        => (int)((column.Rect!.Size.Y + MinSpacing) / (BaseIconSaga.Size + MinSpacing));

    private static void Place(List<BaseIconSaga> icons, GameObject column, Anchor corner)
    {
        var rows = Math.Min(icons.Count, CountRows(column));
        var step = Math.Min(BaseIconSaga.Size + Spacing, (column.Rect!.Size.Y - BaseIconSaga.Size) / (rows - 1));
        for (var i = 0; i < icons.Count; i++)
        {
            var x = (Width - BaseIconSaga.Size) / 2 + i / rows * (Screen.IsWide ? Width + BaseIconSaga.TitleWidth : Width);
            icons[i].StandAt(column, corner, corner == Anchor.TopLeft ? x : -x, i % rows * -step);
        }
    }

    public override void Exhibit() => GetComponent<IPlayAnimation>()!.OnOpen(null);

    private BaseIconSaga? Find(Type popupType) => _sagaIconObjects.Find(icon => icon.PopupType == popupType);

    public void SetActiveIcon(Type popupType, bool isActive) => Find(popupType)?.SetActive(isActive);

    public GameObject? SagaIcon(Type popupType) => Find(popupType)?.gameObject;

    public void SetSagaIcon(Type popupType) => Find(popupType)?.LoadIcon();
}
