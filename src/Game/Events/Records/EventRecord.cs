using System;
using System.Linq;
using System.Runtime.CompilerServices;

namespace Nimbril;

/// <summary>
/// What the player has reached in a live event. It belongs to one edition of the event; joining the next one starts it
/// anew, and of two copies the one of the later edition counts.
/// </summary>
public abstract partial class EventRecord : SaveData
{
    /// <summary>The latest, as others may begin and end before he sets a wrong clock right.</summary>
    private const int MostLeft = 4;

    private int _id;
    private int _flags;
    private DateTime? _endTime;

    /// <summary>The texts of the editions that the player was in before this one, by their numbers.</summary>
    private string? _left = "";

    /// <summary>The edition that the player has joined; 0 for none.</summary>
    public int Id => _id;

    /// <summary>As it was announced when the player joined.</summary>
    public DateTime? EndTime { get => _endTime; set => Set(ref _endTime, value); }

    protected bool IsOn(int bit) => FlagHelper.IsOn(_flags, bit);

    protected void SetOn(int bit, bool isOn) => Set(ref _flags, FlagHelper.Set(_flags, bit, isOn));

    // The same for a record that names its bits in an enumeration, which is an int: this converts it without boxing.

    protected bool IsOn<T>(T flag) where T : struct, Enum => IsOn(Unsafe.As<T, int>(ref flag));

    protected void SetOn<T>(T flag, bool isOn) where T : struct, Enum => SetOn(Unsafe.As<T, int>(ref flag), isOn);

    /// <summary>Names every field but the edition, in the order in which they are written.</summary>
    protected abstract void Exchange(Fields fields);

    private void ExchangeAll(Fields fields)
    {
        Exchange(fields);
        fields.ID("left", ref _left);
    }

    /// <summary>Hands the fields of its own to <see cref="StringHelper"/>.</summary>
    protected abstract void LogFields();

    protected void LogFlags<T>() where T : struct, Enum
        => StringHelper.CheckAdd("flags", string.Join(" | ", Enum.GetValues<T>().Where(flag => IsOn(Convert.ToInt32(flag)))));

    /// <summary>Whether the edition is written also when there is none.</summary>
    protected virtual bool IsIdKept => true;

    /// <summary>Below 0 the other copy counts, above 0 this one; at 0 the two are merged.</summary>
    protected virtual int CompareTo(EventRecord other) => (Id, Progress).CompareTo((other.Id, other.Progress));

    /// <summary>Of two copies of an edition the one with more counts.</summary>
    protected virtual int Progress => 0;

    protected virtual int ReadId(KeyValueList values) => values.GetInt("i");

    /// <summary>Joins an edition. Everything begins anew, unless a wrong clock had taken him out of it.</summary>
    public virtual void Construct(int id, DateTime? endTime)
    {
        var left = KeyValueList.Deserialize(_left);
        // An edition is kept without those before it, or the text would grow for ever.
        _left = "";
        if (Id != 0 && Id != id)
            left.SetValue($"{Id}", Serialize());
        var before = left.GetString($"{id}");
        left.Remove($"{id}");
        left.KeepGreatest(MostLeft);
        Construct(before);
        (_id, _endTime, _left) = (id, _endTime ?? endTime, left.Serialize());
        if (before.Length > 0)
            Reopen();
        OnChanged();
    }

    /// <summary>
    /// For each start, as the clock may have been wrong at the last one. The editions that the player was in are kept: the first that
    /// still owes him something is settled, then today's goes on. A later one is put aside until its time has come.
    /// </summary>
    /// <param name="id">Of the edition that is announced.</param>
    public void Resume(int id)
    {
        if (id < 1)
            return;
        var left = KeyValueList.Deserialize(_left);
        var next = IsOwed && Id < id ? Id : id;
        left.BrowseKeyValues((_, text) =>
        {
            var record = (EventRecord)Activator.CreateInstance(GetType())!;
            record.Construct(text ?? "");
            if (record.IsOwed && record.Id < next)
                next = record.Id;
        });
        if (left.HasKey($"{next}"))
            Construct(next, null);
        else if (Id > next)
            Construct(0, null);
        if (IsOwed || (Id == id && GoesOn))
            Reopen();
    }

    /// <summary>Its time isn't up.</summary>
    protected virtual bool GoesOn => TimeHelper.Now < EndTime;

    /// <summary>Something may still be paid to the player, though the edition has ended.</summary>
    protected virtual bool IsOwed => false;

    /// <summary>Takes back that it was closed. What it has paid stays paid.</summary>
    protected abstract void Reopen();

    public override void Construct(string json) => Read(KeyValueList.Deserialize(json));

    private void Read(KeyValueList values)
    {
        _id = ReadId(values);
        ExchangeAll(new Fields(this, Purpose.Read, values));
    }

    public override string Serialize()
    {
        var values = KeyValueList.Shared;
        if (Id != 0 || IsIdKept)
            values.Add("i", Id);
        ExchangeAll(new Fields(this, Purpose.Write, values));
        return values.Serialize();
    }

    public override bool IsEquals(string json)
    {
        var values = KeyValueList.Deserialize(json);
        var fields = new Fields(this, Purpose.Compare, values);
        ExchangeAll(fields);
        return fields.IsSame && Id == ReadId(values);
    }

    public override void Deserialize(string json)
    {
        if (IsEquals(json))
            return;
        Construct(json);
        OnChanged();
    }

    public override bool IsDefault() => IsEquals("");

    public override void SetDefault() => Deserialize("");

    public override void SyncCloud(string cloudJson, out bool isLocalChanged, out bool isChangeCloud)
    {
        var cloud = KeyValueList.Deserialize(cloudJson);
        var other = (EventRecord)Activator.CreateInstance(GetType())!;
        other.Read(cloud);
        var order = CompareTo(other);
        (isLocalChanged, isChangeCloud) = (order < 0, order > 0);
        if (order < 0)
        {
            Read(cloud);
        }
        else if (order == 0)
        {
            var fields = new Fields(this, Purpose.Merge, cloud);
            ExchangeAll(fields);
            (isLocalChanged, isChangeCloud) = fields.Changes;
        }
        if (isLocalChanged)
            OnChanged();
    }

    public override string GetLog(string json) => Describe((SaveData)Activator.CreateInstance(GetType())!, json);

    public override string ToString()
    {
        StringHelper.BeginAdd();
        StringHelper.Add("id", _id);
        LogFields();
        StringHelper.CheckAdd("endTime", _endTime);
        return StringHelper.EndAdd();
    }
}
