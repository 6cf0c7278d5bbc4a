using Engine;

namespace Nimbril;

/// <summary>What stands around the board: moves, goal, settings and score above, cars and boosters below.</summary>
internal static class LevelControls
{
    public static void Build(GameObject canvas, MainGame game)
    {
        var frame = canvas.RectChild("Frame").With<WideFrame>();
        var status = ControlGroup.Add(frame, "Status", upright: 1, wide: -1);
        var menu = ControlGroup.Add(frame, "Menu", upright: 1, wide: 1, isAtEdges: true);
        var boosters = ControlGroup.Add(frame, "Boosters", upright: -1, wide: 1);
        var moves = AddMoves(status.gameObject);
        game.SetControls(AddMoveCar(boosters.gameObject, moves), AddGoal(status.gameObject), AddGarage(boosters.gameObject));
        game.SetGroups(boosters, status, menu);
        AddSettingsButton(menu.gameObject, ButtonSettingIngame.OnClick).With<ButtonSettingIngame>();
        if (!MainGame.LevelType.IsMiniGame())
            AddScore(status.gameObject);
        LevelSign.Add(status.gameObject);
        AddBoosters(boosters.gameObject);
        BoosterVideoButtons.Add(boosters.gameObject);
    }

    public static (UiText Number, MovesWarning Warning) AddMoves(GameObject top)
    {
        var panel = top.RectChild("Moves").Image("ui/panel-blue").Sized(132, 140).Placed(
            static panel => panel.Anchored(Anchor.TopLeft, 14, -10),
            static panel => panel.Anchored(Anchor.Center, 0, 140));
        var light = panel.RectChild("Warning").Image("ui/panel-red").Stretched().Hidden();
        var warning = light.AddComponent<MovesWarning>().With(view => view.Light = light.GetComponent<Image>()!);
        panel.RectChild("Label").Sized(112, 30).Anchored(Anchor.Top, 0, -15).Text(TextID.Text_Moves, 22, ColorType.Non);
        return (panel.RectChild("Number").Sized(120, 76).Anchored(Anchor.Top, 0, -40).AddText("0", 58), warning);
    }

    private static TargetController AddGoal(GameObject top)
    {
        var panel = top.RectChild("Goal").Image("ui/panel").Placed(
            static panel => panel.Sized(414, 148).Anchored(Anchor.Top, 0, -10),
            static panel => panel.Sized(ControlGroup.Width, 148).Anchored(Anchor.Center, 0, -30));
        var icon = panel.RectChild("Icon").Image(Color.White).Sized(96, 96).Anchored(Anchor.Center, -56, 4).GetComponent<Image>()!;
        icon.PreservesAspect = true;
        var number = panel.RectChild("Number").Sized(120, 76).Anchored(Anchor.Center, 56, 4).AddText("", 58);
        var tick = panel.RectChild("Tick").Image("ui/badge-tick").Sized(76, 76).Anchored(Anchor.Center, 56, 4).Hidden();
        panel.AddInfoButton("GoalInfo", Anchor.TopRight, 4, 6, static () => MainGame.Instance.ShowTargetInfo());
        return panel.AddComponent<TargetController>().With(goal => (goal.Icon, goal.CountText, goal.Tick) = (icon, number, tick));
    }

    /// <summary>Give it a key listener to react to keys.</summary>
    public static GameObject AddSettingsButton(GameObject top, System.Action onClick)
    {
        var button = top.RectChild("SettingsButton").Image("ui/button-blue").Sized(125, 120).Anchored(Anchor.TopRight, -17, -17);
        button.RectChild("Icon").OnPlate().RectChild("Picture").Image("icons/icon-settings").Sized(78, 78);
        top.With<Pellwright.KeyListener>(keys => keys.ObjectListeners = [button]);
        return button.Pressable(onClick);
    }

    private static void AddScore(GameObject top)
    {
        var track = top.RectChild("Score").Image("ui/bar-track");
        var bar = track.AddComponent<ScoreBar>();
        bar.Fill = track.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        for (var i = 0; i < bar.Stars.Length; i++)
            bar.Stars[i] = track.RectChild($"Star{i + 1}").Image("icons/icon-star-empty").Sized(62, 62).GetComponent<Image>()!;
        bar.Number = track.RectChild("Number").Sized(124, 30).Anchored(Anchor.Left, 4, 0).AddText("0", 24);
        track.Placed(
            track => bar.SetStars(track.Sized(486, 34).Anchored(Anchor.Top, 3, -182), 0.37f, 0.66f, 0.97f),
            track => bar.SetStars(track.Sized(ControlGroup.Width - 16, 34).Anchored(Anchor.Center, 0, -170), 0.44f, 0.68f, 0.92f));
    }

