using System;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;

namespace Game.Tests.Storage;

/// <summary>The copies that lie among the preferences instead of on the server.</summary>
public sealed class LocalCloudTests : GameTest
{
    private static CloudController Open(Type kind, string userID)
    {
        UserData.LoadLocal(userID, createIfNotExists: true);
        var cloud = (CloudController)Activator.CreateInstance(kind)!;
        AuthenticateResult? signedIn = null;
        LoadCloudResult? loaded = null;
        cloud.Authenticate(result => signedIn = result, timeout: -1);
        cloud.Load(GroupFlags.All, result => loaded = result);
        Assert.Equal((AuthenticateResult.Success, LoadCloudResult.Success, userID), (signedIn, loaded, cloud.UserID));
        return cloud;
    }

    private static SaveCloudResult? Save(CloudController cloud, int minDirtyPoints)
    {
        SaveCloudResult? saved = null;
        cloud.Save(result => saved = result, minDirtyPoints);
        return saved;
    }

    [Theory]
    [InlineData(typeof(KeyedLocalCloudController))]
    [InlineData(typeof(GroupedLocalCloudController))]
    public void What_was_saved_comes_back_for_the_same_player_only(Type kind)
    {
        var cloud = Open(kind, "ada");
        cloud.SetString(Keys2.UserName, "Ada, the first");
        cloud.SetInt(Keys2.MaxLevel, 12);
        cloud.SetInt(Keys2.WinStreak, 3);
        Assert.Equal((true, false), (cloud.RemoveKey(Keys2.WinStreak), cloud.RemoveKey(Keys2.WinStreak)));
        Assert.Equal((SaveCloudResult.None, SaveCloudResult.Success), (Save(cloud, 5), Save(cloud, 1)));

        Assert.Equal(-1, Open(kind, "bruno").GetInt(Keys2.MaxLevel, -1));
        cloud = Open(kind, "ada");
        Assert.Equal(("Ada, the first", 12, -1, 0),
            (cloud.GetString(Keys2.UserName), cloud.GetInt(Keys2.MaxLevel), cloud.GetInt(Keys2.WinStreak, -1), cloud.DirtyPoints));
    }

    [Fact]
    public void A_key_that_no_group_names_is_not_kept()
    {
        var cloud = Open(typeof(GroupedLocalCloudController), "ada");
        cloud.SetInt("stray", 5);
        Assert.Equal((-1, true), (cloud.GetInt("stray", -1), cloud.Empty));
    }
}
