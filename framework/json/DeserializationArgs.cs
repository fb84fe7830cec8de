using System.Reflection;

namespace Palvane.Serialization.Json;

/// <summary>Data that is kept while one JSON document is converted to objects.</summary>
public sealed class DeserializationArgs
{
    private readonly Dictionary<Type, List<FieldInfo>> _fieldCache = [];

    internal List<FieldInfo> GetFields(Type type)
    {
        if (!_fieldCache.TryGetValue(type, out var fields))
            _fieldCache[type] = fields = JsonUtility.GetSerializableFields(type);
        return fields;
    }
}
