namespace Palvane.Serialization.Json;

/// <summary>An object that makes and reads its own tree.</summary>
public interface ICustomJsonSerialization
{
    PropertyTree Serialize();

    void Deserialize(PropertyTree tree);
}
