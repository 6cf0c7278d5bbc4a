/*
 * Builds the price, lights and sparkles around one object of the decoration map, and switches them
 * on and off for its owner. Build must run first, as it creates what the other methods touch. It
 * hides the lights and sparkles and gathers them into one group per level, so that a caller names
 * just a level and a state. Price and lights hang on the object itself, the sparkles on the stage
 * that is passed in.
 */
using System.Linq;
using System.Numerics;
using Engine;

namespace Nimbril;

public interface ISetSelectDecoSimulationObject
{
    /// <summary>In the world.</summary>
    Vector3 Center { get; }

    GameObject CostObject { get; }

    /// <summary>What shows for a while when the object has grown out of that level.</summary>
    void SetActiveEffect(int level, bool active);

    /// <summary>What stays from then on.</summary>
    void SetActiveIdleEffect(int level, bool active);

    void OnSetCost(int cost);

    void OnSetActiveCost(bool isActive);
}

/// <summary>What stands around an object of the decoration map: its price, and more light and more sparkles with each level.</summary>
public sealed class SetSelectDecoSimulationObject : Component, ISetSelectDecoSimulationObject
{
    private const int SparklesPerLevel = 3;

    /// <summary>
    /// The scale stays at 0 for the first 0.1, then overshoots to 1.1 before it settles and the
    /// floating takes over.
    /// </summary>
    private static readonly Clip _coming = new("Coming", then: "Floating") { { "", ClipProperty.Scale, "0:0 0.1:0 0.25:1.1 0.35:1" } };
    private static readonly Clip _floating = new("Floating", loops: true) { { "", ClipProperty.Y, "0:0 0.8:0.05 1.6:0" } };
    private static readonly Clip _twinkling = new("Twinkling", loops: true) { { "", ClipProperty.Scale, "0:0 0.3:1.1 0.7:0" } };

    private WorldText _textCost = null!;
    private EffectGroup[] _idleEffects = [];
    private EffectGroup[] _effectGroups = [];

    public Vector3 Center => transform.Position with { Z = 0 };

    public GameObject CostObject { get; private set; } = null!;

    /// <param name="stage">Comes to the front with the object while that grows.</param>
    internal void Build(DecoPlot plot, int levels, GameObject stage)
    {
        // The lower edge, measured from the middle: a plot 2 high gives -1, which puts the price
        // at -1.24.
        var foot = -plot.Size.Y / 2;
        CostObject = gameObject.Child("Price").At(0, foot - 0.24f).Painted("price", DecoOrder.Price)
            .With<Animator>(static animator => animator.Clips.AddRange([_coming, _floating]));
        CostObject.Child("Point").At(-0.38f, 0.05f).Scaled(0.9f).Painted("point", DecoOrder.PriceText);
        _textCost = CostObject.Child("Cost").At(0.2f, 0.01f).Lettered(32, ColorType.Non, (int)DecoOrder.PriceText)
            .GetComponent<WorldText>()!;

        // One light for each level, growing with it: with 3 levels they are scaled 0.8, about 0.97
        // and about 1.13.
        _idleEffects = [.. Enumerable.Range(0, levels).Select(level => new EffectGroup([AddLight(level)]))];
        var sparkles = Enumerable.Range(0, (levels + 1) * SparklesPerLevel).Select(AddSparkle).ToArray();
        // The groups overlap, as each takes its sparkles from the start of the same array. With 3
        // levels 12 are made, and levels 0, 1 and 2 hold 6, 9 and 12 of them. Switching one group
        // off thus also hides sparkles that another group has switched on.
        _effectGroups = [.. Enumerable.Range(0, levels).Select(level => new EffectGroup(sparkles[..((level + 2) * SparklesPerLevel)]))];

        GameObject AddLight(int level)
            => gameObject.Child("Light").Hidden().At(0, foot).Scaled(0.8f + 0.5f * level / levels).Painted("light", DecoOrder.Light);

        // Steps of the golden angle spread any number of them evenly.
        GameObject AddSparkle(int index)
            => stage.Child("Sparkle").Hidden().Painted("sparkle", DecoOrder.Sparkle)
                .At(float.Cos(index * 2.4f) * plot.Size.X / 2, float.Sin(index * 2.4f) * plot.Size.Y / 2 - foot)
                .With<Animator>(animator =>
                {
                    animator.Clips.Add(_twinkling);
                    // The speeds 0.7, 0.9, 1.1 and 1.3 take turns by index, so that neighbours
                    // don't twinkle in step.
                    animator.Speed = 0.7f + index % 4 * 0.2f;
                });
    }

    public void SetActiveEffect(int level, bool active) => _effectGroups.ForceGet(level)?.SetActive(active);

    public void SetActiveIdleEffect(int level, bool active) => _idleEffects.ForceGet(level)?.SetActive(active);

    public void OnSetCost(int cost) => _textCost.Text = $"{cost}";

    public void OnSetActiveCost(bool isActive) => CostObject.SetActive(isActive);

    private sealed record EffectGroup(GameObject[] Effects)
    {
        public void SetActive(bool active)
        {
            foreach (var effect in Effects)
                effect.SetActive(active);
        }
    }
}
