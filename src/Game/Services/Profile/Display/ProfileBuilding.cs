using Engine;

namespace Nimbril;

/// <summary>A player's picture and name as parts of a screen. Each fills the rectangle on which it is called.</summary>
public static class ProfileBuilding
{
    /// <summary>Anybody's: fill it through its <see cref="ISetUserAvatar"/> and <see cref="ISetUserBorder"/>.</summary>
    public static GameObject Avatar(this GameObject place)
    {
        var picture = place.RectChild("Picture").Image(UIFactory.UserDefaultAvatar).Stretched();
        return place.With<SetUserAvatar>(part => part.Avatar = picture).With<UserBorderStyle>(style =>
        {
            style.BorderFree = AddBorder(UserAvatarBorderType.White);
            style.BorderSilver = AddBorder(UserAvatarBorderType.Silver).Hidden();
            style.BorderGolden = AddBorder(UserAvatarBorderType.Golden).Hidden();
        });

        GameObject AddBorder(UserAvatarBorderType border)
            => place.RectChild($"{border}").Image(UIFactory.GetAvatarBorder((int)border)).Stretched();
    }

    /// <summary>The player's own, which follows the profile.</summary>
    public static GameObject MyAvatar(this GameObject place)
        => place.Avatar().With<SetMyAvatar>().With<ChangeAvatarListener>().With<SetMyAvatarBorder>().With<ChangeBorderListener>();

    /// <summary>Fill it through its <see cref="ISetUserName"/>.</summary>
    public static GameObject UserName(this GameObject place, float size, Anchor alignment = Anchor.Center)
    {
        return place.With<UserNameStyle>(style =>
        {
            style.TextUserNameFree = AddText("Plain", ColorType.Non, null);
            style.TextUserNameSilver = AddText("Silver", ColorType.Gray, Color.Parse("#9fb0dc"));
            style.TextUserNameGolden = AddText("Golden", ColorType.Yellow, Color.Parse("#ffc21f"));
        });

        GameObject AddText(string name, ColorType ground, Color? foot)
        {
            var text = place.RectChild(name).Stretched().Text("", size, UIFactory.GetTextMeshMaterial(ground), alignment)
                .GetComponent<UiText>()!;
            // A name is the player's own text: nothing in it is a mark.
            (text.BottomColor, text.Wraps, text.HasMarks) = (foot, false, false);
            return text.gameObject;
        }
    }
}
