using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public class ValueRecordTests : GameTest
{
    [Fact]
    public void Values_are_held_between_their_bounds()
    {
        Assert.Equal(5, new MinMaxInt(5, 3).Clamp(4));
        Assert.Equal(0.2f, new SpeedData(10, 0.2f, 1).GetTime(1));
        Assert.Equal(1, new SpeedData(10, 0.2f, 1).GetTime(20));
        Assert.Equal(0.5f, new TimeMaxDuration(0.1f, 0.5f).GetDuration(6));
    }

    [Fact]
    public void A_counter_needs_more_after_each_step()
    {
        var counter = new StartStepCounter(new StartStep(2, 3));
        counter.Increase();
        Assert.False(counter.Over);
        counter.Increase();
        Assert.True(counter.Over);
        counter.NextStep();
        for (var i = 0; i < 4; i++)
            counter.Increase();
        Assert.False(counter.Over);
        counter.Increase();
        Assert.True(counter.Over);
    }

    [Fact]
    public void Sprites_count_from_1_and_objects_from_0()
    {
        var sprites = new Sprite[4];
        var objects = new GameObject[4];
        for (var i = 0; i < 4; i++)
            (sprites[i], objects[i]) = (new Sprite("", null, default, default, default), new GameObject());

        var sprite = new QuadSprite(sprites[0], sprites[1], sprites[2], sprites[3]);
        var gameObject = new QuadGameObject(objects[0], objects[1], objects[2], objects[3]);

        Assert.Same(sprites[2], sprite.Get(3));
        Assert.Same(objects[3], gameObject.Get(3));
        Assert.Same(sprites[3], sprite.Get(Direction.Down));
        Assert.Same(objects[0], gameObject.Get(Direction.None));
    }
}
