using System;
using System.Linq;
using System.Threading;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Home;

public sealed class SettingsTests : FlowTest
{
    public SettingsTests()
        : base(("texts/Dutch.txt", "Title_Settings = Instellingen\nTitle_Level = Ronde {0}"),
            ("config/remote.json", """{ "fb_group": "https://example.org/group", "support_mail": "help@example.org" }"""))
    {
        GoHome();
        SettleHome();
        TapHome("SettingTab");
    }

    private static string[] TextsOf(GameObject root) => [.. root.GetComponentsInChildren<UiText>().Select(static text => text.Text)];

    [Fact]
    public void A_new_language_shows_at_once_on_every_page()
    {
        TapHome(nameof(LanguageEntry));
        UntilPopup<ILanguage>();
        Assert.Contains("Nederlands", TextsOf(OpenPopups.Last().gameObject));
        TapPart<ILanguage>("DutchButton");
        Host.Run(Game, 0.5);
        Assert.Contains("Instellingen", TextsOf(HomePanel.gameObject));
        TapHome("SelectLevelTab");
        Assert.Contains("Ronde 4", TextsOf(HomePanel.gameObject));
    }

    [Fact]
    public void A_language_without_a_font_says_so_and_is_never_used()
    {
        Host.MissingSigns = "語";
        Host.Device.Language = "ja";
        TapHome(nameof(LanguageEntry));
        UntilPopup<ILanguage>();
        Assert.Equal(["Japanese\nNo font"], TextsOf(Find(OpenPopups.Last().gameObject, "JapaneseButton")));

        TapPart<ILanguage>("JapaneseButton");
        Assert.Equal(("This computer has no font for that language.", LanguageType.English), (Notice, TextManager.CurrentLanguage));
    }

    [Fact]
    public void Missing_letters_are_fetched_when_their_language_is_chosen()
    {
        Host.MissingSigns = "語";
        Assets.Add("bundles/font_japanese/Japanese.json", """{ "file": "letters.ttf" }""");
        Assets.Add("bundles/font_japanese/letters.ttf", "\0\u0001\0\0\0\0\0\0\0\0\0\0");
        OverrideRemote($$"""{ "japanese_path": "https://{{Configs.BundleHost}}/font_japanese.zip" }""");
        TapHome(nameof(LanguageEntry));
        UntilPopup<ILanguage>();
        Assert.Equal(["Japanese"], TextsOf(Find(OpenPopups.Last().gameObject, "JapaneseButton")));
        TapPart<ILanguage>("JapaneseButton");
        // The bundle is opened on another thread, so the game's time must stand still meanwhile.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Step(0);
            return TextManager.CurrentLanguage == LanguageType.Japanese;
        }, TimeSpan.FromSeconds(60)));
    }

    [Fact]
    public void Only_links_with_a_real_address_are_offered()
    {
        Assert.Equal(["Group", "Contact"], TextsOf(Find(HomePanel.gameObject, nameof(LinksEntry))));
        Find(HomePanel.gameObject, "List").GetComponent<ScrollRect>()!.VerticalPosition = 0;
        Step();
        TapHome(nameof(TextID.Link_Group));
        Assert.Equal("https://example.org/group", Host.Device.OpenedLink?.ToString());
        TapHome(nameof(TextID.Link_Contact));
        Assert.StartsWith("mailto:help@example.org?subject=User%20Feedback", Host.Device.OpenedLink?.AbsoluteUri);
    }

    [Theory]
    [InlineData("https://events.jollyjunction.example", "Test server: your message stays on this computer.")]
    [InlineData("https://events.example.org", "Your saved game is sent along, so that we can help.")]
    public void A_report_says_beforehand_where_it_goes(string server, string note)
    {
        OverrideRemote($$"""{ "analytics_url": "{{server}}" }""");
        TapHome(nameof(ReportEntry));
        UntilPopup<IBugReport>();
        Assert.Contains(note, TextsOf(OpenPopups.Last().gameObject));
    }

    [Theory]
    [InlineData(" ann@example.org ", "My coins are gone", true)]
    [InlineData("ann@example", "My coins are gone", false)]
    [InlineData("a|b@example.org", "My coins are gone", false)]
    [InlineData("ann@example.org", " ", false)]
    public void A_report_needs_an_address_and_a_message(string address, string message, bool isSent)
    {
        TapHome(nameof(ReportEntry));
        UntilPopup<IBugReport>();
        foreach (var (field, text) in new[] { ("Email", address), ("Message", message) })
        {
            TapPart<IBugReport>(field);
            Host.Input.Type(text);
            Step();
        }
        TapPart<IBugReport>("SendButton");
        Assert.Equal((!isSent, isSent), (PanelHelper.IsOpen<IBugReport>(), UserData.LastEmail == address.Trim()));
    }

    [Fact]
    public void A_deletion_that_cannot_reach_the_server_says_so_and_lets_the_player_go_on()
    {
        GamePrefs.Coins = 777;
        Host.Web.CutOff();
        TapHome(nameof(DeleteDataEntry));
        UntilPopup<IConfirmRestart>();
        TapPart<IConfirmRestart>("NegativeButton");
        Host.Run(Game, 1.5);
        Assert.Equal(TextManager.GetText(TextID.Message_Delete_Failed), Notice);
        SettleHome();
        Assert.Equal(777, GamePrefs.Coins);
    }

    [Fact]
    public void Deleting_the_data_asks_first_and_then_starts_a_new_player()
    {
        (GamePrefs.Coins, GamePrefs.FreeGiftCode) = (777, "OLD");
        SoundManager.MusicEnabled = GamePrefs.MusicEnabled = false;
        TapHome(nameof(DeleteDataEntry));
        UntilPopup<IConfirmRestart>();
        Host.Input.Press(Key.Enter);
        Host.Run(Game, 1);
        Assert.Equal(777, GamePrefs.Coins);

        TapHome(nameof(DeleteDataEntry));
        UntilPopup<IConfirmRestart>();
        TapPart<IConfirmRestart>("NegativeButton");
        Until(static () => MainGame.Active && MainGame.Instance.Interactable, "the first level");
        Assert.Equal((1, 1), (MainGame.Instance.Level, GamePrefs.MaxLevel));
        Assert.NotEqual(777, GamePrefs.Coins);
        Assert.NotEqual("OLD", GamePrefs.FreeGiftCode);
        Assert.Equal((true, true), (GamePrefs.MusicEnabled, SoundManager.MusicEnabled));
        Assert.DoesNotContain(Game.LogLines, static line => line.Level >= LogLevel.Warning);
    }
}
