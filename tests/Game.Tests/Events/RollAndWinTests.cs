using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

public sealed class RollAndWinTests : EventLifeTest
{
    private const string Tuning = "bundles/rollandwin_configs/RollAndWinConfig.json";
    private const int LastCell = RollAndWinConfig.CellCount - 1;

    /// <summary>He rolls while he has dice, then leaves the board.</summary>
    private bool _rolls;

    private static GameObject Frame => PanelHelper.GetInstance<IPopupRollnWin>()!.gameObject;

    private static bool IsRollable => UserInput.Enabled && OpenPopups.LastOrDefault(static popup => popup.IsOpen) is IPopupRollnWin;

    private static (int Stage, int Lap) Place => (GamePrefs.RollAndWinCurrentStage, GamePrefs.RollAndWinCurrentLap);

    private static string LapText
        => Find(PanelHelper.GetInstance<IRollnWinSaga>(parent: null)!.gameObject, "Count").GetComponent<WorldText>()!.Text;

    protected override bool Answer(BasePopup popup)
    {
        if (!_rolls || popup is not IPopupRollnWin || GamePrefs.RollAndWinDices == 0)
            return false;
        Host.Input.Press(Key.Enter);
        return true;
    }

    /// <summary>One lap a stage, paid with 1, 2, 4 and 8 clowns; the prize lies on every cell of the last stage.</summary>
    private static string ShortTuning(string prize = "Joker", int amount = 1)
    {
        var items = string.Join(',', Enumerable.Range(1, RollAndWinConfig.CellCount)
            .Select(cell => $$"""{ "Cell": {{cell}}, "ItemType": "{{prize}}", "Amount": {{amount}} }"""));
        var stages = Enumerable.Range(1, 4).Select(stage => $$"""
            "stage{{stage}}": { "LapCount": 1, "Rewards": ["Clown|{{1 << (stage - 1)}}"], "Items": [{{(stage == 4 ? items : "")}}] }
            """);
        return $$"""{ "diceExchangeRate": 50, {{string.Join(',', stages)}} }""";
    }

    private void Join(string? tuning = null)
    {
        if (tuning is not null)
            Assets.Add(Tuning, tuning);
        Begin(RemoteConfig.LevelUnlockRollAndWin);
        VisitUntil(static () => GamePrefs.RollAndWinStarted);
    }

    private void OpenBoard()
    {
        PanelHelper.GetSagaIcon<IconRollAndWin>(null, typeof(IPopupRollnWin))!.OnClickButton();
        LiveUntil(static () => IsRollable);
    }

    private void OpenBoard(int stage, int cell, int dice)
    {
        (GamePrefs.RollAndWinCurrentStage, GamePrefs.RollAndWinCurrentCell, GamePrefs.RollAndWinDices) = (stage, cell, dice);
        (GamePrefs.Clowns, GamePrefs.Jokers) = (0, 0);
        OpenBoard();
        Seen.Clear();
    }

    [Fact]
    public void The_castle_wears_the_material_of_the_bundle()
    {
        const string Art = "bundles/rollandwin/RollAndWinAssetBundle.json";
        Assets.Add(Art, Host.Assets.ReadText(Art)!.Replace("{", """{ "castleMaterial": "Sprites/Grayscale|#ff0000", """));
        Join();
        OpenBoard();
        var castle = PanelHelper.GetInstance<IRollnWinSaga>(parent: null)!.gameObject.GetComponentsInChildren<Castle>().Single();
        var material = Find(castle.gameObject, "Body").GetComponent<Renderer>()!.SharedMaterial!;
        Assert.Equal((Shaders.SpriteGrayscale, new Color(1, 0, 0)), (material.Shader, material.Color));
    }

    private void Roll()
    {
        Tap(Find(Frame, "RollButton"));
        Assert.False(IsRollable);
        LiveUntil(static () => IsRollable);
    }

    private static string Shown(string counter) => Find(Frame, counter).GetComponentInChildren<UiText>()!.Text;

