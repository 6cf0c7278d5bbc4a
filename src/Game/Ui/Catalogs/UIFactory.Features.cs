using Engine;

namespace Nimbril;

/// <content>Features that open with the levels.</content>
public sealed partial class UIFactory
{
    /// <summary>The same for the announcement and for the level's button; none for a feature that is never announced.</summary>
    public static Sprite? GetUnlockIcon(UnlockFunctionType feature)
    {
        var name = feature switch
        {
            UnlockFunctionType.Joker => "booster-joker",
            UnlockFunctionType.Clown => "booster-clown",
            UnlockFunctionType.PoliceCar => "booster-police",
            UnlockFunctionType.Garage => "garage",
            UnlockFunctionType.Offer => "tag",
            UnlockFunctionType.PiggyPack => "pig",
            UnlockFunctionType.DailyReward => "calendar",
            UnlockFunctionType.BrainOut => "puzzle",
            UnlockFunctionType.LuckyWheel => "wheel",
            UnlockFunctionType.LuckyCards => "cards",
            UnlockFunctionType.ParkingJam => "parking",
            UnlockFunctionType.Rush => "rush",
            UnlockFunctionType.StarChest => "chest",
            UnlockFunctionType.UnlockRanking => "podium",
            UnlockFunctionType.MiniGame => "make-way",
            UnlockFunctionType.MatchThree => "match-three",
            _ => null,
        };
        return name is null ? null : Resources.Load<Sprite>($"icons/icon-{name}");
    }
}
