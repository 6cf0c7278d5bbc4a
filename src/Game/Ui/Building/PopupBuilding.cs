using System;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>
/// The parts that popups are made of. They find their popup by themselves and chain like the engine's building calls:
/// <code>
/// var panel = popup.Panel(580, 460);
/// panel.Ribbon(TextID.Title_Restart);
/// panel.CloseButton();
/// panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, OnClickButton).Sized(300, 104).Anchored(Anchor.Bottom, 0, 44);
/// </code>
/// </summary>
public static class PopupBuilding
{
    /// <summary>For plain texts on the sheet.</summary>
    public static readonly Color Ink = Color.Parse("#5b3f86");

    /// <summary>For what an empty field asks for. It must be readable, too.</summary>
    public static readonly Color Hint = Ink.WithAlpha(0.8f);

    /// <summary>The blue of the shade behind popups, for plain shades that fade in.</summary>
    public static readonly Color ShadeBlue = Color.Parse("#182c90");

    internal const string PanelName = "Panel";
    internal const string SheetName = "Sheet";

    /// <summary>A sheet in the middle of the screen, over a shade that keeps the touches from what lies behind.</summary>
    public static GameObject Panel(this GameObject popup, float width, float height)
    {
        popup.With<Pellwright.KeyListener>();
        var panel = popup.Shade().Moving(PopupClips.Drop).Growing().Sized(width, height);
        panel.RectChild(SheetName).Image("ui/panel").Stretched();
        return panel;
    }

    public static GameObject Shade(this GameObject popup)
    {
        popup.RectChild(PopupClips.Shade).Image("ui/popup-shade").With<WindowCover>();
        return popup;
    }

    /// <summary>The part of the popup that comes and goes by these clips. Everything but the shade stands in it.</summary>
    public static GameObject Moving(this GameObject popup, Clip[] clips)
    {
        popup.With<Animator>(animator => animator.Clips.AddRange(clips)).With<PlayAnimator>();
        return popup.RectChild(PopupClips.Body).With<CanvasGroup>();
    }

    /// <summary>The panel in the moving part of a popup. It stands in the middle of the screen, and is larger in a wide window.</summary>
    public static GameObject Growing(this GameObject body)
        => body.Stretched().RectChild("Growth").Stretched().With<WideGrowth>().RectChild(PanelName);

    /// <summary>The title, on a ribbon over the upper edge. It is set with <c>SetTitle</c>.</summary>
    public static GameObject Ribbon(this GameObject panel, TextID title = TextID.Blank_Text, float margin = 54)
    {
        var ribbon = panel.RectChild("Title").Sized(panel.Rect!.Size.X - 2 * margin, 100).Anchored(Anchor.Top, 0, 34);
        var label = ribbon.RibbonLabel(title);
        panel.Popup().With<SetPopupTitle>(part => (part.TextTitle, part.BoardTitle) = (label, ribbon));
        return ribbon;
    }

    /// <summary>Makes a ribbon of the object, and returns the text on it.</summary>
    public static GameObject RibbonLabel(this GameObject ribbon, TextID title = TextID.Blank_Text)
        => ribbon.Image("ui/ribbon").RectChild("Label").Stretched(left: 70, right: 70, bottom: 22).Text(title, 48, ColorType.Red)
            .InOneLine();

    /// <summary>The warden looks over the upper edge, from behind the sheet and the ribbon.</summary>
    public static GameObject Warden(this GameObject panel, CharacterAnimation mood) => panel.Warden<SetCharacter>(mood);

    /// <inheritdoc cref="Warden(GameObject, CharacterAnimation)"/>
    public static GameObject Warden<T>(this GameObject panel, CharacterAnimation mood) where T : SetCharacter, new()
    {
        panel.Anchored(Anchor.Center, 0, -110);
        var place = panel.RectChild("Character").Sized(376, 376).Anchored(Anchor.Top, 0, 358);
        place.transform.SetAsFirstSibling();
        place.RectChild("Warden").Stretched().With<T>(figure => figure.Build(mood));
        panel.Popup().With<PositionCacher>(cacher => cacher.TransformPosition = place.transform);
        return place;
    }

    /// <summary>Light that turns slowly behind everything.</summary>
    public static GameObject Rays(this GameObject panel)
    {
        var rays = panel.RectChild("Rays").Image("ui/rays").Sized(1300, 1300).With<Spinner>(static spinner => spinner.Speed = 9);
        rays.GetComponent<Image>()!.RaycastTarget = false;
        rays.transform.SetAsFirstSibling();
        return rays;
    }

    /// <summary>On the upper right corner; the back key presses it too.</summary>
    public static GameObject CloseButton(this GameObject panel)
    {
        var popup = panel.Popup();
        var button = panel.IconButton("CloseButton", ColorType.Red, "icons/icon-close",
            () => popup.GetComponent<IPopupBehaviour>()?.CloseViaButton())
            .Sized(76, 78).Anchored(Anchor.TopRight, 20, 20)
            .With<SoundButton>(static sound => sound.Type = SoundButton.SoundType.Close);
        popup.With<SetActiveButtonClose>(part => part.ButtonClose = button);
        return button.OnEscape();
    }

