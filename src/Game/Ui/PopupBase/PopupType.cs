/*
 * Takes the type from the component's IPopupType, with INonPopup instead of null.
 */
using System;
using Engine;

namespace Pellwright;

internal static class PopupType
{
    public static Type Of(Component component) => component.GetComponent<IPopupType>()?.PopupType ?? typeof(INonPopup);
}
