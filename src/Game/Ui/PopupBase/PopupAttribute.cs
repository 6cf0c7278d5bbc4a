using System;
using Engine;

namespace Pellwright;

/// <summary>
/// Makes a popup known: whoever asks for the interface gets this one. IWin becomes the template "Popups/Win".
/// </summary>
/// <param name="popupType">The interface by which its callers know it.</param>
public sealed class PopupAttribute(Type popupType) : PoolTemplateAttribute(popupType, $"Popups/{popupType.Name[1..]}");

/// <summary>The same for any other template that the pool hands out.</summary>
public class PoolTemplateAttribute(Type poolType, string path) : TemplateAttribute(path)
{
    public Type PoolType { get; } = poolType;

    /// <summary>Each request gets a copy of its own, instead of all the same one.</summary>
    public bool IsMultiple { get; set; }
}
