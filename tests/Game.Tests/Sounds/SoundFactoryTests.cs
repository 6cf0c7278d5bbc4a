using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class SoundFactoryTests() : GameTest(withShippedAssets: true)
{
    private static IEnumerable<(string Name, AudioClip? Clip)> Everything()
        =>
        [
            .. typeof(SoundFactory).GetProperties(BindingFlags.Public | BindingFlags.Static)
                .Select(property => (property.Name, (AudioClip?)property.GetValue(null))),
            .. Enum.GetValues<SoundID>().Except([SoundID.Non]).Select(id => ($"{id}", id.GetAudioClip())),
            .. Enum.GetValues<SpecialCarType>().Except([SpecialCarType.None])
                .Select(type => ($"{type}", SoundFactory.GetSpawnSpecialCar(type))),
            .. Enumerable.Range(0, 9).Select(index => ($"match {index}", SoundFactory.GetMatch3(index))),
            .. Enumerable.Range(0, 9).Select(index => ($"move out {index}", SoundFactory.GetCarMoveOut(index))),
            .. Enumerable.Range(0, 5).Select(index => ($"highlight {index}", SoundFactory.GetHighlightTarget(index))),
            ("open", SoundFactory.GetTrophyBox(true)),
            ("closed", SoundFactory.GetTrophyBox(false)),
        ];

    [Fact]
    public void Everything_has_a_sound() => Assert.Empty(Everything().Where(sound => sound.Clip is null).Select(sound => sound.Name));

    [Fact]
    public void No_effect_clicks_or_stands_out()
    {
        var effects = Everything().Select(sound => sound.Clip!).Where(clip => clip.Length < 10).Distinct();
        var faults = effects.AsParallel().Select(clip => (clip.Name, Fault: FindFault(clip.Render())))
            .Where(sound => sound.Fault is not null);
        Assert.Empty(faults);
    }

    /// <summary>Tunes stay 7 decibels below the effects, and nobody hears where they begin anew.</summary>
    [Fact]
    public void No_tune_clicks_or_stands_out()
    {
        var tunes = Everything().Select(sound => sound.Clip!).Where(clip => clip.Length >= 10).Distinct().ToArray();
        Assert.Contains(SoundFactory.MainGameBGM, tunes);
        Assert.All(tunes.AsParallel().Select(tune => (Clip: tune, Samples: tune.Render(rounds: 2))), tune =>
        {
            var seam = (int)(tune.Clip.Length * AudioMixer.SampleRate) * 2;
            var loudest = tune.Samples.Chunk(AudioMixer.SampleRate / 10).Max(piece => Math.Sqrt(piece.Average(sample => sample * sample)));
            Assert.InRange(loudest, 0.09, 0.107);
            Assert.InRange(tune.Samples.Max(MathF.Abs), 0.18f, 0.446f);
            Assert.InRange(Math.Sqrt(tune.Samples.Average(sample => sample * sample)), 0.018, 0.045);
            Assert.InRange(Enumerable.Range(seam - 400, 800).Max(i => MathF.Abs(tune.Samples[i + 2] - tune.Samples[i])), 0.0001f, 0.018f);
        });
    }

    private static string? FindFault(float[] samples)
    {
        var highest = samples.Max(MathF.Abs);
        var edge = samples.Take(8).Concat(samples.TakeLast(8)).Max(MathF.Abs);
        var loudest = samples.Chunk(AudioMixer.SampleRate / 10).Max(piece => piece.Sum(sample => sample * sample) / piece.Length);
        return highest > 0.501f ? $"peaks at {highest}" : edge > 0.02f ? $"clicks with {edge}"
            : loudest is < 0.001f or > 0.06f ? $"is as loud as {loudest}" : null;
    }
}
