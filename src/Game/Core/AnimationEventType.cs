/// <summary>What a clip tells the game when it comes to a certain moment.</summary>
public enum AnimationEventType
{
    CutsceneBoosterFinished = 0,
    SpaceshipLanded,
    AirlanderLanded,
}
