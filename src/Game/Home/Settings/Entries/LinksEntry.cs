using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Pages outside the game. Those with a stand-in address are left out, as they would lead nowhere.</summary>
[SettingsEntry(200)]
internal sealed class LinksEntry(bool isSocialOnly) : SettingsEntry
{
    private const int Columns = 3;
    private const float RowHeight = 48;

    private static readonly Color _linkColor = Color.Parse("#1c6fd1");

    public LinksEntry()
        : this(isSocialOnly: false)
    {
    }

    public override SettingsSection Section => SettingsSection.Foot;

    public override bool IsShown => Links.Length > 0;

    public float Height => (Links.Length + Columns - 1) / Columns * RowHeight;

    private (TextID Label, string Address, Action Open)[] Links
        => [.. (isSocialOnly ? SocialLinks : [.. SocialLinks, .. OtherLinks]).Where(static link => Configs.IsRealAddress(link.Address))];

    private static (TextID Label, string Address, Action Open)[] SocialLinks =>
    [
        (TextID.Link_Page, RemoteConfig.FacebookFanpage, Configs.OpenFacebookFanpage),
        (TextID.Link_Group, RemoteConfig.FacebookGroup, Configs.OpenFacebookFBGroup),
        (TextID.Link_Feedback, RemoteConfig.FacebookFanpage, Configs.OpenFeedback),
        (TextID.Link_Photos, RemoteConfig.Instagram, Configs.OpenInsta),
        (TextID.Link_News, RemoteConfig.Twitter, Configs.OpenTwitter),
        (TextID.Link_Videos, RemoteConfig.Youtube, Configs.OpenYoutube),
    ];

    private static (TextID Label, string Address, Action Open)[] OtherLinks =>
    [
        (TextID.Link_Website, RemoteConfig.Website, Configs.OpenWebsite),
        (TextID.Link_Contact, $"https://{RemoteConfig.SupportMail.Split('@')[^1]}", Configs.OpenContactUs),
        (TextID.Link_Policy, Configs.POLICY_URL, Configs.OpenPolicy),
        (TextID.Link_Terms, Configs.TERMS_URL, Configs.OpenTerm),
    ];

    public override void Build(GameObject cell)
    {
        var width = cell.Rect!.Size.X;
        cell.Sized(width, Height).Grid(MathF.Floor(width / Columns), RowHeight);
        foreach (var (label, _, open) in Links)
            cell.RectChild($"{label}").With<TouchArea>().Pressable(open).RectChild("Label").Stretched(6, 4, 6, 4)
                .Text(label, 26, _linkColor);
    }
}
