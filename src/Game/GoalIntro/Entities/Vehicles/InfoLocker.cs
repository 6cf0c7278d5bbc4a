/*
 * Puts a lock on a car: the constructor links the two, so the car can pass its destruction on to
 * the lock.
 */
namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoLocker : InfoEntity, IDamageable, IDestroyable
    {
        private readonly Locker _locker;
        /// <summary>
        /// The starting level, read before a hit can lower it, so that a reset can restore it.
        /// </summary>
        private readonly int _level;

        public InfoLocker(Locker locker, InfoCar infoCar) : base(locker)
            => (_locker, _level, infoCar.InfoLocker) = (locker, locker.Level, this);

        public float OnDamaged() => _locker.InfoOnDamaged(1, DamageType.Matching);

        public float OnDestroyed() => _locker.InfoOnDamaged(-1, DamageType.PoliceCar);

        protected override void OnReset() => _locker.InfoReset(_level);
    }

    public abstract partial class InfoController
    {
        protected InfoLocker CreateLocker(InfoCar car, int level)
            => Add(new InfoLocker(_board.CreateLocker(car.Cell.Row, car.Cell.Column, level), car));
    }
}
