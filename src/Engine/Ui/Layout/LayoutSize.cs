using System;

namespace Engine;

/// <summary>Something that shows content of a natural size: a text, an image. Layouts ask for the width first.</summary>
public interface IContentSize
{
    float PreferredWidth { get; }

    /// <summary>For the width that it has now.</summary>
    float PreferredHeight { get; }
}

/// <summary>What an object asks of a layout along one axis.</summary>
internal readonly record struct LayoutSize(float Min, float Preferred, float Flexible)
{
    public static LayoutSize Of(RectTransform rect, Axis axis)
    {
        LayoutElement? element = null;
        float? content = null;
        var components = rect.gameObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (component.IsDestroyed || !component.enabled)
                continue;
            if (component is LayoutElement found)
                element = found;
            else if (component is LayoutGroup group)
                content = Math.Max(content ?? 0, group.PreferredSize(rect, axis));
            else if (component is IContentSize sized)
                content = Math.Max(content ?? 0, axis == Axis.Horizontal ? sized.PreferredWidth : sized.PreferredHeight);
        }
        if (element is null)
            return new LayoutSize(0, content ?? 0, 0);
        var (min, preferred, flexible) = axis == Axis.Horizontal
            ? (element.MinWidth, element.PreferredWidth, element.FlexibleWidth)
            : (element.MinHeight, element.PreferredHeight, element.FlexibleHeight);
        min = Math.Max(0, min);
        return new LayoutSize(min, Math.Max(min, preferred < 0 ? content ?? 0 : preferred), flexible);
    }
}
