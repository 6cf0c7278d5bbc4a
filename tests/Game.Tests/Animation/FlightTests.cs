using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Animation;

public sealed class FlightTests : GameTest
{
    private readonly GameObject _thing;

    public FlightTests() => _thing = new GameObject("thing").With<SpriteRenderer>();

    [Theory]
    [InlineData(0, 1, "5 10")]
    [InlineData(0.5f, 1, "10 10")]
    [InlineData(1, 1, "5 10")]
    public void A_rest_at_the_end_is_taken_out_of_the_duration(float endDelay, float duration, string places)
    {
        var action = new MoveData { EndDelay = endDelay }.CreateAction(_thing, default, new Vector3(10, 0, 0), duration);
        action.Play();
        Assert.Equal(places, string.Join(' ', Enumerable.Range(0, 2).Select(_ =>
        {
            action.Update(0.5f);
            return _thing.transform.Position.X;
        })));
        action.Update(0);
        Assert.True(action.Finished);
    }

    [Fact]
    public void A_flight_ends_with_its_last_part_that_has_an_end()
    {
        var data = new AnimationData
        {
            Speed = 5,
            Rotate = new RotateData { Speed = new(90) },
            Scale = new ScaleData { Range = new(End: 3) },
            Fade = new FadeData { Range = new(0.5f, -0.5f, IsEndRelative: true) },
        };
        var action = data.CreateAction(_thing, default, new Vector3(10, 0, 0));
        action.Play();
        Assert.Equal(0.5f, _thing.GetComponent<SpriteRenderer>()!.Color.A);
        action.Update(1);
        Assert.Equal((5, 2, 90), (_thing.transform.Position.X, _thing.transform.LocalScale.X, _thing.transform.LocalAngle));
        Assert.True(action.Update(1));
        Assert.Equal(0, _thing.GetComponent<SpriteRenderer>()!.Color.A);
    }

    [Fact]
    public void A_spin_without_a_speed_makes_a_full_turn_in_a_second_from_where_it_stands()
    {
        _thing.transform.LocalAngle = 10;
        var action = new RotateData { Speed = new() }.CreateAction(_thing, null, null, duration: 1);
        action.Play();
        action.Update(0.25f);
        Assert.Equal(100, _thing.transform.LocalAngle, 0.01f);
    }

    [Fact]
    public void A_bent_way_passes_half_way_to_its_control_point()
    {
        var action = new MoveData { Control = new(0.5f, 1, OffsetY: 2) }.CreateAction(_thing, default, new Vector3(8, 4, 0), 1);
        action.Play();
        action.Update(0.5f);
        Assert.Equal(new Vector3(4, 4, 0), _thing.transform.Position);
    }

    [Fact]
    public void A_burst_fills_every_sector_before_one_is_used_again()
    {
        var origin = new Vector3(1, 2, 3);
        var places = new List<Vector3>();
        new EmitData((1, 2), PieceCount: 4).GetPositions(origin, 10, (index, position) =>
        {
            Assert.Equal(places.Count, index);
            places.Add(position - origin);
        });
        Assert.Equal(10, places.Count);
        Assert.All(places, place => Assert.InRange(place.Length(), 0.999f, 2.001f));
        // Of four things in four equal sectors, no two in a row of angles are two sectors apart.
        var angles = places.Take(4).Select(place => MathF.Atan2(place.Y, place.X)).Order().ToArray();
        Assert.All(Enumerable.Range(0, 4), i => Assert.InRange((angles[(i + 1) % 4] - angles[i] + MathF.Tau) % MathF.Tau, 0, MathF.PI));

        new EmitData(5).GetPositions(origin, 1, (_, position) => Assert.Equal(origin, position));
    }

    [Theory]
    [InlineData(3, 10, "1 1 1 0 0 0 0 0 0 0")]
    [InlineData(35, 20, "2 2 2 2 2 2 2 2 2 2 2 2 2 2 2 1 1 1 1 1")]
    [InlineData(12, 12, "1 1 1 1 1 1 1 1 1 1 1 1")]
    public void An_amount_flies_in_shares(int total, int count, string shares)
    {
        var request = new CollectData().GetCollectParams(total);
        Assert.Equal(count, request.ItemCount);
        request.EndPos = new Vector3(5, 5, 0);
        var (started, arrived, done) = (new List<int>(), new List<int>(), 0);
        (request.StartCallback, request.CollectCallback) = (started.Add, arrived.Add);
        Collector.Collect(request, () => done++);
        Assert.Equal(count, Collector.SpriteRendererPool.ActiveRenderers.Count);
        Host.Run(Game, 3);
        Assert.Equal(shares, string.Join(' ', started));
        Assert.Equal(total, arrived.Sum());
        Assert.Equal(1, done);
        Assert.Empty(Collector.SpriteRendererPool.ActiveRenderers);

        Collector.Collect(new CollectData().GetCollectParams(0), () => done++);
        Assert.Equal(2, done);
    }

    [Theory]
    [InlineData(false, 0.3)]
    [InlineData(true, 2)]
    public void An_effect_that_flies_along_ends_by_itself_only_after_it_has_arrived(bool isTrail, double time)
    {
        var template = Prototype.Create("spark",
            isTrail ? new JokerMoveEffect().Build : root => root.With<AutoDestroy>(destroy => destroy.Delay = 0.2f));
        var done = false;
        var request = new CollectData { EffectPrefab = template, Count = new MinMaxInt(1, 1) }.GetCollectParams(1);
        GameObject? effect = null;
        request.StartCallback = _ => effect = Collector.SpriteRendererPool.ActiveRenderers[0].transform.GetChild(0).gameObject;
        Collector.Collect(request, () => done = true);
        while (!done)
            Step();
        Assert.True(effect.Exists());
        Host.Run(Game, time);
        Assert.False(effect.Exists());
    }

    [Fact]
    public void Pictures_follow_each_other_with_a_pause()
    {
        Sprite[] sprites = [.. Enumerable.Range(0, 3).Select(_ => new Sprite("", null, default, default, default))];
        var animation = _thing.AddComponent<AnimationSprite>();
        (animation.FrameDuration, animation.HideDuration) = (0.05f, 0.15f);
        animation.Construct(sprites);
        var shown = Enumerable.Range(0, 7).Select(_ =>
        {
            Step(0.08);
            return Array.IndexOf(sprites, _thing.GetComponent<SpriteRenderer>()!.Sprite);
        });
        Assert.Equal([1, 2, -1, -1, 0, 1, 2], shown);
    }

    [Fact]
    public void A_cleared_pool_destroys_idle_and_flying_sprites_and_hands_out_new_ones()
    {
        var pool = new SpriteRendererPool();
        var (idle, flying) = (pool.Pop(), pool.Pop());
        pool.Push(idle);
        pool.Clear();
        Step();
        Assert.Equal((false, false, true), (idle.Exists(), flying.Exists(), pool.Pop().Exists()));
        Assert.Single(pool.ActiveRenderers);
    }
}
