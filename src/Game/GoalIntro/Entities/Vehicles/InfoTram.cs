/*
 * Gives InfoTrain the prefab, sprites, sound, speed and rails of a tram, while construction,
 * driving and reset stay in the base class.
 */
using Engine;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoTram : InfoTrain
    {
        protected override GameObject CarriagePrefab => EntityFactory.Instance!.TramCarriage;

        protected override TripleSprite HeadSprites => EntityFactory.Instance!.TramHeads;

        protected override TripleSprite CarriageSprites => EntityFactory.Instance!.TramCarriages;

        protected override AudioClip? MoveSound => SoundFactory.Tram;

        protected override float MoveSpeed => MainGameConfig.Instance!.TramSpeed;

        /// <summary>
        /// No funnel is made, so the smoke calls in the base class do nothing.
        /// </summary>
        protected override bool HasFunnel => false;

        /// <summary>
        /// The base class raises the sorting order of what this returns.
        /// </summary>
        protected override PathMesh CreateRailroad(InfoBoard board, Path path)
        {
            var rails = EntityFactory.Instance!.TramRailroad.Create<Railroad9Slices>(board.transform)!;
            rails.Construct(path, board.RowCount, board.ColumnCount, board.UnscaledCellSize);
            return rails;
        }
    }
}
