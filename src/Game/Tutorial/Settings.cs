using Engine;

namespace Nimbril;

/// <summary>How the first levels teach, and other ways of it that the shipped game leaves off.</summary>
public static class Settings
{
    public const int SagaMinLevelSwapColor = 5;

    private static readonly PerGame<bool> _testVersion60 = new();
    private static readonly PerGame<bool> _tutorialWriteTextEnabled = new();

    /// <summary>New players get the guided start.</summary>
    public static bool TestVersion60
    {
        get => _testVersion60.Value;
        internal set => _testVersion60.Value = value;
    }

    /// <summary>The texts of tutorials are typed letter by letter.</summary>
    public static bool TutorialWriteTextEnabled
    {
        get => _tutorialWriteTextEnabled.Value;
        internal set => _tutorialWriteTextEnabled.Value = value;
    }
}
