using Engine;

namespace Nimbril;

/// <summary>A player's picture and name as parts of a screen. Each fills the rectangle on which it is called.</summary>
public static class ProfileBuilding
{
    /// <summary>Anybody's: fill it through its <see cref="ISetUserAvatar"/> and <see cref="ISetUserBorder"/>.</summary>
    public static GameObject Avatar(this GameObject place)
        => place.AvatarPicture().With<UserBorderStyle>(style => style.Borders = place.AvatarBorders());

    /// <summary>Without a border.</summary>
    public static GameObject AvatarPicture(this GameObject place)
        => place.With<SetUserAvatar>(part => part.Avatar = place.RectChild("Picture").Image(UIFactory.UserDefaultAvatar).Stretched());

    /// <summary>One of each style, with the plain one shown.</summary>
    public static UserAvatarBorder[] AvatarBorders(this GameObject place)
    {
        return [AddBorder(UserAvatarBorderType.White), AddBorder(UserAvatarBorderType.Silver), AddBorder(UserAvatarBorderType.Golden)];

        UserAvatarBorder AddBorder(UserAvatarBorderType look)
            => place.RectChild($"{look}").Image(UIFactory.GetAvatarBorder((int)look)).Stretched().AsBorder(look.ToBorderType());
    }

    /// <summary>Makes a drawing the border of that style. Only the plain one starts out shown.</summary>
    public static UserAvatarBorder AsBorder(this GameObject drawing, BorderType style)
    {
        var border = drawing.AddComponent<UserAvatarBorder>();
        border.BorderType = style;
        drawing.SetActive(style == BorderType.Default);
        return border;
    }

    /// <summary>The player's own, which follows the profile.</summary>
    public static GameObject MyAvatar(this GameObject place)
        => place.Avatar().With<SetMyAvatar>().With<ChangeAvatarListener>().With<SetMyAvatarBorder>().With<ChangeBorderListener>();

    /// <summary>Fill it through its <see cref="ISetUserName"/>.</summary>
    public static GameObject UserName(this GameObject place, float size, Anchor alignment = Anchor.Center)
        => place.With<UserNameStyle>(style => style.Texts = place.UserNames(size, alignment));

    /// <summary>One text of each style, all hidden.</summary>
    public static TextUserName[] UserNames(this GameObject place, float size, Anchor alignment)
    {
        return
        [
            AddText("Plain", UserNameType.Default, ColorType.Non, null),
            AddText("Silver", UserNameType.Silver, ColorType.Gray, Color.Parse("#9fb0dc")),
            AddText("Golden", UserNameType.Golden, ColorType.Yellow, Color.Parse("#ffc21f")),
        ];

        TextUserName AddText(string name, UserNameType style, ColorType ground, Color? foot)
        {
            var text = place.RectChild(name).Stretched().Text("", size, UIFactory.GetTextMeshMaterial(ground), alignment)
                .GetComponent<UiText>()!;
            // A name is the player's own text: nothing in it is a mark.
            (text.BottomColor, text.Wraps, text.HasMarks) = (foot, false, false);
            var part = text.gameObject.Hidden().AddComponent<TextUserName>();
            part.UserNameType = style;
            return part;
        }
    }
}
