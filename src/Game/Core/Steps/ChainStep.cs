using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>One of several things that happen one after the other. Each chain makes its steps anew.</summary>
public abstract class ChainStep
{
    /// <summary>Asked once, when the steps before it are done.</summary>
    public virtual bool IsDue => true;

    /// <summary>Calls <paramref name="done"/> when it is over, also when it can't be done, unless it leaves the scene.</summary>
    public abstract void Run(Callback done);

    /// <summary>Runs the steps that are due. The chain ends without calling back when its scene is left.</summary>
    /// <param name="owner">Something that lives as long as the scene.</param>
    public static void RunAll(Component owner, IEnumerable<ChainStep> steps, Callback? done)
    {
        var chain = steps.GetEnumerator();
        var isLeaving = false;
        Callback onLeave = () => isLeaving = true;
        Messenger.AddListener(EventID.StartLoadScene, onLeave);
        Next();

        void Next()
        {
            if (isLeaving || !owner.Exists())
                return;
            if (chain.MoveNext())
            {
                chain.Current.RunIfDue(Next);
                return;
            }
            chain.Dispose();
            Messenger.RemoveListener(EventID.StartLoadScene, onLeave);
            done?.Invoke();
        }
    }

    /// <summary>Calls back once, even if the step throws or reports its end twice.</summary>
    internal void RunIfDue(Callback done)
    {
        var isDone = false;
        try
        {
            if (IsDue)
                Run(Finish);
            else
                Finish();
        }
        catch (Exception fault) when (!isDone)
        {
            Log.Error($"{GetType().Name} failed: {fault}");
            Finish();
        }

        void Finish()
        {
            if (isDone)
                return;
            isDone = true;
            done();
        }
    }
}
