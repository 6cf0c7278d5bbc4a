using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class UserProfileTests : FlowTest
{
    public UserProfileTests()
    {
        GoHome();
        SettleHome();
    }

    private static GameObject[] Choices(string grid) => [.. Find(PanelHelper.GetInstance<IProfile>()!.gameObject, grid)
        .GetComponentsInChildren<ItemAvatar>().Select(static item => item.gameObject)];

    private void Write(string name)
    {
        UntilPopup<IInputName>();
        Find(PanelHelper.GetInstance<IInputName>()!.gameObject, "Input").GetComponent<InputField>()!.Text = name;
        TapPart<IInputName>("OkButton");
        Host.Run(Game, 1);
    }

    [Fact]
    public void A_choice_is_stored_and_the_top_bar_follows()
    {
        GamePrefs.AvatarID = (int)UserAvatarType.DefaultGirl;
        GamePrefs.SetBoughtAvatar((UserAvatarType)24, true);
        GamePrefs.SetNewAvatar(24, true);
        TapHome("Avatar");
        Assert.Equal(("New", false), (Find(Choices("Avatars")[^1], "New").Name, GamePrefs.HasNewAvatar));
        Tap(Choices("Avatars")[0]);
        Tap(Choices("Borders")[2]);
        Assert.Equal(((int)UserAvatarType.DefaultBoy, 2), (GamePrefs.AvatarID, GamePrefs.AvatarBorderID));
        Assert.Same(UIFactory.GetAvatar(GamePrefs.AvatarID),
            Find(Find(HomePanel.gameObject, "Avatar"), "Picture").GetComponent<Image>()!.Sprite);
    }

    [Fact]
    public void The_border_of_a_season_can_be_worn_without_being_owned()
    {
        const int Silver = (int)UserAvatarBorderType.Silver;
        Assets.Add("config/remote.json", """{ "season_enabled": true }""");
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.2);
        (GamePrefs.SeasonStarted, GamePrefs.BoughtSeasonSilver, GamePrefs.AvatarBorderID) = (true, true, 2);
        TapHome("Avatar");
        Tap(Choices("Borders")[^1]);
        Assert.Equal((Silver, 2, false),
            (GamePrefs.AvatarBorderID, GamePrefs.PreviewAvatarBorderID, GamePrefs.IsBoughtAvatarBorder(Silver)));
    }

    [Fact]
    public void The_profile_comes_back_also_when_the_name_is_refused()
    {
        var name = GamePrefs.UserName;
        Assert.NotEmpty(name);
        TapHome("Avatar");
        TapPart<IProfile>("EditButton");
        Write("[ ]");
        Assert.Equal(name, GamePrefs.UserName);
        TapPart<IProfile>("EditButton");
        Write(" Milly ");
        Assert.Equal("Milly", Find(PanelHelper.GetInstance<IProfile>()!.gameObject, "Plain").GetComponent<UiText>()!.Text);
    }

    [Fact]
    public void A_name_that_is_typed_replaces_the_old_one()
    {
        (GamePrefs.UserName, GamePrefs.IsNameChanged) = ("Otto", true);
        PanelHelper.ShowInputUserName(null, 0, null);
        UntilPopup<IInputName>();
        Host.Run(Game, 1);
        Host.Input.Type("Milly");
        Host.Run(Game, 0.1);
        TapPart<IInputName>("OkButton");
        Host.Run(Game, 1);
        Assert.Equal("Milly", GamePrefs.UserName);
    }

    [Theory]
    [InlineData("Milly", 50, "Milly", 0, false)]
    [InlineData("{}", 50, "Otto", 50, false)]
    [InlineData("Otto", 50, "Otto", 50, true)]
    [InlineData("Milly", 49, "Otto", 49, true)]
    public void Only_a_name_that_changes_costs_its_price(string written, int coins, string name, int coinsLeft, bool staysOpen)
    {
        (GamePrefs.UserName, GamePrefs.IsNameChanged, GamePrefs.Coins) = ("Otto", true, coins);
        PanelHelper.ShowInputUserName(null, 50, null);
        Write(written);
        Assert.Equal((name, coinsLeft, staysOpen), (GamePrefs.UserName, GamePrefs.Coins, PanelHelper.IsOpen<IInputName>()));
    }

    [Fact]
    public void Who_must_give_a_name_may_come_back_to_the_proposed_one()
    {
        (GamePrefs.UserName, GamePrefs.IsNameChanged) = ("Otto", false);
        PanelHelper.ShowInputUserName(null, 0, null);
        UntilPopup<IInputName>();
        Find(PanelHelper.GetInstance<IInputName>()!.gameObject, "Input").GetComponent<InputField>()!.Text = "Ott";
        Write("Otto");
        Assert.Equal(("Otto", true, false), (GamePrefs.UserName, GamePrefs.IsNameChanged, PanelHelper.IsOpen<IInputName>()));
    }
}
