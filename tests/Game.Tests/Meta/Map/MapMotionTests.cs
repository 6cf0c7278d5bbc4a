using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class MapMotionTests() : GameTest(withShippedAssets: true)
{
    [Theory]
    [InlineData(3, new[] { 23, 0, 1 }, 1)]
    [InlineData(0, new int[0], 22)]
    public void A_board_game_avatar_hops_cell_by_cell_round_the_path(int steps, int[] cells, int end)
    {
        var board = new GameObject("board")
            .With<ItemMapLevelPositions>(static path
                => path.Positions.AddRange(Enumerable.Range(0, 24).Select(static i => new Vector3(i, 0, 0))));
        var jump = board.AddComponent<JumpAvatarOnSaga>();
        jump.Avatar = board.Child("avatar").transform;
        jump.SetAvatarPosition(46);
        var heard = new List<int>();

        jump.OnJumpTo(steps, heard.Add, cell => heard.Add(100 + cell));
        Host.Run(Game, 1.3);

        Assert.Equal([.. cells, 100 + end], heard);
        Assert.Equal(new Vector3(end, 0, 0), jump.Avatar.LocalPosition);
    }

    [Theory]
    [InlineData(false, 0.35f)]
    [InlineData(true, 1f)]
    public void An_avatar_lands_after_its_jump_even_if_it_was_hidden(bool hideOnJump, float seconds)
    {
        GamePrefs.Init(new Nimbril.SavedGame.GameData());
        var avatar = UIFactory.SagaUserAvatar!.Copy().Hidden();
        var button = Resources.Load<GameObject>(LevelSagaTemplate.Path)!.Copy().At(2, 3).GetComponent<ILevel>()!;
        var (start, landed) = (Clock.Time, 0f);

        avatar.GetComponent<IAvatarMover>()!.JumpToNextLevel(button, () => landed = Clock.Time - start, hideOnJump);
        Host.Run(Game, 1.5);

        Assert.Equal(seconds, landed, 0.08f);
        Assert.Equal((new Vector3(2, 3, 0), 1), (avatar.transform.Position, avatar.transform.LocalScale.X));
    }

    [Fact]
    public void What_is_dropped_twice_still_ends_at_its_place()
    {
        var item = new GameObject("item").At(1, 2).Hidden();
        var drop = item.AddComponent<DropItemOnMap>();
        drop.DropTarget = item.transform;

        drop.DropItem();
        Assert.Equal((302, true), (item.transform.Position.Y, item.ActiveSelf));
        Host.Run(Game, 0.1);
        drop.DropItem();
        Host.Run(Game, 0.4);

        Assert.Equal((new Vector3(1, 2, 0), Vector3.One), (item.transform.Position, item.transform.LocalScale));
    }

    [Fact]
    public void A_reward_pulses_at_once_and_every_five_seconds_and_keeps_its_size()
    {
        var icon = new GameObject("icon").Scaled(0.8f).With<EffectRewardRush>().transform;

        foreach (var (seconds, isPulsing) in ((double, bool)[])[(0.12, true), (4.7, false), (0.3, true), (1, false)])
        {
            Host.Run(Game, seconds);
            Assert.Equal(isPulsing, icon.LocalScale.X != 0.8f);
        }
    }

    [Fact]
    public void A_hopping_picture_comes_back_to_where_it_began_and_a_fallen_avatar_rests_on_the_ground()
    {
        var picture = GameObject.CreateRect("picture").Anchored(Anchor.Center, 0, 40).Rect!;
        picture.gameObject.With<AvatarAnimation>(hop => hop.Target = picture);
        var avatar = new GameObject("avatar").transform;
        avatar.gameObject.With<AnimationAvatar>(fall => fall.Target = avatar);

        Host.Run(Game, 0.1);
        Assert.InRange(avatar.LocalPosition.Y, 0.6f, 0.8f);
        Host.Run(Game, 0.35);
        Assert.Equal(125, picture.AnchoredPosition.Y, 0.5f);
        Host.Run(Game, 0.45);
        Assert.Equal(40, picture.AnchoredPosition.Y, 2f);
        Assert.Equal((0, System.Numerics.Vector3.One), (avatar.LocalPosition.Y, avatar.LocalScale));
    }

    [Fact]
    public void Decorations_line_up_and_snap_to_the_left_edge()
    {
        new GameObject("camera").With<Camera>().With<DesignCamera>();
        Transform[] posts = [.. ((float[])[0, 7, 7, 9]).Select(static y => new GameObject("post").At(1, y).transform)];
        new GameObject("fence").With<LayoutLine>(line => line.Lines = posts).GetComponent<LayoutLine>()!.Layout();
        posts[1].gameObject.Drawn("map/level-button-open").With<SnapSagaElement>();
        Step();

        Assert.Equal([0, 3, 6, 9], posts.Select(static post => float.Round(post.Position.Y, 3)));
        Assert.Equal(-3.1f, posts[1].Position.X, 0.001f);
    }

    [Fact]
    public void Side_decorations_take_the_places_of_their_elements_with_the_first_on_top()
    {
        var sprite = Resources.Load<Sprite>("map/level-button-open")!;
        var sides = new GameObject("sides").AddComponent<SnapSprite>();
        sides.PoolObject = Prototype.Create("decoration", static item => item.Drawn(null));
        (sides.SpriteLefts, sides.SpriteRights) = ([sprite, sprite], [sprite]);
        sides.LeftElements = [new GameObject("low").At(-3, 1), new GameObject("high").At(-3, 5)];
        sides.RightElements = [new GameObject("across").At(3, 2)];
        sides.Both();

        Assert.Equal([("LeftElement_0", 1f, 2), ("LeftElement_1", 5f, 1), ("RightElement_0", 2f, 1)],
            sides.gameObject.GetComponentsInChildren<SpriteRenderer>()
                .Select(static picture => (picture.Name, picture.transform.LocalPosition.Y, picture.SortingOrder)));
    }
}
