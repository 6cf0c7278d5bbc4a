using System.Numerics;
using Engine;

namespace Nimbril;

public sealed partial class Info
{
    public class InfoVehicle : InfoEntity
    {
        public InfoVehicle(Vehicle vehicle) : base(vehicle)
        {
            Vehicle = vehicle;
            vehicle.InfoOnStart();
            LastPosition = CellPosition;
        }

        public Vehicle Vehicle { get; }

        /// <summary>Where the drives that were built so far leave it.</summary>
        public Vector3 LastPosition { get; set; }

        /// <summary>It shrinks with the board, or a police car would be through before anybody has seen it.</summary>
        public float Speed => Vehicle.Speed * InfoBoard.Instance.CellScale;

        /// <summary>No reset restores it.</summary>
        public Direction Direction
        {
            get => Vehicle.Direction;
            set => Vehicle.SetDirection(value);
        }

        /// <summary>What it is in the queue.</summary>
        public virtual CarType CarType => Color.ToCarType();

        /// <summary>Special cars go in silently.</summary>
        public AudioClip? DeploySound => CarType.IsColorCar() ? SoundFactory.CarDeploy : null;

        public virtual void OnStartMove() => Vehicle.InfoOnStartMove();

        public void OnMoveFinished() => Vehicle.InfoOnMoveFinished();

        public void OnMoveFinished(Direction endDirection)
        {
            Direction = endDirection;
            OnMoveFinished();
        }

        protected override void OnReset() => Vehicle.InfoReset();
    }
}
