/*
 * Checks playing, looping, pausing and mixing by listening to the mixer's output. The constructor
 * opens the audio of the headless host and prepares a tone of about 1 s. Hear mixes a stretch of
 * sound and steps the game by the same time, so that IsPlaying and Time keep up with what was
 * heard. Highest and Steepest reduce the samples to loudness and to clicks.
 */
using System;
using System.Linq;
using Xunit;

namespace Engine.Tests;

public sealed class AudioSourceTests : GameTest
{
    private readonly AudioSource _source;
    private readonly AudioClip _clip;

    public AudioSourceTests()
    {
        Assets.Add("sounds/tone.sound", "sine C5 hold 0.8 decay 0.2 attack 0");
        Assets.Add("sounds/other.sound", "sine E5 hold 0.8 decay 0.2 attack 0");
        _clip = Resources.Load<AudioClip>("tone")!;
        // Rendering runs as a task. Without the wait, a test could play the clip before its
        // samples exist.
        Rendered(_clip);
        Host.Audio.IsOpen = true;
        _source = new GameObject("radio").AddComponent<AudioSource>();
        _source.Clip = _clip;
    }

    private static void Rendered(AudioClip clip) => clip.Prepare().Wait();

    /// <summary>What the loudspeakers get within this many seconds, while the game goes on as long.</summary>
    private float[] Hear(double seconds)
    {
        // The cast comes before the doubling, so the buffer holds whole pairs of left and right.
        var samples = new float[(int)(seconds * AudioMixer.SampleRate) * 2];
        Host.Audio.Mix(samples);
        Step(seconds);
        return samples;
    }

    private static float Highest(float[] samples) => samples.Max(MathF.Abs);

    /// <summary>
    /// Compares each sample with the one two places before it, the last of the same channel. A
    /// click shows as a jump larger than the wave's own.
    /// </summary>
    private static float Steepest(float[] samples)
        => Enumerable.Range(2, samples.Length - 2).Max(i => MathF.Abs(samples[i] - samples[i - 2]));

    [Fact]
    public void A_played_clip_lasts_as_long_as_it_is()
    {
        Assert.False(_source.IsPlaying);
        _source.Play();
        Hear(0.6);
        Assert.True(_source.IsPlaying);
        Assert.Equal(0.6, _source.Time, 3);
        // After 1.2 s in all the tone of about 1 s is over.
        Hear(0.6);
        Assert.False(_source.IsPlaying);
        Hear(1);
        Assert.InRange(Highest(Hear(0.2)), 0, 0.001f);
    }

    /// <summary>Most tunes have died away before their round is over.</summary>
    [Theory]
    [InlineData("tone")]
    [InlineData("beat")]
    public void A_loop_goes_on_until_it_is_stopped(string name)
    {
        // The round lasts 1.5 s but the sound only about 1 s, so about 0.5 s of each round is
        // silent. The 0.9 s listened to below is longer than that gap and must catch some sound.
        Assets.Add("sounds/beat.sound", "loop 1.5\nsine C5 hold 0.8 decay 0.2");
        _source.Clip = Resources.Load<AudioClip>(name)!;
        Rendered(_source.Clip);
        _source.Loop = true;
        _source.Play();
        Hear(5);
        Assert.True(_source.IsPlaying);
        Assert.True(Highest(Hear(0.9)) > 0.2f);
        _source.Stop();
        Hear(1);
        Assert.False(_source.IsPlaying);
        Assert.InRange(Highest(Hear(0.2)), 0, 0.001f);
    }

    [Fact]
    public void A_pause_holds_it_where_it_is()
    {
        _source.Play();
        Hear(0.5);
        _source.Pause();
        Assert.False(_source.IsPlaying);
        // Two seconds are longer than the clip, so a clock that ran on during the pause would miss
        // the 0.5 expected below.
        Hear(2);
        Assert.InRange(Highest(Hear(0.2)), 0, 0.001f);
        _source.Unpause();
        Assert.True(_source.IsPlaying);
        Assert.Equal(0.5, _source.Time, 3);
        Assert.True(Highest(Hear(0.2)) > 0.2f);
    }

    [Fact]
    public void Nothing_that_is_done_to_it_clicks()
    {
        _source.Play();
        // The tone's own steepest step is the measure. Muting and changing the clip may exceed it
        // by a fifth at most, so both have to be smoothed.
        var usual = Steepest(Hear(0.1));
        _source.Volume = 0;
        var change = Steepest(Hear(0.1));
        _source.Volume = 1;
        Hear(0.1);
        _source.Clip = Resources.Load<AudioClip>("other");
        Assert.InRange(Math.Max(change, Steepest(Hear(0.1))), 0, usual * 1.2f);
    }

    [Fact]
    public void The_sum_never_clips()
    {
        // The shots start 0.06 s apart and overlap heavily. Plainly added, 30 of them would go far
        // beyond 1; the lower bound of 0.5 shows that the sum is not just made quiet.
        for (var i = 0; i < 30; i++)
        {
            _source.PlayOneShot(_clip);
            Step(0.06);
        }
        Assert.InRange(Highest(Hear(1)), 0.5f, 1);
    }

    [Fact]
    public void The_same_sound_twice_at_once_is_no_louder()
    {
        _source.PlayOneShot(_clip);
        _source.PlayOneShot(_clip);
        var twice = Highest(Hear(0.2));
        // One tone peaks at 0.5 at most, so two added up could come near 1. The bound of 0.6 rules
        // that out.
        Assert.InRange(twice, 0.2f, 0.6f);
    }

    [Fact]
    public void Anything_missing_is_silent()
    {
        _source.Clip = null;
        _source.Play();
        _source.PlayOneShot(null);
        Assert.False(_source.IsPlaying);
        _source.Clip = _clip;
        // From here the clip is there but the component is off, and Play must do nothing.
        _source.enabled = false;
        _source.Play();
        Assert.False(_source.IsPlaying);
        Assert.InRange(Highest(Hear(0.2)), 0, 0.001f);
    }

    [Fact]
    public void What_cannot_be_rendered_is_named_and_sets_its_place_free()
    {
        Assets.Add("sounds/endless.sound", "sine C5 decay 1e30");
        var endless = Resources.Load<AudioClip>("endless")!;
        // Loading succeeds, as the text is valid. The rendering fails, yet the wait does not
        // throw; the fault is in the log after the next step.
        Rendered(endless);
        Step();
        Assert.Contains("\"endless\"", Assert.Single(Game.LogLines).Text);
        _source.PlayOneShot(endless);
        Assert.InRange(Highest(Hear(0.2)), 0, 0.001f);
    }
}
