namespace Nimbril;

/// <summary>A whole record of its own kind, such as that of an event.</summary>
public sealed class SaveDataController2<T> : KeyedController where T : SaveData, new()
{
    private readonly string _defaultJson;
    private string _json;
    private bool _isDirtyJson;

    public SaveDataController2(string key, string defaultJson = "") : base(key)
    {
        _json = _defaultJson = defaultJson;
        SaveData.IsUserData = true;
        if (defaultJson.Length > 0)
            SaveData.Construct(defaultJson);
        SaveData.ChangedCallback = () =>
        {
            _isDirtyJson = true;
            OnValueChanged();
        };
    }

    /// <summary>The one record, as long as the game runs: change it through its own members.</summary>
    public T SaveData { get; } = new();

    public string Json
    {
        get
        {
            if (_isDirtyJson)
                _json = SaveData.Serialize();
            _isDirtyJson = false;
            return _json;
        }
    }

    /// <summary>Not a change: nothing is marked.</summary>
    public void ForceSetValue(string json)
    {
        SaveData.Construct(json);
        _json = json;
        _isDirtyJson = false;
    }

    public override void SetDefault() => ForceSetValue(_defaultJson);

    public override void ReadLocal(LocalDictionary dict)
    {
        ForceSetValue(dict.GetString(Key, _defaultJson)!);
        Dirty = false;
    }

    public override void WriteLocal(LocalDictionary dict) => dict.SetString(Key, Json);

    public override void ReadCloud(CloudController cloud)
    {
        var json = cloud.GetString(Key, _defaultJson)!;
        if (SaveData.IsEquals(json))
            return;
        ForceSetValue(json);
        OnValueChanged();
    }

    public override void WriteCloud(CloudController cloud) => cloud.SetString(Key, Json);

    public override void SyncCloud(CloudController cloud)
    {
        var json = cloud.GetString(Key, _defaultJson)!;
        if (json == Json)
            return;
        SaveData.SyncCloud(json, out _, out var isChangeCloud);
        if (isChangeCloud)
            WriteCloud(cloud);
    }
}
