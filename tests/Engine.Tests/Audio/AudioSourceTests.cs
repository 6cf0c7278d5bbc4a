using System;
using System.Linq;
using Xunit;

namespace Engine.Tests;

public sealed class AudioSourceTests : GameTest
{
    private readonly AudioSource source;
    private readonly AudioClip clip;

    public AudioSourceTests()
    {
        Assets.Add("sounds/tone.sound", "sine C5 hold 0.8 decay 0.2 attack 0");
        Assets.Add("sounds/other.sound", "sine E5 hold 0.8 decay 0.2 attack 0");
        clip = Resources.Load<AudioClip>("tone")!;
        Rendered(clip);
        Host.Audio.IsOpen = true;
        source = new GameObject("radio").AddComponent<AudioSource>();
        source.Clip = clip;
    }

    private static void Rendered(AudioClip clip) => clip.Prepare().Wait();

    /// <summary>What the loudspeakers get within so many seconds, while the game goes on as long.</summary>
    private float[] Hear(double seconds)
    {
        var samples = new float[(int)(seconds * AudioMixer.SampleRate) * 2];
        Host.Audio.Mix(samples);
        Step(seconds);
        return samples;
    }

    private static float Highest(float[] samples) => samples.Max(MathF.Abs);

    private static float Steepest(float[] samples)
        => Enumerable.Range(2, samples.Length - 2).Max(i => MathF.Abs(samples[i] - samples[i - 2]));

    [Fact]
    public void APlayedClipLastsAsLongAsItIs()
    {
        Assert.False(source.IsPlaying);
        source.Play();
        Hear(0.6);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.6, source.Time, 3);
        Hear(0.6);
        Assert.False(source.IsPlaying);
        Hear(1);
        Assert.InRange(Highest(Hear(0.2)), 0, 0.001f);
    }

    [Fact]
    public void ALoopGoesOnUntilItIsStopped()
    {
        source.Loop = true;
        source.Play();
        Hear(5);
        Assert.True(source.IsPlaying);
        Assert.True(Highest(Hear(0.9)) > 0.2f);
        source.Stop();
        Hear(1);
        Assert.False(source.IsPlaying);
        Assert.InRange(Highest(Hear(0.2)), 0, 0.001f);
    }

    [Fact]
    public void APauseHoldsItWhereItIs()
    {
        source.Play();
        Hear(0.5);
        source.Pause();
        Assert.False(source.IsPlaying);
        Hear(2);
        Assert.InRange(Highest(Hear(0.2)), 0, 0.001f);
        source.Unpause();
        Assert.True(source.IsPlaying);
        Assert.Equal(0.5, source.Time, 3);
        Assert.True(Highest(Hear(0.2)) > 0.2f);
    }

    [Fact]
    public void NothingThatIsDoneToItClicks()
    {
        source.Play();
        var usual = Steepest(Hear(0.1));
        source.Volume = 0;
        var change = Steepest(Hear(0.1));
        source.Volume = 1;
        Hear(0.1);
        source.Clip = Resources.Load<AudioClip>("other");
        Assert.InRange(Math.Max(change, Steepest(Hear(0.1))), 0, usual * 1.2f);
    }

    [Fact]
    public void TheSumNeverClips()
    {
        for (var i = 0; i < 30; i++)
        {
            source.PlayOneShot(clip);
            Step(0.06);
        }
        Assert.InRange(Highest(Hear(1)), 0.5f, 1);
    }

    [Fact]
    public void TheSameSoundTwiceAtOnceIsNoLouder()
    {
        source.PlayOneShot(clip);
        source.PlayOneShot(clip);
        var twice = Highest(Hear(0.2));
        Assert.InRange(twice, 0.2f, 0.6f);
    }

    [Fact]
    public void AnythingMissingIsSilent()
    {
        source.Clip = null;
        source.Play();
        source.PlayOneShot(null);
        Assert.False(source.IsPlaying);
        source.Clip = clip;
        source.enabled = false;
        source.Play();
        Assert.False(source.IsPlaying);
        Assert.InRange(Highest(Hear(0.2)), 0, 0.001f);
    }

    [Fact]
    public void WhatCannotBeRenderedIsNamedAndSetsItsPlaceFree()
    {
        Assets.Add("sounds/endless.sound", "sine C5 decay 1e30");
        var endless = Resources.Load<AudioClip>("endless")!;
        Rendered(endless);
        Step();
        Assert.Contains("\"endless\"", Assert.Single(Game.LogLines).Text);
        source.PlayOneShot(endless);
        Assert.InRange(Highest(Hear(0.2)), 0, 0.001f);
    }
}
