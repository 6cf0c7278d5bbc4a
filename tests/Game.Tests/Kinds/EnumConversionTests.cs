using System;
using System.Collections.Generic;
using System.Numerics;
using Nimbril;
using Xunit;

namespace Game.Tests.Serialization;

public sealed class EnumConversionTests : GameTest
{
    [Theory]
    [InlineData(Direction.Left, Direction.Right, Direction.Down, Direction.Up, 180f, 3, 3)]
    [InlineData(Direction.Up, Direction.Down, Direction.Left, Direction.Right, 90f, 2, 4)]
    [InlineData(Direction.Right, Direction.Left, Direction.Up, Direction.Down, 0f, 3, 5)]
    [InlineData(Direction.Down, Direction.Up, Direction.Right, Direction.Left, 270f, 4, 4)]
    [InlineData(Direction.None, Direction.None, Direction.None, Direction.None, 0f, 3, 4)]
    [InlineData((Direction)7, (Direction)7, (Direction)7, (Direction)7, 0f, 3, 4)]
    public void Directions_turn_and_move(Direction direction, Direction back, Direction left, Direction right,
        float angle, int row, int column)
    {
        Assert.Equal((back, left, right, angle), (direction.Reverse(), direction.GetLeft(), direction.GetRight(), direction.GetRotation()));
        var (r, c) = (3, 4);
        direction.Move(ref r, ref c);
        Assert.Equal((row, column), (r, c));
        Assert.Equal(new Vector3((column - 4) * 2f, (3 - row) * 2f, 0), direction.GetDeltaPosition(2));
        Assert.Equal(direction, direction.ToId().IdToDirection());
    }

    [Theory]
    [InlineData(EntityType.None, EntityLayer.Ground)]
    [InlineData(EntityType.Snow, EntityLayer.GroundAbove)]
    [InlineData(EntityType.Helipad, EntityLayer.Ground)]
    [InlineData(EntityType.SculptureBrick, EntityLayer.GroundAbove)]
    [InlineData(EntityType.Teleporter, EntityLayer.ObjectBelow)]
    [InlineData(EntityType.EmptyObject, EntityLayer.Object)]
    [InlineData(EntityType.Car, EntityLayer.Object)]
    [InlineData(EntityType.Sleeper, EntityLayer.ObjectAbove2)]
    [InlineData(EntityType.Locker, EntityLayer.ObjectAbove)]
    [InlineData(EntityType.Locker2, EntityLayer.ObjectAbove3)]
    [InlineData(EntityType.Fog, EntityLayer.ObjectAbove4)]
    [InlineData(EntityType.Curtain, EntityLayer.ObjectAbove3)]
    [InlineData(EntityType.SoilBomb, EntityLayer.Object)]
    public void Each_kind_has_its_layer(EntityType type, EntityLayer layer) => Assert.Equal(layer, type.GetEntityLayer());

    [Fact]
    public void Goals_and_kinds_find_each_other()
    {
        foreach (var target in Enum.GetValues<TargetType>())
        {
            if (target != TargetType.None)
                Assert.Equal(target, target.GetEntityType().GetTargetType());
        }
        Assert.Equal(EntityType.Car, TargetType.None.GetEntityType());
        Assert.Equal(EntityType.Pumpkin, TargetType.CollectPumpkin.GetEntityType());
        Assert.Equal(TargetType.CollectPumpkin, EntityType.PumpkinTree.GetTargetType());
        Assert.Equal(TargetType.None, EntityType.Soil.GetTargetType());
    }

    [Theory]
    [InlineData(null, EntityColor.Red)]
    [InlineData("x", EntityColor.Red)]
    [InlineData(" 3 ", EntityColor.Yellow)]
    [InlineData("-1", EntityColor.None)]
    [InlineData("7", (EntityColor)7)]
    public void A_text_reads_as_a_colour(string? text, EntityColor color) => Assert.Equal(color, text.ToEntityColor());

    [Theory]
    [InlineData("Coin", ItemType.Coin)]
    [InlineData("coin", ItemType.Non)]
    [InlineData("2", ItemType.Joker)]
    [InlineData("Joker,Clown", ItemType.Non)]
    [InlineData(null, ItemType.Non)]
    public void An_item_is_known_by_its_exact_name(string? name, ItemType expected) => Assert.Equal(expected, name.ToItemType());

    [Fact]
    public void Boosters_are_the_same_as_items_and_back()
    {
        foreach (var booster in Enum.GetValues<BoosterType>())
            Assert.Equal(booster, booster.ToItemType().ToBoosterType());
        foreach (var item in Enum.GetValues<BeginItemType>())
            Assert.Equal(item, item.ToItemType().ToBeginBoosterType());
        Assert.Equal(ItemType.AddMoves, BeginItemType.AddMove.ToItemType());
        Assert.Equal([8, 0],
            new List<ItemData> { new(ItemType.Coin, 4), new(ItemType.Star, 0) }.ToX2().ConvertAll(item => item.ImmutableNumber));
    }

    [Theory]
    [InlineData(CarDirection.Left, Direction.Left)]
    [InlineData(CarDirection.Up, Direction.Up)]
    [InlineData(CarDirection.Right, Direction.Right)]
    [InlineData(CarDirection.Down, Direction.Down)]
    public void A_car_and_the_board_mean_the_same_way(CarDirection car, Direction board)
        => Assert.Equal((board, car), (car.ToDirection(), board.ToCarDirection()));

    [Theory]
    [InlineData(-1)]
    [InlineData(4)]
    public void What_is_no_direction_looks_to_the_left(int number)
        => Assert.Equal((Direction.Left, CarDirection.Left), (((CarDirection)number).ToDirection(), ((Direction)number).ToCarDirection()));
}
