/*
 * Checks the life of particle systems: bursts, steady rates, loops, delays, stopping, hiding and
 * moving. Create makes one whose particles live 0.5 s and whose round lasts 0.2 s, and the numbers
 * expected in the tests follow from these two. Run lets the game go on for a time in frames, while
 * Step does a single one.
 */
using System;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

public sealed class ParticleSystemTests : DrawingTest
{
    private ParticleSystem Create(Transform? parent = null)
    {
        var system = new GameObject("particles", parent).AddComponent<ParticleSystem>();
        (system.Sprite, system.Life, system.Duration) = (Square("dot"), 0.5f, 0.2f);
        return system;
    }

    private void Run(double seconds) => Host.Run(Game, seconds);

    [Fact]
    public void A_burst_lives_its_time_and_ends_once()
    {
        var system = Create();
        system.Burst = 12;
        var ends = 0;
        system.Ended += () => ends++;
        // Two steps are needed, since the first frame only brings the system in and the second
        // sets the burst free.
        Step();
        Step();
        Assert.Equal(12, system.ParticleCount);
        Run(0.4);
        // After 0.4 s the round of 0.2 s is over but the particles are not. Ended must wait for
        // the last of them, so it has not been raised yet.
        Assert.Equal((12, false, true, 0), (system.ParticleCount, system.IsPlaying, system.IsAlive(), ends));
        Run(0.5);
        Assert.Equal((0, false, 1), (system.ParticleCount, system.IsAlive(), ends));
        system.Play();
        Run(1);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void A_stopped_one_keeps_its_particles_to_their_end()
    {
        var system = Create();
        (system.Rate, system.Loops) = (60, true);
        Run(1);
        // 60 a second that live 0.5 s make about 30 at a time. A quarter of a second after Stop
        // half of them are left, about 15.
        Assert.InRange(system.ParticleCount, 28, 31);
        system.Stop();
        Run(0.25);
        Assert.InRange(system.ParticleCount, 12, 17);
        Run(0.5);
        Assert.False(system.IsAlive());
    }

    [Fact]
    public void It_lives_as_long_as_one_below_it()
    {
        var system = Create();
        // An object without particles lies between the two, so the search must go deeper than the
        // direct children.
        var child = Create(new GameObject("middle", system.transform).transform);
        child.Loops = true;
        Run(1);
        // The system's own time is up after 0.2 + 0.5 = 0.7 s. After 1 s only the looping one
        // below keeps it alive.
        Assert.Equal((true, false), (system.IsAlive(), system.IsAlive(withChildren: false)));
        child.Stop();
        Assert.False(system.IsAlive());
    }

    [Fact]
    public void A_hidden_one_ends_at_once_and_plays_again_when_shown()
    {
        var system = Create();
        system.Burst = 3;
        var ends = 0;
        system.Ended += () => ends++;
        Run(0.1);
        system.gameObject.SetActive(false);
        // No frame is stepped in between: Ended must be raised during SetActive itself, with the
        // particles gone.
        Assert.Equal((1, false), (ends, system.IsAlive()));
        system.gameObject.SetActive(true);
        Assert.True(system.IsPlaying);
    }

    [Fact]
    public void Particles_stay_behind_or_move_along()
    {
        var (free, bound) = (Create(), Create());
        foreach (var system in new[] { free, bound })
            (system.Burst, system.Speed, system.IsLocal) = (1, 0, system == bound);
        // Both particles must be out before the systems move, or they would start at the new
        // place.
        Step();
        Step();
        (free.transform.LocalPosition, bound.transform.LocalPosition) = (new Vector3(2, 0, 0), new Vector3(2, 0, 0));
        Assert.Equal("dot dot", Drawn());
        // Four vertices make a square, so 0 and 4 are the first corners of the two. The free one
        // stays at 0 - 0.5, and the bound one moves to 2 - 0.5 = 1.5.
        Assert.Equal([-0.5f, 1.5f], new[] { List.Vertices[0].Position.X, List.Vertices[4].Position.X });
    }

    [Fact]
    public void Rounds_follow_each_other_whatever_the_frames()
    {
        // One particle a round and a life longer than the test make the count equal to the number
        // of rounds.
        var system = Create();
        (system.Burst, system.Loops, system.Life, system.Delay, system.MostParticles) = (1, true, 100, 0.5f, 1000);
        // The fixed seed gives the same uneven frames of up to 0.09 s on every run. (10.6 - 0.5) /
        // 0.2 is 50.5, so about 51 rounds have begun, with one to spare on either side.
        var random = new Random(5);
        for (var time = 0.0; time < 10.6;)
        {
            var frame = random.NextDouble() * 0.09;
            time += frame;
            Step(frame);
        }
        // The first frame only brings it in; then comes the delay, then a round every 0.2 s.
        Assert.InRange(system.ParticleCount, 50, 52);
    }

    [Fact]
    public void A_frame_allocates_nothing()
    {
        var system = Create();
        (system.Rate, system.Loops, system.SizeOverLife, system.ColorOverLife) = (300, true, "0:0 1:1",
            new Gradient(Color.White, Color.Clear));
        // Two seconds are four lifetimes, so the number of particles has levelled off before the
        // allocations are counted.
        Run(2);
        Assert.Equal(0, CountAllocated());
    }
}
