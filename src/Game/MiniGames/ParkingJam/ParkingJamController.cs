using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.MiniGames;
using static Nimbril.ParkingJamConfig;

namespace Nimbril;

/// <summary>
/// Runs a level of the parking jam: the queue creeps up, and the player sends its front cars away before they reach the line.
/// </summary>
public sealed partial class ParkingJamController : BaseGameController<ParkingJamController>, ITouchListener
{
    private const string ShowedHowToPlayKey = "pjhtp";
    private const float HowToPlayDelay = 0.5f;
    private const float SideMargin = 0.3f;
    private const float LeastSpeedFactor = 0.1f;

    private static readonly PerGame<int> _askedLevel = new(static () => 1);
    private static readonly PerGame<bool> _testParkingJam = new();

    private readonly TouchController _touchController = new();
    private readonly PingPongController _warningController = new();
    private readonly TimeCounter _timeCounter = new();
    private ITutorialController? _tutorialController;
    private int _level = 1;
    private float _moveSpeed = 1;
    private float _nextMovePosY;
    private Hold _holds;
    private IDisposable? _inputHold;

    /// <summary>Why the game stands still. They may overlap, and end in any order.</summary>
    [Flags]
    private enum Hold
    {
        None = 0,
        Settings = 1,
        Question = 2,
        Demonstration = 4,
        Freeze = 8,
    }

    /// <summary>Set before the scene is loaded.</summary>
    public static int Level { get => _askedLevel.Value; set => _askedLevel.Value = value; }

    /// <summary>The level is played in the rotation, without tickets; else it is one of the event.</summary>
    public static bool TestParkingJam { get => _testParkingJam.Value; set => _testParkingJam.Value = value; }

    public static bool ShowedHowToPlay
    {
        get => LocalPrefs.GetBool(ShowedHowToPlayKey);
        set => LocalPrefs.SetBool(ShowedHowToPlayKey, value);
    }

    public ParkingBoard Board { get; private set; } = null!;
    public float BoardScale { get; private set; } = 1;

    /// <summary>The queue climbs.</summary>
    public bool MoveEnabled { get; set; } = true;

    /// <summary>The front car that is nearest the lose line; null when the lanes are empty.</summary>
    public ParkingCar? TopCar { get; private set; }

    public ParkingCar? SelectedCar { get; private set; }
    public bool Paused => _holds != Hold.None;
    public bool Ended { get; private set; }

    /// <summary>The last car is on its way.</summary>
    protected override bool IsTurnUnderWay => !Ended && TopCar is null;

    /// <summary>Off, nothing of the whole interface can be touched but the next popup.</summary>
    public override bool Interactable
    {
        get => base.Interactable;
        set
        {
            base.Interactable = value;
            _inputHold?.Dispose();
            _inputHold = value ? null : UserInput.Hold(this);
        }
    }

    internal ParkingJamControls Controls { get; set; } = null!;
    internal Transform BoardTop { get; set; } = null!;
    internal Transform BoardBottom { get; set; } = null!;

    protected override void OnStarted()
    {
        (_level, _touchController.Listener) = (Level, this);
        PanelHelper.AddOpenPopupListner(typeof(ISettingInGame), OnSettingsOpen);
        PanelHelper.AddClosePopupListner(typeof(ISettingInGame), OnSettingsClosed);
        Interactable = false;
        var data = ParkingLevelDataController.GetLevelData(_level);
        if (data.IsPlayable)
            Play(data);
        else
            RefuseLevel();
    }

    protected override void OnRemoved()
    {
        PanelHelper.RemoveOpenPopupListner(typeof(ISettingInGame), OnSettingsOpen);
        PanelHelper.RemoveClosePopupListner(typeof(ISettingInGame), OnSettingsClosed);
        base.OnRemoved();
    }

    private void Play(ParkingLevelData data)
    {
        BuildBoard(data);
        _moveSpeed = MoveSpeed * Math.Max(data.MoveSpeedFactor, LeastSpeedFactor);
        _nextMovePosY = Board.CarContainer.Position.Y + CarVerticalDistance * (data.StartLineCount - 1) * BoardScale;
        _warningController.Construct(0, 1, 0.2f, 0.1f, alpha => Board.WarningRenderer.SetAlpha(alpha));
        FindTopCar();

        SoundManager.PlayMusic(BGM);
        AnalyticsManager.LogPlayParkingJam(_level);
        _tutorialController?.OnLevelLoaded();
        if (_level != 1 || ShowedHowToPlay)
        {
            Interactable = true;
            OnPlay();
            return;
        }
        DelayCall(HowToPlayDelay, () =>
        {
            ShowedHowToPlay = Interactable = true;
            ShowHowToPlay(OnPlay);
        });
    }

    private void BuildBoard(ParkingLevelData data)
    {
        var width = BoardSize.X + LaneWidth * Math.Max(0, Math.Max(data.CarsPerLine, data.ParkingColors.Count) - ParkingBoard.DrawnLanes);
        BoardScale = Helper.GetScale(BoardTop, BoardBottom, width, BoardSize.Y, SideMargin);
        List<EntityColor> parkingColors = [.. data.ParkingColors];
        List<int> parkedCounts = [];
        // With one or two lanes, those too many would make a line of their own.
        var carColors = data.CreateRandomCarColors()[..(data.CarsPerLine * data.LineCount)];
        _tutorialController = ParkingJamTutorial.CreateTutorial(_level, data);
        _tutorialController?.OnStartLevel(parkingColors, parkedCounts, carColors);

        Board = ParkingJamAssetBundle.BoardPrefab.Copy(null).At(0, (BoardTop.Position.Y + BoardBottom.Position.Y) / 2)
            .GetComponent<ParkingBoard>()!;
        Board.Construct(parkingColors, parkedCounts, carColors, data.CarsPerLine, BoardScale, isTutorial: false);
        WideArea.Show(Board.gameObject, Board.Size);
    }

