using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>One controller for each value, by the kind of the value.</content>
public static partial class RemoteConfig
{
    /// <param name="key">The service's name for the value, and the preference that keeps the last answer.</param>
    public abstract class BaseController(string key)
    {
        public string Key => key;

        /// <summary>As the service wants it.</summary>
        public abstract object DefaultValue { get; }

        /// <summary>Whether the text, as somebody has written it into a file, is a value of this kind.</summary>
        public virtual bool CanRead(string text) => true;

        public abstract void OnFetched();

        public abstract void OnFetchFailed();
    }

    public abstract class GenericController<T>(string key, T defaultValue) : BaseController(key)
    {
        private readonly PerGame<T> _value = new(() => defaultValue);

        public T Value => _value.Value;

        public override object DefaultValue => defaultValue!;

        protected abstract T RemoteValue { get; }

        /// <summary>The service's last answer, else the default.</summary>
        public T LocalValue => ReadLocal(Key, defaultValue);

        public override void OnFetched()
        {
            _value.Value = RemoteValue ?? defaultValue;
            // Compared with what is kept, not with the value of this run: a value that went back to its default counts.
            if (!Equals(LocalValue, Value))
                WriteLocal(Key, Value);
        }

        public override void OnFetchFailed() => _value.Value = LocalValue;

        protected abstract T ReadLocal(string key, T otherwise);

        protected abstract void WriteLocal(string key, T value);

        protected virtual bool Equals(T value1, T value2) => EqualityComparer<T>.Default.Equals(value1, value2);
    }

    public sealed class BoolController(string key, bool defaultValue) : GenericController<bool>(key, defaultValue)
    {
        public override bool CanRead(string text)
            => text.ToLowerInvariant() is "1" or "true" or "yes" or "on" or "0" or "false" or "no" or "off" or "";

        protected override bool RemoteValue => Service.GetBool(Key);

        protected override bool ReadLocal(string key, bool otherwise) => LocalPrefs.GetBool(key, otherwise);

        protected override void WriteLocal(string key, bool value) => LocalPrefs.SetBool(key, value);
    }

    public sealed class IntController(string key, int defaultValue) : GenericController<int>(key, defaultValue)
    {
        public override bool CanRead(string text) => JsonHelper.TryRead(text, out int _);

        protected override int RemoteValue => unchecked((int)Service.GetLong(Key));

        protected override int ReadLocal(string key, int otherwise) => LocalPrefs.GetInt(key, otherwise);

        protected override void WriteLocal(string key, int value) => LocalPrefs.SetInt(key, value);
    }

    public sealed class FloatController(string key, float defaultValue) : GenericController<float>(key, defaultValue)
    {
        public override object DefaultValue => JsonHelper.Serialize((float)base.DefaultValue);

        protected override float RemoteValue => Service.GetString(Key).ToFloat();

        protected override float ReadLocal(string key, float otherwise) => LocalPrefs.GetFloat(key, otherwise);

        protected override void WriteLocal(string key, float value) => LocalPrefs.SetFloat(key, value);

        protected override bool Equals(float value1, float value2) => value1.IsAbout(value2);
    }

    public class StringController(string key, string defaultValue) : GenericController<string>(key, defaultValue)
    {
        /// <summary>The default instead of an empty text.</summary>
        public string NotEmptyValue => Value.Length > 0 ? Value : (string)DefaultValue;

        protected override string RemoteValue => Service.GetString(Key);

        protected override string ReadLocal(string key, string otherwise) => LocalPrefs.GetString(key, otherwise);

        protected override void WriteLocal(string key, string value) => LocalPrefs.SetString(key, value);
    }

    public sealed class DateTimeController(string key, string defaultValue) : StringController(key, defaultValue)
    {
        public DateTime? DateTime => ParseTime(Value).InGameTime();

        public override bool CanRead(string text) => text.Length == 0 || ParseTime(text) is not null;
    }

    /// <summary>Items with commas between them. An empty answer means the default, not an empty list.</summary>
    public abstract class GenericArrayController<T>(string key, T[] defaultValues) : BaseController(key)
    {
        private readonly PerGame<T[]> _values = new(() => defaultValues);

        public IReadOnlyList<T> Values => _values.Value;

        public override object DefaultValue => DefaultText;

        private string DefaultText => string.Join(ItemSeparator, defaultValues.Select(SerializeItem));

        private string LocalText => LocalPrefs.GetString(Key, DefaultText);

        /// <summary>The nearest element when there is none at the index; zero when there is none at all.</summary>
        public T? ForceGet(int index) => _values.Value.ForceGet(index);

        public bool Contains(T value) => Array.IndexOf(_values.Value, value) >= 0;

        public override void OnFetched()
        {
            var text = Service.GetString(Key) ?? "";
            _values.Value = Deserialize(text);
            if (text != LocalText)
                LocalPrefs.SetString(Key, text);
        }

        public override void OnFetchFailed() => _values.Value = Deserialize(LocalText);

        protected abstract string SerializeItem(T item);

        protected abstract T DeserializeItem(string text);

        private T[] Deserialize(string text)
            => text.Length == 0 ? defaultValues
                : Array.ConvertAll(text.Split(ItemSeparator, StringSplitOptions.RemoveEmptyEntries), DeserializeItem);
    }

    public sealed class IntArrayController(string key, params int[] defaultValues) : GenericArrayController<int>(key, defaultValues)
    {
        public override bool CanRead(string text)
            => Array.TrueForAll(text.Split(ItemSeparator, StringSplitOptions.RemoveEmptyEntries),
                static item => JsonHelper.TryRead(item, out int _));

        protected override string SerializeItem(int item) => JsonHelper.Serialize(item);

        protected override int DeserializeItem(string text) => text.ToInt();
    }
}
