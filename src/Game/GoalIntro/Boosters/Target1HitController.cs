namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A booster at work on the targets of the level's own goal.</summary>
    public abstract class Target1HitController(TargetType targetType) : InfoController
    {
        /// <summary>Only for a goal whose targets go with one hit.</summary>
        public bool Playable => targetType.IsTarget1Hit();

        protected InfoTarget CreateGoalTarget(int row, int column) => GetFuncCreateTarget1Hit(targetType)!(row, column);
    }
}
