/*
 * Checks sounds that are computed from text: recipes (.sound) made of waves and other voices, and
 * tunes (.score) made of parts and bars. The tests put the text into the assets, load it through
 * Resources and look at the rendered samples. Faulty text gives null and one log line.
 */
using System.Linq;
using Xunit;

namespace Engine.Tests;

public sealed class AudioClipTests : GameTest
{
    private AudioClip? Load(string recipe)
    {
        // The recipes under test may use "bar" as a voice. "circle" names itself and serves the
        // test of a voice that needs itself.
        Assets.Add("sounds/voices/bar.sound", "sine x1 decay 0.3\nsine x4 gain 0.2 decay 0.1");
        Assets.Add("sounds/voices/circle.sound", "circle C5");
        Assets.Add("sounds/it.sound", recipe);
        return Resources.Load<AudioClip>("it");
    }

    [Theory]
    [InlineData("sine C5 hold 0.2")]
    [InlineData("triangle C3 C4 C5 gain 5 at 0 0.01 0.02 attack 0 decay 0.01")]
    [InlineData("noise low 900>200 attack 0 hold 0.2 decay 0")]
    [InlineData("takes 3\nbar C5 E5 G5 at 0 0.1 0.2\nbar C4>C5 ring 2")]
    public void A_sound_is_as_loud_as_the_others_and_begins_and_ends_in_silence(string recipe)
    {
        var samples = Load(recipe)!.Render();
        // The peak is held to one range whatever the recipe asks for: "gain 5" must not come out
        // louder than 0.5.
        Assert.InRange(samples.Max(System.MathF.Abs), 0.25f, 0.5001f);
        Assert.InRange(samples.Take(10).Concat(samples.TakeLast(10)).Max(System.MathF.Abs), 0, 0.03f);
    }

    [Fact]
    public void Takes_differ()
    {
        var clip = Load("takes 3\nbar C5")!;
        Assert.Equal(3, clip.Takes);
        // The start is enough to compare, as the takes must differ in their sound and not just in
        // their length.
        Assert.NotEqual(clip.Render(0)[..2000], clip.Render(1)[..2000]);
    }

    [Theory]
    [InlineData("bar C5 at 0 x", "line 1: \"x\" is no number")]
    [InlineData("# nice\nbar H5", "line 2: \"H5\" is neither a note nor a number above 0")]
    [InlineData("harp C5", "line 1: there is no voice \"harp\"")]
    [InlineData("circle C5", "the voice \"circle\" needs itself")]
    [InlineData("takes 2", "nothing sounds")]
    public void A_broken_recipe_is_named_in_the_log_and_silent(string recipe, string fault)
    {
        Assert.Null(Load(recipe));
        var line = Assert.Single(Game.LogLines);
        Assert.Contains("\"it\"", line.Text);
        Assert.Contains(fault, line.Text);
    }

    /// <summary>
    /// In the last case A has one bar and B has two, so "A+B" cannot sound together.
    /// </summary>
    [Theory]
    [InlineData("bar gain 1 pan 0\npart A\nbar | C4 . | E4 .\nplay A", "the last bar is not closed")]
    [InlineData("bar gain 1 pan 0\npart A\nbar | C4 . |\nplay B", "there is no part \"B\"")]
    [InlineData("part A\nbar | C4 . |\nplay A", "\"bar\" has no gain")]
    [InlineData("bar gain 1 pan 0\npart A\nbar | C4 |\npart B\nbar | C4 | C4 |\nplay A+B", "is not as long as the others")]
    public void A_broken_tune_is_named_in_the_log_and_silent(string score, string fault)
    {
        Assets.Add("sounds/voices/bar.sound", "sine x1");
        Assets.Add("sounds/tune.score", score);
        Assert.Null(Resources.Load<AudioClip>("tune"));
        Assert.Contains(fault, Assert.Single(Game.LogLines).Text);
    }

    [Fact]
    public void A_tune_goes_on_without_a_seam()
    {
        Assets.Add("sounds/voices/bar.sound", "sine x1 decay 2");
        Assets.Add("sounds/tune.score", "tempo 120\nbar gain 1 pan 0\npart A\nbar | C4 . E4 . | G4 . . A4 |\nplay A");
        var clip = Resources.Load<AudioClip>("tune")!;
        // Two bars of four beats at 120 a minute last 8 * 0.5 = 4 s.
        Assert.Equal(4, clip.Length, 3);
        var samples = clip.Render(rounds: 3);
        // Samples alternate between two channels, hence the 2: this is the index at which the
        // second round begins.
        var seam = 4 * AudioMixer.SampleRate * 2;
        // The neighbour in the same channel is two places on. A click at the seam would be a large
        // step, and the lower bound proves that there is sound at all.
        var steps = Enumerable.Range(seam - 2000, 4000).Max(i => System.MathF.Abs(samples[i + 2] - samples[i]));
        Assert.InRange(steps, 0.0001f, 0.02f);
        // The second and third rounds must be equal, sample for sample. The first is left out, as
        // no earlier notes ring into it.
        Assert.Equal(samples[(seam + 5000)..(seam + 9000)], samples[(2 * seam + 5000)..(2 * seam + 9000)]);
    }

    [Fact]
    public void Notes_rise_by_steps_of_the_scale()
    {
        Assets.Add("sounds/it.sound", "sine A4");
        Assets.Add("sounds/that.sound", "sine D5");
        // ":2" raises the sound by two steps of the scale, not by semitones: from A4 it arrives at
        // D5, five semitones up.
        Assert.Equal(Resources.Load<AudioClip>("that")!.Render(), Resources.Load<AudioClip>("it:2")!.Render());
    }
}
