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
}
