using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril.MiniGames;

/// <content>Lanes, the sign that counts the waves, the bunting where they come in and the stop line.</content>
internal sealed partial class PlantsZombiesController
{
    private const float WarningTime = 0.5f;

    private GameObject _waveText = null!;
    private SpriteRenderer _leftBarRenderer = null!;
    private SpriteRenderer _rightBarRenderer = null!;
    private ActionBehaviour? _damagedAction;
    private ActionBehaviour? _warningAction;

    private static Color DamagedColor => new(1, 0, 0, 1);

    private static Color WarningColor => new(1, 0, 0, 1);

    private static PlantsZombiesConfig Config => PlantsZombiesConfig.Instance!;

    private void DressBoard()
    {
        _waveText.GetComponent<WaveSign>()!.Place();
        for (var row = 1; row <= LaneCount; row++)
        {
            Put(Config.LinePrefab, Board.transform.Position.X - Board.CellSize / 2, Board.GetCellPosition(row, 0).Y)
                .SetWidth(Board.UnscaledCellSize * (BoardWidth - 1));
            for (var column = 0; column <= LastColumn; column++)
            {
                var place = Board.GetCellPosition(row, column);
                Put(EntityFactory.Instance!.ConveyorArrow, place.X, place.Y).SetAlpha(0.35f);
            }
        }
        _leftBarRenderer = PutBar(Config.LeftBarPrefab, Board.Left);
        _rightBarRenderer = PutBar(Config.RightBarPrefab, Board.Right - Board.CellSize);
    }

    /// <summary>A bar hangs from its upper end.</summary>
    private static SpriteRenderer PutBar(GameObject template, float x)
    {
        var bar = Put(template, x, Board.Top - Board.CellSize);
        bar.SetHeight(Board.UnscaledCellSize * LaneCount);
        return bar;
    }

    private static SpriteRenderer Put(GameObject template, float x, float y)
    {
        var copy = template.Copy(Board.transform);
        copy.transform.Position = new Vector3(x, y, 0);
        return copy.GetComponentInChildren<SpriteRenderer>()!;
    }

    private void ShowWavesLeft()
    {
        if (!WaveFinished)
        {
            _waveText.GetComponentInChildren<WorldText>()!.Text = TextManager.GetText(TextID.Waves_Left_Format,
                _totalWave - SpawnedWaveCount);
            return;
        }
        _waveText.SetActive(false);
        _leftBarRenderer.SetShow(false);
        _rightBarRenderer.SetShow(false);
    }

    private void FlashLeftBar()
    {
        if (_damagedAction is { Finished: false })
            _damagedAction.Replay();
        else
            _damagedAction
                = Board.PlayAction(ToggleCallFunc.Create(1 / 12f, 3, isOn => _leftBarRenderer.Color = isOn ? Color.White : DamagedColor));
    }

    private void SetWarning(bool isOn)
    {
        if (isOn)
        {
            var color = ColorAdapter.Create(_rightBarRenderer);
            _warningAction ??= Board.PlayAction(Repeat.Create(Sequence.Create(
                Tint.Create(color, Color.White, WarningColor, WarningTime), Delay.Create(WarningTime),
                Tint.Create(color, WarningColor, Color.White, WarningTime), Delay.Create(WarningTime))));
            return;
        }
        _warningAction?.Stop();
        (_warningAction, _rightBarRenderer.Color) = (null, Color.White);
    }
}
