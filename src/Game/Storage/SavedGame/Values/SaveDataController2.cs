namespace Nimbril.SavedGame;

/// <summary>A record that merges itself with the cloud's, field by field.</summary>
public sealed class SaveDataController2<T>(string key) : SaveDataController<T>(key, new T()) where T : SaveData, new()
{
    public override bool SyncCloud()
    {
        SaveData.SyncCloud(CloudText, out var isLocalChanged, out var isChangeCloud);
        if (isChangeCloud)
            WriteCloud();
        return isLocalChanged;
    }
}
