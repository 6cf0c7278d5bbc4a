using System;
using Engine;

namespace Nimbril;

/// <content>The players' pictures.</content>
public sealed partial class UIFactory
{
    /// <summary>While a player's own is being fetched.</summary>
    public static Sprite? UserDefaultAvatar => GetAvatar((int)UserAvatarType.DefaultGirl);

    /// <summary>One of the game's own, by its <see cref="UserAvatarType"/>.</summary>
    public static Sprite? GetAvatar(int index)
        => Resources.Load<Sprite>($"avatars/avatar-{Math.Clamp(index, 0, (int)UserAvatarType.Limit - 1)}");

    /// <summary>By its <see cref="UserAvatarBorderType"/>; it is as large as a picture and lies over it.</summary>
    public static Sprite? GetAvatarBorder(int index)
        => Resources.Load<Sprite>(GetAvatarBorderPath((UserAvatarBorderType)Math.Clamp(index, 0, (int)UserAvatarBorderType.Limit - 1)));

    public static string GetAvatarBorderPath(UserAvatarBorderType border) => $"avatars/border-{(int)border}";
}
