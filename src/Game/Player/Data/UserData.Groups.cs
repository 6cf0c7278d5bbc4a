namespace Nimbril;

/// <content>
/// The groups of values, a file each. The order of the values is the order in which they are saved and merged.
/// </content>
public static partial class UserData
{
    /// <summary>No version has needed a step yet.</summary>
    private static UpgradeDataHandler UpgradeTo(int version, string versionKey)
        => dict => GroupDataController.UpgradeData(dict, versionKey, version, static _ => { });

    public sealed class Common : GroupDataController
    {
        public const int CurrentVersion = 0;

        public Common()
            : base(UpgradeTo(CurrentVersion, Keys2.CommonCurrentVersion))
        {
            var values = new ValueList();
            Profile = new ProfileValues(values);
            Assets = new AssetsValues(values);
            Marks = new MarksValues(values);
            Rewards = new RewardsValues(values);
            Challenges = new ChallengesValues(values);
            MiniGames = new MiniGamesValues(values);
            Offers = new OffersValues(values);
            Times = new TimesValues(values);
            History = new HistoryValues(values);
            Identity = new IdentityValues(values);
            Construct(values);
        }

        public override GroupFlags GroupFlag => GroupFlags.Common;

        public override string GroupKey => "Common";

        public override string KeyLastGlobalTime => Keys2.CommonLastGlobalTime;

        public override string KeyLastLocalTime => Keys2.CommonLastLocalTime;

        internal ProfileValues Profile { get; }

        internal AssetsValues Assets { get; }

        internal MarksValues Marks { get; }

        internal RewardsValues Rewards { get; }

        internal ChallengesValues Challenges { get; }

        internal MiniGamesValues MiniGames { get; }

        internal OffersValues Offers { get; }

        internal TimesValues Times { get; }

        internal HistoryValues History { get; }

        internal IdentityValues Identity { get; }
    }

    public sealed class Progress : GroupDataController
    {
        public const int CurrentVersion = 0;

        public Progress()
            : base(UpgradeTo(CurrentVersion, Keys2.ProgressCurrentVersion))
            => Construct(MaxLevel, CurrentLevel, Stars, CountWinLevel, MiniGameMaxLevel);

        public override GroupFlags GroupFlag => GroupFlags.Progress;

        public override string GroupKey => "Progress";

        public override string KeyLastGlobalTime => Keys2.ProgressLastGlobalTime;

        public override string KeyLastLocalTime => Keys2.ProgressLastLocalTime;

        internal IntController2 MaxLevel { get; } = new(Keys2.MaxLevel, 1, SyncFuncs2.GreaterThan);

        internal IntController2 CurrentLevel { get; } = new(Keys2.CurrentLevel, 1, SyncFuncs2.Local);

        internal StarController Stars { get; } = new(Keys2.StarGroupPrefix, LevelsPerPack);

        internal IntController2 CountWinLevel { get; } = new(Keys2.CountWinLevel);

        internal IntController2 MiniGameMaxLevel { get; } = new(Keys2.MiniGameMaxLevel, 1, SyncFuncs2.GreaterThan);
    }

    public sealed class Score : GroupDataController
    {
        public const int CurrentVersion = 0;

        public Score()
            : base(UpgradeTo(CurrentVersion, Keys2.ScoreCurrentVersion))
            => Construct(Scores);

        public override GroupFlags GroupFlag => GroupFlags.Score;

        public override string GroupKey => "Score";

        public override string KeyLastGlobalTime => Keys2.ScoreLastGlobalTime;

        public override string KeyLastLocalTime => Keys2.ScoreLastLocalTime;

        internal ScoreController Scores { get; } = new(Keys2.ScoreGroupPrefix, LevelsPerPack);
    }
}
