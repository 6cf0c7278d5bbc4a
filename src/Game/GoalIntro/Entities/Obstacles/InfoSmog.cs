using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoSmog : InfoEntity
    {
        private const float ShrinkTime = 0.25f;
        private const float Pause = 0.1f;

        private readonly PingPongZoom _pingPongZoom;

        public InfoSmog(Smog smog) : base(smog)
        {
            _pingPongZoom = GameObject.AddComponent<PingPongZoom>();
            _pingPongZoom.Construct(0.9f, 1, 1, 0.9f, duration: 1);
        }

        public ActionX OnDamaged() => Sequence.Create(
            CallFunc.Create(() =>
            {
                _pingPongZoom.enabled = false;
                SoundManager.PlaySound(SoundFactory.Smog);
                ShowScore(MainGameConfig.Instance!.SmogScoreColor);
            }),
            Scale.Create(GameObject, 1, 0, ShrinkTime, null),
            Delay.Create(Pause));

        protected override void OnReset()
        {
            _pingPongZoom.enabled = true;
            _pingPongZoom.Replay();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoSmog CreateSmog(int row, int column) => Add(new InfoSmog(_board.CreateSmog(row, column, isInfo: true)));
    }
}
