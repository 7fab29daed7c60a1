using System.Collections;
using System.Formats.Nrbf;
using System.Reflection.Metadata;
using System.Runtime.CompilerServices;
using System.Runtime.Serialization;

namespace Wubbix.Slime;

/// <summary>
/// Reads object graphs in the MS-NRBF format into our own records. Only the types of the record's fields are ever made,
/// whatever the file names; what it lacks stays zero or null, what it has besides is passed over.
/// </summary>
internal static class ObjectGraphReader
{
    // More than any slime has, and few enough for lists within lists that all name the same things.
    private const int MostItems = 64;

    private static readonly PayloadOptions Options = new() { TypeNameParseOptions = new TypeNameParseOptions { MaxNodes = 64 } };

    /// <exception cref="SerializationException">The stream is damaged, or holds something else.</exception>
    public static T Read<T>(Stream stream) where T : class
    {
        try
        {
            return (T)ReadClass(NrbfDecoder.DecodeClassRecord(stream, Options, leaveOpen: true), typeof(T));
        }
        catch (Exception e) when (e is not SerializationException)
        {
            throw new SerializationException("The file is damaged.", e);
        }
    }

    private static object ReadClass(ClassRecord record, Type type)
    {
        // Whoever wrote the file may call a choice by another name: its number counts.
        if (type.IsEnum) return Enum.ToObject(type, record.GetInt32("value__"));
        var stored = StoredClass.Of(type);
        if (record.TypeName.FullName != stored.Name)
            throw new SerializationException($"Expected {stored.Name}, found {record.TypeName.FullName}.");
        object made = RuntimeHelpers.GetUninitializedObject(type);
        foreach (var (name, fieldType, field) in stored.Fields)
            if (record.HasMember(name) && record.GetRawValue(name) is { } value)
                field!.SetValue(made, Convert(value, fieldType));
        return made;
    }

    private static object Convert(object value, Type type) => value switch
    {
        ClassRecord list when StoredClass.IsList(type) => ReadList(list, type),
        ClassRecord record => ReadClass(record, type),
        ArrayRecord array => ReadArray(array, type),
        float.NaN or float.PositiveInfinity or float.NegativeInfinity => throw new SerializationException("A number is none."),
        _ when value.GetType() == type => value,
        _ => throw new SerializationException($"Expected {type.Name}, found {value.GetType().Name}."),
    };

    private static IList ReadList(ClassRecord record, Type type)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        if (record.GetArrayRecord("_items") is not { } items) return list;
        var item = type.GenericTypeArguments[0];
        var array = ReadArray(items, item.MakeArrayType());
        int size = record.GetInt32("_size");
        for (int i = 0; i < size; i++)
        {
            object? value = array.GetValue(i);
            // A text may be missing.
            if (value is null && item != typeof(string)) throw new SerializationException("A list has a hole.");
            list.Add(value);
        }
        return list;
    }

    private static Array ReadArray(ArrayRecord record, Type type)
    {
        switch (record)
        {
            case SZArrayRecord<byte> bytes when type == typeof(byte[]):
                return bytes.GetArray();
            case SZArrayRecord<string> { Length: <= MostItems } texts when type == typeof(string[]):
                return texts.GetArray();
            case SZArrayRecord<SerializationRecord> { Length: <= MostItems } records when type.GetElementType() is { IsClass: true } item:
                var array = Array.CreateInstance(item, records.Length);
                var found = records.GetArray();
                for (int i = 0; i < found.Length; i++)
                    if (found[i] is { } element) array.SetValue(Convert(element, item), i);
                return array;
            default:
                throw new SerializationException($"Expected {type.Name}, found {record.TypeName.FullName}.");
        }
    }
}
