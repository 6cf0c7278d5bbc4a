using System;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Short calls that make tabs and switches.</summary>
public static class TabBuilding
{
    private const float TabGap = 6;

    /// <summary>
    /// Fills the object, which must have its size, with a tab for each page. The popup writes their texts when it is
    /// handed them as an <see cref="IPopupHasTab"/>.
    /// </summary>
    public static GameObject Tabs(this GameObject row, params GameObject[] pages)
    {
        var size = row.Rect!.Size;
        var width = (size.X + TabGap) / pages.Length - TabGap;
        var template = row.Row(TabGap).With<TabGroup>().RectChild("Tab", tab => BuildTab(tab.Sized(width, size.Y))).Hidden();
        row.Popup().With<TabGroupController>(tabs => (tabs.TabGroup, tabs.TabButtonPrefab, tabs.TabContents) = (row, template, pages));
        return row;
    }

    /// <summary>A knob that slides between off and on. The callback is called at every change, also one made by code.</summary>
    public static GameObject Switch(this GameObject parent, string name, bool isOn, Action<bool> onChange)
    {
        const float Way = 27;
        var track = parent.RectChild(name).Image("ui/toggle-track-on").Sized(126, 70);
        var off = track.RectChild("Off").Image("ui/toggle-track-off").Stretched();
        var knob = track.RectChild("Knob").Image("ui/toggle-knob").Sized(70, 70).Anchored(Anchor.Center, isOn ? Way : -Way);
        var toggle = track.AddComponent<Toggle>();
        toggle.IsOn = isOn;
        toggle.Changed += onChange;
        return track.With<SlideToggle>(slide => (slide.Mover, slide.OnPosition, slide.OffPosition) = (knob.Rect!, Way, -Way))
            .With<ToggleBehaviour>(behaviour => behaviour.OffIcon = off);
    }

    private static void BuildTab(GameObject tab)
    {
        var label = tab.RectChild("Label").Stretched(18, 16, 18, 6).Text(TextID.Blank_Text, 30, ColorType.Non);
        tab.Image("ui/tab").With<SetImageProperties>().With<SetButtonProperties>(look => look.SpriteChangeables = [tab])
            .With<SetButtonIconText>(face => face.TextButton = label).With<CommonButton>()
            .With<TabButton>(static button =>
                button.SetButtonSprites(Resources.Load<Sprite>("ui/tab-selected"), Resources.Load<Sprite>("ui/tab")));
    }
}
