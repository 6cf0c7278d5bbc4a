using Engine;

namespace Nimbril;

/// <summary>Gives the <see cref="ISetUserAvatar"/> of its object the player's picture, once.</summary>
public sealed class SetMyAvatar : Component
{
    internal static void Show(Component part)
        => GamePrefs.GetMyAvatar(sprite => part.OrNull()?.GetComponent<ISetUserAvatar>()?.OnSetAvatar(sprite));

    protected override void OnStarted() => Show(this);
}

/// <summary>Gives the <see cref="ISetUserBorder"/> of its object the player's border, once.</summary>
public sealed class SetMyAvatarBorder : Component
{
    internal static void Show(Component part)
    {
        var border = GamePrefs.AvatarBorderID;
        part.GetComponent<ISetUserBorder>()?.SetBorder(UIFactory.GetAvatarBorder(border), ((UserAvatarBorderType)border).ToBorderType());
    }

    protected override void OnStarted() => Show(this);
}
