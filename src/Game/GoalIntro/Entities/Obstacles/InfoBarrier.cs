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
}
