namespace Nimbril;

public sealed partial class Info
{
    public class InfoObstacle(Obstacle obstacle) : InfoEntity(obstacle), IDamageable, IDestroyable
    {
        private readonly int _level = obstacle.Level;

        public virtual float OnDamaged() => obstacle.InfoOnDamaged(1, DamageType.MatchingAdjacent);

        public virtual float OnDestroyed() => obstacle.InfoOnDamaged(-1, DamageType.PoliceCar);

        protected override void OnReset() => obstacle.InfoReset(_level);
    }
}
