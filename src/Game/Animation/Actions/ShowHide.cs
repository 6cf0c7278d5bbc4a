/*
 * Switches an object on or off as a step among other actions; OnPlay does it and returns true at
 * once, so it needs no update.
 */
using Engine;

namespace Nimbril.Actions;

public sealed class ShowHide(GameObject gameObject, bool isShow) : ActionX
{
    public static ShowHide Create(GameObject gameObject, bool isShow) => new(gameObject, isShow);

    public static ShowHide Show(GameObject gameObject) => new(gameObject, true);

    public static ShowHide Hide(GameObject gameObject) => new(gameObject, false);

    protected override bool OnPlay()
    {
        gameObject.SetActive(isShow);
        return true;
    }
}
