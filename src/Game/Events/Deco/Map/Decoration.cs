using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>One object of the decoration map, put together of the parts of its plot.</summary>
internal sealed class Decoration : Component
{
    /// <summary>Where its middle stands while it grows.</summary>
    public static readonly Vector2 Front = new(0, 0.2f);

    private const float FadeDuration = 0.35f;
    private const float OutlineDuration = 0.1f;
    private const float DelayMoveToBack = 1;

    // Each track moves a part of its own, so that none undoes another.
    private const int LevelTrack = 0, FrontTrack = 1, SelectTrack = 2;
    private const string Stage = "Stage", Pick = "Pick", Body = "Body";
    private const string Open = "lv0_open", Stay = "stay", Close = "lv0_close", Selected = "select", Unselected = "unselect";

    private DecoPlot _plot = null!;
    private Figure _figure = null!;
    private Transform[] _parts = [];

    /// <summary>In the tuning and the player's record.</summary>
    public int Index { get; private set; }

    public ISetSelectDecoSimulationObject Marks { get; private set; } = null!;

    public int Level => GamePrefs.GetDecoObjectLevel(Index);

    public bool IsFinished => GamePrefs.IsMaxLevelDecoSimulation(Index);

    /// <summary>Of all its motions and fades.</summary>
    public float Speed { get => _figure.Speed; set => _figure.Speed = value; }

    private int LevelMax => DecoSimulationConfigsAssetBundle.GetLevelMax(Index);

    /// <summary>Its object stands at the middle of the finished drawing.</summary>
    public void Build(DecoPlot plot, int index)
    {
        (_plot, Index) = (plot, index);
        var middle = plot.Foot + new Vector2(0, plot.Size.Y / 2);
        var receiver = gameObject.At(middle.X, middle.Y, index * 0.01f).AddComponent<DecoSimulationObject>();
        // The price hangs below the foot.
        gameObject.Tappable(plot.Size.X, plot.Size.Y + 0.5f, receiver.OnClickButton).GetComponent<BoxCollider2D>()!.Offset = new(0, -0.25f);

        var mover = gameObject.Child("Mover").At(0, -plot.Size.Y / 2);
        var stage = mover.Child(Stage);
        var figure = stage.Child("Figure").With<SortingGroup>(group => group.SortingOrder = (int)DecoOrder.Object + index);
        var body = figure.Child(Pick).Child(Body);
        _parts = new Transform[plot.Parts.Length];
        for (var i = 0; i < _parts.Length; i++)
            _parts[i] = body.Child(PartName(i)).Hidden().At(plot.Parts[i].X, plot.Parts[i].Y)
                .Painted(plot.Parts[i].Drawing, (DecoOrder)i).transform;
        _figure = mover.AddComponent<Figure>();
        _figure.IsUnscaled = true;
        _figure.EventRaised += _ => HideInSmoke();
        AddClips(Front - middle);

        var marks = gameObject.AddComponent<SetSelectDecoSimulationObject>();
        marks.Build(plot, LevelMax, stage);
        Marks = marks;
    }

    /// <summary>As the player's record has it, and untouched.</summary>
    public void Reset(bool isVisible, bool showsPrice)
    {
        this.StopAllActions();
        _figure.Clear();
        _figure.SetOutline(false);
        _figure.Alpha = isVisible ? 1 : 0;
        Marks.SetActiveEffect(LevelMax, active: false);
        IdleAnimation();
        ShowPrice(showsPrice);
    }

    /// <summary>A finished object has none.</summary>
    public void ShowPrice(bool isShown)
    {
        var isFinished = GamePrefs.GetUpgradeDecoSimulationCost(Index, out var cost);
        Marks.OnSetCost(cost);
        Marks.OnSetActiveCost(isShown && !isFinished);
    }

    public void IdleAnimation()
    {
        var level = int.Min(Level, LevelMax);
        _figure.Play(IdleName(level), times: -1, LevelTrack);
        for (var group = 0; group < LevelMax; group++)
            Marks.SetActiveIdleEffect(group, group < level);
    }

    public void PlaySelectAnimation()
    {
        _figure.SetOutline(true, OutlineDuration, null);
        _figure.Play(Selected, times: -1, SelectTrack);
        ShowPrice(false);
    }

    public void Unselect(Callback? then = null)
    {
        _figure.SetOutline(false, OutlineDuration, null);
        _figure.Play(Unselected, track: SelectTrack, onEnd: () => then?.Invoke());
    }

    public void FadeAnimation(float alpha, Callback then)
    {
        ShowPrice(alpha > 0);
        var fade = LerpFloatController.Create(_figure.Alpha, alpha, FadeDuration / Speed);
        this.PlayAction(Sequence.Create(CallFuncFloat.Create(fade, value => _figure.Alpha = value), then));
    }

    public void ComeToFront(Callback then) => _figure.Play(Open, track: FrontTrack, onEnd: () => then());

