using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A tray of tires or balls, which are numbered row by row.</summary>
    public sealed class InfoTray : InfoTarget
    {
        private const float ItemStep = 0.2f;

        private readonly EntityTray _tray;
        private readonly HashSet<int> _missing = [];

        public InfoTray(EntityTray tray) : base(tray) => _tray = tray;

        /// <summary>That item is missing in every pass.</summary>
        public void Hide(int index) => _missing.Add(index);

        /// <summary>The tray shakes, and the items go one after the other.</summary>
        public ActionX CreateDamageItems(params int[] indices)
            => Sequence.Create(CallFunc.Create(_tray.InfoOnDamaged), Parallel.Create([.. indices.Select(CreateCollect)]));

        private ActionX CreateCollect(int index, int turn)
            => InfoController.Collect(_tray.Items[index].Item, turn * ItemStep, isHide: true);

        public ActionX CreateRemove() => Sequence.Create(CallFunc.Create(() => ShowScore(null)), EntityTray.CreateRemoveTray(GameObject));

        /// <summary>For a booster, whose hit comes in the middle of its drive.</summary>
        /// <param name="done">To be played beside the drive: it lasts until the items, and an emptied tray, have gone.</param>
        /// <param name="isLast">They are the last ones, and the tray leaves after them.</param>
        /// <param name="indices">The items that the hit takes.</param>
        public Callback TakeItems(out ActionX done, bool isLast, params int[] indices)
        {
            var wait = done = Actions.Wait.Create();
            return () => PlayAction(Sequence.Create(CreateDamageItems(indices), isLast ? CreateRemove() : new ActionX(), wait.Stop));
        }

        protected override void OnReset()
        {
            base.OnReset();
            for (var i = 0; i < _tray.Items.Count; i++)
            {
                _tray.Items[i].Item.transform.LocalScale = Vector3.One;
                _tray.Items[i].Item.SetActive(!_missing.Contains(i));
            }
        }
    }
}
