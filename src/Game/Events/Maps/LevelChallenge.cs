using Engine;

namespace Nimbril;

public interface IChallengeLevel : ILevel
{
    bool Interactable { get; set; }

    void SetUnlockLevel();

    void SetLockLevel(bool isComplete, bool isInteractable);

    /// <param name="isEnded">The event is won or over, and nothing can be played.</param>
    void SetData(int currentLevel, bool isEnded);
}

/// <summary>A button on an event's map. Only that of the current level can be played.</summary>
public sealed class LevelChallenge : BaseLevelSaga, IChallengeLevel, IExhibit
{
    public bool Interactable { get => _CanPlay; set => _CanPlay = value; }

    public void SetData(int currentLevel, bool isEnded)
    {
        if (currentLevel == Level && !isEnded)
            SetUnlockLevel();
        else
            SetLockLevel(isComplete: currentLevel >= Level, isInteractable: false);
    }

    public void SetUnlockLevel() => SetLockLevel(isComplete: true, isInteractable: true);

    public void SetLockLevel(bool isComplete, bool isInteractable)
    {
        _CanPlay = isInteractable;
        SetColor(isComplete ? ColorType.Blue : ColorType.Gray);
    }

    public void Exhibit()
    {
        SetData(7, transform.LocalPosition, null, 0);
        SetUnlockLevel();
    }
}

[Template(Path)]
internal sealed class LevelChallengeTemplate : Template
{
    public const string Path = "Map/LevelChallenge";

    public override void Build(GameObject root) => root.AddComponent<LevelChallenge>().Build();
}
