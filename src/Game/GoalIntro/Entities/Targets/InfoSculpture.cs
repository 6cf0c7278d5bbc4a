/*
 * Shows a sculpture with a grid of bricks that are hit by index. CreateSculpture makes the
 * sculpture, then the bricks constructed against it, and registers each brick as an entity of its
 * own. The Create methods return actions for a caller to sequence, and the On methods play those
 * same actions at once.
 */
using System;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoSculpture(Sculpture sculpture, InfoSculptureBrick[] bricks) : InfoTarget(sculpture)
    {
        public ActionX CreateDamageBrickAction(int index) => bricks[index].CreateDamagedAction();

        /// <summary>
        /// The bricks are hit at the same time, not in turn; an index outside the grid throws while
        /// the action is being built.
        /// </summary>
        public ActionX CreateDamageBricksAction(params int[] indices)
            => Parallel.Create(Array.ConvertAll(indices, CreateDamageBrickAction));

        public void OnBrickDamaged(int index) => PlayAction(CreateDamageBrickAction(index));

        public void OnBricksDamaged(params int[] indices) => PlayAction(CreateDamageBricksAction(indices));
    }

    public sealed class InfoSculptureBrick(SculptureBrick brick) : InfoEntity(brick)
    {
        public ActionX CreateDamagedAction() => brick.CreateDamagedAction();

        /// <summary>
        /// Each brick brings itself back, as the sculpture's reset restores no more than its own
        /// alpha.
        /// </summary>
        protected override void OnReset() => brick.Show();
    }

    public abstract partial class InfoController
    {
        /// <summary>Its bricks are numbered row by row.</summary>
        protected InfoSculpture CreateSculpture(int row, int column, bool isVertical)
        {
            var sculpture = _board.CreateSculpture(row, column, isVertical, isInfo: true);
            var (rows, columns) = Sculpture.GetSize(isVertical);
            var bricks = new InfoSculptureBrick[rows * columns];
            for (var i = 0; i < bricks.Length; i++)
            {
                // Division gives the row and remainder the column: with 2 columns, brick 3 lies at
                // row + 1, column + 1.
                var brick = _board.CreateSculptureBrick(row + i / columns, column + i % columns);
                brick.Construct(sculpture, isInfo: true);
                bricks[i] = Add(new InfoSculptureBrick(brick));
            }
            return Add(new InfoSculpture(sculpture, bricks));
        }
    }
}
