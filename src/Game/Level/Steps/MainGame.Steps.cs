using System.Collections.Generic;

namespace Nimbril;

/// <content>The moments at which other features have their say.</content>
public sealed partial class MainGame
{
    /// <summary>The player leaves or begins anew: a turn that is still running must not end the level.</summary>
    private bool _isGivenUp;

    /// <summary>Doesn't call back when a step leaves the scene.</summary>
    public void RunSteps(LevelMoment moment, Callback done) => ChainStep.RunAll(this, CreateSteps(moment), done);

    /// <summary>
    /// What follows the popup of a win, whatever the kind of level: the piggy bank, an ad, a request for a rating. On the way to a new
    /// level, a feature that waits for its announcement on the home screen goes first.
    /// </summary>
    public void OnWinClosed(Callback leave)
    {
        if (MainMenu.NewLevel && MainMenu.HasUnlockFunction)
            leave();
        else
            RunSteps(LevelMoment.WinClosed, leave);
    }

    private static IEnumerable<LevelStep> CreateSteps(LevelMoment moment)
    {
        foreach (var (step, attribute) in OrderedAttribute.Create<LevelStep, LevelStepAttribute>())
        {
            step.Moment = moment;
            if (attribute.Moment == moment)
                yield return step;
        }
    }

    /// <summary>The same level once more.</summary>
    /// <param name="isRetry">It was lost, not given up.</param>
    public void Restart(bool isRetry)
    {
        _isGivenUp = true;
        SetInteractable(false);
        RunSteps(LevelMoment.Retry, () =>
        {
            // The level's info is where begin boosters are chosen.
            if (Configs.EnableBeginBooster && Loading.HasMap)
                ShowLevelInfo(isRetry);
            else
                GameController.Replay(LevelType, Level, Sublevel, isRetry);
        });
    }

    public void ShowLevelInfo(bool isRetry) => GameController.ShowLevelInfo(LevelType, Level, Sublevel, isRetry);

    /// <summary>Leaves in the middle of the level, without asking.</summary>
    public void Quit()
    {
        _isGivenUp = true;
        SetInteractable(false);
        RunSteps(LevelMoment.Quit, GameController.Leave);
    }
}
