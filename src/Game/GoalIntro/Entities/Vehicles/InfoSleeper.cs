/*
 * Puts a sleeper on a car and links the two in the constructor; a plain hit and a destruction have
 * the same effect on it.
 */
namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoSleeper : InfoEntity, IDamageable, IDestroyable
    {
        private readonly Sleeper _sleeper;

        public InfoSleeper(Sleeper sleeper, InfoCar infoCar) : base(sleeper)
        {
            (_sleeper, infoCar.InfoSleeper) = (sleeper, this);
            // Runs once, at construction; later passes go through InfoReset.
            sleeper.OnStart();
        }

        public float OnDamaged() => OnDestroyed();

        public float OnDestroyed() => _sleeper.InfoOnDestroyed();

        protected override void OnReset() => _sleeper.InfoReset();
    }

    public abstract partial class InfoController
    {
        protected InfoSleeper CreateSleeper(InfoCar car) => Add(new InfoSleeper(_board.CreateSleeper(car.Cell.Row, car.Cell.Column), car));
    }
}
