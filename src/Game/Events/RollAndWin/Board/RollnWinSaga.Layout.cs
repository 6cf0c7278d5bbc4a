using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <content>An island whose cells lie in a square around a lagoon.</content>
public sealed partial class RollnWinSaga
{
    private const int StepsPerSide = RollAndWinConfig.CellCount / 4;
    private const float LapTextX = 0.56f;

    private static readonly Vector2 _pitch = new(0.94f, 0.92f);

    private Castle? _castle;
    private IInitItemRewards _items = null!;
    private IJumpAvatar _jumpAvatar = null!;
    private GameObject _token = null!;
    private GameObject _shadow = null!;
    private GameObject _lapLabel = null!;
    private WorldText _textLap = null!;
    private Animator _lapSign = null!;

    /// <summary>Not before the first showing: the template is made while the bundle with the drawings is still being read.</summary>
    private void Build()
    {
        gameObject.Child("Sea").AddComponent<RollnWinScenery>().Build();
        var cells = gameObject.AddComponent<ItemMapLevelPositions>().Positions;
        for (var i = 0; i < RollAndWinConfig.CellCount; i++)
        {
            cells.Add(GetCellPosition(i));
            gameObject.Child("Cell").At(cells[i].X, cells[i].Y).Painted(i == 0 ? "cell-start" : $"cell-{1 + i % 2}", BoardOrder.Cell);
        }
        _items = gameObject.AddComponent<RollnWinItemRewards>();

        _token = gameObject.Child("Token");
        var picture = _token.Child("Picture").At(0, 0.06f).Painted("token", BoardOrder.Token).transform;
        _token.With<DropItemOnMap>(drop => (drop.DropTarget, drop.DeltaDropY) = (picture, 2));
        _jumpAvatar = gameObject.With<JumpAvatarOnSaga>(jump => jump.Avatar = _token.transform).GetComponent<IJumpAvatar>()!;

        _shadow = gameObject.Child("Shadow")
            .Filled(PopupBuilding.ShadeBlue.WithAlpha(0), RollnWinScenery.Size, RollnWinScenery.Size, (int)BoardOrder.Shadow);
        _castle = gameObject.Child("Castle").At(0, -1.22f).Scaled(0.94f).AddComponent<Castle>();
        _castle.Build();
        BuildLapSign(gameObject.Child("Laps").At(0, -1.8f));
    }

    private void BuildLapSign(GameObject sign)
    {
        _lapSign = sign.Painted("sign", BoardOrder.Sign).AddComponent<Animator>();
        _lapSign.Clips.Add(PopupClips.Jolt);
        _lapLabel = sign.Child("Label").At(-0.42f, 0.03f).Lettered(28, ColorType.Non, (int)BoardOrder.SignText)
            .With<WorldLabel>(static label => (label.TextID, label.MaxWidth) = (TextID.Text_Laps, 0.98f));
        _textLap = sign.Child("Count").At(0, 0.03f).Lettered(34, ColorType.Non, (int)BoardOrder.SignText).GetComponent<WorldText>()!;
    }

    /// <summary>From the lower left corner, against the clock.</summary>
    private static Vector3 GetCellPosition(int cell)
    {
        const int Half = StepsPerSide / 2;
        var along = cell % StepsPerSide - Half;
        Vector2 place = (cell / StepsPerSide) switch
        {
            0 => new(along, -Half),
            1 => new(Half, along),
            2 => new(-along, Half),
            _ => new(-Half, -along),
        };
        return new Vector3(place * _pitch, 0);
    }
}

/// <summary>The bundle names it, and the pool finds it there.</summary>
[Template("Map/RollAndWin")]
internal sealed class RollnWinSagaTemplate : Template
{
    public override void Build(GameObject root)
        => root.Hidden().At(0, -0.5f).With<SortingGroup>(static group => group.SortingOrder = Saga.SortingOrder + 2).With<RollnWinSaga>();
}