    private static void AddBoosters(GameObject bottom)
    {
        (BoosterType Type, string Picture)[] boosters =
        [
            (BoosterType.Joker, "icons/icon-booster-joker"), (BoosterType.Clown, "icons/icon-booster-clown"),
            (BoosterType.PoliceCar, "icons/icon-booster-police"), (BoosterType.ChangeCar, "icons/icon-booster-colour"),
        ];
        for (var i = 0; i < boosters.Length; i++)
        {
            var (type, picture) = boosters[i];
            var (x, column, row) = ((i - 1.5f) * 142, i % 2, i / 2);
            var button = bottom.RectChild($"{type}Button").Image("ui/button-yellow").Sized(126, 122).Placed(Upright, Wide);
            button.RectChild("Icon").OnPlate().RectChild("Picture").Image(picture).Sized(84, 84).Collects(type.ToItemType());
            var badge = button.RectChild("Badge").Image("ui/badge").Sized(46, 46).Anchored(Anchor.TopRight, 7, 9);
            var count = badge.RectChild("Count").Sized(40, 32).Anchored(Anchor.Center, 0, 1).AddText("", 24, ColorType.Red);
            var plus = button.RectChild("Plus").Image("ui/badge-plus").Sized(46, 46).Anchored(Anchor.TopRight, 7, 9);
            var cancel = button.RectChild("Cancel").Image("ui/badge-close").Sized(52, 52).Anchored(Anchor.TopRight, 10, 12).Hidden();
            var locked = bottom.RectChild($"{type}Locked").Image("ui/button-disabled").Sized(126, 122)
                .Placed(Upright, Wide).Hidden();
            locked.RectChild("Icon").OnPlate().RectChild("Picture").Image("icons/icon-lock").Sized(70, 70);
            locked.Pressable(() => BoosterButton.ShowOpeningLevel(type));
            button.With<BoosterButton>(view => (view.Type, view.CountText, view.Badge, view.Plus,
                view.CancelMark, view.Locked) = (type, count, badge, plus, cancel, locked));
            button.Pressable(() => MainGame.Instance.OnBoosterClicked(type), SoundFactory.panelBooster);
            if (type != BoosterType.ChangeCar)
                button.AddInfoButton($"{type}Info", Anchor.TopLeft, -14, 16, () => MainGame.Instance.ShowBoosterInfo(type));

            void Upright(GameObject place) => place.Anchored(Anchor.Bottom, x, 22);

            void Wide(GameObject place) => place.Anchored(Anchor.Center, (column - 0.5f) * 160, -80 - row * 150);
        }
    }

    private static MoveController AddMoveCar(GameObject bottom, (UiText Number, MovesWarning Warning) moves)
    {
        var panel = bottom.RectChild("MoveCar").Image("ui/panel-blue").Placed(
            static panel => panel.Sized(338, 114).Anchored(Anchor.Bottom, 0, 157),
            static panel => panel.Sized(ControlGroup.Width, 138).Anchored(Anchor.Center, 0, 222));
        panel.RectChild("Label").Sized(168, 28).Anchored(Anchor.TopRight, -18, -7).Text(TextID.Text_Next, 22, ColorType.Non);
        var next = panel.RectChild("Next").Image("ui/bar-track").Anchored(Anchor.BottomRight, -16, 20).AddComponent<NextCarsView>();
        next.gameObject.Placed(_ => next.Resize(170, 56), _ => next.Resize(188, 74));
        var car = panel.RectChild("Car").Image(Color.White).Sized(130, 130).Anchored(Anchor.Left, 13, 11).GetComponent<Image>()!;
        return panel.AddComponent<MoveController>()
            .With(view => (view.Car, view.MovesText, view.Warning) = (car, moves.Number, moves.Warning));
    }

    private static GarageController AddGarage(GameObject bottom)
    {
        var panel = bottom.RectChild("Garage").Image("ui/panel-blue").Sized(156, 114).Placed(PlaceGarage, PlaceWideGarage)
            .Pressable(static () => PanelHelper.ShowNoticeMessage(TextID.Garage_Desc));
        var icon = panel.RectChild("Icon").Image("icons/icon-garage").Sized(80, 80).Anchored(Anchor.Top, 0, 14);
        var fill = panel.RectChild("Track").Image("ui/bar-track").Sized(128, 32).Anchored(Anchor.Bottom, 0, 18)
            .RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        var locked = bottom.RectChild("GarageLocked").Image("ui/button-disabled").Sized(156, 114).Placed(PlaceGarage, PlaceWideGarage)
            .Hidden().Pressable(GarageController.ShowOpeningLevel);
        locked.RectChild("Icon").OnPlate().RectChild("Picture").Image("icons/icon-lock").Sized(70, 70);
        return panel.AddComponent<GarageController>().With(garage => (garage.Icon, garage.Fill, garage.Locked) = (icon, fill, locked));
    }

    private static void PlaceGarage(GameObject panel) => panel.Anchored(Anchor.BottomLeft, 22, 157);

    private static void PlaceWideGarage(GameObject panel) => panel.Anchored(Anchor.Center, 0, 65);

    /// <summary>A number that changes.</summary>
    private static UiText AddText(this GameObject place, string text, float size, ColorType ground = ColorType.Non)
        => place.Text(text, size, UIFactory.GetTextMeshMaterial(ground)).GetComponent<UiText>()!;

    private static T With<T>(this T component, System.Action<T> setUp) where T : Component
    {
        setUp(component);
        return component;
    }
}