    [Fact]
    public void Ten_levels_a_day_build_most_of_the_castle_and_then_the_next_edition_begins()
    {
        Join();
        Assert.Equal(
            [typeof(IPopupStartRollnWin), typeof(IReward), typeof(IPopupRollnWinTutorial)],
            Seen.SkipWhile(static popup => popup != typeof(IPopupStartRollnWin)).Take(3));
        Assert.Equal((1, true, false),
            (GamePrefs.RollCount, Seen.Contains(typeof(IPopupHowToPlay)), Seen.Contains(typeof(IRollnWinOffer))));
        VisitUntil(() => Seen.Contains(typeof(IRollnWinOffer)));

        _rolls = true;
        var id = GamePrefs.RollAndWinSaveData.Id;
        while (!GamePrefs.RollAndWinOver)
        {
            WinLevels(10);
            Settle();
            OpenBoard();
            Settle();
            LetPass(TimeSpan.FromDays(1));
        }
        Assert.InRange(GamePrefs.RollAndWinCurrentStage, 4, 5);

        ComeBackAfter(TimeSpan.Zero);
        _rolls = false;
        VisitUntil(() => GamePrefs.RollAndWinSaveData.Id > id && GamePrefs.RollAndWinStarted);
        Assert.Equal((true, (1, 0), 1), (HasIcon<IPopupRollnWin>(), Place, GamePrefs.RollCount));
    }

    [Fact]
    public void Escape_leaves_the_lesson_and_keeps_the_dice()
    {
        Begin(RemoteConfig.LevelUnlockRollAndWin);
        LiveUntil<IPopupRollnWinTutorial>();
        Host.Input.Press(Key.Escape);
        LiveUntil(static () => IsRollable);
        Assert.Equal((RollAndWinEvent.StartDice, 0), (GamePrefs.RollAndWinDices, GamePrefs.RollCount));
        Roll();
        Assert.Equal(1, GamePrefs.RollCount);
    }

    [Fact]
    public void Every_stage_pays_its_own_reward_once_and_a_master_rolls_on_for_the_cells()
    {
        Join(ShortTuning());
        OpenBoard(stage: 1, cell: 0, dice: 200);
        for (var stage = 1; stage <= RollAndWinConfig.MaxStage; stage++)
        {
            Assert.Equal("0/1", LapText);
            while (Place.Stage == stage)
                Roll();
            Assert.Equal(((stage + 1, 0), (1 << stage) - 1), (Place, GamePrefs.Clowns));
        }
        var (jokers, rolls) = (GamePrefs.Jokers, GamePrefs.RollCount);
        while (Place.Lap == 0)
            Roll();
        Assert.Equal((5, 15, "Master"), (Place.Stage, GamePrefs.Clowns, LapText));
        Assert.Equal(GamePrefs.RollCount - rolls, GamePrefs.Jokers - jokers);
        Assert.Equal($"{GamePrefs.RollAndWinDices}", Shown("Dice"));
    }

    [Fact]
    public void A_kill_during_the_last_roll_of_a_stage_leaves_either_the_die_or_all_that_it_won()
    {
        Join(ShortTuning());
        OpenBoard(stage: 4, LastCell, dice: 2);
        var results = KillAtEveryFrame(Roll, static () => (GamePrefs.RollAndWinDices, Place, GamePrefs.Jokers, GamePrefs.Clowns));
        Assert.Equal([(2, (4, 0), 0, 0), (1, (5, 0), 1, 8)], results);
    }

    [Fact]
    public void Laps_that_were_done_elsewhere_are_paid_at_the_opening()
    {
        Join(ShortTuning());
        GamePrefs.RollAndWinCurrentLap = 1;
        OpenBoard(stage: 2, cell: 3, dice: 1);
        Assert.Equal(((3, 0), 2), (Place, GamePrefs.Clowns));
    }

