using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Opens or shuts after every car from the player's moves. Only an open one can be collected.</summary>
public sealed class TrophyBox : Entity
{
    /// <summary>How long the board waits for the lids.</summary>
    public const float AnimationDelayTime = 0.35f;

    private const int TaskPriority = 40;

    private static readonly PerGame<List<TrophyBox>> _trophyBoxes = new(() => []);

    private IAnimationController _animationController = DefaultAnimationController.Instance;
    private bool _isOpened;
    private bool _isCollected;

    public override EntityType Type => EntityType.TrophyBox;

    public override bool Target => true;

    public override int Score => Configs.TrophyBoxScore;

    public bool Opened
    {
        get => _isOpened;
        set
        {
            if (_isOpened == value)
                return;
            _isOpened = value;
            PlayLid();
        }
    }

    public void Construct(bool isOpened, bool isInfo)
    {
        InfoOnly = isInfo;
        _animationController = gameObject.CreateAnimationController();
        InfoOnLayout(isOpened);
        if (isInfo)
            return;
        _trophyBoxes.Value.Add(this);
        if (HasStatic(Type))
            return;
        AddStatic(Type, Clear);
        _board.AddTaskOnFinished2(OnTurnFinished, TaskPriority);
    }

    public static void Clear() => _trophyBoxes.Value.Clear();

    /// <summary>As it lies on the board from the start.</summary>
    public void InfoOnLayout(bool isOpened)
    {
        _isOpened = isOpened;
        _animationController.PlayAnimation(isOpened ? AnimationNames.Opened : AnimationNames.Closed);
    }

    private static void OnTurnFinished(Callback done)
    {
        if (MainGame.Instance.DeployedFromMoves)
            ToggleBoxes(done);
        else
            done();
    }

    public static void ToggleBoxes(Callback done)
    {
        foreach (var box in _trophyBoxes.Value)
            box.Toggle();
        DelayCall(_trophyBoxes.Value.Count > 0 ? AnimationDelayTime : 0, done);
    }

    public void Toggle()
    {
        if (_isCollected)
            return;
        _isOpened = !_isOpened;
        SoundManager.PlaySingleSound(SoundFactory.GetTrophyBox(_isOpened));
        PlayLid();
    }

    private void PlayLid() => _animationController.PlayAnimation(_isOpened ? AnimationNames.Open : AnimationNames.Close);

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (!_isOpened || _isCollected || !damageType.IsMatchingAdjacentOrSpecialCar())
            return -1;
        _isCollected = true;
        _trophyBoxes.Value.Remove(this);
        return PlayCollect(gameObject, GetCollectDelayTime(), OnCollected, moveDown: false, null);
    }

    private void OnCollected()
    {
        SoundManager.PlaySound(SoundFactory.CollectTrophyBox ?? SoundFactory.CollectTarget);
        BroadcastTarget();
        SpawnScore(0, isSmall: true);
        RemoveFromCell();
    }
}

public static partial class Configs
{
    public const int TrophyBoxScore = 100;
}

public abstract partial class BaseBoard<TCell>
{
    public TrophyBox CreateTrophyBox(int row, int column, bool isOpened, bool isInfo)
        => CreateEntity<TrophyBox>(EntityFactory.Instance!.TrophyBox, row, column, box => box.Construct(isOpened, isInfo));
}

public sealed partial class Board
{
    [Kind(EntityType.TrophyBox, Goal = TargetType.CollectTrophyBox)]
    internal Entity? ReadTrophyBox(int row, int column)
        => CreateTrophyBox(row, column, LevelData.GetBool(_params, _createEntityParams.ParamCount, defaultValue: true), isInfo: false);
}

public sealed partial class EntityFactory
{
    public GameObject TrophyBox => GetTemplate("TrophyBox");
}

[Template("Entities/TrophyBox")]
internal sealed class TrophyBoxTemplate() : EntityTemplate("objects/trophy-box-open")
{
    private const string Body = "Body";
    private const float LidTime = 0.12f;

    public override void Build(GameObject root)
    {
        base.Build(root);
        var (open, closed) = (Resources.Load<Sprite>("objects/trophy-box-open"), Resources.Load<Sprite>("objects/trophy-box-closed"));
        root.With<Animator>(animator => animator.Clips.AddRange(
        [
            new Clip(AnimationNames.Opened) { { Body, (0, open) } },
            new Clip(AnimationNames.Closed) { { Body, (0, closed) } },
            CreateTurn(AnimationNames.Open, closed, open),
            CreateTurn(AnimationNames.Close, open, closed),
        ]));
    }

    private static Clip CreateTurn(string name, Sprite? from, Sprite? to) => new(name)
    {
        { Body, (0, from), (LidTime, to) },
        { Body, ClipProperty.ScaleX, "0:1 0.12:1.12 0.22:0.94 0.3:1" },
        { Body, ClipProperty.ScaleY, "0:1 0.12:0.8 0.22:1.12 0.3:1" },
    };
}
