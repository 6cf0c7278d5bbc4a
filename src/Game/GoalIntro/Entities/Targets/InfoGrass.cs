using System.Collections.Generic;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Grass that is still to be planted is there twice: one bursts, and the one below it stays.</summary>
    public sealed class InfoGrass : InfoGroundTarget
    {
        private readonly Grass? _grassBelow;

        /// <param name="grass">The one that bursts.</param>
        /// <param name="grassBelow">Null when it grows there from the start.</param>
        public InfoGrass(Grass grass, Grass? grassBelow) : base(grass) => (_grassBelow, LayoutEnabled) = (grassBelow, grassBelow is null);

        public ActionX CreatePlantAction()
            => Sequence.Create(CallFunc.Create(() => SetShow(true)),
                PlayCollect(SoundFactory.Grass, MainGameConfig.Instance!.GrassScoreColor));

        public void OnPlanted() => PlayAction(CreatePlantAction());

        public override void SetShow(bool show)
        {
            base.SetShow(show);
            _grassBelow.SetShow(show);
        }
    }

    public abstract partial class InfoController
    {
        protected InfoGrass CreateGrass(int row, int column, bool isPlanted = false)
        {
            var grassBelow = isPlanted ? null : _board.CreateGrass(row, column, isInfo: true);
            return Add(new InfoGrass(_board.CreateGrass(row, column, isInfo: true), grassBelow));
        }

        /// <summary>Appends a run of grass that begins in this cell.</summary>
        protected void AddGrasses(List<InfoGrass> grasses, int row, int column, Direction direction, int count, bool isPlanted = false)
        {
            for (var i = 0; i < count && direction != Direction.None; i++)
            {
                grasses.Add(CreateGrass(row, column, isPlanted));
                direction.Move(ref row, ref column);
            }
        }
    }
}
