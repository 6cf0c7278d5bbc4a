/*
 * Shows snow that goes with the shared ground-target effect, without a score colour;
 * CreateRemovedAction is there for sequencing, and OnRemoved plays it directly, if asked after
 * RemoveSnowDelay.
 */
using System;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoSnow(Snow snow) : InfoGroundTarget(snow)
    {
        public ActionX CreateRemovedAction() => PlayCollect(SoundFactory.Snow, null);

        /// <param name="delay">It waits for what stands on it to go.</param>
        public void OnRemoved(bool delay) => PlayAction(Sequence.Create(delay ? RemoveSnowDelay : 0, CreateRemovedAction()));
    }

    public abstract partial class InfoController
    {
        protected InfoSnow CreateSnow(int row, int column) => Add(new InfoSnow(_board.CreateSnow(row, column, isInfo: true)));

        /// <summary>
        /// Keeps the order of the places, so an index into the result matches the argument.
        /// </summary>
        protected InfoSnow[] CreateSnows(params (int Row, int Column)[] places)
            => Array.ConvertAll(places, place => CreateSnow(place.Row, place.Column));
    }
}
