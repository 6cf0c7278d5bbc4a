using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class ProfileDisplayTests : MapTest
{
    public ProfileDisplayTests() => CreatePlayer(9);

    [Fact]
    public void The_own_picture_and_border_follow_the_profile()
    {
        (GamePrefs.AvatarID, GamePrefs.AvatarBorderID) = (2, (int)UserAvatarBorderType.Silver);
        var place = GameObject.CreateRect("me").MyAvatar();
        Step();
        Assert.Equal(["avatars/avatar-2", "avatars/border-6"], Shown());

        (GamePrefs.AvatarID, GamePrefs.AvatarBorderID) = (19, (int)UserAvatarBorderType.Green);
        Messenger.Broadcast(EventID.ChangeAvatar);
        Messenger.Broadcast(EventID.ChangeAvatarBorder);
        Assert.Equal(["avatars/avatar-19", "avatars/border-2"], Shown());

        place.GetComponent<ISetUserBorder>()!.SetBorder(UIFactory.GetAvatarBorder(1), BorderType.Golden);
        Assert.Equal(["avatars/avatar-19", "avatars/border-7"], Shown());

        string[] Shown() => [.. place.GetComponentsInChildren<Image>().Select(static image => image.Sprite!.Name)];
    }

    [Fact]
    public void A_row_that_listens_takes_the_new_name()
    {
        var name = GameObject.CreateRect("name");
        name.With<SetRankingUserName>(row => row.Texts = name.UserNames(30, Anchor.Left)).With<ChangeNameListener>();
        Step();
        GamePrefs.UserName = "Ada";
        Assert.Equal("Ada", Assert.Single(name.GetComponentsInChildren<UiText>()).Text);
    }

    [Fact]
    public void A_recycled_row_does_not_keep_the_style_of_the_player_before()
    {
        var row = GameObject.CreateRect("row").TournamentRow().GetComponent<SetRankingUserName>()!;
        row.SetUserName("Bo", UserNameType.Golden);
        row.SetUserName("Cy", UserNameType.None);
        var text = Assert.Single(row.GetComponentsInChildren<TextUserName>());
        Assert.Equal((UserNameType.Default, "Cy"), (text.UserNameType, text.GetComponent<UiText>()!.Text));
    }

    [Fact]
    public void A_name_shows_in_one_style_and_keeps_it_when_none_is_named()
    {
        var name = GameObject.CreateRect("name").UserName(30).GetComponent<UserNameStyle>()!;

        name.SetText("Ada", UserNameType.Default);
        name.SetText("Bo", UserNameType.Golden);
        name.SetText("Cy", UserNameType.None);
        Step();

        Assert.Equal(("Golden", "Cy"), name.GetComponentsInChildren<UiText>().Select(static text => (text.Name, text.Text)).Single());
    }

    [Fact]
    public void The_marker_on_the_map_is_smaller_only_for_a_picture_from_the_social_network()
    {
        var picture = new GameObject("picture").Scaled(2);
        var marker = picture.With<SetMyAvatarSaga>(part => part.Avatar = picture).GetComponent<ISetUserAvatar>()!;

        foreach (var (id, scale) in ((int, float)[])[(-1, 1.44f), (3, 2), (-1, 1.44f)])
        {
            GamePrefs.AvatarID = id;
            marker.OnSetAvatar(UIFactory.UserDefaultAvatar);
            Assert.Equal(scale, picture.transform.LocalScale.X, 0.001f);
        }
    }

    [Fact]
    public void Every_picture_and_border_is_drawn()
    {
        Assert.All(Enumerable.Range(0, (int)UserAvatarType.Limit), static id => Assert.NotNull(UIFactory.GetAvatar(id)));
        Assert.All(Enumerable.Range(0, (int)UserAvatarBorderType.Limit), static id => Assert.NotNull(UIFactory.GetAvatarBorder(id)));
    }
}
