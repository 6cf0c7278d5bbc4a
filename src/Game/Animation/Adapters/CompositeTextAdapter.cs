/*
 * Lets a group of texts stand in for a single one. TextAdapter.Create builds it when it finds no
 * text or more than one, so its callers get an adapter either way and need no null check. The
 * parts hold the values; the getters only ask the first part and fall back to a default when there
 * is none.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Changes all of its parts, and reads the first. Without parts it reads as empty.</summary>
public sealed class CompositeTextAdapter(List<TextAdapter> textAdapters) : TextAdapter
{
    /// <summary>
    /// Looked up at each read in the list that was passed in, so a later change of that list shows
    /// here.
    /// </summary>
    private TextAdapter? First => textAdapters.ForceGet(0);

    public override GameObject? GameObject => First?.GameObject;

    public override string Text
    {
        get => First?.Text ?? "";
        set => textAdapters.ForEach(adapter => adapter.Text = value);
    }

    public override Vector2 TextSize => First?.TextSize ?? default;

    public override Anchor Anchor
    {
        get => First?.Anchor ?? default;
        set => textAdapters.ForEach(adapter => adapter.Anchor = value);
    }

    public override float FontSize
    {
        get => First?.FontSize ?? 0;
        set => textAdapters.ForEach(adapter => adapter.FontSize = value);
    }

    public override bool ResizeEnabled
    {
        get => First?.ResizeEnabled ?? false;
        set => textAdapters.ForEach(adapter => adapter.ResizeEnabled = value);
    }

    public override bool WrappingEnabled
    {
        get => First?.WrappingEnabled ?? false;
        set => textAdapters.ForEach(adapter => adapter.WrappingEnabled = value);
    }

    public override Color Color
    {
        get => First?.Color ?? default;
        set => textAdapters.ForEach(adapter => adapter.Color = value);
    }
}
