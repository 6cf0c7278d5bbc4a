using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Pellwright.Server;
using Xunit;

namespace Game.Tests.Meta.Rankings;

public sealed class RankingListTests : FlowTest
{
    private const float WindowHeight = 700;

    private readonly GameObject _window;
    private readonly RankingGroup _list;

    public RankingListTests()
    {
        _window = PoolManager.instance._ParentPopup.gameObject.RectChild("Window").Sized(590, WindowHeight);
        _list = _window.AddComponent<RankingGroup>();
        _list.Build(590);
    }

    private ItemMyRanking Pinned => _window.GetComponentInChildren<ItemMyRanking>(includeInactive: true)!;

    private ItemRanking[] Cells => [.. _list.ScrollRect.Content!.gameObject.GetComponentsInChildren<ItemRanking>()];

    private bool IsButton => Pinned.GetComponent<IInteractable>()!.Interactable;

    private void Show(int count, int mine)
    {
        var isDone = false;
        _list.SetData2([.. Enumerable.Range(0, count).Select(
            i => new SagaRankingResult($"u{i}", i + 1, 500 - i, 900 - i) { IsCurrentUser = i == mine })], () => isDone = true);
        Until(() => isDone, "the list");
        _list.ShowMyRanking(true);
    }

    private ItemRanking CellAt(int index) => Cells.Single(cell => cell.gameObject.Rect!.AnchoredPosition.Y == -index * ItemRanking.Height);

    private static string Texts(Component row)
        => string.Join(' ', row.gameObject.GetComponentsInChildren<UiText>().Select(static text => text.Text).Where(static t => t != ""));

    [Theory]
    [InlineData(150, 99, "100 801 Level 400")]
    [InlineData(150, 100, "Top 100")]
    [InlineData(150, 101, "101 800 Level 399")]
    [InlineData(150, 121, "")]
    [InlineData(150, 150, "150 751 Level 350")]
    [InlineData(30, 1, "899 Level 498")]
    [InlineData(30, 30, "Top 100")]
    public void The_separator_follows_the_best_and_the_players_cell_stays_empty(int count, int index, string texts)
    {
        Show(count, mine: 120);
        _list.ScrollRect.VerticalPosition = 1 - index / (float)count;
        Assert.Equal(texts, Texts(CellAt(index)));
    }

    [Theory]
    [InlineData(8, 8)]
    [InlineData(74, 74)]
    [InlineData(99, 99)]
    [InlineData(120, 121)]
    public void The_pinned_row_leads_to_the_player_and_waits_at_the_edge_where_he_left(int mine, int index)
    {
        Show(150, mine);
        Assert.True(IsButton && Pinned.transform.LocalPosition.Y < -WindowHeight / 3);
        Pinned.GetComponent<CommonButton>()!.OnClickButton();
        Until(static () => UserInput.Enabled, "the end of the scroll");
        Assert.False(IsButton);
        Assert.Equal(CellAt(index).transform.Position.Y, Pinned.gameObject.Rect!.maxY(), 0.01);

        _list.ScrollRect.VerticalPosition = 0;
        Assert.True(IsButton && Pinned.transform.LocalPosition.Y > WindowHeight / 3);
    }

    [Theory]
    [InlineData(1000)]
    [InlineData(400)]
    public void The_pinned_row_stays_at_the_edge_of_a_list_that_changes_its_height(float height)
    {
        Show(150, mine: 74);
        _window.Sized(590, height);
        Step();
        Assert.Equal((ItemRanking.Height - height) / 2, Pinned.transform.LocalPosition.Y, 5.01f);

        _list.ScrollRect.VerticalPosition = 0.5f;
        _list.ScrollRect.VerticalPosition = 0;
        _window.Sized(590, WindowHeight);
        Step();
        Assert.Equal((WindowHeight - ItemRanking.Height) / 2, Pinned.transform.LocalPosition.Y, 5.01f);
    }

    [Fact]
    public void A_player_who_is_not_in_the_list_has_no_pinned_row()
    {
        Show(5, mine: -1);
        Assert.False(Pinned.gameObject.ActiveSelf);
    }

    [Fact]
    public void A_late_profile_counts_only_for_the_player_whom_the_cell_shows()
    {
        Show(150, mine: 120);
        var cell = CellAt(4);
        cell.OnSetUserData(new RankingUserData("u4") { UserName = " " });
        Assert.Matches(@" User\d{3} ", Texts(cell));
        _list.ScrollRect.VerticalPosition = 0.5f;
        cell.OnSetUserData(new RankingUserData("u4") { UserName = "Late" });
        Assert.DoesNotMatch("User|Late", Texts(cell));
    }

    [Fact]
    public void Gold_shows_in_a_tournament_row_but_not_in_the_ranking_outside_a_season()
    {
        var golden = new RankingUserData("u4")
        {
            UserName = "Goldie",
            UserNameType = UserNameType.Golden,
            AvatarBorderID = (int)UserAvatarBorderType.Golden,
        };
        Show(5, mine: 0);
        CellAt(4).OnSetUserData(golden);
        Assert.Null(FindOrNull(CellAt(4).gameObject, "Golden"));

        var row = _window.RectChild("Row").Sized(540, 112).TournamentRow().GetComponent<ItemNewRanking>()!;
        row.SetData("u4");
        row.OnSetUserData(golden);
        Assert.Equal(2, row.gameObject.GetComponentsInChildren<Transform>().Count(static part => part.Name == "Golden"));
        row.SetData("u5");
        row.OnSetUserData(golden);
        Assert.DoesNotContain("Goldie", Texts(row));
    }
}
