/*
 * Serialises a graph of records breadth first. Write puts down the header and the libraries, then
 * empties a queue that starts with the root; while an object is written, WriteReference numbers
 * whatever it mentions and queues what isn't a text. The ids, the class descriptions and the queue
 * are shared state for one run, so each call of the static Write makes a writer of its own.
 * StoredClass supplies names, libraries and the order of fields, which the descriptions and the
 * values must both follow.
 */
using System.Collections;
using System.Text;

namespace Wubbix.Slime;

/// <summary>
/// Writes plain records as an object graph in the MS-NRBF format. Values stand where they are used; whatever is
/// referred to follows later, once, in the order in which it was first mentioned.
/// </summary>
internal sealed class ObjectGraphWriter
{
    private const int RootId = 1;

    // First bytes of the format's records.
    private const byte Header = 0, ClassWithId = 1, SystemClass = 4, Class = 5, Text = 6, Array = 7, Reference = 9,
        Null = 10, End = 11, Library = 12, FewNulls = 13, ManyNulls = 14, PrimitiveArray = 15, TextArray = 17;

    // Kinds of fields.
    private const byte PrimitiveField = 0, TextField = 1, SystemClassField = 3, ClassField = 4, TextArrayField = 6, PrimitiveArrayField = 7;

    // Primitive types.
    private const byte Boolean = 1, Byte = 2, Int32 = 8, Single = 11;

    private readonly BinaryWriter writer;
    /// <summary>
    /// Compares by identity: an object that is mentioned twice is written once, and cycles come to
    /// an end, while two equal but separate texts get an id each.
    /// </summary>
    private readonly Dictionary<object, int> ids = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// For each class, the id of the object that was written along with its description.
    /// </summary>
    private readonly Dictionary<Type, int> describedBy = [];
    private readonly Queue<object> waiting = [];
    /// <summary>
    /// Libraries take the ids right after the root's. With two of them these are 2 and 3, and the
    /// first object after the root gets 4.
    /// </summary>
    private int lastId = RootId + StoredClass.Libraries.Length;
    /// <summary>
    /// Counts down from -1, so that ids of values can't meet those of objects, which count up.
    /// </summary>
    private int lastValueId;

