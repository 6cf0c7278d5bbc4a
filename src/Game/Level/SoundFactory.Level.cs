using Engine;

namespace Nimbril;

public static partial class SoundFactory
{
    private const int LevelsPerTune = 5;

    public static AudioClip? NotYet => Find("ui/not-yet");

    public static AudioClip? MainGameBGM2 => Find("music/level-sunday");

    public static AudioClip? MainGameBGM3 => Find("music/level-lanterns");

    /// <summary>They take turns, so that nobody hears one of them for half an hour.</summary>
    public static AudioClip? GetLevelTune(int level) => ((level - 1) / LevelsPerTune % 3) switch
    {
        1 => MainGameBGM2,
        2 => MainGameBGM3,
        _ => MainGameBGM,
    };

    /// <summary>A note higher with each move that goes.</summary>
    public static AudioClip? GetFewMoves(int step) => Find($"level/few-moves:{step}");
}
