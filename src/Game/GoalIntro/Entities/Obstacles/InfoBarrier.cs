using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoBarrier(BarrierController barrierController) : InfoEntity(barrierController.Head)
    {
        public ActionX OnOpen() => Sequence.Create(
            PlaySound.Create(SoundFactory.Barrier),
            CallFunc.Create(() => ShowScore(null)),
            barrierController.Open(out _));

        protected override void OnReset() => barrierController.ResetSize();
    }

    public abstract partial class InfoController
    {
        protected InfoBarrier CreateBarrier(int row, int column, Direction direction, int length)
            => Add(new InfoBarrier(_board.CreateBarrierController(row, column, direction, length)));
    }
}
