using Engine;

namespace Nimbril;

/// <summary>What stands around the board: moves, goal, settings and score above, cars and boosters below.</summary>
internal static class LevelControls
{
    private static readonly TextMaterial onPanel = new() { Outline = Color.Parse("#33296f") };

    public static void Build(GameObject canvas, MainGame game)
    {
        var top = canvas.RectChild("Top").Stretched();
        var bottom = canvas.RectChild("Bottom").Stretched();
        var moves = AddMoves(top);
        game.SetControls(AddMoveCar(bottom, moves), AddGoal(top), AddGarage(bottom));
        game.SetSides(top.transform, bottom.transform);
        AddSettings(top);
        AddScore(top);
        AddBoosters(bottom);
    }

    private static UiText AddMoves(GameObject top)
    {
        var panel = top.RectChild("Moves").Image("ui/panel-blue").Sized(128, 128).Anchored(Anchor.TopLeft, 16, -14);
        panel.RectChild("Label").Sized(120, 30).Anchored(Anchor.Top, 0, -10).Text("MOVES", 22, onPanel);
        var number = panel.RectChild("Number").Sized(120, 76).Anchored(Anchor.Bottom, 0, 14).Text("0", 58, onPanel);
        return number.GetComponent<UiText>()!;
    }

    private static TargetController AddGoal(GameObject top)
    {
        var panel = top.RectChild("Goal").Image("ui/panel").Sized(406, 138).Anchored(Anchor.Top, 0, -12);
        var icon = panel.RectChild("Icon").Image(Color.White).Sized(104, 104).Anchored(Anchor.Center, -50, 4);
        icon.GetComponent<Image>()!.PreservesAspect = true;
        var number = panel.RectChild("Number").Sized(110, 70).Anchored(Anchor.Center, 50, 2).Text("", 54, onPanel);
        var tick = panel.RectChild("Tick").Image("icons/icon-tick").Sized(68, 68).Anchored(Anchor.Center, 50, 2).Hidden();
        return panel.AddComponent<TargetController>().With(goal =>
        {
            (goal.Icon, goal.CountText, goal.Tick) = (icon.GetComponent<Image>()!, number.GetComponent<UiText>()!, tick);
        });
    }

    private static void AddSettings(GameObject top)
    {
        var button = top.RectChild("SettingsButton").Image("ui/button-blue").Sized(116, 110).Anchored(Anchor.TopRight, -20, -20);
        button.RectChild("Icon").OnPlate().RectChild("Picture").Image("icons/icon-settings").Sized(72, 72);
        button.Button(static () => PanelHelper.ShowSettingInGame()).With<ButtonSettingIngame>();
        top.With<Pellwright.KeyListener>(keys => keys.ObjectListeners = [button]);
    }

    private static void AddScore(GameObject top)
    {
        var track = top.RectChild("Score").Image("ui/bar-track").Sized(470, 32).Anchored(Anchor.Top, -15, -183);
        var fill = track.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        var number = track.RectChild("Number").Sized(160, 30).Anchored(Anchor.Left, 14, 0).Text("0", 22, onPanel, Anchor.Left);
        var bar = track.AddComponent<ScoreBar>();
        (bar.Fill, bar.Number) = (fill, number.GetComponent<UiText>()!);
        for (var i = 0; i < bar.Stars.Length; i++)
            bar.Stars[i] = track.RectChild($"Star{i + 1}").Image("icons/icon-star-empty").Sized(58, 58).GetComponent<Image>()!;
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
            var button = bottom.RectChild($"{type}Button").Image("ui/button-yellow").Sized(118, 114).Anchored(Anchor.Bottom, (i - 1.5f) * 142, 26);
            button.RectChild("Icon").OnPlate().RectChild("Picture").Image(picture).Sized(84, 84);
            var badge = button.RectChild("Badge").Image("ui/badge").Sized(44, 44).Anchored(Anchor.TopRight, 8, 8);
            var count = badge.RectChild("Count").Sized(40, 32).Text("", 24, onPanel);
            var plus = button.RectChild("Plus").Image("ui/badge-plus").Sized(44, 44).Anchored(Anchor.TopRight, 8, 8);
            button.With<BoosterButton>(view => (view.Type, view.CountText, view.Badge, view.Plus) = (type, count.GetComponent<UiText>()!, badge, plus));
            button.Button(() => MainGame.Instance.OnBoosterClicked(type));
        }
    }

    private static MoveController AddMoveCar(GameObject bottom, UiText moves)
    {
        var panel = bottom.RectChild("MoveCar").Image("ui/panel-blue").Sized(334, 104).Anchored(Anchor.Bottom, 0, 164);
        panel.RectChild("Label").Sized(160, 26).Anchored(Anchor.TopRight, -18, -8).Text("NEXT", 20, onPanel);
        var next = panel.RectChild("Next").Image("ui/bar-track").Sized(166, 54).Anchored(Anchor.BottomRight, -16, 10);
        next.AddComponent<NextCarsView>();
        var car = panel.RectChild("Car").Image(Color.White).Sized(122, 122).Anchored(Anchor.Left, 12, 12);
        return panel.AddComponent<MoveController>().With(controller =>
        {
            (controller.Car, controller.MovesText) = (car.GetComponent<Image>()!, moves);
        });
    }

    private static GarageController AddGarage(GameObject bottom)
    {
        var track = bottom.RectChild("Garage").Image("ui/bar-track").Sized(120, 32).Anchored(Anchor.BottomLeft, 40, 200);
        var fill = track.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        track.RectChild("Icon").Image("icons/icon-garage").Sized(56, 56).Anchored(Anchor.Left, -24, 0);
        return track.AddComponent<GarageController>().With(garage => garage.Fill = fill);
    }

    private static T With<T>(this T component, System.Action<T> setUp) where T : Component
    {
        setUp(component);
        return component;
    }
}
