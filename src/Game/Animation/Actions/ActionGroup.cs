using Engine;

namespace Nimbril.Actions;

/// <summary>An action made of others, which all work on its target.</summary>
public abstract class ActionGroup : ActionX
{
    protected readonly ActionX[] _actions;

    protected ActionGroup(ActionX[] actions) => _actions = actions;

    public override GameObject? Target
    {
        set
        {
            base.Target = value;
            foreach (var action in _actions)
                action.Target = value;
        }
    }
}
