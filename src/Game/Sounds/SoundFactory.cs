using System;
using Engine;

namespace Nimbril;

/// <summary>What everything sounds like. The recipes are in assets/sounds.</summary>
public static partial class SoundFactory
{
    /// <summary>Each match of a chain is a note higher; from the fifth on it is a chord.</summary>
    private static readonly string[] _match3List =
    [
        "board/match", "board/match:1", "board/match:2", "board/match:3", "board/match-high", "board/match-high:1", "board/match-high:2",
    ];

    private static readonly string[] _carMoveOuts =
        ["board/car-leaves", "board/car-leaves:1", "board/car-leaves:2", "board/car-leaves:3", "board/car-leaves:4", "board/car-leaves:5"];

    private static readonly string[] _highlightTargets =
    [
        "board/goal-shown", "board/goal-shown:1", "board/goal-shown:2", "board/goal-shown:3", "board/goal-shown:4", "board/goal-shown:5",
    ];

    /// <summary>The stars of a won level land on a chord.</summary>
    private static readonly string[] _winStars = ["reward/star", "reward/star:2", "reward/star:3"];

    public static AudioClip? ShowPopup => Find("ui/open");
    public static AudioClip? ShowPopupCommon => Find("ui/open");
    public static AudioClip? ClickButton => Find("ui/click");
    public static AudioClip? ClickCloseButton => Find("ui/close");
    public static AudioClip? ClickButtonLevel => Find("ui/pick-level");
    public static AudioClip? panelBooster => Find("ui/boosters");
    public static AudioClip? NextLevel => Find("ui/next-level");
    public static AudioClip? GameOver => Find("level/lost");

    public static AudioClip? DropItemMap => Find("reward/collect");
    public static AudioClip? UnlockZone => Find("reward/new-zone");
    public static AudioClip? UnlockZone_ => Find("reward/new-zone");
    public static AudioClip? OpenChest => Find("reward/chest-opens");
    public static AudioClip? DropChest => Find("reward/chest-drops");
    public static AudioClip? CollectItemReward => Find("reward/collect");
    public static AudioClip? ShowReward => Find("reward/show");
    public static AudioClip? FireworkStart => Find("reward/firework");
    public static AudioClip? Spin_Rotate => Find("wheel/turns");
    public static AudioClip? Spin_Collision => Find("wheel/tick");
    public static AudioClip? Spin_CollectReward => Find("wheel/prize");

    public static AudioClip? MainMenuBGM => Find("music/map");
    public static AudioClip? MainGameBGM => Find("music/level");
    public static AudioClip? MainGameChallengeBGM => Find("music/event");
    public static AudioClip? Spin_BGM => Find("music/event");

    public static AudioClip? Deploy => Find("board/deploy");
    public static AudioClip? CarDeploy => Find("board/deploy");
    public static AudioClip? CarStop => Find("board/car-stops");
    public static AudioClip? WrongTouch => Find("ui/limit");
    public static AudioClip? CarExit => Find("board/car-exits");
    public static AudioClip? Match4 => Find("board/match-4");
    public static AudioClip? Match5 => Find("board/match-5");
    public static AudioClip? JokerMove => Find("vehicles/joker");
    public static AudioClip? JokerStop => Find("vehicles/joker-arrives");
    public static AudioClip? ClownMove => Find("vehicles/clown");
    public static AudioClip? ClownStop => Find("vehicles/clown-arrives");
    public static AudioClip? PoliceCarMove => Find("vehicles/police");
    public static AudioClip? SelectPoliceCar => Find("vehicles/police-chosen");

    public static AudioClip? Ambulance => Find("vehicles/ambulance");
    public static AudioClip? BatteryCarMove => Find("vehicles/battery-car");
    public static AudioClip? Bus => Find("vehicles/bus");
    public static AudioClip? FireTruckMove => Find("vehicles/fire-truck");
    public static AudioClip? GarbageTruck => Find("vehicles/garbage-truck");
    public static AudioClip? PizzaCar => Find("vehicles/pizza-car");
    public static AudioClip? RaceCar => Find("vehicles/race-car");
    public static AudioClip? RadarDischarge => Find("vehicles/radar-beam");
    public static AudioClip? RadarRotate => Find("vehicles/radar-turns");
    public static AudioClip? RoadRoller => Find("vehicles/road-roller");
    public static AudioClip? SchoolBus => Find("vehicles/school-bus");
    public static AudioClip? Train => Find("vehicles/train");
    public static AudioClip? TrainMoveOut => Find("vehicles/train-leaves");
    public static AudioClip? TrainStop => Find("vehicles/train-stops");
    public static AudioClip? Tram => Find("vehicles/tram");
    public static AudioClip? HighlightRailroad => Find("board/railroad-shown");
    public static AudioClip? Airlander => Find("vehicles/airship");
    public static AudioClip? AirlanderLand => Find("vehicles/airship-lands");
    public static AudioClip? HelicopterFly => Find("vehicles/helicopter");
    public static AudioClip? HelicopterLand => Find("vehicles/helicopter-lands");
    public static AudioClip? Plane => Find("vehicles/plane");
    public static AudioClip? PlaneLand => Find("vehicles/plane-lands");
    public static AudioClip? Rocket => Find("vehicles/rocket");
    public static AudioClip? RocketLand => Find("vehicles/rocket-lands");