    [Fact]
    public void Points_become_dice_once_at_the_opening_and_when_they_are_won_on_a_cell()
    {
        Join(ShortTuning("EventItem", 135));
        GamePrefs.RollAndWinPoints = 120;
        OpenBoard(stage: 4, cell: 0, dice: 0);
        Assert.Equal((2, 20, "2", "20/50"), (GamePrefs.RollAndWinDices, GamePrefs.RollAndWinPoints, Shown("Dice"), Shown("Points")));
        Roll();
        Assert.Equal((4, 5, "4", "5/50"), (GamePrefs.RollAndWinDices, GamePrefs.RollAndWinPoints, Shown("Dice"), Shown("Points")));
    }

    [Fact]
    public void The_last_die_leads_to_the_sale_and_a_purchase_rolls_at_once()
    {
        Join(ShortTuning());
        OpenBoard(stage: 1, cell: 0, dice: 1);
        GamePrefs.Coins = 250;
        Tap(Find(Frame, "RollButton"));
        LiveUntil<IBuyItemByCoin>();
        Host.Run(Game, 0.5);
        TapPart<IBuyItemByCoin>("BuyButton");
        ClaimReward();
        LiveUntil(static () => IsRollable);
        Assert.Equal((50, 9, 3), (GamePrefs.Coins, GamePrefs.RollAndWinDices, GamePrefs.RollCount));
    }

    [Fact]
    public void Without_coins_the_sale_leads_to_the_shop_and_he_finds_his_way_back()
    {
        Join(ShortTuning());
        OpenBoard(stage: 1, cell: 0, dice: 1);
        GamePrefs.Coins = 0;
        Tap(Find(Frame, "RollButton"));
        LiveUntil<IBuyItemByCoin>();
        Host.Run(Game, 0.5);
        TapPart<IBuyItemByCoin>("BuyButton");
        UntilPopup<IShopInGame>();
        Host.Input.Press(Key.Escape);
        UntilPopup<IBuyItemByCoin>();
        Settle();
        Assert.Equal((0, LevelType.Saga), (GamePrefs.RollAndWinDices, MainGame.LevelType));
    }

    [Fact]
    public void With_the_art_of_thanksgiving_its_icon_leads_to_the_board()
    {
        Join(ShortTuning());
        Assert.False(HasIcon<IconThanksgiving>());
        ThanksgivingAssetBundle.Instance = new();
        WinLevels(0);
        Settle();
        Assert.True(HasIcon<IconThanksgiving>());
        PanelHelper.GetSagaIcon<IconThanksgiving>(null, typeof(IconThanksgiving))!.OnClickButton();
        LiveUntil(static () => IsRollable);
    }

    [Fact]
    public void When_the_time_runs_out_on_the_board_his_dice_still_roll_but_none_are_sold()
    {
        Join(ShortTuning());
        OpenBoard(stage: 1, LastCell, dice: 1);
        LetPass(TimeSpan.FromDays(14));
        Roll();
        Assert.Equal(1, GamePrefs.Clowns);
        Assert.Equal([typeof(IReward)], Seen);

        Settle();
        Assert.False(HasIcon<IPopupRollnWin>() || HasIcon<IRollnWinOffer>());
        var id = GamePrefs.RollAndWinSaveData.Id;
        VisitUntil(() => GamePrefs.RollAndWinSaveData.Id > id);
        Assert.Equal((true, (1, 0)), (HasIcon<IPopupRollnWin>(), Place));
    }

