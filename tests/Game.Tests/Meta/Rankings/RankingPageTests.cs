using System;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.Meta.Rankings;

public sealed class RankingPageTests : FlowTest
{
    private const int Country = 34;

    private static GameObject Page => HomePanel.GetComponentInChildren<PopupRanking>()!.gameObject;

    private static string? Message => FindOrNull(Page, "Message")?.GetComponent<UiText>()!.Text;

    private static int Cells => Page.GetComponentInChildren<RankingGroup>()!.ItemCount;

    private static bool IsRanking(WebRequest request) => request.Address.EndsWith("/GetSR", StringComparison.Ordinal);

    private void ComeHome(int level = 50, bool hasName = true)
    {
        GamePrefs.IsNameChanged = hasName;
        GamePrefs.JumpToLevel(level);
        GoHome(level);
        SettleHome();
    }

    private void GoOffline()
    {
        Host.Web.CutOff();
        Host.Device.Reachability = Reachability.None;
    }

    private void Press(string name)
    {
        TapHome(name);
        Host.Run(Game, 0.5);
    }

    [Fact]
    public void The_tab_names_its_level_and_then_asks_for_a_name_before_any_table()
    {
        ComeHome(49);
        Press("RankingTab");
        Assert.Equal((MainPanelID.SelectLevel, "Opens at level 50."), (HomePanel.CurrentPage, Notice));

        ComeHome(hasName: false);
        Host.Web.Requests.Clear();
        Press("RankingTab");
        UntilPopup<IInputName>();
        Assert.DoesNotContain(Host.Web.Requests, IsRanking);
        TapPart<IInputName>("OkButton");
        Until(static () => Message is null, "the rows");
        Assert.Equal(Country, Cells);
        Assert.Equal(GamePrefs.UserName, Page.GetComponentInChildren<ItemMyRanking>()!.MyRanking.UserName);
        Assert.All(Page.GetComponentsInChildren<ItemRanking>().Where(static row => row.UserID is not null),
            static row => Assert.Equal(row.GetComponent<ItemMyRanking>() is null, FindOrNull(row.gameObject, "Computer") is not null));
    }

    [Fact]
    public void A_table_is_fetched_once_a_visit_and_shown_from_the_cache_without_a_connection()
    {
        ComeHome();
        Press("RankingTab");
        Press("GlobalTab");
        Host.Web.Requests.Clear();
        Press("LocalTab");
        Press("SelectLevelTab");
        Press("RankingTab");
        Assert.Equal((true, null, true),
            (Cells > Configs.TopRanking, Message, Find(Page, "GlobalTab").GetComponent<ITabButton>()!.Selected));
        Assert.DoesNotContain(Host.Web.Requests, IsRanking);

        ComeHome();
        GoOffline();
        Press("RankingTab");
        Assert.Equal((Country, null), (Cells, Message));
    }

    [Fact]
    public void Who_is_among_the_best_and_around_the_player_has_one_row()
    {
        ComeHome();
        const string Rows = """[{"id":"a","rank":1,"maxLevel":9},{"id":"b","rank":2,"maxLevel":8}]""";
        Host.Web.Answer = static request => IsRanking(request) ? WebReply.Ok($$"""{"TOP":{{Rows}},"AR":{{Rows}}}""") : null;
        Press("RankingTab");
        Assert.Equal(2 + 1, Cells);
    }

    [Theory]
    [InlineData("a", false)]
    [InlineData("fake1", true)]
    public void The_sign_of_computer_players_is_explained_where_there_are_some(string id, bool isExplained)
    {
        ComeHome();
        Host.Web.Answer = request
            => IsRanking(request) ? WebReply.Ok($$"""{"TOP":[{"id":"{{id}}","rank":1,"maxLevel":9}],"AR":[]}""") : null;
        Press("RankingTab");
        Assert.Equal(isExplained, FindOrNull(Page, "Legend") is not null);
    }

    [Fact]
    public void A_late_answer_does_not_replace_the_chosen_table()
    {
        ComeHome();
        Press("RankingTab");
        var page = Page.GetComponent<PopupRanking>()!;
        page.ShowGlobal();
        page.ShowLocal();
        Host.Run(Game, 1);
        Assert.Equal((Country, null, true), (Cells, Message, UserInput.Enabled));
    }

    [Fact]
    public void A_table_that_was_lost_with_the_connection_is_loaded_when_the_window_gets_the_focus()
    {
        ComeHome();
        var reachability = Host.Device.Reachability;
        Host.Web.Answer = request =>
        {
            if (IsRanking(request))
                Host.Device.Reachability = Reachability.None;
            return Host.Device.Reachability == Reachability.None ? WebReply.Unreachable() : null;
        };
        Press("RankingTab");
        Assert.Equal(TextManager.GetText(TextID.Message_No_Internet), Message);
        (Host.Web.Answer, Host.Device.Reachability) = (null, reachability);
        Game.Focus(true);
        Until(static () => Message is null, "the rows");
        Assert.Equal(Country, Cells);
    }

    [Theory]
    [InlineData(true, TextID.Message_Request_Timeout)]
    [InlineData(false, TextID.Message_No_Internet)]
    public void Without_rows_the_page_says_why(bool isOnline, TextID message)
    {
        ComeHome();
        if (isOnline)
            Host.Web.Answer = static request => IsRanking(request) ? new WebReply(0, [], "Request timeout") : null;
        else
            GoOffline();
        Press("RankingTab");
        Assert.Equal((TextManager.GetText(message), true), (Message, UserInput.Enabled));
    }
}
