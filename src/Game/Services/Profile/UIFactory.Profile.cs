using Engine;

namespace Nimbril;

/// <content>For further tabs of the profile, which have no room for a word.</content>
public sealed partial class UIFactory
{
    public static Sprite? IconTabUserCarSkins => Resources.Load<Sprite>("icons/icon-garage");

    public static Sprite? IconTabUserFriends => Resources.Load<Sprite>("icons/icon-people");

    public static Sprite? IconTabUserAvatars => Resources.Load<Sprite>("icons/icon-avatar");
}
