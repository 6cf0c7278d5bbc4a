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

/// <summary>Two columns with every <see cref="HomeIconAttribute"/>. They step aside for popups; a full one scrolls.</summary>
[PoolTemplate(typeof(ISagaIcon), "Home/SagaIcons")]
public sealed class SagaIcons : BasePopup, ISagaIcon
{
    private const float Width = 132;

    /// <summary>To the edge of a wide window.</summary>
    private const float Margin = 10;

    /// <summary>Down to the bar of tabs, so that the icons of a full column go on behind it.</summary>
    private const float Height = 1056;

    /// <summary>At the right of a wide window: from its upper edge to the button of the newest level. Ten icons fit.</summary>
    private const float HeightAboveButton = 1144;

    private readonly List<BaseIconSaga> _sagaIconObjects = [];
    private readonly GameObject[] _columns = new GameObject[2];

    public override Type PopupType => typeof(ISagaIcon);

    protected override void Build(GameObject popup)
    {
        popup.With<SlideAway>(slide => slide.Add(AddColumn(HomeSide.Left), -Width, 0).Add(AddColumn(HomeSide.Right), Width, 0))
            .With<PopupChangeStateListener>().SetActive(true);
    }

    private GameObject AddColumn(HomeSide side)
    {
        var isLeft = side == HomeSide.Left;
        var place = gameObject.RectChild($"{side}").Stretched();
        var view = place.RectChild("View").Scroll(column => _columns[(int)side] = column.Column().With<TouchArea>()).Placed(
            view => Place(view, isLeft ? Anchor.TopLeft : Anchor.TopRight, MenuPage.TopMargin, Height, default),
            view =>
            {
                if (isLeft)
                    Place(view, Anchor.TopLeft, MenuPage.TopMargin + 14, Height, new Insets(Margin, 0, BaseIconSaga.TitleWidth, 0));
                else
                    Place(view, Anchor.TopRight, 0, HeightAboveButton, new Insets(BaseIconSaga.TitleWidth, 0, Margin, 0), spacing: 10);
            });
        // Below the last icon the map takes the touches.
        view.GetComponent<TouchArea>()!.enabled = false;
        view.GetComponent<ScrollRect>()!.IsElastic = false;
        return place;
    }

    /// <param name="free">At the sides of the icons.</param>
    private static void Place(GameObject view, Anchor anchor, float top, float height, Insets free, float spacing = 18)
    {
        view.Sized(free.Left + Width + free.Right, height).Anchored(anchor, 0, -top);
        var column = view.GetComponentInChildren<VerticalLayout>(includeInactive: true)!;
        (column.Padding, column.Spacing) = (free with { Top = 12, Bottom = 14 }, spacing);
    }

    /// <summary>Not with the template: an icon asks the player's values and listens to its scene.</summary>
    protected override void OnCreated()
    {
        foreach (var (type, attribute) in OrderedAttribute.Find<HomeIconAttribute>())
        {
            var place = _columns[(int)attribute.Side].RectChild(type.Name).Sized(BaseIconSaga.Size, BaseIconSaga.Size).Hidden();
            var icon = (BaseIconSaga)place.AddComponent(type);
            icon.Construct(attribute.Side);
            _sagaIconObjects.Add(icon);
        }
    }

    public override void Exhibit() => GetComponent<IPlayAnimation>()!.OnOpen(null);

    private BaseIconSaga? Find(Type popupType) => _sagaIconObjects.Find(icon => icon.PopupType == popupType);

    public void SetActiveIcon(Type popupType, bool isActive) => Find(popupType)?.SetActive(isActive);

    public GameObject? SagaIcon(Type popupType) => Find(popupType)?.gameObject;

    public void SetSagaIcon(Type popupType) => Find(popupType)?.LoadIcon();
}
