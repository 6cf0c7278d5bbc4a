using System.Collections.Generic;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

public sealed class CurrencyTests : GameTest
{
    private readonly List<string> _told = [];

    public CurrencyTests()
    {
        foreach (var id in new[] { EventID.CoinsChanged, EventID.JokersChanged, EventID.ClownsChanged, EventID.NextCarChanged })
            Messenger.AddListener<int>(id, count => _told.Add($"{id} {count}"), permanent: true);
    }

    [Fact]
    public void Coins_never_fall_below_nothing_and_tell_only_of_a_change()
    {
        GamePrefs.SetCoins(-5, true);
        GamePrefs.Coins = 10;
        GamePrefs.Coins = 10;
        GamePrefs.AddCoins(0, true);
        GamePrefs.AddCoins(7);
        GamePrefs.Coins -= 50;
        Assert.Equal(0, GamePrefs.Coins);
        Assert.Equal(["CoinsChanged 10", "CoinsChanged 0"], _told);
    }

    [Fact]
    public void A_booster_that_one_has_got_stays_unlocked_when_it_is_used_up()
    {
        Assert.False(GamePrefs.ClownUnlocked);
        GamePrefs.AddClowns(2);
        GamePrefs.AddClowns(-2);
        Assert.Equal((true, 0), (GamePrefs.ClownUnlocked, GamePrefs.GetBoosterCount(BoosterType.Clown)));
        Assert.Empty(_told);

        GamePrefs.ChangeCars = 1;
        Assert.True(GamePrefs.IsFunctionUnlocked(UnlockFunctionType.ChangeCar));
        Assert.False(GamePrefs.AllBoostersUnlocked);
    }

    [Fact]
    public void Begin_items_always_tell()
    {
        GamePrefs.ClaimReward(new ItemData(ItemType.NextCar, 2));
        GamePrefs.ClaimReward(new ItemData(ItemType.Joker, 1));
        GamePrefs.NextCars = 2;
        Assert.Equal(["NextCarChanged 2"], _told);
    }

    [Fact]
    public void Rewards_become_what_the_player_has()
    {
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.UnlockLive);
        GamePrefs.ClaimRewards(ItemData.GetConfigs("Coin|30,Star|4,Joker|2,PoliceCar|1,Ticket|2,Live|-30,Avatar|7"));
        Assert.Equal((30, 2, 1, 2), (GamePrefs.Coins, GamePrefs.Jokers, GamePrefs.PoliceCars, GamePrefs.ExtraTickets));
        Assert.Equal("30m", GamePrefs.UnlimitedLivesValue);
        Assert.True(GamePrefs.IsBoughtAvatar(7) && GamePrefs.HasNewAvatar);
    }
}
