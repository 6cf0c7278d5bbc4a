using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoHelipad : InfoPad
    {
        private const float StartOffsetX = 3;
        private const float LandedTime = 0.75f;

        private readonly Animator _animator;

        public InfoHelipad(InfoBoard board, int row, int column)
        {
            PlacePad(board, EntityFactory.Instance!.Helipad, row, column, (HelipadController.Size, HelipadController.Size));
            // In a wider window that alone would be in sight.
            var left = float.Min(board.Left - StartOffsetX, Context.MainCamera!.GetLeft() - HelipadController.ScreenOffsetX);
            var start = new Vector3(left, Pad.transform.Position.Y + HelipadController.HelicopterStartOffsetY, 0);
            Aircraft = EntityFactory.Instance.Helicopter.Create(board.transform, start)!;
            HelipadController.ReskinHelipad(Pad);
            HelipadController.ReskinHelicopter(Aircraft);
            _animator = Aircraft.GetComponentInChildren<Animator>()!;
        }

        public ActionX ShowHelicopter()
        {
            var end = Pad.transform.Position + new Vector3(HelipadController.HelicopterOffsetX, HelipadController.HelicopterOffsetY, 0);
            return Sequence.Create(
                Delay.Create(Pause),
                PlaySound.Create(SoundFactory.HelicopterFly, loop: true),
                ShowAircraft(),
                Move.Create(Aircraft, end, HelipadController.FlyDuration, Easers.SineOut),
                CallFunc.Create(() => _animator.SetTrigger(Triggers.Land)),
                Sequence.Create(HelipadController.SinkDuration, () =>
                {
                    SoundManager.StopSound(SoundFactory.HelicopterFly);
                    SoundManager.PlaySound(SoundFactory.HelicopterLand);
                    Instance!.PlayEffect(EffectFactory.Instance!.HelicopterLand, end)
                        ?.SetParticleSystemSortingLayerIDOrder(SortingLayers.DefaultID, SortingOrders.InfoStart + SortingOrders.Object - 1);
                }),
                Delay.Create(LandedTime),
                ShowScore(Configs.HelicopterScore, Pad.transform.Position));
        }

        public override void Reset()
        {
            _animator.SetTrigger(Triggers.Fly);
            base.Reset();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoHelipad CreateHelipad(int row, int column) => AddProp(new InfoHelipad(_board, row, column));
    }
}
