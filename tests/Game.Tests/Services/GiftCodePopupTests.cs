using System.Collections.Generic;
using System.Linq;
using Engine;
using Harrowkin.Remote.Pellwright;
using Harrowkin.Utils;
using Nimbril;
using Xunit;

namespace Game.Tests.Services;

public sealed class GiftCodePopupTests : FlowTest
{
    public GiftCodePopupTests()
        : base(("config/Gift.json", """
            { "Gifts": [
                { "Code": "HONK", "LimitTime": -1,
                  "Items": [{ "itemType": "Coin", "number": 70 }, { "itemType": "RefillLive", "number": 1 }] },
                { "Code": "MEMBER", "LimitTime": -1, "Items": [{ "itemType": "DayReceivedMembership", "number": 0 }] },
                { "Code": "OVER", "LimitTime": 0, "Items": [] }] }
            """))
    {
        GoHome();
        SettleHome();
        TapHome("SettingTab");
        TapHome(nameof(GiftCodeEntry));
    }

    private static InputField Field => PanelHelper.GetInstance<IGiftCode>()!.gameObject.GetComponentInChildren<InputField>()!;

    private void Enter(string code)
    {
        UntilPopup<IGiftCode>();
        Field.Focus();
        Field.Text = "";
        Host.Input.Type(code);
        Host.Run(Game, 0.3);
        TapPart<IGiftCode>("OkButton");
    }

    private void ExpectMessage(TextID message)
    {
        UntilPopup<IPopupConfirm>();
        Assert.Contains(TextManager.GetText(message),
            PanelHelper.GetInstance<IPopupConfirm>()!.gameObject.GetComponentsInChildren<UiText>().Select(static text => text.Text));
        TapPart<IPopupConfirm>("OkButton");
        UntilPopup<IGiftCode>();
    }

    [Theory]
    [InlineData("abc", TextID.Text_Message_Gift_Code_Invalid, "abc", 0)]
    [InlineData("honks", TextID.Text_Message_Gift_Code_Incorrect, "", 1)]
    [InlineData("over", TextID.Text_Message_Gift_Code_Reached_Limit, "", 0)]
    public void A_refused_code_is_explained_and_not_asked_for_again(string code, TextID message, string textAfterwards, int reports)
    {
        Enter(code);
        ExpectMessage(message);
        Assert.Equal(textAfterwards, Field.Text);
        Enter(code);
        ExpectMessage(message);
        Assert.Equal(reports, Reports.TakeNames().Count(static name => name.Contains("GiftCode", System.StringComparison.Ordinal)));
        Host.Input.Press(Key.Escape);
        Until(static () => !OpenPopups.Any(), "the settings");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void A_code_pays_once_even_if_the_service_forgets_it(int missingLives)
    {
        var coins = GamePrefs.Coins;
        GamePrefs.FreeLives = GamePrefs.MaxLives - missingLives;
        Enter("honk");
        ClaimReward();
        UntilPopup<IRating>();
        TapPart<IRating>("CloseButton");
        LocalPrefs.DeleteKey($"Gift_Consumed_{UserData.UserID}");
        Enter("Honk");
        ExpectMessage(TextID.Text_Message_Gift_Code_Used);
        Assert.Equal((coins + 70, GamePrefs.MaxLives), (GamePrefs.Coins, GamePrefs.Lives));
    }

    [Fact]
    public void A_day_of_the_membership_gives_what_it_shows()
    {
        var coins = GamePrefs.Coins;
        Enter("member");
        ClaimReward();
        Assert.Equal(coins + Membership.DailyRow.Find(static item => item.itemType == ItemType.Coin).number, GamePrefs.Coins);
        Assert.NotEqual(coins, GamePrefs.Coins);
    }

    [Fact]
    public void The_field_keeps_the_keyboard_after_an_empty_line_and_after_a_refusal()
    {
        UntilPopup<IGiftCode>();
        Host.Input.Press(Key.Enter);
        Host.Run(Game, 0.3);
        Host.Input.Type("honks");
        Host.Run(Game, 0.3);
        Host.Input.Press(Key.Enter);
        ExpectMessage(TextID.Text_Message_Gift_Code_Incorrect);
        Host.Input.Type("honk");
        Host.Run(Game, 0.3);
        Assert.Equal("honk", Field.Text);
    }

    [Fact]
    public void A_code_that_got_no_answer_does_not_inherit_the_last_outcome()
    {
        Enter("over");
        ExpectMessage(TextID.Text_Message_Gift_Code_Reached_Limit);
        ServiceLocator.SharedInstance.RegisterService<IPellwrightRemote>(new SilentService(), reflect: true);
        Enter("honk");
        Until(static () => PanelHelper.IsOpen<IWaiting>(), "the wait");
        Until(static () => !PanelHelper.IsOpen<IWaiting>(), "its end");
        Enter("honk");
        ExpectMessage(TextID.Text_Message_Something_Went_Wrong);
    }

    [Fact]
    public void A_code_that_was_asked_for_twice_pays_once()
    {
        var (service, coins) = (new SilentService(), GamePrefs.Coins);
        ServiceLocator.SharedInstance.RegisterService<IPellwrightRemote>(service, reflect: true);
        foreach (var code in new[] { "honk", "Honk" })
        {
            Enter(code);
            Until(static () => PanelHelper.IsOpen<IWaiting>(), "the wait");
            Until(static () => !PanelHelper.IsOpen<IWaiting>(), "its end");
        }
        service.Unanswered.ForEach(static answer => answer(new GiftConfig("HONK", -1, [new(ItemType.Coin, 70)])));
        Assert.Equal(coins + 70, GamePrefs.Coins);
    }

    [Fact]
    public void Closing_the_game_as_soon_as_the_code_is_used_loses_nothing()
    {
        var coins = GamePrefs.Coins;
        Enter("honk");
        Until(static () => GamePrefs.ClaimedGiftCode("HONK"), "the answer");
        RestartGame();
        Until(static () => MainMenu.Active, "the home screen");
        Assert.Equal(coins + 70, GamePrefs.Coins);
    }

    private sealed class SilentService : IPellwrightRemote
    {
        public List<Callback<GiftConfig>> Unanswered { get; } = [];

        public void GetGift(string giftCode, Callback<GiftConfig> onGetGiftSuccess, Callback<string> onGiftConsumed,
            Callback<string> onGiftNotAvailable, Callback<string> onGiftReachLimit, Callback<string> onGetGiftFail)
            => Unanswered.Add(onGetGiftSuccess);
    }
}