    private void OnPlay()
    {
        _timeCounter.Start();
        _tutorialController?.OnPlayLevel();
        Log.Info($"Parking jam level {_level} started");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Paused || Ended)
            return;
        _touchController.Update();
        if (MoveEnabled)
        {
            Climb(Clock.DeltaTime * BoardScale);
            WatchTopCar();
        }
        _warningController.Update(Clock.DeltaTime);
        Controls.Ice.UpdateGlow(Clock.DeltaTime);
        _tutorialController?.Update();
    }

    /// <summary>The queue glides after its target, which begins some lines ahead of it.</summary>
    private void Climb(float scaledTime)
    {
        _nextMovePosY += scaledTime * _moveSpeed;
        var y = Board.CarContainer.Position.Y;
        var t = Math.Clamp(scaledTime * 10, 0, 1);
        Board.CarContainer.SetPositionY(_nextMovePosY - y < 0.02f ? _nextMovePosY : float.Lerp(y, _nextMovePosY, t * t * (3 - 2 * t)));
    }

    /// <summary>Puts the queue this many lines ahead at once.</summary>
    public void SetCarContainerPosition(float deltaLine)
        => Board.CarContainer.SetPositionY(_nextMovePosY += CarVerticalDistance * deltaLine * BoardScale);

    private void WatchTopCar()
    {
        if (TopCar is null)
            return;
        var front = TopCar.transform.Position.Y + CarTopHeight * BoardScale;
        if (front >= Board.LosePosY)
        {
            Lose();
            return;
        }
        if (front >= Board.WarningPosY)
            _warningController.Play();
        else
            _warningController.Stop();
        if (front >= Board.BoosterPosY)
            Controls.Ice.Suggest();
    }

    /// <summary>The front car of that lane, or of the nearest lane that there is.</summary>
    public ParkingCar? GetTopCar(int index) => Board.TopCars[Math.Clamp(index, 0, Board.TopCars.Count - 1)];

    private void FindTopCar()
    {
        TopCar = Board.TopCars.OfType<ParkingCar>().MaxBy(static car => car.LineId);
        Controls.ShowLines(TopCar?.LineId ?? 0);
    }

    /// <summary>A car goes when it is tapped and then its parking, or when it is dragged there.</summary>
    public bool OnTouchPressed(Vector3 pos)
    {
        if (TrySend(pos) || Board.TopCars.Find(top => top is { Interactable: true } && top.Contains(pos)) is not { } car)
            return false;
        if (car != SelectedCar)
        {
            SoundManager.PlaySound(SoundFactory.ClickButton);
            SelectedCar?.OnReleased();
            (SelectedCar = car).OnPressed();
        }
        return true;
    }

    public bool OnTouchMoved(Vector3 pos) => SelectedCar is not null && !TrySend(pos);

    /// <summary>The car stays selected.</summary>
    public void OnTouchReleased(Vector3 pos) { }

    private bool TrySend(Vector3 pos)
    {
        if (SelectedCar is not { } car
            || Board.Parkings.Find(parking => parking.Contains(pos) && parking.EnableToEnter(car)) is not { } goal)
            return false;
        SelectedCar = null;
        _tutorialController?.OnStartMoveCar(car);
        Board.Send(car, goal, CheckWin);
        FindTopCar();
        return true;
    }

    /// <summary>Cars that still drive or stand in a parking don't matter.</summary>
    private void CheckWin()
    {
        if (!Ended && TopCar is null)
            Win();
    }

    private void SetHold(Hold hold, bool isOn)
    {
        _holds = isOn ? _holds | hold : _holds & ~hold;
        Board.SetCarsPaused(Paused);
        if (IsHeldByPopup)
            Board.PauseFreeze();
        else
            Board.ResumeFreeze();
        _tutorialController?.OnSetPaused(Paused);
    }

    private bool IsHeldByPopup => (_holds & ~Hold.Freeze) != Hold.None;

    /// <summary>Nothing is open over the level, and it isn't over.</summary>
    public bool IsAtPlay => Interactable && !IsHeldByPopup;

    private void OnSettingsOpen(Type _) => SetHold(Hold.Settings, true);

    private void OnSettingsClosed(Type _) => SetHold(Hold.Settings, false);

    protected override void OnAppPaused(bool paused)
    {
        _timeCounter.OnApplicationPause(paused);
        if (paused && IsAtPlay)
            PanelHelper.ShowSettingInGame();
    }

    public void HowToPlay()
    {
        if (IsAtPlay)
            ShowHowToPlay(null);
    }

    private void ShowHowToPlay(Callback? callback)
    {
        SetHold(Hold.Demonstration, true);
        Controls.gameObject.SetActive(false);
        ParkingJamAssetBundle.InfoPrefab.Copy(null).GetComponent<ParkingJamInfo>()!.Play(() =>
        {
            Controls.gameObject.SetActive(true);
            SetHold(Hold.Demonstration, false);
            callback?.Invoke();
        });
    }
}
