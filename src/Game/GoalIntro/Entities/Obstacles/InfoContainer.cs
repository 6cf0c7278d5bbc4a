namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoContainer(Container container) : InfoObstacle(container)
    {
        private readonly ColorAdapter _colorAdapter = ColorAdapter.Create(container);

        /// <summary>Hidden for as long as the container shows.</summary>
        public InfoCar? InfoCar { get; init; }

        /// <summary>Without a car, one of this colour seems to be destroyed with it.</summary>
        public EntityColor FakeCarColor { get; init; } = EntityColor.Red;

        public override void SetShow(bool show)
        {
            base.SetShow(show);
            if (show)
                InfoCar?.SetShow(false);
        }

        public override float OnDamaged()
        {
            if (InfoCar is { } car)
                Entity.SelfDelayCall(Container.ShowCarDelay, () => car.SetShow(true));
            return base.OnDamaged();
        }

        public override float OnDestroyed()
        {
            if (InfoCar is null)
                Instance!.ShowScore(Configs.CarScore, EffectFactory.Instance!.GetScoreColor(FakeCarColor), Position, isSmall: false);
            return base.OnDestroyed();
        }

        protected override void OnReset()
        {
            base.OnReset();
            _colorAdapter.ResetAlpha();
        }
    }

    public abstract partial class InfoController
    {
        /// <summary>It hides the car, so place it after the car.</summary>
        protected InfoContainer CreateContainer(InfoCar car)
            => Add(new InfoContainer(_board.CreateContainer(car.Cell.Row, car.Cell.Column, EntityColor.None, 1)) { InfoCar = car });

        /// <summary>It only pretends to hold a car of that colour.</summary>
        protected InfoContainer CreateFakeContainer(int row, int column, EntityColor carColor, EntityColor color = EntityColor.None)
            => Add(new InfoContainer(_board.CreateContainer(row, column, color, 1)) { FakeCarColor = carColor });
    }
}
