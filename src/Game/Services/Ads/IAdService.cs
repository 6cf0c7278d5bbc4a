using System;
using Engine;

namespace Nimbril;

public enum AdFormat
{
    Interstitial,
    Rewarded,
    Banner,
}

public enum AdEvent
{
    Loaded,
    LoadFailed,
    DisplayFailed,
    Displayed,
    Clicked,
    RewardReceived,
    Hidden,
    RevenuePaid,
}

/// <summary>The ad that an event is about.</summary>
public sealed record AdInfo(AdFormat Format, string AdUnitId, string NetworkName = "", string Placement = "", double? Revenue = null)
{
    /// <summary>Why it was not loaded, as its network says.</summary>
    public (int Code, string? Message) Error { get; init; } = (-1, null);
}

/// <summary>The outside service that has the ads. It calls back on the game's thread.</summary>
public interface IAdService
{
    /// <summary>Every showing ends with <see cref="AdEvent.DisplayFailed"/> or <see cref="AdEvent.Hidden"/>.</summary>
    event Action<AdEvent, AdInfo>? Reported;

    /// <summary>In pixels of a screen with 160 of them to the inch.</summary>
    float AdaptiveBannerHeight { get; }

    void Initialize(string sdkKey, Action onInitialized);

    void Load(AdFormat format, string adUnitId);

    bool IsReady(string adUnitId);

    void Show(string adUnitId);

    void CreateBanner(string adUnitId, bool isAtTop, Color background);

    void SetBannerVisible(string adUnitId, bool isVisible);
}
