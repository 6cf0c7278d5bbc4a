using Engine;

namespace Nimbril;

/// <content>The pictures of the made-up players.</content>
public sealed partial class SpriteFactory
{
    public static int GetLengthAvatar() => (int)UserAvatarType.Limit;

    /// <summary>After the last one they begin again.</summary>
    public static Sprite? GetAvatar(int index) => UIFactory.GetAvatar(index % GetLengthAvatar());
}
