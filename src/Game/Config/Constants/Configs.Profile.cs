using System.Collections.Immutable;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Names, pictures and rankings.</content>
public static partial class Configs
{
    public const int TopRanking = 100;
    public const int AroundRanking = 100;
    public const string DefaultRankingUserName = "User";
    public const string OTHER_AVATAR = "{0}.png";
    public const string ROOT_LINK_AVATAR = "AvatarUser2";

    private static readonly ImmutableArray<UserAvatarType> _freeUserAvatarTypes =
    [
        UserAvatarType.PoliceGirl, UserAvatarType.Mechanic, UserAvatarType.Nurse, UserAvatarType.Pilot,
        UserAvatarType.DefaultBoy, UserAvatarType.DefaultGirl,
    ];

    /// <summary>One bit for each picture that everybody has.</summary>
    public static int FreeUserAvatars { get; } = FlagHelper.CreateFlags(_freeUserAvatarTypes.ToArray());

    public static int FreeUserAvatarBorders { get; } = FlagHelper.CreateFlags(
        UserAvatarBorderType.White, UserAvatarBorderType.Purple, UserAvatarBorderType.Green, UserAvatarBorderType.Blue);

    /// <summary>Players of the ranking that is shown without a server.</summary>
    public static ImmutableArray<string> name_ranking { get; } =
        ["Ada", "Bruno", "Chiara", "Diego", "Elif", "Finn", "Grace", "Hugo", "Ines", "Jonas", "Kaya", "Liam", "Mina", "Noor"];

    /// <summary>The people of the story, by their number.</summary>
    public static ImmutableArray<string> NAME_CHARACTER { get; } = ["Juno", "Max", "Poppy", "Mayor Bell"];

    public static UserAvatarType GetRandomUserAvatarID() => _freeUserAvatarTypes[Chance.Effects.Range(0, _freeUserAvatarTypes.Length)];
}
