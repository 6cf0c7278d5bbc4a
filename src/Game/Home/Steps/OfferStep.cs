using System.Linq;

namespace Nimbril;

/// <summary>Shows one <see cref="HomeOffer"/> now and then, but never after a loss.</summary>
[MenuStep(600, MenuStepKind.EventStart)]
internal sealed class OfferStep : MenuStep
{
    /// <summary>From here on offers keep another distance.</summary>
    private const int LaterLevel = 31;

    /// <summary>Stored, as whoever plays a little each day would else see the first offer every time.</summary>
    private const string TurnKey = "offer_turn";

    private const string AfterChallengeKey = "offer_after_challenge";

    /// <summary>How many of those that take turns have come.</summary>
    internal static int Turn { get => LocalPrefs.GetInt(TurnKey); set => LocalPrefs.SetInt(TurnKey, value); }

    /// <summary>The visit itself leads back to the challenge's map, so the offer waits for a later one.</summary>
    internal static bool IsDueAfterChallenge
    {
        get => LocalPrefs.GetBool(AfterChallengeKey);
        set => LocalPrefs.SetBool(AfterChallengeKey, value);
    }

    public override bool IsDue => IsTimeForOffer() || IsDueAfterChallenge;

    private static bool IsTimeForOffer()
    {
        var level = GamePrefs.MaxLevel;
        var firstLevel = LevelUnlockFunctionScriptableObject.Instance!.LevelSpecialOffer;
        if (level < firstLevel)
            return false;
        return GamePrefs.CheckNewDay() || HasReached(firstLevel) || HasReached(RemoteConfig.LevelUnlockMembership)
            || GamePrefs.CountWinLevel >= RemoteConfig.GetWinToShowOffer(level < LaterLevel ? 1 : 0);
    }

    /// <summary>Since the last offer: at the level itself something else may have come up.</summary>
    internal static bool HasReached(int level)
        => GamePrefs.MaxLevel >= level && GamePrefs.MaxLevel - GamePrefs.CountWinLevel < level;

    public override void Run(Callback done)
    {
        var offer = Choose();
        (GamePrefs.CountWinLevel, IsDueAfterChallenge) = (0, false);
        if (offer is null)
        {
            done();
            return;
        }
        MainMenu.CountShowOffer++;
        MainMenu.ShowOfferViaButton = false;
        ShopLogEvent.SetData(ShopLocationType.MainMenu, ShopFromType.Menu);
        offer.Run(() =>
        {
            MainMenu.ShowOfferViaButton = true;
            done();
        });
    }

    private static HomeOffer? Choose()
    {
        var offers = OrderedAttribute.Create<HomeOffer, HomeOfferAttribute>()
            .ToLookup(static found => found.Attribute.InTurn, static found => found.Item);
        if (offers[false].FirstOrDefault(static offer => offer.IsDue) is { } first)
            return first;
        var inTurn = offers[true].Where(static offer => offer.IsDue).ToList();
        return inTurn.Count == 0 ? null : inTurn[Turn++ % inTurn.Count];
    }
}
