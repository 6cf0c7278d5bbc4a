using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>What a match beside it hits.</summary>
    public interface IDamageable
    {
        /// <summary>Returns how long its reaction lasts, or -1 when it has none.</summary>
        float OnDamaged();
    }

    /// <summary>What a booster does away with.</summary>
    public interface IDestroyable
    {
        /// <summary>Returns how long its reaction lasts.</summary>
        float OnDestroyed();
    }

    /// <summary>What stands on the board without being an entity, and has to be put back between two passes.</summary>
    public interface IInfoProp
    {
        void Reset();
    }

    /// <summary>Lets a script play with a real entity, and puts that back as it was made. It never leaves its cell.</summary>
    public class InfoEntity
    {
        private readonly Vector3 _startPos;

        public InfoEntity(Entity entity)
        {
            Entity = entity;
            _startPos = entity.transform.Position;
            entity.InfoOnly = true;
        }

        public Entity Entity { get; }

        public GameObject GameObject => Entity.gameObject;

        /// <summary>It shows from the start of a pass.</summary>
        public bool LayoutEnabled { get; set; } = true;

        public InfoCell Cell => Entity.InfoCell!;

        public Vector3 CellPosition => Entity.CellPosition;

        public Vector3 Position
        {
            get => Entity.transform.Position;
            set => Entity.transform.Position = value;
        }

        public virtual EntityColor Color => Entity.Color;

        public Sprite? Sprite => Entity.Sprite;

        public int Score => Entity.Score;

        public DoubleColor ScoreColor => Entity.ScoreColor;

        public virtual AudioClip? CollectSound => SoundFactory.CollectTarget;

        public virtual void OnLayout() => SetShow(true);

        public virtual void SetShow(bool show) => GameObject.SetActive(show);

        public void Reset()
        {
            ResetPosition();
            Entity.transform.LocalScale = Vector3.One;
            OnReset();
            SetShow(false);
        }

        /// <summary>Restores what the kind changes besides its place and size.</summary>
        protected virtual void OnReset() { }

        public void ResetPosition() => Position = _startPos;

        /// <param name="color">Null for the usual one.</param>
        protected void ShowScore(DoubleColor? color) => Instance!.ShowScore(Score, color, Position, isSmall: true);

        protected void PlayAction(ActionX action) => GameObject.PlayAction(action);
    }
}
