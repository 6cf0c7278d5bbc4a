using System;
using Engine;

namespace Nimbril;

/// <summary>The social network. There is none yet, so nobody has a picture there.</summary>
public static partial class FacebookHelper
{
    public const int AvatarWidth = 480;
    public const int AvatarHeight = 480;

    /// <summary>Answers in a later frame; none for a user without a picture.</summary>
    public static void GetFacebookAvatar(string userID, Action<Sprite?> callback) => Game.Current.Post(() => callback(null));
}
