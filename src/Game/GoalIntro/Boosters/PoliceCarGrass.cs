using System.Collections.Generic;
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Once it has driven over grass, it plants the rest of its lane.</summary>
    [Demonstrates(InfoPoliceCarType.Grass)]
    public sealed class PoliceCarGrass : InfoController
    {
        private readonly List<InfoGrass> _grasses = [];

        /// <summary>The hit that plants the grass of this cell.</summary>
        private Callback Plant(int row, int column, params IDestroyable[] above)
            => Destroy(above) + _grasses.Find(grass => grass.Cell.IsAt(row, column))!.OnPlanted;

        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, InfoTextID.UsePoliceCar, PoliceCarName, CarType.PoliceCar, 4);
            CreateBlocks((2, 3), (4, 3));
            CreateGrass(2, 5, isPlanted: true);
            _grasses.AddRange(CreateGrass(2, 4), CreateGrass(4, 2), CreateGrass(3, 5));
            AddGrasses(_grasses, 2, 2, Left, 3);
            AddGrasses(_grasses, 3, 1, Down, 4);
            AddGrasses(_grasses, 4, 4, Right, 3);
            AddGrasses(_grasses, 1, 5, Up, 2);
            var (car1, car2, cone1) = (CreateCar(2, 4, a, Left), CreateLockedCar(2, 2, a, Right), CreateTrafficCone(2, 1, 3));
            var (container1, cone2) = (CreateFakeContainer(3, 1, c), CreateTrafficCone(4, 1, 3));
            var (car3, car4, cone3) = (CreateSleepingCar(4, 2, b, Right), CreateCar(4, 4, b, Left), CreateTrafficCone(4, 5, 3));
            var container2 = CreateFakeContainer(3, 5, c);
            var (police1, police2) = (CreatePolicecar(2, 6, Left), CreatePolicecar(0, 1, Down));
            var (police3, police4) = (CreatePolicecar(4, 0, Right), CreatePolicecar(6, 5, Up));
            return CreateTutorial(
                [MoveDamage(police1, (4, Plant(2, 4, car1)), (2, Plant(2, 2, car2)), (1, Plant(2, 1, cone1)), (0, Plant(2, 0)))],
                [MoveDamage(police2, (3, Plant(3, 1, container1)), (4, Plant(4, 1, cone2)), (5, Plant(5, 1)), (6, Plant(6, 1)))],
                [MoveDamage(police3, (2, Plant(4, 2, car3)), (4, Plant(4, 4, car4)), (5, Plant(4, 5, cone3)), (6, Plant(4, 6)))],
                [MoveDamage(police4, (3, Plant(3, 5, container2)), (1, Plant(1, 5)), (0, Plant(0, 5)))]);
        }
    }
}
