using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <content>Matches, what they do to the things around them, and how those leave.</content>
    public abstract partial class InfoController
    {
        private const float MatchingDamageDelay = 0.5f;
        private const float MatchingPause = 0.6f;

        /// <summary>Between two cells of snow or grass.</summary>
        private const float GroundStep = 0.15f;

        private const float ZoomDuration = 0.5f;

        /// <summary>A car that is locked while this is built counts for the score, but stays.</summary>
        protected ActionX Matching(params InfoCar[] cars)
        {
            var matched = cars.Select(static car => (car.Car, Action: car.OnMatching())).Where(static part => part.Action is not null)
                .ToList();
            return Sequence.Create(
                PlaySound.Create(SoundFactory.GetMatch3(0)),
                CallFunc.Create(() => ShowMatchingScore(cars.Length, cars[0].Color, GetMatchingCenterPosition(cars))),
                Parallel.Create(
                [
                    .. matched.Select(static part => part.Action!),
                    Sequence.Create(ShortPause, () => matched.ForEach(static part => part.Car.PlayMatchingEffect())),
                ]),
                Delay.Create(MatchingPause));
        }

        /// <param name="matching">How many cars have matched.</param>
        protected void ShowMatchingScore(int matching, EntityColor color, Vector3 position)
            => _info.ShowScore(Configs.GetMatchingScore(matching), EffectFactory.Instance!.GetScoreColor(color), position, isSmall: false);

        private static Vector3 GetMatchingCenterPosition(InfoCar[] cars)
        {
            var places = Array.ConvertAll(cars, static car => car.Position);
            return (places.Aggregate(Vector3.Min) + places.Aggregate(Vector3.Max)) / 2;
        }

        /// <summary>The damages begin together while the cars vanish; it ends when all have ended.</summary>
        protected ActionX MatchingDamage(InfoCar[] cars, params ActionX[] damages)
            => Parallel.Create(Matching(cars), Sequence.Create(MatchingDamageDelay, Parallel.Create(damages)));

        protected ActionX MatchingDamage(InfoCar[] cars, Callback damage, float duration, float delay = MatchingDamageDelay)
            => Parallel.Create(Matching(cars), Sequence.Create(Delay.Create(delay), CallFunc.Create(damage), Delay.Create(duration)));

        /// <summary>A hit on each of them.</summary>
        protected ActionX MatchingDamage(InfoCar[] cars, float duration, params IDamageable[] things)
            => MatchingDamage(cars, () => Array.ForEach(things, static thing => thing.OnDamaged()), duration);

        protected ActionX Hit(InfoCar[] cars, InfoTargetMultipleHit target, float delay = MatchingDamageDelay)
            => MatchingDamage(cars, () => target.OnDamaged(), target.HitTime, delay);

        protected ActionX LastHit(InfoCar[] cars, InfoTargetMultipleHit target)
            => Sequence.Create(MatchingDamage(cars, target.CollectTime, target), target.CreateCollectAction());

        /// <summary>A whole step: the last car of the run drives to the cell, and the match collects the target.</summary>
        protected ActionX[] CollectStep(InfoTarget target, InfoCar[] run, int endRow, int endColumn)
            => [Deploy(run[^1], endRow, endColumn), MatchingDamage(run, target.CreateCollectAction())];

        protected static ActionX RemoveSnow(params InfoSnow[] snows)
            => OneAfterAnother(snows.Select(static snow => snow.CreateRemovedAction()));

        protected static ActionX PlantGrass(params InfoGrass[] grasses)
            => OneAfterAnother(grasses.Select(static grass => grass.CreatePlantAction()));

        private static ActionX OneAfterAnother(IEnumerable<ActionX> actions)
            => Parallel.Create([.. actions.Select(static (action, index) => Sequence.Create(index * GroundStep, action))]);

        /// <summary>As by a tow truck or a police car: all at once, whatever their level.</summary>
        protected static Callback Destroy(params IDestroyable[] things) => () => Array.ForEach(things, static thing => thing.OnDestroyed());

        protected static ActionX Hide(InfoEntity entity) => CallFunc.Create(() => entity.SetShow(false));

        /// <summary>It scores, swells and fades. It stays so until it is reset.</summary>
        public static ActionX Collect(InfoEntity entity)
            => Collect(entity.GameObject, entity.CollectSound, entity.Score, entity.ScoreColor);

        public static ActionX Collect(GameObject go, AudioClip? sound, int score, DoubleColor? color = null) => Parallel.Create(
            CallFunc.Create(() =>
            {
                SoundManager.PlaySound(sound);
                Instance!.ShowScore(score, color, go.transform.Position, isSmall: true);
            }),
            Lift(go, Sequence.Create(ShortPause, CreateZoomFade(go))));

        /// <summary>Without sound and score.</summary>
        public static ActionX Collect(GameObject go, float delay, bool isHide)
            => Sequence.Create(Delay.Create(delay), Lift(go, CreateZoomFade(go)), CallFunc.Create(() => go.SetActive(!isHide)));

        /// <summary>Shows the object in front of the board for as long as the action lasts.</summary>
        private static ActionX Lift(GameObject go, ActionX action)
        {
            var sorting = SortingAdapter.Create(go);
            return Sequence.Create(
                CallFunc.Create(() =>
                {
                    go.SetActive(true);
                    sorting.SortingLayerID = SortingLayers.EffectID;
                }),
                action,
                sorting.Reset);
        }

        public static ActionX CreateZoomFade(GameObject go) => Parallel.Create(
            Scale.Create(go, 1, 2, ZoomDuration, null),
            Sequence.Create(ZoomDuration / 2, FadeFactor.Create(go, FloatController.CreateLerp(1, 0, ZoomDuration / 2), hasFlags: true)));
    }
}
