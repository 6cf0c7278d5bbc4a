namespace Nimbril.SavedGame;

/// <summary>A record under one key. A merge takes it whole from one side.</summary>
public class SaveDataController<T> : PropertyController where T : SaveData
{
    public SaveDataController(string key, T saveData) : base(key)
    {
        SaveData = saveData;
        saveData.ChangedCallback = static () => Dirty = true;
    }

    /// <summary>Change it through its own members.</summary>
    public T SaveData { get; }

    public override void SetDefault() => SaveData.SetDefault();

    public override bool IsDefault() => SaveData.IsDefault();

    public override void ReadCloud() => SaveData.Deserialize(CloudText);

    public override void WriteCloud() => CloudHelper.SetString(Key, SaveData.Serialize());

    public override bool CheckWriteCloud()
    {
        if (SaveData.IsEquals(CloudText))
            return false;
        WriteCloud();
        return true;
    }

    public override bool SyncCloud()
    {
        if (SaveData.IsEquals(CloudText) || WriteCloudIfLatest())
            return false;
        ReadCloud();
        return true;
    }

    public override string Serialize() => ToItem(BodyText.Write(SaveData.Serialize()));

    public override void Deserialize(KeyValueList keyValues) => SaveData.Deserialize(BodyText.Read(keyValues.GetString(Key)));
}
