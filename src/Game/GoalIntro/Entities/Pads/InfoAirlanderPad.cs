using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoAirlanderPad : InfoPad
    {
        private readonly GameObject _container;
        private readonly bool _isHorizontal;

        public InfoAirlanderPad(InfoBoard board, int row, int column, bool isHorizontal)
        {
            _isHorizontal = isHorizontal;
            PlacePad(board, EntityFactory.Instance!.GetAirlanderPad(isHorizontal), row, column, LargePadController.GetSize(!isHorizontal));
            Aircraft = AirlanderPadController.CreateAirlander(Pad, isHorizontal, out _container);
        }

        public ActionX ShowAirlander() => CreateLanding(
            SoundFactory.Airlander,
            AirlanderPadController.CreateAirlanderAction(Pad, Aircraft, _container, _isHorizontal, null),
            Configs.AirlanderScore);

        public override void Reset()
        {
            _container.GetComponent<Animator>()!.SetTrigger(_isHorizontal ? Triggers.Fly : Triggers.Fly2);
            base.Reset();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoAirlanderPad CreateAirlanderPad(int row, int column, bool isHorizontal)
            => AddProp(new InfoAirlanderPad(_board, row, column, isHorizontal));
    }
}
