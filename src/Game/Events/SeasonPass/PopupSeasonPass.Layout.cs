using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

/// <content>From the top: the season's picture, the way to the next stage, the heads of the tracks, and the ladder.</content>
public sealed partial class PopupSeasonPass
{
    private const float Width = 620;
    private const float ViewHeight = 668;
    private const float TopPadding = 98;
    private const float DistanceMilestone = 184;
    private const float RailX = -95;

    private readonly List<Column> _columns = [];
    private readonly List<ItemStageSeasonPass> _milestones = [];
    private TimeCountdown2 _countdown = null!;
    private FillBar _progress = null!;
    private GameObject _textProgress = null!;
    private GameObject _textStage = null!;
    private ScrollRect _scroll = null!;
    private GameObject _ladder = null!;
    private GameObject _stages = null!;
    private GameObject _lineUnlocked = null!;
    private GameObject _lock = null!;
    private GameObject _lockBar = null!;
    private GameObject _lockIcon = null!;
    private ViewRewards _bubble = null!;

    private static float GetX(SeasonTrack track) => track == SeasonTrack.Free ? -220 : track == SeasonTrack.Silver ? 30 : 220;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(684, 1190).Anchored(Anchor.Center, 0, -18);
        var banner = panel.SeasonBanner(Width, top: 28);
        _countdown = banner.Countdown(TimeStyle.OnMap);
        _countdown.gameObject.Anchored(Anchor.Center, 0, 16);
        _countdown.HideOnFinish = true;
        BuildProgress(banner.RectChild("Progress").Image("ui/bar-track").Sized(340, 44).Anchored(Anchor.Bottom, 0, -14));
        BuildLadder(panel.RectChild("View").Sized(Width, ViewHeight).Anchored(Anchor.Bottom, 0, 50));
        BuildHead(panel, SeasonTrack.Free, ClaimAllFreeReward);
        BuildHead(panel, SeasonTrack.Silver, ClickSilverTicket);
        BuildHead(panel, SeasonTrack.Golden, ClickGoldenTicket);
        panel.Ribbon(margin: 76);
        panel.CloseButton().Anchored(Anchor.TopRight, 10, 20);
        panel.IconButton("InfoButton", ColorType.Blue, "icons/icon-info", ClickButtonInfo).Sized(76, 78).Anchored(Anchor.TopLeft, -10, 20);
        _bubble = panel.RectChild("Preview").AddComponent<ViewRewards>();
        _bubble.Build();
    }

    private void BuildProgress(GameObject track)
    {
        _progress = track.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        _progress.Amount = 0;
        _textProgress = track.RectChild("Points").Stretched(40, 2, 40, 4).Number(27, ColorType.Non);
        track.RectChild("Icon").SeasonImage("point").Sized(80, 80).Anchored(Anchor.Left, -50, -2);
        _textStage = track.RectChild("Stage").SeasonImage("marker").Sized(68, 68).Anchored(Anchor.Right, 44)
            .RectChild("Number").Stretched(6, 4, 6, 8).Number(30, ColorType.Non);
    }

    private void BuildHead(GameObject panel, SeasonTrack track, Action onClick)
    {
        var head = panel.RectChild($"{track.Type}").Sized(184, 196).Anchored(Anchor.Top, GetX(track), -270);
        head.RectChild("Ticket").SeasonImage($"ticket-{track.Look}").Sized(135, 90).Anchored(Anchor.Top);
        head.RectChild("Name").Sized(184, 36).Anchored(Anchor.Top, 0, -88).Text(track.Name, 25, PopupBuilding.Ink)
            .GetComponent<UiText>()!.Wraps = false;
        var button = head.Button("TrackButton", ColorType.Green, TextID.text_claim_all, onClick, 26)
            .Sized(184, 66).Anchored(Anchor.Bottom, 0, 2);
        button.GetComponentInChildren<HorizontalLayout>(includeInactive: true)!.Padding = new Insets(8, 0, 8, 0);
        _columns.Add(new Column(track, button, []));
    }

    private void BuildLadder(GameObject view)
    {
        view.RectChild("Ground").Image("ui/panel-inset").Stretched();
        _scroll = view.RectChild("Scroll").Stretched(-8, 5, -8, 5).Scroll(content => _ladder = content).GetComponent<ScrollRect>()!;
        _ladder.GetComponent<ContentSizeFitter>()!.FitsHeight = false;
        _ladder.RectChild("Line").SeasonImage("line").Sized(24, 10000).Anchored(Anchor.Top, RailX, 1000);
        _lineUnlocked = _ladder.RectChild("LineUnlocked").SeasonImage("line-open").Sized(24, 100).Anchored(Anchor.Top, RailX)
            .Pivoted(Anchor.Top);
        _ladder.RectChild("Start").SeasonImage("icon").Sized(84, 84).Anchored(Anchor.Top, RailX, 42 - TopPadding);
        _lock = _ladder.RectChild("Lock").Sized(Width, 0).Anchored(Anchor.Top);
        _lockBar = _lock.RectChild("Bar").SeasonImage("lock-bar").Sized(Width - 12, 16);
        _lockIcon = _lock.RectChild("Icon").Image("icons/icon-lock").Sized(58, 58).Anchored(Anchor.Center, RailX);
        _stages = _ladder.RectChild("Stages").Stretched();
    }

    private ItemSeasonPass AddCell(Column column)
    {
        var stage = column.Cells.Count;
        var cell = _stages.RectChild($"{column.Track.Type}{stage}").Hidden().AddComponent<ItemSeasonPass>();
        cell.Build(column.Track);
        PlaceOnLadder(cell.gameObject, GetX(column.Track), stage);
        return cell;
    }

    private ItemStageSeasonPass AddMilestone()
    {
        var marker = _stages.RectChild("Marker").Hidden().AddComponent<ItemStageSeasonPass>();
        marker.Build();
        PlaceOnLadder(marker.gameObject, RailX, _milestones.Count + 1);
        return marker;
    }

    private static void PlaceOnLadder(GameObject part, float x, int stage)
        => part.Anchored(Anchor.Top, x, part.Rect!.Size.Y / 2 - GetDepth(stage)).SetActive(true);
}
