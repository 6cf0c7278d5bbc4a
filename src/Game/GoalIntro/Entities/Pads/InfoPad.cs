using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A pad, which stays, and its aircraft, which waits hidden beyond the view until it lands.</summary>
    public abstract class InfoPad : IInfoProp
    {
        protected const float Pause = 0.5f;

        private Vector3 _startPos;

        protected GameObject Pad { get; private set; } = null!;

        /// <summary>The part that flies.</summary>
        protected GameObject Aircraft
        {
            get;
            set => (field, _startPos) = (value, value.transform.Position);
        } = null!;

        protected void PlacePad(InfoBoard board, GameObject template, int row, int column, (int Rows, int Columns) size)
        {
            var center = (board.GetCellPosition(row, column) + board.GetCellPosition(row + size.Rows - 1, column + size.Columns - 1)) / 2;
            Pad = template.Create(board.transform, center)!;
            Pad.GetComponentInChildren<SpriteRenderer>()!.SortingOrder = SortingOrders.InfoStart + SortingOrders.GetGround(row);
        }

        protected ActionX ShowAircraft() => CallFunc.Create(() => Aircraft.SetActive(true));

        /// <summary>For the two that land by an animation of their own.</summary>
        protected ActionX CreateLanding(AudioClip? sound, ActionX flight, int score) => Sequence.Create(
            Sequence.Create(Pause, () => SoundTracker.PlaySound(sound, Pause)),
            ShowAircraft(),
            flight,
            Delay.Create(Pause),
            ShowScore(score, Pad.transform.Position));

        protected static ActionX ShowScore(int score, Vector3 position) => Sequence.Create(
            PlaySound.Create(SoundFactory.CollectTarget),
            CallFunc.Create(() => Instance!.ShowScore(score, position)),
            Delay.Create(Pause));

        public virtual void Reset()
        {
            Aircraft.transform.Position = _startPos;
            Aircraft.SetActive(false);
        }
    }
}
