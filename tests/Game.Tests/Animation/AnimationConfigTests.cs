/*
 * Holds the shipped animation curves to common rules: none is empty, none lasts too long, and
 * nearly all end in a known resting value. Reflection collects the public static PropertyCurve[]
 * properties, so a new animation is checked without being listed here.
 */
using System.Linq;
using System.Reflection;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Xunit;

namespace Game.Tests.Animation;

public sealed class AnimationConfigTests() : GameTest(withShippedAssets: true)
{
    private static readonly string[] _goneAfterwards = ["HideShadowCurves", "HidePopupCurves", "CarMatching", "ContainerDamaged"];

    [Fact]
    public void Every_animation_is_short_and_leaves_things_as_they_were()
    {
        var animations = typeof(AnimationConfig).GetProperties(BindingFlags.Public | BindingFlags.Static)
            .Where(property => property.PropertyType == typeof(PropertyCurve[])).ToArray();
        // Guards the exemption list: a renamed animation fails here instead of leaving a dead name
        // behind.
        Assert.Superset(_goneAfterwards.ToHashSet(), animations.Select(static animation => animation.Name).ToHashSet());
        foreach (var animation in animations)
        {
            var curves = (PropertyCurve[])animation.GetValue(null)!;
            Assert.True(curves.Length > 0, $"{animation.Name} has no curves.");
            var thing = new GameObject(animation.Name).With<SpriteRenderer>();
            Assert.InRange(ActionX.Create(thing, curves).Duration, 0, animation.Name == "CardIdleCurves" ? 2 : 1.34f);
            // Time 10 lies far beyond the longest allowed duration, so this reads the value at
            // which a curve comes to rest.
            if (!_goneAfterwards.Contains(animation.Name))
                Assert.All(curves, curve => Assert.Contains(curve.Curve.Evaluate(10), Rest(curve.PropertyType, animation.Name)));
        }
    }

    /// <summary>
    /// The arms are tried in order, so a named animation overrides the rule for its property type.
    /// </summary>
    private static float[] Rest(PropertyType type, string name) => (type, name) switch
    {
        (_, "SelectCardCurves") => [1.08f],
        (_, "RotationZ1Curves") => [-10],
        (PropertyType.Alpha, _) => [0.6f],
        (PropertyType.EulerAnglesRawZ, _) => [0],
        _ => [1],
    };

    /// <summary>
    /// Levels outside the named range are pulled to its ends: 0 gives level1 and 9 gives level5.
    /// </summary>
    [Fact]
    public void A_levels_name_is_the_nearest_there_is()
        => Assert.Equal(["level1", "level3", "level5"], new[] { 0, 3, 9 }.Select(AnimationNames.GetLevelName));
}
