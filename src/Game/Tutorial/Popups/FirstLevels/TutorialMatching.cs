/*
 * Plays little scenes with pictures on a street whose cells are numbered -2 to 2 from left to
 * right. Build creates the parts once; a scene then goes through Loop, which stops the former
 * scene, puts the parts back and repeats the steps. Parts have two layers: the holder moves from
 * cell to cell, and the picture in it takes curves and fades. Popups use the returned duration to
 * hold back taps until one pass is over.
 */
using System;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// A street of five cells with a deployer at its right end, on which the first rules are shown. Each returns one pass's time.
/// </summary>
public sealed class TutorialMatching : Component
{
    public const float CellSize = 110;

    private const int DeployerCell = 2;

    /// <summary>
    /// In a match the first two stand on the street, and the third comes out of the deployer.
    /// </summary>
    private GameObject[] _cars = [];
    private GameObject _deploy = null!;
    private GameObject _hand = null!;
    private GameObject _ambulance = null!;
    private GameObject _tick = null!;
    private GameObject _chat = null!;

    public void Build()
    {
        // Four grounds, at -2 to 1; the deployer fills the fifth cell. In C#, -1 % 2 is -1 and not
        // 0, so that cell comes out dark like cell 1.
        for (var cell = -2; cell < DeployerCell; cell++)
            Add("Ground", cell % 2 == 0 ? "board/ground-light" : "board/ground-dark", CellSize).transform.LocalPosition = At(cell);
        _deploy = Add("Deployer", "board/deployer-left", CellSize);
        _ambulance = Add("Ambulance", "vehicles/ambulance-right", 128);
        _cars = [Add("Car1", "vehicles/car-right", 128), Add("Car2", "vehicles/car-right", 128), Add("Car3", "vehicles/car-right", 128)];
        // The third car drives left, so it is mirrored. This is done on the holder because
        // ShowOnly sets the picture's scale back to 1.
        _cars[2].transform.LocalScale = new Vector3(-1, 1, 1);
        (_tick, _chat, _hand) = (Add("Tick", "ui/badge-tick", 80), Add("Chat", "ui/badge-close", 64), Add("Hand", "ui/hand", 100));
        ShowOnly();
    }

    public void SetCarColor(EntityColor color)
    {
        foreach (var car in _cars)
            Picture(car).GetComponent<Image>()!.Sprite = EntityFactory.Instance!.GetCars(color).Right;
    }

    /// <summary>A car that can't go on.</summary>
    public float PlayStuck() => Loop([(_cars[0], -1), (_cars[1], 0)], StuckCar(_cars[0], At(-1)));

    public float PlayDeploy() => Loop([], PressDeploy(), DeployCar(DeployerCell - 3), FadeOut(_cars[2]));

    public float Play() => Loop([(_cars[0], -1), (_cars[1], 0)], Match(), Delay.Create(0.1f));

    /// <summary>The ambulance drives off when the cars in its way are matched.</summary>
    public float PlayAmbulance() => Loop([(_ambulance, -2), (_cars[0], -1), (_cars[1], 0)], Match(),
        Drive(_ambulance, At(-2), At(DeployerCell), 0.5f, Easers.SineIn),
        Parallel.Create(Scale.Create(Picture(_ambulance), 1, 1.5f, 0.5f), FadeOut(_ambulance)), Appear(_tick, At(DeployerCell)),
        Drive(_tick, At(DeployerCell), At(DeployerCell) + new Vector3(0, 80, 0), 0.5f, Easers.SineOut), Delay.Create(0.1f));

    private float Loop((GameObject Part, int Cell)[] standing, params ActionX[] steps)
    {
        // Without this the former scene would go on and move the same parts.
        this.StopAllActions();
        // The reset is the first step of the pass, so a new round doesn't begin with parts that
        // the last one moved, faded or hid.
        var pass = Sequence.Create(CallFunc.Create(() => ShowOnly(standing)), Sequence.Create(steps));
        this.PlayAction(Repeat.Create(pass));
        return pass.Duration;
    }

    private void ShowOnly(params (GameObject Part, int Cell)[] standing)
    {
        // Undoes what curves and fades left on the pictures; white brings back full alpha.
        foreach (var part in _cars.Concat([_ambulance, _tick, _chat, _hand]))
            Picture(part.Hidden()).Scaled(1).At(0, 0).GetComponent<Image>()!.Color = Color.White;
        // The deployer is added to whatever stands, which also lifts it back if a scene was
        // stopped in the middle of a press.
        foreach (var (part, cell) in standing.Append((_deploy, DeployerCell)))
            Put(part, At(cell));
    }

