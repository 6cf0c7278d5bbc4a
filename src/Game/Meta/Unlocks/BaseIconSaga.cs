using System;
using Engine;
using Nimbril;
using Pellwright;

public enum HomeSide
{
    /// <summary>Gifts and modes.</summary>
    Left,

    /// <summary>Events and offers.</summary>
    Right,
}

/// <summary>Icons stand from top to bottom in their order.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HomeIconAttribute(HomeSide side, int order) : OrderedAttribute(order)
{
    public HomeSide Side { get; } = side;

    public override object List => Side;
}

public interface IGetPopupType
{
    /// <summary>The interface by which an icon is addressed; usually that of the popup which it opens.</summary>
    Type PopupType { get; }
}

/// <summary>
/// An icon beside the map, found by its <see cref="HomeIconAttribute"/>. It shows once its feature is announced, while
/// <see cref="_CanActive"/> holds.
/// </summary>
public abstract class BaseIconSaga : UnlockFunction, IGetPopupType
{
    public const float Size = 104;

    /// <summary>What the title takes beside the icon, at most.</summary>
    public const float TitleWidth = 304;

    private GameObject _title = null!;
    private UiText _titleText = null!;

    public abstract Type PopupType { get; }

    /// <summary>Where it stands as long as there is room.</summary>
    internal HomeSide Side { get; private set; }

    protected bool IsUnlocked { get; private set; }

    protected virtual Sprite? _SpriteIcon => UIFactory.GetUnlockIcon(UnlockFunctionType);

    protected virtual bool _CanActive => Feature.Find(UnlockFunctionType) is not { IsOn: false };

    /// <summary>Stands beside the icon in a wide window.</summary>
    protected virtual string? Title
        => TextManager.GetText(LevelUnlockFunctionScriptableObject.Instance!.GetUnlockFunctionData(UnlockFunctionType).textFunctionNameID);

    internal void Construct(HomeSide side)
    {
        Side = side;
        var content = gameObject.RectChild("Content").Stretched();
        _title = content.RectChild("Title").Image("ui/pill")
            .Placed(static title => title.SetActive(false), static title => title.SetActive(true))
            .Pressable(OnClickButton);
        _title.GetComponent<ScaleButton>()!.ScaleTarget = content.transform;
        _titleText = _title.RectChild("Text").Text("", 27, UIFactory.GetTextMeshMaterial(ColorType.Non)).GetComponent<UiText>()!;
        var plate = content.RectChild("Button").Image("ui/button-yellow").Sized(Size, Size).Pressable(OnClickButton);
        var picture = plate.RectChild("Face").OnPlate().RectChild("Picture").Sized(80, 80).AddComponent<Image>();
        picture.PreservesAspect = true;
        Build(plate);
        gameObject.With<UnlockIconOnSaga>(listener => listener.Icon = picture).GetComponent<UnlockIconOnSaga>()!
            .Build(content, icon: null, hideOnJumpComplete: false);
        Messenger.AddListener(EventID.ChangeLanguage, ShowTitle);
    }

    /// <summary>The title comes out from behind the icon, towards the road.</summary>
    internal void StandAt(GameObject column, Anchor corner, float x, float y)
    {
        gameObject.Anchored(corner, x, y);
        if (transform.Parent == column.transform)
            return;
        const float Hidden = Size / 2;
        var isLeft = corner == Anchor.TopLeft;
        transform.SetParent(column.transform, worldPositionStays: false);
        _title.Anchored(isLeft ? Anchor.Left : Anchor.Right, isLeft ? Hidden : -Hidden);
        _titleText.gameObject.Stretched(isLeft ? Hidden + 10 : 14, 4, isLeft ? 14 : Hidden + 10, 6);
        _titleText.Alignment = isLeft ? Anchor.Left : Anchor.Right;
    }

    /// <summary>Its plate is only as long as it must be, so that the map shows.</summary>
    private void ShowTitle()
    {
        _titleText.Text = Title ?? "";
        _title.Sized(float.Min(_titleText.PreferredWidth + 40, TitleWidth) + Size / 2, 56);
    }

    /// <summary>Adds what the icon has besides its picture, such as a badge.</summary>
    protected virtual void Build(GameObject plate) { }

    /// <summary>Across the lower edge of the plate.</summary>
    protected static GameObject AddPill(GameObject plate, string name, string picture)
        => plate.RectChild(name).Image(picture).Sized(Size + 20, 40).Anchored(Anchor.Bottom, 0, -14);

    /// <summary>A line of text across the lower edge of the plate. Returns the text's object; its parent is the pill.</summary>
    protected static GameObject AddCaption(GameObject plate)
        => AddPill(plate, "Caption", "ui/pill")
            .RectChild("Text").Stretched(6, 1, 6, 3).Text("", 26, UIFactory.GetTextMeshMaterial(ColorType.Non))
            .With<TextComponent>().With<SetupText>();

    public override bool SetUnlock(bool isUnlocked)
    {
        IsUnlocked = isUnlocked;
        var isVisible = isUnlocked && _CanActive;
        if (isVisible)
            SetActiveIcon();
        return isVisible;
    }

    public override void Unlock() => SetActiveIcon();

    public override void FinishUnlock() => IsUnlocked = true;

    public override void SetActive(bool isActive)
    {
        if (isActive)
            SetActiveIcon();
        base.SetActive(isActive);
    }

    public virtual void LoadIcon() => SetActiveIcon();

    /// <summary>Brings its look up to date; called whenever it is about to be shown.</summary>
    protected virtual void SetActiveIcon()
    {
        SetIcon(_SpriteIcon);
        ShowTitle();
    }

    public void SetIcon(Sprite? sprite) => Pellwright.Helper.SetSprite(gameObject, sprite);
}