    /// <summary>
    /// A button with a text and, if it is given one, an icon in front. Both can be changed by its <see cref="ISetButtonIconText"/>.
    /// </summary>
    public static GameObject Button(
        this GameObject parent, string name, ColorType color, TextID text, Action onClick, float size = 44, string? icon = null)
    {
        var button = parent.Plate(name, color, onClick);
        var face = button.RectChild("Face").OnPlate().Row(10);
        var row = face.GetComponent<HorizontalLayout>()!;
        (row.SetsWidth, row.SetsHeight, row.Padding) = (true, true, new Insets(size / 2, 0, size / 2, 0));
        var sign = face.RectChild("Icon").Image(icon is null ? null : Resources.Load<Sprite>(icon));
        sign.Kept(size * 1.3f).SetActive(icon is not null);
        var label = face.RectChild("Label").Text(text, size, color).InOneLine();
        label.With<SetTextMeshMaterial>().With<SetTextMeshColor>();
        return button.With<SetButtonIconText>(part => (part.TextButton, part.IconButton) = (label, sign))
            .With<SetButtonProperties>(look => look.ColorChangeables = [button, label]).With<SetButtonInteractable>();
    }

    /// <summary>Adds a price in coins behind the text of a button; the popup sets it by its <see cref="ISetCostIcon"/>.</summary>
    public static GameObject WithPrice(this GameObject button)
    {
        var face = button.transform.GetChild(0).gameObject;
        var icon = face.RectChild("Coin").Image("icons/icon-coin").Kept(58);
        var number = face.RectChild("Price").Text("0", 44, UIFactory.GetTextMeshMaterial(ColorType.Green))
            .With<SetTextMeshMaterial>().With<SetTextMeshColor>();
        var look = button.GetComponent<SetButtonProperties>()!;
        look.ColorChangeables = [.. look.ColorChangeables, number];
        button.Popup().With<SetCostIcon>(cost => (cost.Icon, cost.Text) = (icon, number));
        return button;
    }

    /// <summary>A badge on the button's corner for what pressing it costs. It is hidden until a cost is set.</summary>
    public static GameObject WithCost(this GameObject button)
    {
        var icon = button.RectChild("Cost").Image("icons/icon-heart").Sized(72, 72).Anchored(Anchor.TopLeft, -24, 40).Turned(10).Hidden();
        var number = icon.RectChild("Number").Stretched(6, 0, 6, 6).Text("", 30, UIFactory.GetTextMeshMaterial(ColorType.Red));
        button.Popup().With<SetCostIcon>(cost => (cost.Icon, cost.Text) = (icon, number));
        return button;
    }

    /// <summary>As large as that in a row, however long the text beside it is.</summary>
    internal static GameObject Kept(this GameObject icon, float size) => icon.With<LayoutElement>(element =>
    {
        (element.PreferredWidth, element.PreferredHeight) = (size, size);
        element.MinWidth = size;
    });

    /// <summary>Too long a text gets smaller instead of another line.</summary>
    private static GameObject InOneLine(this GameObject label)
    {
        label.GetComponent<UiText>()!.Wraps = false;
        return label;
    }

    /// <summary>A button with a white sign.</summary>
    public static GameObject IconButton(this GameObject parent, string name, ColorType color, string icon, Action onClick)
    {
        var button = parent.Plate(name, color, onClick);
        var sign = button.RectChild("Face").OnPlate().RectChild("Icon").Image(icon).Sized(56, 56);
        return button.With<SetButtonIconText>(part => part.IconButton = sign);
    }

    private static GameObject Plate(this GameObject parent, string name, ColorType color, Action onClick)
        => parent.RectChild(name).Image(UIFactory.GetRectButton(color))
            .With<SetImageProperties>(static look => look.Shape = SpriteShape.Rect).Pressable(onClick);

    /// <summary>Makes a button of a drawn plate: it sounds, and grows under the finger.</summary>
    internal static GameObject Pressable(this GameObject plate, Action onClick, AudioClip? sound = null)
        => plate.With<CommonButton>(button =>
        {
            button.ClickSound = sound;
            button.AddListener(onClick);
        }).With<ScaleButton>();

    /// <summary>The enter key presses it.</summary>
    public static GameObject OnEnter(this GameObject button) => button.PressedBy<EnterPressListener>();

    /// <summary>The escape key presses it, as it does the <see cref="CloseButton"/>.</summary>
    public static GameObject OnEscape(this GameObject button) => button.PressedBy<BackPressListener>();

    internal static GameObject PressedBy<T>(this GameObject button) where T : BaseKeyPressListner, new()
    {
        var keys = button.Popup().GetComponent<Pellwright.KeyListener>()!;
        if (Array.IndexOf(keys.ObjectListeners, button) < 0)
            keys.ObjectListeners = [.. keys.ObjectListeners, button];
        return button.With<T>();
    }

    /// <summary>Writes a text that follows the language: in heavy white letters for a ground of that colour.</summary>
    public static GameObject Text(this GameObject item, TextID text, float size, ColorType ground, Anchor alignment = Anchor.Center)
        => item.Text(TextManager.GetText(text), size, UIFactory.GetTextMeshMaterial(ground), alignment).Follow(text);

    /// <summary>The same in plain letters.</summary>
    public static GameObject Text(this GameObject item, TextID text, float size, Color color, Anchor alignment = Anchor.Center)
        => item.Text(TextManager.GetText(text), size, color, alignment).Follow(text);

    private static GameObject Follow(this GameObject item, TextID text)
        => item.With<TextComponent>().With<SetupText>(setup => setup.TextID = text);

    /// <summary>The player learns why the field takes no more letters.</summary>
    public static void TellWhenFull(this InputField field) => field.Overflowed += () =>
    {
        SoundManager.PlaySingleSound(SoundFactory.WrongTouch);
        PanelHelper.OnShowNoticeFormat(TextID.Text_Field_Full, field.CharacterLimit);
    };

    /// <summary>The popup in which a part stands.</summary>
    public static GameObject Popup(this GameObject part)
        => part.GetComponentInParent<Pellwright.BasePopup>(includeInactive: true)?.gameObject
            ?? throw new InvalidOperationException($"{part.FullName} stands in no popup.");
}
