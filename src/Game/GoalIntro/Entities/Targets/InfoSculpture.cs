using System;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoSculpture(Sculpture sculpture, InfoSculptureBrick[] bricks) : InfoTarget(sculpture)
    {
        public ActionX CreateDamageBricksAction(params int[] indices)
            => Parallel.Create(Array.ConvertAll(indices, index => bricks[index].CreateDamagedAction()));

        /// <summary>A hit that breaks these bricks.</summary>
        public Callback BreakBricks(params int[] indices) => () => PlayAction(CreateDamageBricksAction(indices));
    }

    public sealed class InfoSculptureBrick(SculptureBrick brick) : InfoEntity(brick)
    {
        public ActionX CreateDamagedAction() => brick.CreateDamagedAction();

        protected override void OnReset() => brick.Show();
    }
}