    public void StayInFront(Callback then) => _figure.Play(Stay, track: FrontTrack, onEnd: () => then());

    public void GoBack(Callback then) => _figure.Play(Close, track: FrontTrack, onEnd: () => then());

    /// <summary>Into the level that is booked already.</summary>
    public void Grow(Callback then)
    {
        SoundManager.PlaySound(SoundFactory.DecoBuild);
        _figure.Play(GrowName(Level - 1), track: LevelTrack, onEnd: () => then());
    }

    private void HideInSmoke()
    {
        var smoke = EffectFactory.Instance!.Smoke!.Copy(transform.Parent).At(Front.X, Front.Y - _plot.Size.Y / 2).Scaled(2.4f)
            .GetComponent<ParticleSystem>()!;
        // Faster puffs would leave the middle free.
        (smoke.Burst, smoke.Speed) = (16, 0.4f);
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < _parts.Length; i++)
        {
            var part = _plot.Parts[i];
            if (part.Motion?.Invoke(Clock.Time) is var (x, y, angle))
                (_parts[i].LocalPosition, _parts[i].LocalAngle) = (new Vector3(part.X + x, part.Y + y, 0), angle);
        }
    }

    private void AddClips(Vector2 way)
    {
        const float Zoom = 1.6f;
        // It is enlarged from its foot.
        var (x, y) = (way.X, way.Y - (Zoom - 1) * _plot.Size.Y / 2);
        _figure.Clips.AddRange(
        [
            new(Open)
            {
                { Stage, ClipProperty.X, $"0:0 0.35:{x:F2}" },
                { Stage, ClipProperty.Y, $"0:0 0.35:{y:F2}" },
                { Stage, ClipProperty.Scale, $"0:1 0.35:{Zoom}" },
            },
            new(Stay)
            {
                { Stage, ClipProperty.X, $"0:{x:F2}" },
                { Stage, ClipProperty.Y, $"0:{y:F2}" },
                { Stage, ClipProperty.Scale, $"0:{Zoom} {DelayMoveToBack}:{Zoom}" },
            },
            new(Close)
            {
                { Stage, ClipProperty.X, $"0:{x:F2} 0.35:0" },
                { Stage, ClipProperty.Y, $"0:{y:F2} 0.35:0" },
                { Stage, ClipProperty.Scale, $"0:{Zoom} 0.35:1" },
            },
            new(Selected, loops: true) { { Pick, ClipProperty.Scale, "0:1 0.45:1.06 0.9:1" } },
            new(Unselected, fade: 0.1f) { { Pick, ClipProperty.Scale, "0:1 0.12:1" } },
        ]);
        for (var level = 0; level <= LevelMax; level++)
            _figure.Clips.Add(CreateIdle(level));
        for (var level = 0; level < LevelMax; level++)
            _figure.Clips.Add(CreateGrowth(level));
    }

    private Clip CreateIdle(int level)
    {
        var clip = new Clip(IdleName(level), loops: true) { { Body, ClipProperty.ScaleY, "0:1 1.3:1.012 2.6:1" } };
        for (var i = 0; i < _parts.Length; i++)
        {
            if (HasPart(i, level))
                clip.Add(PartName(i), ClipProperty.Active, "0:1");
        }
        return clip;
    }

    /// <summary>It shakes under the hammer, and the new parts spring up one after the other.</summary>
    private Clip CreateGrowth(int level)
    {
        var clip = new Clip(GrowName(level))
        {
            { Body, ClipProperty.Angle, "0:0 0.07:2 0.14:-2 0.21:2 0.28:-2 0.35:0" },
            { Body, ClipProperty.ScaleY, "0:1 0.4:0.88 0.6:1.08 0.8:1" },
            { 0.25f, nameof(HideInSmoke) },
        };
        var start = 0.4f;
        for (var i = 0; i < _parts.Length; i++)
        {
            var (before, after) = (HasPart(i, level), HasPart(i, level + 1));
            if (before || after)
                clip.Add(PartName(i), ClipProperty.Active, "0:1");
            if (before && !after)
                clip.Add(PartName(i), ClipProperty.Scale, "0:1 0.3:1 0.45:0");
            if (before || !after)
                continue;
            clip.Add(PartName(i), ClipProperty.Scale, $"0:0 {start:F2}:0 {start + 0.2f:F2}:1.15 {start + 0.35f:F2}:1");
            start += 0.06f;
        }
        return clip;
    }

    private bool HasPart(int index, int level)
        => _plot.Parts[index].ShowsAt(level == 0 ? 0 : int.Max(1, DecoPlot.DrawnLevels * level / LevelMax));

    private static string PartName(int index) => $"Part{index}";

    private static string IdleName(int level) => $"lv{level}_idle";

    private static string GrowName(int level) => $"lv{level}_grow";
}
