using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>
/// A feature that opens on the way and is announced. It stands in the feature's own folder and is found by its type; its level, its
/// switch and its picture need to be stated nowhere else.
/// </summary>
public abstract class Feature
{
    private static readonly PerGame<Dictionary<UnlockFunctionType, Feature>> _all = new(static ()
        => Game.Current.Types.Implementing<Feature>().Select(static type => (Feature)Activator.CreateInstance(type)!)
            .ToDictionary(static feature => feature.Data.unlockFunctionType));

    /// <summary>As the dictionary has them, so that a loop over them allocates nothing.</summary>
    public static Dictionary<UnlockFunctionType, Feature>.ValueCollection All => _all.Value.Values;

    /// <summary>Counts unless the <see cref="LevelUnlockFunctionScriptableObject"/> has a row for the feature in its file.</summary>
    public abstract UnlockFunctionData Data { get; }

    /// <summary>While it is off, the feature is not announced, and its home icon is hidden.</summary>
    public abstract bool IsOn { get; }

    /// <summary>The next level begins with a lesson about it.</summary>
    public virtual bool IsTaught => false;

    /// <summary>The end of a file's name: "pig" is assets/art/icons/icon-pig.svg.</summary>
    public abstract string Icon { get; }

    /// <summary>Null for what is never announced.</summary>
    public static Feature? Find(UnlockFunctionType type) => _all.Value.GetValueOrDefault(type);
}
