using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class SoundManagerTests : GameTest
{
    private readonly AudioClip _walk;
    private readonly AudioClip _dance;

    public SoundManagerTests()
    {
        Assets.Add("sounds/walk.sound", "sine C5 hold 2");
        Assets.Add("sounds/dance.sound", "sine E5 hold 2");
        _walk = Resources.Load<AudioClip>("walk")!;
        _dance = Resources.Load<AudioClip>("dance")!;
    }

    private static AudioSource Music
        => SoundManager.Instance.GetComponents<AudioSource>().Single(source => source.Clip == SoundManager.MusicAudioClip);

    private static AudioSource[] SourcesOf(AudioClip clip)
        => [.. SoundManager.Instance.GetComponents<AudioSource>().Where(source => source.Clip == clip)];

    [Fact]
    public void Music_fades_in_and_changes_by_way_of_silence()
    {
        SoundManager.PlayMusic(_walk);
        Host.Run(Game, 0.5);
        Assert.InRange(SoundManager.MusicVolume, 0.45f, 0.55f);
        Host.Run(Game, 1);
        Assert.Equal((1, true), (SoundManager.MusicVolume, Music.IsPlaying));

        SoundManager.ChangeMusic(_dance);
        Host.Run(Game, 0.45);
        Assert.True(Assert.Single(SourcesOf(_walk)).IsPlaying);
        Host.Run(Game, 0.1);
        Assert.Equal((_dance, true), (SoundManager.MusicAudioClip, Music.IsPlaying));
        Host.Run(Game, 1);
        Assert.Equal(1, SoundManager.MusicVolume);
    }

    [Fact]
    public void Music_that_is_off_changes_in_silence()
    {
        SoundManager.PlayMusic(_walk);
        Host.Run(Game, 1.1);
        SoundManager.MusicEnabled = false;
        SoundManager.ChangeMusic(_dance);
        Host.Run(Game, 1.6);
        Assert.Equal((_dance, 1, false), (SoundManager.MusicAudioClip, SoundManager.MusicVolume, Music.IsPlaying));
        SoundManager.MusicEnabled = true;
        Assert.True(Music.IsPlaying);
    }

    [Fact]
    public void A_change_in_silence_needs_no_fade()
    {
        SoundManager.PlayMusic(_walk);
        Host.Run(Game, 1.1);
        SoundManager.DecreaseMusicVolume();
        Host.Run(Game, 1.1);
        SoundManager.ChangeMusic(_dance);
        Assert.Equal((_dance, true), (SoundManager.MusicAudioClip, Music.IsPlaying));
    }

    [Fact]
    public void A_tune_that_starts_during_a_change_is_not_replaced_when_the_fade_ends()
    {
        SoundManager.PlayMusic(_walk);
        Host.Run(Game, 1.1);
        SoundManager.ChangeMusic(_dance);
        Host.Run(Game, 0.2);
        SoundManager.PlayMusic(_walk);
        Host.Run(Game, 2);
        Assert.Equal((_walk, 1), (SoundManager.MusicAudioClip, SoundManager.MusicVolume));
    }

    [Fact]
    public void Who_plays_a_tune_of_his_own_during_a_change_gives_the_new_one_back()
    {
        SoundManager.PlayMusic(_walk);
        Host.Run(Game, 1.1);
        SoundManager.ChangeMusic(_dance);
        Host.Run(Game, 0.2);
        var before = SoundManager.MusicAudioClip;
        SoundManager.PlayMusic(_walk);
        SoundManager.PlayMusic(before);
        Assert.Equal(_dance, SoundManager.MusicAudioClip);
    }

    [Fact]
    public void Set_music_never_starts_what_was_not_playing()
    {
        SoundManager.SetMusic(_walk);
        Assert.False(Music.IsPlaying);
        SoundManager.IncreaseMusicVolume(1);
        SoundManager.SetMusic(_dance);
        Assert.True(Music.IsPlaying);
    }

    [Fact]
    public void Each_clip_has_one_source_of_its_own()
    {
        SoundManager.PlaySound(_walk, loop: true);
        Host.Run(Game, 0.5);
        SoundManager.PlaySingleSound(_walk);
        var source = Assert.Single(SourcesOf(_walk));
        Assert.Equal(0.5, source.Time, 2);
        SoundManager.PlaySound(_walk, loop: true);
        Assert.Equal(0, source.Time, 2);
        SoundManager.StopSound(_walk);
        Assert.Equal((false, false), (source.IsPlaying, source.Loop));
    }

    [Fact]
    public void Switched_off_nothing_sounds_and_nothing_comes_back_by_itself()
    {
        SoundManager.PlaySound(_walk, loop: true);
        SoundManager.SoundEnabled = false;
        SoundManager.PlaySound(_dance, loop: true);
        SoundManager.PlaySingleSound(_dance);
        SoundManager.ReplaySound(_dance);
        Assert.Empty(SourcesOf(_dance));
        SoundManager.SoundEnabled = true;
        Assert.False(SourcesOf(_walk).Single().IsPlaying);
        SoundManager.PlaySound(_walk, loop: true);
        Assert.True(SourcesOf(_walk).Single().IsPlaying);
    }

    [Fact]
    public void The_players_switches_are_kept()
    {
        GamePrefs.MusicEnabled = false;
        SoundManager.Init();
        Assert.Equal((true, false), (SoundManager.SoundEnabled, SoundManager.MusicEnabled));
    }

    [Fact]
    public void Stopping_needs_no_manager()
    {
        SoundManager.StopSound(_walk);
        SoundManager.StopAllSounds();
        SoundManager.ChangeMusic(_walk);
        SoundManager.IncreaseMusicVolume(1);
        Assert.False(SoundManager.Active);
    }

    [Fact]
    public void A_pause_holds_the_loops_and_leaves_other_sounds_and_the_music_alone()
    {
        Assets.Add("sounds/tune.sound", "sine G5 hold 2");
        SoundManager.PlayMusic(Resources.Load<AudioClip>("tune"));
        SoundManager.PlaySound(_walk, loop: true);
        SoundManager.PlaySingleSound(_dance);
        var (loop, single) = (SourcesOf(_walk).Single(), SourcesOf(_dance).Single());
        SoundManager.SetPaused(true);
        Assert.Equal((false, true, true), (loop.IsPlaying, single.IsPlaying, Music.IsPlaying));
        SoundManager.SetPaused(false);
        Assert.True(loop.IsPlaying);

        SoundManager.StopAllLoopSounds();
        SoundManager.SetPaused(false);
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void Sounds_that_are_cleared_away_can_be_played_anew()
    {
        SoundManager.PlayMusic(_dance);
        SoundManager.PlaySound(_walk, loop: true);
        SoundManager.ClearAllSounds();
        Step();
        Assert.Empty(SourcesOf(_walk));
        SoundManager.PlaySound(_walk, loop: true);
        Assert.Equal((true, true), (SourcesOf(_walk).Single().IsPlaying, Music.IsPlaying));
    }
}
