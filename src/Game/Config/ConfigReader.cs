using System;
using System.Collections;
using System.Collections.Generic;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;
using Nimbril.Actions;
using IAnyDictionary = System.Collections.IDictionary;

namespace Nimbril;

/// <summary>
/// Makes values of JSON: numbers, texts, enumerations by name, curves, arrays, dictionaries, and objects by the parameters of their
/// constructor and their public members. The serializer of .NET compiles code for each type that it meets, which takes several frames for
/// one file.
/// </summary>
/// <param name="fromText">For types that a file gives as one text.</param>
internal sealed class ConfigReader(Dictionary<Type, Func<string, object?>>? fromText = null)
{
    /// <exception cref="JsonException">It is no value of that type.</exception>
    public object? Read(JsonElement json, Type type)
    {
        try
        {
            var inner = Nullable.GetUnderlyingType(type);
            return json.ValueKind == JsonValueKind.Null && (inner is not null || !type.IsValueType) ? null : ReadValue(json, inner ?? type);
        }
        catch (Exception fault) when (fault is InvalidOperationException or FormatException or ArgumentException
            or TargetInvocationException)
        {
            throw new JsonException($"{type.Name} can't be read: {(fault.InnerException ?? fault).Message}");
        }
    }

    private object? ReadValue(JsonElement json, Type type) => type switch
    {
        _ when fromText is not null && fromText.TryGetValue(type, out var read) => read(json.GetString()!),
        _ when type == typeof(string) => json.GetString(),
        _ when type == typeof(bool) => json.GetBoolean(),
        _ when type == typeof(int) => json.GetInt32(),
        _ when type == typeof(float) => json.GetSingle(),
        _ when type == typeof(PropertyCurve[]) => ReadCurves(json),
        _ when type == typeof(Curve) => Curve.Parse(json.GetString()!),
        _ when type == typeof(Evaluator) => ReadEaser(json.GetString()!),
        // The cells of a table's row.
        _ when type == typeof(object) => json.GetString(),
        { IsEnum: true } when json.ValueKind == JsonValueKind.String => Enum.Parse(type, json.GetString()!, ignoreCase: true),
        { IsEnum: true } => Enum.ToObject(type, json.GetInt32()),
        { IsPrimitive: true } => throw new NotSupportedException($"A file can't set a {type.Name}."),
        { IsArray: true } => ReadArray(json, type),
        _ when type.IsAssignableTo(typeof(IAnyDictionary)) => ReadDictionary(json, type),
        _ when type.IsAssignableTo(typeof(IList)) => ReadList(json, type),
        _ => ReadObject(json, type),
    };

    /// <summary>Curves by their property: { "LocalScaleX": "0:1 0.1:1.2 0.3:1" }.</summary>
    private static PropertyCurve[] ReadCurves(JsonElement json)
    {
        var curves = new List<PropertyCurve>();
        foreach (var item in json.EnumerateObject())
            curves.Add(new PropertyCurve(Enum.Parse<PropertyType>(item.Name), Curve.Parse(item.Value.GetString() ?? "")));
        return [.. curves];
    }

    /// <summary>By its name, "SineOut", or as a curve.</summary>
    private static Evaluator ReadEaser(string text)
        => text.Contains(':') ? Curve.Parse(text) : Enum.Parse<EaseType>(text, ignoreCase: true);

    private Array ReadArray(JsonElement json, Type type)
    {
        var array = Array.CreateInstanceFromArrayType(type, json.GetArrayLength());
        var index = 0;
        foreach (var item in json.EnumerateArray())
            array.SetValue(Read(item, type.GetElementType()!), index++);
        return array;
    }

    private IList ReadList(JsonElement json, Type type)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in json.EnumerateArray())
            list.Add(Read(item, type.GenericTypeArguments[0]));
        return list;
    }

    private IAnyDictionary ReadDictionary(JsonElement json, Type type)
    {
        var dictionary = (IAnyDictionary)Activator.CreateInstance(type)!;
        var (key, value) = (type.GenericTypeArguments[0], type.GenericTypeArguments[1]);
        foreach (var item in json.EnumerateObject())
            dictionary[key.IsEnum ? Enum.Parse(key, item.Name, ignoreCase: true) : item.Name] = Read(item.Value, value);
        return dictionary;
    }

    /// <summary>
    /// What the file leaves out keeps its default, and what the type doesn't know is passed over. A class that is made from the row
    /// of a table gets the object as that row.
    /// </summary>
    private object ReadObject(JsonElement json, Type type)
    {
        var constructor = type.GetConstructors() is [var only] ? only
            : Array.Find(type.GetConstructors(), static found => found.IsDefined(typeof(JsonConstructorAttribute)));
        var parameters = constructor?.GetParameters() ?? [];
        if (parameters is [var row] && row.ParameterType == typeof(Dictionary<string, object>))
            return constructor!.Invoke([ReadDictionary(json, row.ParameterType)]);
        var arguments = Array.ConvertAll(parameters, static parameter => parameter.HasDefaultValue ? parameter.DefaultValue : null);
        var members = new List<JsonProperty>();
        foreach (var item in json.EnumerateObject())
        {
            if (Array.Find(parameters, parameter => item.Name.Equals(parameter.Name, StringComparison.OrdinalIgnoreCase)) is { } found)
                arguments[found.Position] = Read(item.Value, found.ParameterType);
            else
                members.Add(item);
        }
        var made = constructor?.Invoke(arguments) ?? Activator.CreateInstance(type)!;
        foreach (var item in members)
        {
            if (type.GetField(item.Name) is { IsStatic: false, IsInitOnly: false } field)
                field.SetValue(made, Read(item.Value, field.FieldType));
            else if (type.GetProperty(item.Name) is { SetMethod: { IsPublic: true, IsStatic: false } } property)
                property.SetValue(made, Read(item.Value, property.PropertyType));
        }
        return made;
    }
}
