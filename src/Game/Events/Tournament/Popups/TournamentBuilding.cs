using System.Numerics;
using Engine;
using Pellwright.Server;

namespace Nimbril;

/// <summary>What the popups of the tournament share. Their drawings come from its bundle.</summary>
internal static class TournamentBuilding
{
    public static GameObject TournamentImage(this GameObject place, string name) => place.BundleImage<LoadTextureTournament>(name);

    /// <summary>The race track at the top of a sheet, with three cars that keep overtaking each other.</summary>
    public static GameObject TournamentBanner(this GameObject panel, float width)
    {
        var height = width / 3;
        var banner = panel.RectChild("Banner").TournamentImage("banner").Sized(width, height).Anchored(Anchor.Top, 0, -28);
        AddRacer("racer-3", -0.27f, -0.13f, 5.3f);
        AddRacer("racer-2", 0.22f, -0.16f, 4.1f);
        AddRacer("racer-1", -0.02f, -0.27f, 6.7f);
        return banner;

        void AddRacer(string name, float x, float y, float seconds)
            => banner.RectChild("Racer").TournamentImage(name).Sized(0.54f * height, 0.54f * height)
                .Anchored(Anchor.Center, x * width, y * height)
                .With<Swaying>(racer => (racer.Reach, racer.Seconds) = (new Vector2(0.11f * width, 0), seconds));
    }

    /// <summary>The time left, across the lower edge of the banner.</summary>
    public static void TournamentCountdown(this GameObject banner)
        => banner.Countdown(TimeStyle.OnMap).gameObject.Anchored(Anchor.Bottom, 0, -34).With<SetTournamentCountdown>();

    /// <summary>Says who the rivals are when the server is the stand-in, which has no others.</summary>
    public static void RivalsNote(this GameObject panel, float y)
        => panel.RectChild("RivalsNote").Sized(520, 34).Anchored(Anchor.Bottom, 0, y)
            .Text(TextID.tournament_computer_players, 26, PopupBuilding.Ink).SetActive(StandInWeb.IsStandIn(RemoteConfig.UserDataURL));

    /// <summary>For the gallery: makes up a tournament, and loads its bundles.</summary>
    public static void Exhibit(Callback show)
    {
        GamePrefs.InitForExhibit();
        ServerHelper.HoldForExhibit(new Tournament
        {
            Type = TournamentType.MedalRace,
            EndTime = TimeHelper.Now.AddDays(3),
            JoinPoints = 5,
        });
        PanelHome.LoadTournamentAssetBundle(_ => show());
    }
}

public sealed class LoadTextureTournament : LoadTextureFromAssetBundle
{
    protected override Sprite? GetSpriteByName(string spriteName) => EasterRaceAssetBundle.GetSpriteByName(spriteName);
}
