using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;

/// <summary>What the player has reached, counted from the saved game. A trophy is grey until there is something to count.</summary>
public sealed class TrophyPage : Component
{
    private const int Columns = 4;
    private const float Width = 138;
    private const float Height = 292;

    private static readonly (string Drawing, TextID Name, Func<int> Count)[] _trophies =
    [
        ("car", TextID.Trophy_Levels, static () => WonLevels.Count()),
        ("star", TextID.Trophy_Stars, static () => GamePrefs.TotalStars),
        ("cup", TextID.Text_Score, static () => WonLevels.Sum(GamePrefs.GetScores)),
        ("gate", TextID.Trophy_Gates, static () => Saga.MaxZoneIndexUnlocked),
        ("flame", TextID.Trophy_Hard_Levels, static () => WonLevels.Count(LevelConfig.IsHardLevel)),
        ("ambulance", TextID.UnblockCar_Name, static () => UserData.UnblockCarWinCount),
        ("toys", TextID.Trophy_Toys, static () => UserData.MatchThreeWinCount),
        ("owl", TextID.BrainOut_Name, static () => GamePrefs.BrainOutMaxLevel - 1),
    ];

    private static IEnumerable<int> WonLevels => Enumerable.Range(1, GamePrefs.MaxLevel - 1);

    protected override void OnEnabled()
    {
        transform.DestroyChildren();
        for (var i = 0; i < _trophies.Length; i++)
        {
            var (drawing, name, count) = _trophies[i];
            var (row, column) = Math.DivRem(i, Columns);
            if (column == 0)
                gameObject.RectChild("Shelf").Image("trophies/shelf").Sized(566, 96).Anchored(Anchor.Top, 0, -194 - row * Height);
            var trophy = gameObject.RectChild(drawing).Sized(Width, Height)
                .Anchored(Anchor.TopLeft, 9 + column * Width, -22 - row * Height);
            trophy.RectChild("Foot").Image("trophies/foot").Sized(128, 62).Anchored(Anchor.Top, 0, -130);
            var figure = trophy.RectChild("Figure").Image($"trophies/{drawing}").Sized(140, 140).Anchored(Anchor.Top);
            if (count() == 0)
                figure.GetComponent<Image>()!.Material = UIFactory.DisabledMaterial;
            trophy.RectChild("Count").Sized(96, 38).Anchored(Anchor.Top, 0, -148)
                .Text(count().ToScoresString(), 30, UIFactory.GetTextMeshMaterial(ColorType.Non));
            trophy.RectChild("Name").Sized(142, 62).Anchored(Anchor.Top, 0, -200).Text(name, 22, ColorType.Orange);
        }
    }
}
