namespace Nimbril.Actions;

/// <summary>Two actions side by side.</summary>
public static class Parallel2
{
    public static ActionX Create(ActionX action1, ActionX action2, bool isOne) => Parallel.Create(action1, action2, isOne);
}
