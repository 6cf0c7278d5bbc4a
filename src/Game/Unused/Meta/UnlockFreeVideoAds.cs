/*
 * Sets this unlock function apart from others by its type alone, FreeVideoCoin.
 */
using Nimbril;

public sealed class UnlockFreeVideoAds : UnlockFunction
{
    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.FreeVideoCoin;
}
