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

    /// <summary>What the title takes beside the icon.</summary>
    public const float TitleWidth = 250;

    private GameObject _title = null!;

    public abstract Type PopupType { get; }

    protected bool IsUnlocked { get; private set; }

    protected virtual Sprite? _SpriteIcon => UIFactory.GetUnlockIcon(UnlockFunctionType);

    protected virtual bool _CanActive => Feature.Find(UnlockFunctionType) is not { IsOn: false };

    /// <summary>Stands beside the icon in a wide window.</summary>
    protected virtual string? Title
        => TextManager.GetText(LevelUnlockFunctionScriptableObject.Instance!.GetUnlockFunctionData(UnlockFunctionType).textFunctionNameID);

    internal void Construct(HomeSide side)
    {
        var content = gameObject.RectChild("Content").Stretched();
        AddTitle(content, isOnLeft: side == HomeSide.Left);
        var plate = content.RectChild("Button").Image("ui/button-yellow").Sized(Size, Size).Pressable(OnClickButton);
        var picture = plate.RectChild("Face").OnPlate().RectChild("Picture").Sized(80, 80).AddComponent<Image>();
        picture.PreservesAspect = true;
        Build(plate);
        gameObject.With<UnlockIconOnSaga>(listener => listener.Icon = picture).GetComponent<UnlockIconOnSaga>()!
            .Build(content, icon: null, hideOnJumpComplete: false);
        Messenger.AddListener(EventID.ChangeLanguage, ShowTitle);
    }

    /// <summary>It comes out from behind the icon, towards the road.</summary>
    private void AddTitle(GameObject content, bool isOnLeft)
    {
        const float Hidden = Size / 2;
        var pill = content.RectChild("Title").Image("ui/pill").Sized(TitleWidth + Hidden, 56)
            .Anchored(isOnLeft ? Anchor.Left : Anchor.Right, isOnLeft ? Hidden : -Hidden)
            .Placed(static title => title.SetActive(false), static title => title.SetActive(true))
            .Pressable(OnClickButton);
        pill.GetComponent<ScaleButton>()!.ScaleTarget = content.transform;
        _title = pill.RectChild("Text").Stretched(isOnLeft ? Hidden + 10 : 18, 4, isOnLeft ? 18 : Hidden + 10, 6)
            .Text("", 27, UIFactory.GetTextMeshMaterial(ColorType.Non), isOnLeft ? Anchor.Left : Anchor.Right);
    }

    private void ShowTitle() => _title.GetComponent<UiText>()!.Text = Title ?? "";

    /// <summary>Adds what the icon has besides its picture, such as a badge.</summary>
    protected virtual void Build(GameObject plate) { }

    /// <summary>A line of text across the lower edge of the plate. Returns the text's object; its parent is the pill.</summary>
    protected static GameObject AddCaption(GameObject plate)
        => plate.RectChild("Caption").Image("ui/pill").Sized(Size + 20, 40).Anchored(Anchor.Bottom, 0, -16)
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
