using Nimbril;
using Xunit;

namespace Game.Tests.Player;

public sealed class ProfileTests() : GameTest(withShippedAssets: true)
{
    private static readonly int[] _free = [0, 1, 2, 3, 18, 19];

    [Theory]
    [InlineData(9, false)]
    [InlineData(-1, false)]
    [InlineData(9, true)]
    public void Who_may_not_have_a_picture_gets_another(int chosen, bool isBought)
    {
        GamePrefs.SetBoughtAvatar((UserAvatarType)9, isBought);
        GamePrefs.AvatarID = chosen;
        var answers = 0;
        GamePrefs.GetMyAvatar(_ => answers++);
        Assert.Equal(1, answers);
        Assert.Contains(GamePrefs.AvatarID, isBought ? [9] : _free);
    }

    [Fact]
    public void The_borders_of_a_season_give_way_to_the_one_before()
    {
        GamePrefs.AvatarBorderID = 3;
        GamePrefs.SeasonStarted = true;
        GamePrefs.BoughtSeasonSilver = true;
        Assert.Equal(((int)UserAvatarBorderType.Silver, UserNameType.Silver), (GamePrefs.AvatarBorderID, GamePrefs.UserNameType));
        GamePrefs.BoughtSeasonGold = true;
        GamePrefs.BoughtSeasonSilver = true;
        Assert.Equal(((int)UserAvatarBorderType.Golden, UserNameType.Golden), (GamePrefs.AvatarBorderID, GamePrefs.UserNameType));
        GamePrefs.SetSeasonEnded();
        Assert.Equal((3, UserNameType.Default), (GamePrefs.AvatarBorderID, GamePrefs.UserNameType));
    }
}
