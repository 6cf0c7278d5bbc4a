using System.Collections.Generic;

namespace Nimbril;

/// <summary>A lesson within a level of the parking jam.</summary>
public interface ITutorialController
{
    /// <summary>Before the board is built; it may change the lists.</summary>
    void OnStartLevel(List<EntityColor> parkingColors, List<int> parkedCounts, List<EntityColor> carColors);

    void OnLevelLoaded();

    /// <summary>After the demonstration, if there is one.</summary>
    void OnPlayLevel();

    void OnStartMoveCar(ParkingCar car);

    void OnSetPaused(bool paused);

    /// <summary>In each frame of play.</summary>
    void Update();
}

public static class ParkingJamTutorial
{
    private const string PlayedKey = "pjt1";

    public static bool PlayedTutorialLevel1 { get => LocalPrefs.GetBool(PlayedKey); set => LocalPrefs.SetBool(PlayedKey, value); }

    public static ITutorialController? CreateTutorial(int level, ParkingLevelData levelData)
        => level == 1 && !PlayedTutorialLevel1 && levelData is { CarsPerLine: >= 3, ParkingColors.Count: >= 2 }
            ? new TutorialControllerLevel1()
            : null;
}
