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

    public abstract partial class InfoController
    {
        protected InfoObstacle CreateTrafficCone(int row, int column, int level, EntityColor color = EntityColor.None)
            => Add(new InfoObstacle(_board.CreateTrafficCone(row, column, level, color)));

        /// <summary>They stay for the whole demonstration.</summary>
        protected void CreateBlocks(params (int Row, int Column)[] places)
        {
            foreach (var (row, column) in places)
            {
                var block = _board.CreateBlock(row, column);
                block.InfoOnly = true;
                block.SetSpriteIfNotNull(EventAssetBundle.Curbstone);
            }
        }
    }
}
