using System;
using System.Linq;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A tray whose items are numbered row by row.</summary>
    public abstract class InfoTray(EntityTray tray, Func<GameObject, InfoTrayItem> createItem) : InfoTarget(tray)
    {
        private const float ItemStep = 0.2f;

        private readonly InfoTrayItem[] _items = [.. tray.Items.Select(item => createItem(item.Item))];

        /// <summary>That item is missing in every pass.</summary>
        public void Hide(int index) => _items[index].Visible = false;

        public ActionX CreateDamageItem(int index) => CreateDamageItems(index);

        /// <summary>The tray shakes, and the items go one after the other.</summary>
        public ActionX CreateDamageItems(params int[] indices) => Sequence.Create(
            CallFunc.Create(tray.InfoOnDamaged),
            Parallel.Create([.. indices.Select((index, turn) => _items[index].CreateCollect(turn * ItemStep))]));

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
            foreach (var item in _items)
                item.Reset();
        }
    }

    public abstract class InfoTrayItem(GameObject item)
    {
        /// <summary>It is there at the start of a pass.</summary>
        public bool Visible { get; set; } = true;

        public ActionX CreateCollect(float delay) => InfoController.Collect(item, delay, isHide: true);

        /// <summary>Its alpha comes back with the tray's.</summary>
        public void Reset() => item.Scaled(1).SetActive(Visible);
    }

    public sealed class InfoTireTray(TireTray tray) : InfoTray(tray, static tire => new InfoTire(tire));

    public sealed class InfoTire(GameObject tire) : InfoTrayItem(tire);

    public sealed class InfoBallTray(BallTray tray) : InfoTray(tray, static ball => new InfoBall(ball));

    public sealed class InfoBall(GameObject ball) : InfoTrayItem(ball);

    public abstract partial class InfoController
    {
        protected InfoTireTray CreateTireTray(int row, int column, int tireCount)
            => Add(new InfoTireTray(_board.CreateTireTray(row, column, tireCount, isInfo: true)));

        protected InfoBallTray CreateBallTray(int row, int column, EntityColor color1, EntityColor color2,
            EntityColor color3, EntityColor color4)
            => Add(new InfoBallTray(_board.CreateBallTray(row, column, color1, color2, color3, color4, isInfo: true)));
    }
}