    private ObjectGraphWriter(Stream stream) => writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);

    public static void Write(Stream stream, object root) => new ObjectGraphWriter(stream).Write(root);

    private void Write(object root)
    {
        writer.Write(Header);
        // The root's id, the header's id, and version 1.0 of the format.
        foreach (int part in (int[])[RootId, -1, 1, 0]) writer.Write(part);
        for (int i = 0; i < StoredClass.Libraries.Length; i++)
        {
            writer.Write(Library);
            writer.Write(LibraryId(i));
            writer.Write(StoredClass.Libraries[i]);
        }
        // The root needs its id before anything is written, or a reference back to it would number
        // and queue it a second time.
        ids[root] = RootId;
        waiting.Enqueue(root);
        while (waiting.TryDequeue(out var next)) WriteObject(next, ids[next]);
        writer.Write(End);
        // The writer is never disposed, as the stream belongs to the caller, so what it still
        // holds must be pushed out here.
        writer.Flush();
    }

    private static int LibraryId(int index) => RootId + 1 + index;

    private void WriteObject(object item, int id)
    {
        // The order of the cases matters: byte and text arrays are arrays too, and arrays are also
        // an IList, so the narrower cases come first.
        switch (item)
        {
            case byte[] bytes:
                writer.Write(PrimitiveArray);
                writer.Write(id);
                writer.Write(bytes.Length);
                writer.Write(Byte);
                writer.Write(bytes);
                break;
            case string?[] texts:
                writer.Write(TextArray);
                writer.Write(id);
                writer.Write(texts.Length);
                WriteItems(texts);
                break;
            case System.Array array:
                WriteArray(array, id);
                break;
            case IList list:
                WriteList(list, id);
                break;
            default:
                WriteClass(item, id);
                break;
        }
    }

    private void WriteArray(System.Array array, int id)
    {
        writer.Write(Array);
        writer.Write(id);
        writer.Write((byte)0); // counted from zero
        writer.Write(1); // in one dimension
        writer.Write(array.Length);
        WriteKind(array.GetType().GetElementType()!);
        WriteDetails(array.GetType().GetElementType()!);
        WriteItems(array);
    }

    private void WriteItems(System.Array items)
    {
        // Nulls are gathered into runs: a, null, null, b becomes a, one record for two nulls, b. A
        // run at the end has no item after it and is written after the loop.
        int nulls = 0;
        foreach (object? item in items)
        {
            if (item is null)
            {
                nulls++;
                continue;
            }
            WriteNulls(nulls);
            nulls = 0;
            WriteReference(item);
        }
        WriteNulls(nulls);
    }

    private void WriteNulls(int count)
    {
        if (count == 0) return;
        // One null needs no count, 2 to 255 have theirs in a byte, and from 256 on it takes four
        // bytes.
        writer.Write(count == 1 ? Null : count <= byte.MaxValue ? FewNulls : ManyNulls);
        if (count > byte.MaxValue) writer.Write(count);
        else if (count > 1) writer.Write((byte)count);
    }

    /// <summary>As the runtime keeps a list: an array, how much of it is used, and how often it was changed.</summary>
    private void WriteList(IList list, int id)
    {
        var type = list.GetType();
        // A copy of exactly the list's length, so no spare capacity is stored. It is a new object
        // and thus gets an id of its own.
        var items = System.Array.CreateInstance(type.GenericTypeArguments[0], list.Count);
        list.CopyTo(items, 0);
        if (!WriteKnownClass(type, id))
        {
            writer.Write(SystemClass);
            WriteDescription(id, StoredClass.NameOf(type), [("_items", items.GetType()), ("_size", typeof(int)), ("_version", typeof(int))]);
        }
        WriteReference(items);
        // First the size, then the version, for which the count serves as well; ObjectGraphReader
        // uses only the size.
        writer.Write(list.Count);
        writer.Write(list.Count);
    }

    private void WriteClass(object item, int id)
    {
        var type = item.GetType();
        var stored = StoredClass.Of(type);
        if (!WriteKnownClass(type, id))
        {
            writer.Write(Class);
            WriteDescription(id, stored.Name, [.. stored.Fields.Select(field => (field.Name, field.Type))]);
            writer.Write(LibraryId(stored.Library));
        }
        // An enumeration has no FieldInfo, so its number is written instead: LightKind.Point gives
        // 2.
        foreach (var (_, fieldType, field) in stored.Fields)
            WriteField(fieldType, field is null ? Convert.ToInt32(item) : field.GetValue(item));
    }

    /// <summary>A class is described once; after that its first object stands for it.</summary>
    private bool WriteKnownClass(Type type, int id)
    {
        // On false the class already counts as described by this id, so the caller must write the
        // description at once. In a lone MaterialData, Color is value -1 and carries the
        // description; EmissionColor, value -4, only points back to -1.
        if (!describedBy.TryGetValue(type, out int first))
        {
            describedBy[type] = id;
            return false;
        }
        writer.Write(ClassWithId);
        writer.Write(id);
        writer.Write(first);
        return true;
    }

    private void WriteDescription(int id, string name, (string Name, Type Type)[] fields)
    {
        writer.Write(id);
        writer.Write(name);
        writer.Write(fields.Length);
        // Three passes, because the format wants all names first, then all kinds, then all
        // details. The values follow in the same order.
        foreach (var field in fields) writer.Write(field.Name);
        foreach (var field in fields) WriteKind(field.Type);
        foreach (var field in fields) WriteDetails(field.Type);
    }

    /// <summary>
    /// Enumerations aren't primitive to reflection and end up as ClassField, as do arrays of
    /// records.
    /// </summary>
    private void WriteKind(Type type) => writer.Write(
        type == typeof(string) ? TextField
        : type == typeof(string[]) ? TextArrayField
        : type == typeof(byte[]) ? PrimitiveArrayField
        : type.IsPrimitive ? PrimitiveField
        : StoredClass.IsList(type) ? SystemClassField
        : ClassField);

    private void WriteDetails(Type type)
    {
        if (type == typeof(string) || type == typeof(string[])) return;
        // Primitive fields must be bool, int or float: whatever is neither of the first two is
        // declared as Single.
        if (type.IsPrimitive) writer.Write(type == typeof(bool) ? Boolean : type == typeof(int) ? Int32 : Single);
        else if (type == typeof(byte[])) writer.Write(Byte);
        else
        {
            writer.Write(StoredClass.NameOf(type));
            // Arrays of records name the first library, id 2; LightKind, from the second, names 3.
            if (!StoredClass.IsList(type)) writer.Write(LibraryId(type.IsArray ? 0 : StoredClass.Of(type).Library));
        }
    }

    private void WriteField(Type type, object? value)
    {
        switch (value)
        {
            case null:
                writer.Write(Null);
                break;
            case bool flag:
                writer.Write(flag);
                break;
            case int number:
                writer.Write(number);
                break;
            case float number:
                writer.Write(number);
                break;
            default:
                // Values have ids of their own, which nothing refers to but later values of the same class.
                if (type.IsValueType) WriteClass(value, --lastValueId);
                else WriteReference(value);
                break;
        }
    }

    private void WriteReference(object item)
    {
        bool isKnown = ids.TryGetValue(item, out int id);
        if (!isKnown) ids[item] = id = ++lastId;
        // A new text is written on the spot together with its id. Other new objects leave a
        // reference that points ahead, and the queue delivers them later.
        if (!isKnown && item is string text)
        {
            writer.Write(Text);
            writer.Write(id);
            writer.Write(text);
            return;
        }
        writer.Write(Reference);
        writer.Write(id);
        if (!isKnown) waiting.Enqueue(item);
    }
}