    private ActionX StuckCar(GameObject car, Vector3 place)
        => Sequence.Create(Curves(car, AnimationConfig.CarStuck), Delay.Create(0.1f), ShowHideChat(place + new Vector3(0, 80, 0)));

    private ActionX ShowHideChat(Vector3 place)
        => Sequence.Create(Appear(_chat, place), Scale.Create(_chat, 0, 1, 0.2f), Delay.Create(0.6f), Scale.Create(_chat, 1, 0, 0.2f));

    private ActionX PressDeploy()
    {
        // The hand starts 45 below its goal and rises to it; then the deployer goes down by 15 and
        // back up.
        var (place, down, finger) = (At(DeployerCell), new Vector3(0, -15, 0), At(DeployerCell) + new Vector3(12, -50, 0));
        return Sequence.Create(Appear(_hand, finger), Drive(_hand, finger + 3 * down, finger, HintController.TouchDelay),
            Drive(_deploy, place, place + down, 0.1f), Drive(_deploy, place + down, place, 0.1f), Delay.Create(0.2f),
            CallFunc.Create(() => _hand.Hidden()));
    }

    private ActionX DeployCar(int endCell)
    {
        // The car drops from one cell above into the deployer before it drives left.
        var (start, above) = (At(DeployerCell), At(DeployerCell) + new Vector3(0, CellSize, 0));
        // The time grows with the number of cells, 1 in Match and 3 in PlayDeploy, but is at least
        // 0.25.
        var time = Math.Max(0.25f, (DeployerCell - endCell) * Configs.BoardCellSize * 0.125f);
        return Sequence.Create(Appear(_cars[2], above), Drive(_cars[2], above, start, 0.1f),
            Drive(_cars[2], start, At(endCell), time, Easers.SineIn));
    }

    /// <summary>The holder of the third car is mirrored, so the stretch plays on the picture too.</summary>
    private static ActionX StopCar(GameObject car)
        => Parallel.Create(Curves(car, AnimationConfig.RootCarStop), Curves(car, AnimationConfig.CarStop));

    private static ActionX MatchingCar(GameObject car) => Curves(car, AnimationConfig.CarMatching);

    /// <summary>
    /// With cars at -1 and 0, the new one stops at 1 and makes three in a row. They vanish
    /// together, which leaves the way free for the ambulance.
    /// </summary>
    private ActionX Match() => Sequence.Create(PressDeploy(), DeployCar(DeployerCell - 1), StopCar(_cars[2]),
        Parallel.Create(Array.ConvertAll(_cars, MatchingCar)),
        CallFunc.Create(() => Array.ForEach(_cars, static car => car.Hidden())));

    /// <summary>The holder goes from cell to cell; curves play on the picture in it.</summary>
    private GameObject Add(string name, string picture, float size)
    {
        var holder = gameObject.RectChild(name);
        holder.RectChild("Picture").Image(picture).Sized(size, size).GetComponent<Image>()!.PreservesAspect = true;
        return holder;
    }

    /// <summary>
    /// Add gives a holder a single child, so index 0 is the picture.
    /// </summary>
    private static GameObject Picture(GameObject part) => part.transform.GetChild(0).gameObject;

    private static Vector3 At(int cell) => new(cell * CellSize, 0, 0);

    private static void Put(GameObject part, Vector3 place) => part.At(place.X, place.Y).SetActive(true);

    private static CallFunc Appear(GameObject part, Vector3 place) => CallFunc.Create(() => Put(part, place));

    private static ActionX Curves(GameObject part, PropertyCurve[] curves) => ActionX.Create(Picture(part), curves);

    /// <summary>
    /// Places are local to the street, so the scene moves along with its sheet.
    /// </summary>
    private static ActionX Drive(GameObject part, Vector3 from, Vector3 to, float time, Evaluator? easer = null)
        => Parallel.Create(Delay.Create(time), Move.Create(part, from, to, time, easer, local: true));

    private static CallFuncFloat FadeOut(GameObject part) => CallFuncFloat.Create(LerpFloatController.Create(1, 0, 0.5f),
        alpha => Helper.SetAlpha(Picture(part).GetComponent<Image>()!, alpha));
}
