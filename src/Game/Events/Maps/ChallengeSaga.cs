using System.Collections.Generic;
using Engine;

namespace Nimbril;

public interface IChallengeSaga
{
    /// <summary>In units of the world.</summary>
    float BackgroundHeigh { get; }

    /// <summary>Lowest first.</summary>
    IReadOnlyList<IChallengeZone> Zones { get; }

    /// <summary>Lays out the ground and makes the zones. They are handed over from the top down: what is lower stands in front.</summary>
    void InitLevels(EventScenery scenery, Callback<IChallengeZone, int> onZone);

    void OnClaimReward(int indexZone);
}

/// <summary>The ground of an event's map, and the zones on it.</summary>
public sealed class ChallengeSaga : Component, IChallengeSaga
{
    private const int BeyondOrder = -11;

    private IChallengeZone[] _zones = [];

    public float BackgroundHeigh => MapLayout.ZoneHeight;

    public IReadOnlyList<IChallengeZone> Zones => _zones;

    public void InitLevels(EventScenery scenery, Callback<IChallengeZone, int> onZone)
    {
        var background = gameObject.Child("Background").AddComponent<ZoneScenery>();
        background.Build();
        if (GetComponent<SkinChallengeSaga>()?.TryShow(background, scenery) != true)
            background.Show(scenery.Ground, scenery.Road, scenery.Look);
        // For a window that is higher than the picture.
        gameObject.Child("Beyond").Filled(scenery.Ground, ZoneScenery.Width, 3 * BackgroundHeigh, BeyondOrder);

        _zones = new IChallengeZone[scenery.Chests.Length];
        for (var i = _zones.Length - 1; i >= 0; i--)
            onZone(_zones[i] = gameObject.Child("Zone").AddComponent<ChallengeZone>(), i);
    }

    public void OnClaimReward(int indexZone) => _zones[indexZone].OnClaimReward();
}

/// <summary>The map on which it stands wears the background of a seasonal skin, while there is one.</summary>
public sealed class SkinChallengeSaga : Component
{
    public bool TryShow(ZoneScenery background, EventScenery scenery)
    {
        if (EventAssetBundle.ChallengeBackground is not { } skin)
            return false;
        background.ShowSkin(skin, scenery.Road, scenery.Look.Layout);
        return true;
    }
}
