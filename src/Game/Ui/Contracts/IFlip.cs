namespace Pellwright;

/// <summary>A bubble that opens to one side of its place, or lies in the middle over it.</summary>
public interface IFlip
{
    void OnFLip(bool isLeft);

    void OnFLip(ViewRewardLocation location = ViewRewardLocation.Left);

    /// <param name="width">That of the bubble's content.</param>
    void OnFLip(float width, bool isLeft);

    void OnFLip(float width, ViewRewardLocation location = ViewRewardLocation.Left);

    void OnCenter();
}

public enum ViewRewardLocation
{
    Non = -1,
    Left = 0,
    Right,
    Center,
}
