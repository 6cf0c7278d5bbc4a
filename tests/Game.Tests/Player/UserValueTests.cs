using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

public sealed class UserValueTests : GameTest
{
    [Fact]
    public void A_fresh_player_has_the_defaults()
    {
        Assert.True(GamePrefs.SoundEnabled && GamePrefs.MusicEnabled && GamePrefs.VibrationEnabled && !GamePrefs.HasFacebookAvatar);
        Assert.Equal((1, 1, -1, 0),
            (GamePrefs.MaxLevel, UserData.GetChallengeNextLevel(ChallengeType.Rush), GamePrefs.GetStar(1), GamePrefs.TotalStars));
        Assert.Equal((TypeIAP.bundle_299, TypeIAP.NonOffer), (GamePrefs.TypeIAP, GamePrefs.SuperOffer));
        Assert.Equal([0, 1, 2, 3, 18, 19], Enumerable.Range(0, 25).Where(GamePrefs.IsBoughtAvatar));
    }

    /// <summary>Two values under one key would overwrite each other.</summary>
    [Fact]
    public void Every_value_has_a_key_of_its_own()
    {
        UserData.LazyInit();
        var keys = UserData.GetKeys(GroupFlags.All);
        Assert.Equal(keys.Count, keys.Distinct().Count());
        Assert.True(keys.Count > 170);
    }

    [Fact]
    public void An_unknown_challenge_keeps_nothing()
    {
        var unknown = (ChallengeType)2;
        UserData.SetChallengeFlagOn(unknown, ChallengeFlags.Started, true);
        UserData.SetChallengeSublevel(ChallengeType.Rush, 3, 2);
        Assert.False(UserData.IsChallengeFlagOn(unknown, ChallengeFlags.Started));
        Assert.Equal(1, UserData.GetChallengeSublevel(unknown, 3));
        Assert.Equal([0, 0, 2], UserData.GetChallengeSublevels(ChallengeType.Rush)!);
    }

    [Fact]
    public void Stars_of_earlier_levels_count_at_least_one_each()
    {
        GamePrefs.SetStar(2, 0);
        GamePrefs.SetStar(3, 3);
        Assert.Equal(5, UserData.CalculateTotalStars(4));
    }

    [Fact]
    public void The_country_of_a_user_is_kept_under_a_key_of_its_own()
    {
        Assert.Equal("", UserLocalData.GetCountry("b"));
        Cached.SetLocation("""{"country":"France"}""");
        Assert.Equal("France", UserLocalData.GetCountry("b"));
        Cached.SetLocation("""{"country":"Spain"}""");
        Assert.Equal("France", UserLocalData.GetCountry("b"));
        Assert.False(LocalPrefs.HasKey("b"));
    }
}
