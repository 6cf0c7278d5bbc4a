using Engine;
using Pellwright;

namespace Nimbril;

public sealed partial class UIFactory
{
    /// <summary>The player's own, for any map.</summary>
    public static GameObject? SagaUserAvatar => Resources.Load<GameObject>(UserAvatarTemplate.Path);
}

[Template(Path)]
internal sealed class UserAvatarTemplate : OtherAvatarTemplate
{
    public new const string Path = "Map/UserAvatar";

    public override void Build(GameObject root)
    {
        var (bouncing, pointer, picture, border) = BuildMarker(root, size: 0.8f);
        var frame = border.GetParent();
        var silver = frame.Child("Silver").Drawn(UIFactory.GetAvatarBorderPath(UserAvatarBorderType.Silver), 2);
        var golden = frame.Child("Golden").Drawn(UIFactory.GetAvatarBorderPath(UserAvatarBorderType.Golden), 2);
        UserAvatarBorder[] borders
            = [border.AsBorder(BorderType.Default), silver.AsBorder(BorderType.Silver), golden.AsBorder(BorderType.Golden)];
        root.With<AvatarPosition>(mover => (mover.Target, mover.Pointer) = (bouncing.transform, pointer.transform))
            .With<SetMyAvatarSaga>(part => part.Avatar = picture).With<SetMyAvatar>().With<ChangeAvatarListener>()
            .With<UserBorderStyle>(style => style.Borders = borders)
            .With<SetMyAvatarBorder>().With<ChangeBorderListener>();
    }
}

[Template(Path)]
internal class OtherAvatarTemplate : Template
{
    public const string Path = "Map/OtherAvatar";

    public override void Build(GameObject root)
    {
        var (bouncing, _, _, _) = BuildMarker(root, size: 0.55f);
        root.With<AnimationAvatar>(fall => fall.Target = bouncing.transform);
    }

    /// <summary>A framed picture that points at the upper edge of its button, so that the number stays free.</summary>
    protected static (GameObject Bouncing, GameObject Pointer, GameObject Picture, GameObject Border) BuildMarker(
        GameObject root, float size)
    {
        var falling = root.Child("Falling");
        var bouncing = falling.Child("Size").At(0, 0.26f).Scaled(size).Child("Bouncing");
        var board = bouncing.Child("Board");
        var pointer = board.Child("Pointer").At(0, 0.2f).Drawn("map/avatar-pointer");
        var frame = board.Child("Frame").At(0, 0.86f);
        var picture = frame.Child("Picture").Drawn("avatars/avatar-0", 1);
        var border = frame.Child("Border").Drawn(UIFactory.GetAvatarBorderPath(UserAvatarBorderType.White), 2);
        root.With<SortingGroup>().Ordered(root)
            .With<SagaAvatar>(avatar => (avatar.Avatar, avatar.Board) = (picture, board))
            .With<DropItemOnMap>(drop => (drop.DropTarget, drop.DeltaDropY) = (falling.transform, 3))
            .With<PopupChangeStateListener>();
        return (bouncing, pointer, picture, border);
    }
}
