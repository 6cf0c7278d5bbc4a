namespace Nimbril;

/// <summary>A value of several parts that is stored, compared and merged as one text.</summary>
public abstract class TextController(string key) : KeyedController(key)
{
    /// <summary>A change, unless it is forced.</summary>
    public void SetValues(string? text, bool isForce)
    {
        if (Read(text ?? "") && !isForce)
            OnValueChanged();
    }

    public abstract string Serialize();

    /// <summary>Takes the text's content and answers whether that was a change.</summary>
    protected abstract bool Read(string text);

    public override void ReadLocal(LocalDictionary dict)
    {
        SetValues(dict.GetString(Key), isForce: true);
        Dirty = false;
    }

    public override void WriteLocal(LocalDictionary dict) => dict.SetString(Key, Serialize());

    public override void ReadCloud(CloudController cloud) => SetValues(cloud.GetString(Key), isForce: false);

    public override void WriteCloud(CloudController cloud) => cloud.SetString(Key, Serialize());

    /// <summary>The later side's text remains.</summary>
    public override void SyncCloud(CloudController cloud)
    {
        if (!SyncFuncs2.LocalLater)
            ReadCloud(cloud);
        else if (!cloud.GetString(Key).IsSame(Serialize()))
            WriteCloud(cloud);
    }
}
