using Engine;
using Nimbril;

public sealed partial class Win
{
    private const float RewardWidth = 210, NarrowRewardWidth = 146;

    private readonly Animator[] _stars = new Animator[3];
    private GameObject _scoreBoard = null!;
    private GameObject _scoreText = null!;
    private GameObject _rewardBoard = null!;
    private GameObject _rewardText = null!;
    private GameObject _eventBoard = null!;
    private GameObject _itemBoard = null!;
    private GameObject _itemText = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(610, 618);
        panel.Ribbon(TextID.Title_Win, margin: 28);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Win);
        panel.Rays().Anchored(Anchor.Top, 0, 810);

        _stars[0] = WinStar.Add(panel, 144, -152, -164);
        _stars[1] = WinStar.Add(panel, 190, 0, -144);
        _stars[2] = WinStar.Add(panel, 144, 152, -164);

        _scoreBoard = Bouncing(panel.RectChild("Score").Sized(400, 110).Anchored(Anchor.Top, 0, -242));
        _scoreBoard.RectChild("Label").Sized(400, 40).Anchored(Anchor.Top).Text(TextID.Text_Score, 28, PopupBuilding.Ink);
        _scoreText = _scoreBoard.RectChild("Number").Sized(400, 76).Anchored(Anchor.Bottom, 0, -2)
            .Text("0", 58, UIFactory.GetTextMeshMaterial(ColorType.Non));

        var rewards = panel.RectChild("Rewards").Sized(566, 82).Anchored(Anchor.Top, 0, -356).Row(10);
        (_rewardBoard, _rewardText) = AddReward(rewards, "Reward", "icons/icon-coin");
        popup.AddComponent<DoubleCoinsOffer>().Build(_rewardBoard, _rewardText);
        (_eventBoard, var eventText) = AddReward(rewards, "EventPoints", "icons/icon-star-full");
        popup.With<SetEventPoint>(points =>
        {
            (points.Reward, points.Text) = (_eventBoard, eventText);
            points.Icon = _eventBoard.transform.GetChild(0).GetChild(0).GetComponent<Image>();
        });
        (_itemBoard, _itemText) = AddReward(rewards, "Item", "icons/icon-star-full");
        _eventBoard.SetActive(false);
        _itemBoard.SetActive(false);

        panel.Button("NextButton", ColorType.Green, TextID.Text_Button_Next_Level, OnClickButton, 48)
            .Sized(420, 116).Anchored(Anchor.Bottom, 0, 42)
            .OnEnter();
        LoginFacebookHelper.AddTo(panel);
        popup.With<SetLevelRanking>(ranking => ranking.RankingParent = panel.AddRankingPlace());
    }

    private static (GameObject Board, GameObject Number) AddReward(GameObject rewards, string name, string icon)
    {
        var board = Bouncing(rewards.RectChild(name).Image("ui/panel-inset"));
        var content = board.RectChild("Content");
        content.RectChild("Icon").Image(icon);
        var number = content.RectChild("Number").Text("", 36, UIFactory.GetTextMeshMaterial(ColorType.Non));
        SetWidth(board, RewardWidth);
        return (board, number);
    }

    private static void SetWidth(GameObject board, float width)
    {
        var iconSize = width < RewardWidth ? 52 : 60;
        board.Sized(width, 82);
        var content = board.transform.GetChild(0).gameObject.Sized(width, 82).Anchored(Anchor.Left);
        content.transform.GetChild(0).gameObject.Sized(iconSize, iconSize).Anchored(Anchor.Center, -width / 4, 0);
        content.transform.GetChild(1).gameObject.Sized(width * 0.52f, 60).Anchored(Anchor.Center, width * 0.19f, 0);
    }

    private static GameObject Bouncing(GameObject board)
        => board.With<Animator>(static animator => animator.Clips.AddRange([new Clip("Idle"), Pellwright.PopupClips.Jolt]));
}
