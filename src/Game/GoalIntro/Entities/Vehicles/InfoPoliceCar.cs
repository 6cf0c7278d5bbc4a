namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoPoliceCar(PoliceCar policeCar) : InfoVehicle(policeCar)
    {
        public override CarType CarType => CarType.PoliceCar;

        /// <summary>It vanishes at the edge; a wide window would show it parked beside the board.</summary>
        public override void OnStartMove()
        {
            Entity.SetMaskEnabled(true);
            base.OnStartMove();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoPoliceCar CreatePolicecar(int row, int column, Direction direction)
            => Add(new InfoPoliceCar(_board.CreatePoliceCar(row, column, direction, isInfo: true)));
    }
}
