/*
 * Looks for mistakes in the levels' tutorial texts without playing them. Run loads each level and
 * logs what FindFaults yields, which tests the lesson's type first and then hands the actions one
 * by one to FindFault.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril.Tutorials;

namespace Nimbril;

/// <summary>Reads the tutorial text of every level, and holds its places against the board.</summary>
internal sealed class TutorialCheck : ICheck
{
    public void Run()
    {
        foreach (var path in LevelCheck.GetPaths())
        {
            if (LevelData.Deserialize(LevelData.LoadText(path)) is not { Tutorial.Length: > 0 } level)
                continue;
            foreach (var fault in FindFaults(level))
                Log.Error($"The tutorial of {path} is broken: {fault}.");
        }
    }

    private static IEnumerable<string> FindFaults(LevelData level)
    {
        var script = TutorialParams.Deserialize(level.Tutorial);
        // A bare list of actions has the type None, which is defined and passes. The number 4 is
        // reported, although Create's switch would play it as unnamed steps.
        if (!Enum.IsDefined(script.TutorialType))
            yield return $"there is no lesson {script.TutorialType}";
        // Split as in ParseActions, but the texts are kept, so an unreadable action can be quoted
        // instead of being left out.
        var texts = script.ActionJsons.Split('|', StringSplitOptions.RemoveEmptyEntries);
        if (texts.Length == 0)
            yield return "it holds no action";
        foreach (var text in texts)
        {
            if (FindFault(TutorialAction.Deserialize(text), level) is { } fault)
                yield return $"\"{text}\" {fault}";
        }
    }

    /// <summary>
    /// Gives the first fault only, so a missing deployer hides a lit hole. Missing numbers read as
    /// 0, so an action without a place is held against row 0, column 0.
    /// </summary>
    private static string? FindFault(TutorialAction? action, LevelData level) => action switch
    {
        null => "can't be read",
        HintCar hint when !HasDeployer(level, hint.Row, hint.Column) => "points at no deployer",
        DeployCar deploy when !HasDeployer(level, deploy.Row, deploy.Column) => "points at no deployer",
        DeployCar deploy when deploy.HighlightCells.Any(cell => level.IsHole(cell.row, cell.column)) => "lights up a hole",
        _ => null,
    };

    private static bool HasDeployer(LevelData level, int row, int column)
        => !level.IsHole(row, column) && LevelData.GetKinds(level.Cells[row, column]).Contains(EntityType.Deployer);
}
