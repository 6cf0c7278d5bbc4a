using Engine;

namespace Nimbril;

/// <summary>The form of a bundle of seasonal avatars and borders. Nothing loads one yet, so nothing reads its fields.</summary>
public sealed class UIAssetBundle : BaseAssetBundle<UIAssetBundle>
{
#pragma warning disable CS0414, IDE0051, IDE0052, CA1823
    private readonly Sprite? _avatarPumpkin = null;
    private readonly Sprite? _avatarTurkey = null;
    private readonly Sprite? _avatarSantaClaus = null;
    private readonly Sprite? _avatarBeel = null;
    private readonly Sprite? _avatarSnowman = null;
    private readonly Sprite? _avatarXmasTree = null;
    private readonly Sprite? _avatarRedGift = null;
    private readonly Sprite? _avatarBorderRedStar = null;
    private readonly Sprite? _avatarBorderPurpleStar = null;
#pragma warning restore CS0414, IDE0051, IDE0052, CA1823
}
