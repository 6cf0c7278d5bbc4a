namespace MatchThree;

/// <summary>The lesson of a level. Nothing of it is stored: it runs whenever its level is opened.</summary>
public abstract class TutorialController
{
    public abstract void OnAwake();

    /// <summary>When the lesson is over, and again when the scene ends.</summary>
    public abstract void OnDestroy();

    protected void OnFinish()
    {
        TutorialHelper.Clear();
        OnDestroy();
    }
}

public static class TutorialManager
{
    /// <summary>Starts the lesson of the level, if it has one.</summary>
    public static TutorialController? CheckTutorial(int level)
    {
        var controller = level == 1 ? new TutorialLevel1() : null;
        controller?.OnAwake();
        return controller;
    }
}
