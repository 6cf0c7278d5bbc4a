using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Looks for texts that the game would have to show by their names.</summary>
internal sealed class TextCheck : ICheck
{
    public void Run()
    {
        var texts = Enum.GetValues<TextID>().Select(id => (Name: id.ToString(), Text: TextManager.GetText(id)));
        var goals = Enum.GetValues<TargetType>().Select(goal => (Name: $"Goal_{goal}", Text: TextManager.GetText(goal)));
        foreach (var (name, text) in texts.Concat(goals))
        {
            if (text == name)
                Log.Error($"The English texts lack {name}.");
        }
    }
}
