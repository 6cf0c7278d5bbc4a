using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class SingletonTests : GameTest
{
    [Fact]
    public void A_second_service_removes_itself_with_its_object()
    {
        var first = Lasting.Instance;
        var second = new GameObject("second").AddComponent<Lasting>();
        Assert.Equal((true, false), (first.Exists(), second.gameObject.Exists()));
        Assert.Equal((1, 0), (first.Awakes, second.Awakes));
        Assert.Same(first, Lasting.Instance);
    }

    [Fact]
    public void A_second_one_of_a_scene_lives_on_unnoticed()
    {
        var first = OfScene.Instance;
        var second = new GameObject("second").AddComponent<OfScene>();
        Assert.Equal((1, 0), (first.Awakes, second.Awakes));
        second.Destroy();
        Step();
        Assert.Same(first, OfScene.Instance);
        first.Destroy();
        Assert.False(OfScene.Active);
    }

    [Fact]
    public void A_controller_is_never_made_and_wakes_even_as_the_second()
    {
        Assert.Null(Controller.Instance);
        var first = new GameObject("first").AddComponent<Controller>();
        var second = new GameObject("second").AddComponent<Controller>();
        Assert.Equal((1, 1), (first.Awakes, second.Awakes));
        Assert.Same(first, Controller.Instance);
    }

    private sealed class Lasting : Singleton<Lasting>
    {
        public int Awakes { get; private set; }

        protected override void OnAwake() => Awakes++;
    }

    private sealed class OfScene : DestroyableSingletonBehaviour<OfScene>
    {
        public int Awakes { get; private set; }

        protected override void OnAwake() => Awakes++;
    }

    private sealed class Controller : StaticSingleton<Controller>
    {
        public int Awakes { get; private set; }

        protected override void OnAwake() => Awakes++;
    }
}
