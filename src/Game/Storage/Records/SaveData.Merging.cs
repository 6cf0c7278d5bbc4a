using System;

namespace Nimbril;

/// <content>
/// Merging a single field with the server's. The local side takes the result here and sets <c>isLocalChanged</c>; when
/// the server's side must take it, <c>isChangeCloud</c> is set. Neither is ever reset.
/// </content>
public abstract partial class SaveData
{
    /// <summary>True wins.</summary>
    protected static void SyncUnlocked(ref bool local, bool cloud, ref bool isLocalChanged, ref bool isChangeCloud)
        => Take(ref local, local || cloud, cloud, ref isLocalChanged, ref isChangeCloud);

    protected void SyncLatest(ref int local, int cloud, ref bool isLocalChanged, ref bool isChangeCloud)
        => Take(ref local, LocalLater ? local : cloud, cloud, ref isLocalChanged, ref isChangeCloud);

    protected void SyncLatest(ref bool local, bool cloud, ref bool isLocalChanged, ref bool isChangeCloud)
        => Take(ref local, LocalLater ? local : cloud, cloud, ref isLocalChanged, ref isChangeCloud);

    protected void SyncLatest(ref DateTime? local, DateTime? cloud, ref bool isLocalChanged, ref bool isChangeCloud)
        => Take(ref local, LocalLater ? local : cloud, cloud, ref isLocalChanged, ref isChangeCloud);

    protected static void SyncGreaterThan(ref int local, int cloud, ref bool isLocalChanged, ref bool isChangeCloud)
        => Take(ref local, Math.Max(local, cloud), cloud, ref isLocalChanged, ref isChangeCloud);

    protected static void SyncFlags(ref int local, int cloud, ref bool isLocalChanged, ref bool isChangeCloud)
        => Take(ref local, local | cloud, cloud, ref isLocalChanged, ref isChangeCloud);

    /// <summary>Any id wins over none.</summary>
    protected void SyncID(ref string? local, string? cloud, ref bool isLocalChanged, ref bool isChangeCloud)
    {
        if (local.IsSame(cloud))
            return;
        var isLocal = string.IsNullOrEmpty(cloud) || (LocalLater && !string.IsNullOrEmpty(local));
        Take(ref local, isLocal ? local : cloud, cloud, ref isLocalChanged, ref isChangeCloud);
    }

    /// <summary>Only tells whose end time counts. As a rule the whole record then comes from there.</summary>
    protected void SyncEndTime(DateTime? localEnd, DateTime? cloudEnd, ref bool isLocalChanged, ref bool isChangeCloud)
    {
        var isLocal = cloudEnd is null || (LocalLater && localEnd is not null);
        Take(ref localEnd, isLocal ? localEnd : cloudEnd, cloudEnd, ref isLocalChanged, ref isChangeCloud);
    }

    private static void Take<T>(ref T local, T merged, T cloud, ref bool isLocalChanged, ref bool isChangeCloud)
    {
        isLocalChanged |= !Equals(local, merged);
        isChangeCloud |= !Equals(cloud, merged);
        local = merged;
    }
}
