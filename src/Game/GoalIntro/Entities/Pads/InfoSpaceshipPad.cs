using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoSpaceshipPad : InfoPad
    {
        private readonly GameObject _container;
        private readonly bool _isVertical;

        public InfoSpaceshipPad(InfoBoard board, int row, int column, bool isVertical)
        {
            _isVertical = isVertical;
            PlacePad(board, EntityFactory.Instance!.GetSpaceshipPad(isVertical), row, column, LargePadController.GetSize(isVertical));
            Aircraft = SpaceshipPadController.CreateSpaceship(Pad, out _container);
        }

        public ActionX ShowSpaceship() => CreateLanding(
            SoundFactory.Rocket, SpaceshipPadController.CreateSpaceshipAction(Pad, Aircraft, _container, _isVertical, null),
            Configs.SpaceshipScore);

        public override void Reset()
        {
            _container.GetComponent<Animator>()!.SetTrigger(Triggers.Reset);
            base.Reset();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoSpaceshipPad CreateSpaceshipPad(int row, int column, bool isVertical)
            => AddProp(new InfoSpaceshipPad(_board, row, column, isVertical));
    }
}
