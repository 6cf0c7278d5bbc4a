using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class SoundTrackerTests : GameTest
{
    private readonly AudioClip _sound;
    private readonly float[] _hearing = new float[AudioMixer.SampleRate / 10 * 2];

    public SoundTrackerTests()
    {
        Assets.Add("sounds/hop.sound", "sine C5 decay 0.05");
        _sound = Resources.Load<AudioClip>("hop")!;
        Host.Audio.IsOpen = true;
        Render(_sound);
    }

    private static void Render(AudioClip clip) => clip.Prepare().Wait();

    /// <summary>A mark for each tenth of a second in which something is heard.</summary>
    private string Hear(int tenths) => string.Concat(Enumerable.Range(0, tenths).Select(_ =>
    {
        SoundTracker.Update();
        Host.Audio.Mix(_hearing);
        Step(0.1);
        return _hearing.Max() > 0.1f ? '*' : '.';
    }));

    [Fact]
    public void A_burst_is_spread_out()
    {
        Assert.Equal([-1, 1, 2], Enumerable.Range(0, 3).Select(_ => SoundTracker.PlaySound(_sound, 0.45f)));
        Assert.Equal("*....*...*....", Hear(14));
        Assert.Equal(-1, SoundTracker.PlaySound(_sound, 0.45f));
    }

    [Fact]
    public void A_cancelled_sound_leaves_the_others_their_turn()
    {
        for (var i = 0; i < 3; i++)
            SoundTracker.PlaySound(_sound, 0.45f);
        SoundTracker.StopPlaySound(0);
        SoundTracker.StopPlaySound(1);
        Assert.Equal("*........*..", Hear(12));
    }

    [Fact]
    public void The_next_level_begins_anew()
    {
        SoundTracker.PlaySound(_sound, 9);
        SoundTracker.PlaySound(_sound, 9);
        SoundTracker.Clear();
        Assert.Equal(-1, SoundTracker.PlaySound(_sound, 9));
        Assert.Equal(1, SoundTracker.PlaySound(_sound, 9));
        Assert.Equal(-1, SoundTracker.PlaySound(null, 9));
    }
}
