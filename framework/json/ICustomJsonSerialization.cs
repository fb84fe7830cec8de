namespace Palvane.Serialization.Json;

/// <summary>An object that creates and reads its own property tree.</summary>
public interface ICustomJsonSerialization
{
    PropertyTree Serialize();

    void Deserialize(PropertyTree tree);
}
