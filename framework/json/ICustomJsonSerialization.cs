namespace Palvane.Serialization.Json;

/// <summary>An object that converts itself to a property tree and back.</summary>
public interface ICustomJsonSerialization
{
    PropertyTree Serialize();

    void Deserialize(PropertyTree tree);
}
