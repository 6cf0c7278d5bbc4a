using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run with one cell of grass plants its other two.</summary>
    [Demonstrates(EntityType.Grass)]
    public sealed class PlantGrass : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, a, b, a, c);
            CreateGrass(2, 2, isPlanted: true);
            var run1 = CreateCars(a, (2, 2, Right), (2, 3, Left), (2, 6, Left));
            var run2 = CreateCars(b, (4, 4, Up), (3, 4, Down), (0, 4, Down));
            var run3 = CreateCars(a, (4, 2, Right), (4, 3, Left), (4, 6, Left));
            var run4 = CreateCars(c, (3, 2, Right), (3, 3, Left), (3, 6, Left));
            return CreateTutorial(
                [Deploy(run1[2], 2, 4), MatchingDamage(run1, PlantGrass(CreateGrass(2, 3), CreateGrass(2, 4)))],
                [Deploy(run2[2], 2, 4), MatchingDamage(run2, PlantGrass(CreateGrass(3, 4), CreateGrass(4, 4)))],
                [Deploy(run3[2], 4, 4), MatchingDamage(run3, PlantGrass(CreateGrass(4, 3), CreateGrass(4, 2)))],
                [Deploy(run4[2], 3, 4), MatchingDamage(run4, PlantGrass(CreateGrass(3, 3), CreateGrass(3, 2)))]);
        }
    }
}
