using System.Numerics;
using Engine;

namespace Nimbril;

public interface ISetUserAvatar
{
    void OnSetAvatar(Sprite? sprite);
}

/// <summary>Shows a player's picture.</summary>
public class SetUserAvatar : Component, ISetUserAvatar
{
    public GameObject? Avatar { get; set; }

    public virtual void OnSetAvatar(Sprite? sprite) => Pellwright.Helper.SetSprite(Avatar, sprite);
}

/// <summary>The same on the map, where a picture from the social network is too large for its border.</summary>
public sealed class SetMyAvatarSaga : SetUserAvatar
{
    private const float SocialPictureScale = 0.72f;

    private Vector3? _originScale;

    public override void OnSetAvatar(Sprite? sprite)
    {
        if (!Avatar.Exists())
            return;
        _originScale ??= Avatar.transform.LocalScale;
        base.OnSetAvatar(sprite);
        Avatar.transform.LocalScale = _originScale.Value * (GamePrefs.AvatarID < 0 ? SocialPictureScale : 1);
    }
}