    public static AudioClip? Mana => Find("board/mana");
    public static AudioClip? Score => Find("ui/score");
    public static AudioClip? LayoutObject => Find("board/layout");
    public static AudioClip? CollectTarget => Find("board/goal-taken");
    public static AudioClip? TargetCollected => Find("board/goal-arrives");
    public static AudioClip? TargetDamaged => Find("board/goal-hit");
    public static AudioClip? ObstacleDamaged => Find("board/obstacle-hit");
    public static AudioClip? ObstacleDestroyed => Find("board/obstacle-breaks");
    public static AudioClip? Barrier => Find("board/barrier");
    public static AudioClip? CollectTrophyBox => Find("board/goal-taken");
    public static AudioClip? ColorBomb => Find("board/color-bomb");
    public static AudioClip? Container => Find("board/container");
    public static AudioClip? Conveyor => Find("board/conveyor");
    public static AudioClip? FlowerGrowUp => Find("board/flower");
    public static AudioClip? GasPump => Find("board/gas-pump");
    public static AudioClip? Grass => Find("board/grass");
    public static AudioClip? IceAppear => Find("board/ice");
    public static AudioClip? IceShooterShoot => Find("board/ice-thrown");
    public static AudioClip? Locker2Appear => Find("board/chain");
    public static AudioClip? LockerAppear => Find("board/lock");
    public static AudioClip? Redirecter => Find("board/road-sign");
    public static AudioClip? SleeperAppear => Find("board/sleeper");
    public static AudioClip? SleeperDamaged => Find("board/sleeper-wakes");
    public static AudioClip? Smog => Find("board/smog");
    public static AudioClip? SmogOff => Find("board/smog-gone");
    public static AudioClip? Smog_ => Find("board/smog");
    public static AudioClip? Snow => Find("board/snow");
    public static AudioClip? SnowBomb => Find("board/snow-bomb");
    public static AudioClip? StreetLightOn => Find("board/street-light");
    public static AudioClip? TrafficLightOff => Find("board/traffic-light-off");
    public static AudioClip? TrafficLightOn => Find("board/traffic-light-on");
    public static AudioClip? VirusAppear => Find("board/virus");
    public static AudioClip? VirusDestroyed => Find("board/virus-gone");

    public static AudioClip? GetMatch3(int index) => FindNearest(_match3List, index);

    public static AudioClip? GetCarMoveOut(int index) => FindNearest(_carMoveOuts, index);

    public static AudioClip? GetWinStar(int index) => FindNearest(_winStars, index);

    /// <summary>Only the first few are heard.</summary>
    public static AudioClip? GetHighlightTarget(int index)
        => index >= 0 && index < _highlightTargets.Length ? Find(_highlightTargets[index]) : null;

    public static AudioClip? GetTrophyBox(bool isOpened) => Find(isOpened ? "reward/trophy-opens" : "reward/trophy-closes");

    public static AudioClip? GetSpawnSpecialCar(SpecialCarType type) => type switch
    {
        SpecialCarType.Joker => Find("vehicles/joker-appears"),
        SpecialCarType.Clown => Find("vehicles/clown-appears"),
        SpecialCarType.PoliceCar => Find("vehicles/police-appears"),
        _ => null,
    };

    public static AudioClip? GetSoundByID(SoundID soundID) => soundID switch
    {
        SoundID.OpenPanel or SoundID.ShowPopup => ShowPopup,
        SoundID.ClosePanel => Find("ui/close-board"),
        SoundID.PanelTarget => Find("ui/goals"),
        SoundID.PanelLevelCompleted => Find("level/completed"),
        SoundID.PanelBooster => panelBooster,
        SoundID.PanelBuyBooster => Find("ui/buy"),
        SoundID.PanelNextLevel => NextLevel,
        SoundID.OpenChest => OpenChest,
        SoundID.DropChest => DropChest,
        SoundID.CollectItemReward => CollectItemReward,
        SoundID.PanelRetry => Find("ui/retry"),
        SoundID.PanelLose => GameOver,
        SoundID.PanelWin => Find("level/won"),
        SoundID.ClickItemLevel => ClickButtonLevel,
        SoundID.ClickButton => ClickButton,
        SoundID.PanelAddMoves => Find("ui/add-moves"),
        SoundID.MainMenuMusic => MainMenuBGM,
        SoundID.IngameMusic => MainGameBGM,
        SoundID.Score => Score,
        SoundID.TargetScore => Find("ui/goal-score"),
        SoundID.RushBGM => MainGameChallengeBGM,
        SoundID.NewZone => UnlockZone,
        SoundID.ItemReward => ShowReward,
        SoundID.Limit => Find("ui/limit"),
        _ => null,
    };

    private static AudioClip? FindNearest(string[] paths, int index) => Find(paths[Math.Clamp(index, 0, paths.Length - 1)]);

    private static AudioClip? Find(string path) => Resources.Find<AudioClip>(path);
}
