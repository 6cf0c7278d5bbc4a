using System.Linq;
using Engine;
using Nimbril.Actions;
using static Nimbril.ParkingJamConfig;

namespace Nimbril;

/// <summary>How to play: on a small board a hand parks one car after the other, lane by lane and without end.</summary>
public sealed class ParkingJamInfo : InfoBehaviour
{
    private const int InitLineCount = 6;
    private const int StartLineCount = 2;

    private static readonly EntityColor[] _colors = [EntityColor.Red, EntityColor.Yellow, EntityColor.Green];

    private ParkingBoard _board = null!;
    private int _line;
    private int _lane;

    public override void Play(Callback? closeCallback)
    {
        base.Play(closeCallback);
        if (ParkingJamController.Instance is { } game)
            Overlay.GetComponent<InfoShade>()!.Hide(game.Board.gameObject);
        var cars = Enumerable.Range(0, InitLineCount).SelectMany(static line => _colors.Select((_, lane) => GetColor(line, lane))).ToList();
        // Else each car of the front line would only go straight on.
        (cars[1], cars[2]) = (cars[2], cars[1]);

        _board = ParkingJamAssetBundle.BoardPrefab.Copy(transform).GetComponent<ParkingBoard>()!;
        var size = _board.InfoSize;
        GetPositionsAndScale(size, out var position, out var scale, out var popupTop);
        _board.transform.Position = position;
        _board.Construct(_colors, [], cars, _colors.Length, scale, isTutorial: true);
        Raise(CarVerticalDistance * (StartLineCount - 1.5f));
        Play(_board.gameObject, size, TextManager2.GetText(TextID2.ParkingJamHowToPlay), popupTop);
    }

    private static EntityColor GetColor(int line, int lane) => _colors[(line + lane) % _colors.Length];

    private void Raise(float distance) => _board.CarContainer.LocalPosition = _board.CarContainer.LocalPosition.Add(0, distance);

    protected override void OnPlay()
    {
        PlayAction(CallFuncLoop.Create(() => Raise(TutorialMoveSpeed * Clock.DeltaTime)));
        ParkNextCar();
    }

    private void ParkNextCar()
    {
        var car = _board.TopCars[_lane]!;
        var parking = _board.Parkings.Find(candidate => candidate.Color == car.Color)!;
        _lane = (_lane + 1) % _colors.Length;
        if (_lane == 0)
            AddLine();

        Hand.transform.SetParent(car.transform);
        Hand.ResetLocalPosition();
        Hand.SetActive(true);
        HandAnimator.SetTrigger(Triggers.Hold);
        DelayCall(AnimationLengths.HandHold, () =>
        {
            Hand.transform.SetParent(_board.transform);
            var drag = Move.Create(Hand, _board.CreateMoveController(car, parking.GetEnterPosition(), TutorialHandSpeed));
            PlayAction(Sequence.Create(drag, () =>
            {
                HandAnimator.SetTrigger(Triggers.Release);
                _board.Send(car, parking, ParkNextCar);
            }));
        });
    }

    private void AddLine()
    {
        for (var lane = 0; lane < _colors.Length; lane++)
            _board.AddCar(lane, GetColor(_line, lane));
        _line++;
    }

    [Template(ParkingJamAssetBundle.Folder + "Info")]
    internal sealed class Layout : Template
    {
        public override void Build(GameObject root)
        {
            root.With<SortingGroup>(static group => (group.SortingLayerId, group.SortingOrder)
                = (SortingLayers.EffectID, SortingOrders.InfoStart));
            root.AddComponent<ParkingJamInfo>().Overlay = InfoShade.Add(root);
        }
    }
}
