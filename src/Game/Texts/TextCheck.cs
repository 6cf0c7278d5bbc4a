using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Looks for texts that the game would have to show by their names.</summary>
internal sealed class TextCheck : ICheck
{
    public void Run()
    {
        var names = Enum.GetNames<TextID>().Concat(Enum.GetNames<TextID2>())
            .Concat(Enum.GetNames<TargetType>().Select(goal => $"Goal_{goal}"));
        foreach (var name in names)
        {
            if (!TextManager.Has(name))
                Log.Error($"The English texts lack {name}.");
        }
    }
}
