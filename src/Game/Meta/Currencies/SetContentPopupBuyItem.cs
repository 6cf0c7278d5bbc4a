using System.Numerics;
using Engine;

/// <summary>Makes a popup's sheet longer at its foot while it has a button for a video there.</summary>
public sealed class SetContentPopupBuyItem : Component
{
    public const float DeltaSize = 116;

    /// <summary>Its own share: an offer below the sheet moves the popup too.</summary>
    private float _lift;

    public GameObject ButtonAds { get; set; } = null!;

    /// <summary>The sheet, stretched over the panel.</summary>
    public RectTransform RectImagePopupBackground { get; set; } = null!;

    /// <summary>How far the whole popup moves up then.</summary>
    public float ContentPositionYHasVideo { get; set; } = DeltaSize / 2;

    public void SetUpSize(bool hasVideo)
    {
        ButtonAds.SetActive(hasVideo);
        RectImagePopupBackground.OffsetMin = new Vector2(0, hasVideo ? -DeltaSize : 0);
        var lift = hasVideo ? ContentPositionYHasVideo : 0;
        gameObject.Rect!.AnchoredPosition += new Vector2(0, lift - _lift);
        _lift = lift;
    }
}