    [Fact]
    public void Each_pack_is_sold_once_and_its_lives_go_with_the_edition()
    {
        Join();
        var (dice, lives) = (GamePrefs.RollAndWinDices, GamePrefs.MaxLives);
        PanelHelper.GetSagaIcon<IconRollnWinOffer>(null, typeof(IRollnWinOffer))!.OnClickButton();
        foreach (var pack in new[] { "Pack0", "Pack1" })
        {
            TapBuy(pack);
            AnswerStore();
            ClaimReward();
            var card = TapBuy(pack);
            Assert.Equal(("Sold out", "Sold out"), (Find(card, "BuyButton").GetComponentInChildren<UiText>()!.Text, Notice));
        }
        Settle();
        Assert.Equal((dice + 55, lives + 6, false), (GamePrefs.RollAndWinDices, GamePrefs.MaxLives, HasIcon<IRollnWinOffer>()));

        var id = GamePrefs.RollAndWinSaveData.Id;
        ComeBackAfter(TimeSpan.FromDays(60));
        VisitUntil(() => GamePrefs.RollAndWinSaveData.Id > id && GamePrefs.RollAndWinStarted);
        Assert.Equal((lives, true), (GamePrefs.MaxLives, HasIcon<IRollnWinOffer>()));

        GameObject TapBuy(string pack)
        {
            UntilPopup<IRollnWinOffer>();
            Host.Run(Game, 0.4);
            var card = Find(PanelHelper.GetInstance<IRollnWinOffer>()!.gameObject, pack);
            Tap(Find(card, "BuyButton"));
            return card;
        }
    }

    [Fact]
    public void A_broken_bundle_hides_it_and_loses_no_points()
    {
        Join(ShortTuning());
        GamePrefs.RollAndWinPoints = 70;
        Assets.Add(Tuning, "{");
        ComeBackAfter(TimeSpan.FromDays(1));
        Settle();
        Assert.False(HasIcon<IPopupRollnWin>() || HasIcon<IRollnWinOffer>());
        Assert.Contains(Game.LogLines, static line => line.Text.Contains("bundle rollandwin_configs"));

        WinLevels(1);
        Settle();
        Assets.Add(Tuning, ShortTuning());
        WinLevels(0);
        Settle();
        Assert.True(HasIcon<IPopupRollnWin>() && HasIcon<IRollnWinOffer>());
        Assert.InRange(GamePrefs.RollAndWinPoints, 75, 80);
    }

    [Fact]
    public void An_edition_that_ends_before_its_bundles_ever_came_is_not_introduced_afterwards()
    {
        Assets.Add(Tuning, "{");
        Begin(RemoteConfig.LevelUnlockRollAndWin);
        VisitUntil(static () => GamePrefs.DuringRollAndWin);
        Assets.Add(Tuning, ShortTuning());
        OverrideRemote($$"""{ "rollandwin_id": {{RemoteConfig.RollAndWinId}} }""");
        LetPass(TimeSpan.FromDays(14));
        VisitUntil(static () => GamePrefs.RollAndWinEnded);
        WinLevels(0);
        Settle();
        Assert.DoesNotContain(typeof(IPopupStartRollnWin), Seen);
    }

    [Theory]
    [InlineData(0, 49, false)]
    [InlineData(0, 50, true)]
    [InlineData(1, 0, true)]
    public void The_icon_is_marked_while_he_has_a_die_or_the_points_for_one(int dice, int points, bool isMarked)
    {
        Join(ShortTuning());
        (GamePrefs.RollAndWinDices, GamePrefs.RollAndWinPoints) = (dice, points);
        Assert.Equal(isMarked, IconSaysSomethingWaits<IPopupRollnWin>());
    }

    [Fact]
    public void The_info_of_a_level_shows_each_event_that_its_points_go_to()
    {
        Join();
        VisitUntil(static () => Manager.IsSeason && Manager.IsMiniEvent && Manager.IsTournament);
        TapHome("PlayButton");
        LiveUntil<IBaseLevelInfo>();
        var tag = Find(OpenPopups.Last().gameObject, "Extra");
        Sprite?[] icons = [SeasonAssetBundle.CollectIcon, UIFactory.GetSpriteItemRewards(ItemType.ParkingJamTicket),
            EasterRaceAssetBundle.CollectIcon, RollAndWinAssetBundle.CollectIcon];
        Assert.Equal(icons, tag.GetComponentsInChildren<Image>().Skip(1).Select(static image => image.Sprite));
    }
}
