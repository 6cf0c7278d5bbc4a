using System;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoSculpture(Sculpture sculpture, InfoSculptureBrick[] bricks) : InfoTarget(sculpture)
    {
        public ActionX CreateDamageBrickAction(int index) => bricks[index].CreateDamagedAction();

        public ActionX CreateDamageBricksAction(params int[] indices)
            => Parallel.Create(Array.ConvertAll(indices, CreateDamageBrickAction));

        public void OnBrickDamaged(int index) => PlayAction(CreateDamageBrickAction(index));

        public void OnBricksDamaged(params int[] indices) => PlayAction(CreateDamageBricksAction(indices));
    }

    public sealed class InfoSculptureBrick(SculptureBrick brick) : InfoEntity(brick)
    {
        public ActionX CreateDamagedAction() => brick.CreateDamagedAction();

        protected override void OnReset() => brick.Show();
    }
}
