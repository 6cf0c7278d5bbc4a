/*
 * Checks how the static SoundManager fades, swaps and switches music, and how it shares out audio
 * sources among sounds. The tests call its static methods, let game time pass where a fade needs
 * it, and then read the AudioSource components on its instance. Two clips made in the constructor
 * stand for the old and the new sound, and the sources are told apart by their clip.
 */
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class SoundManagerTests : GameTest
{
    private readonly AudioClip walk;
    private readonly AudioClip dance;

    public SoundManagerTests()
    {
        Assets.Add("sounds/walk.sound", "sine C5 hold 2");
        Assets.Add("sounds/dance.sound", "sine E5 hold 2");
        walk = Resources.Load<AudioClip>("walk")!;
        dance = Resources.Load<AudioClip>("dance")!;
    }

    /// <summary>
    /// Single throws unless exactly one source holds the current music clip, so this can be read
    /// only after music has been set, and it follows the music when the clip changes.
    /// </summary>
    private static AudioSource Music => SoundManager.Instance.GetComponents<AudioSource>().Single(source => source.Clip == SoundManager.MusicAudioClip);

    private static AudioSource[] SourcesOf(AudioClip clip)
        => [.. SoundManager.Instance.GetComponents<AudioSource>().Where(source => source.Clip == clip)];

    [Fact]
    public void MusicFadesInAndChangesByWayOfSilence()
    {
        SoundManager.PlayMusic(walk);
        Host.Run(Game, 0.5);
        Assert.InRange(SoundManager.MusicVolume, 0.45f, 0.55f);
        Host.Run(Game, 1);
        Assert.Equal((1, true), (SoundManager.MusicVolume, Music.IsPlaying));

        SoundManager.ChangeMusic(dance);
        // The old clip stays until its fade out ends, about half a second after the call: it is
        // still there at 0.45 seconds and replaced at 0.55.
        Host.Run(Game, 0.45);
        Assert.Equal(walk, SoundManager.MusicAudioClip);
        Host.Run(Game, 0.1);
        Assert.Equal((dance, true), (SoundManager.MusicAudioClip, Music.IsPlaying));
        Host.Run(Game, 1);
        Assert.Equal(1, SoundManager.MusicVolume);
    }

    [Fact]
    public void MusicThatIsOffChangesInSilence()
    {
        SoundManager.PlayMusic(walk);
        Host.Run(Game, 1.1);
        SoundManager.MusicEnabled = false;
        SoundManager.ChangeMusic(dance);
        Host.Run(Game, 1.6);
        // The swap and the volume go through even while music is off; only the playing waits for
        // the switch.
        Assert.Equal((dance, 1, false), (SoundManager.MusicAudioClip, SoundManager.MusicVolume, Music.IsPlaying));
        SoundManager.MusicEnabled = true;
        Assert.True(Music.IsPlaying);
    }

    [Fact]
    public void AChangeInSilenceNeedsNoFade()
    {
        SoundManager.PlayMusic(walk);
        Host.Run(Game, 1.1);
        SoundManager.DecreaseMusicVolume();
        Host.Run(Game, 1.1);
        SoundManager.ChangeMusic(dance);
        // The volume has already reached zero, so the new clip plays at once, with no time passing
        // after the call.
        Assert.Equal((dance, true), (SoundManager.MusicAudioClip, Music.IsPlaying));
    }

    [Fact]
    public void SetMusicNeverStartsWhatWasNotPlaying()
    {
        SoundManager.SetMusic(walk);
        Assert.False(Music.IsPlaying);
        SoundManager.IncreaseMusicVolume(1);
        SoundManager.SetMusic(dance);
        // SetMusic carries over whether music was playing: the fade in had started walk, so dance
        // plays too.
        Assert.True(Music.IsPlaying);
    }

    [Fact]
    public void EachClipHasOneSourceOfItsOwn()
    {
        SoundManager.PlaySound(walk, loop: true);
        Host.Run(Game, 0.5);
        SoundManager.PlaySingleSound(walk);
        var source = Assert.Single(SourcesOf(walk));
        // PlaySingleSound leaves a clip that is playing where it is, at 0.5 seconds, while
        // PlaySound below takes the same source back to 0.
        Assert.Equal(0.5, source.Time, 2);
        SoundManager.PlaySound(walk, loop: true);
        Assert.Equal(0, source.Time, 2);
        SoundManager.StopSound(walk);
        Assert.Equal((false, false), (source.IsPlaying, source.Loop));
    }

    [Fact]
    public void SwitchedOffNothingSoundsAndNothingComesBackByItself()
    {
        SoundManager.PlaySound(walk, loop: true);
        SoundManager.SoundEnabled = false;
        SoundManager.PlaySound(dance, loop: true);
        SoundManager.PlaySingleSound(dance);
        SoundManager.ReplaySound(dance);
        // While sound is off, no source is even created for the clip.
        Assert.Empty(SourcesOf(dance));
        SoundManager.SoundEnabled = true;
        // The loop was stopped for good when sound went off, so it needs a new PlaySound.
        Assert.False(SourcesOf(walk).Single().IsPlaying);
        SoundManager.PlaySound(walk, loop: true);
        Assert.True(SourcesOf(walk).Single().IsPlaying);
    }

    [Fact]
    public void ThePlayersSwitchesAreKept()
    {
        // The preference has to be set before Init, which takes it over.
        GamePrefs.MusicEnabled = false;
        SoundManager.Init();
        Assert.Equal((true, false), (SoundManager.SoundEnabled, SoundManager.MusicEnabled));
    }

    [Fact]
    public void StoppingNeedsNoManager()
    {
        SoundManager.StopSound(walk);
        SoundManager.StopAllSounds();
        SoundManager.ChangeMusic(walk);
        SoundManager.IncreaseMusicVolume(1);
        // None of these calls may create the manager as a side effect.
        Assert.False(SoundManager.Active);
    }
}
