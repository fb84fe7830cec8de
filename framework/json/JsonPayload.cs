using System.Text;
using Palvane.Web;

namespace Palvane.Serialization.Json;

public class JsonPayload : IWebRequestPayload
{
    public string Payload { get; private init; } = "";

    public string ContentType => "application/json";

    public string DefaultMethod => "POST";

    public bool AttachToUri => false;

    public byte[]? BinaryData { get; private init; }

    public static JsonPayload CreatePostFromObject(object? content)
    {
        var json = Palvane.Json.SerializeToString(content);
        return new JsonPayload { Payload = json, BinaryData = Encoding.UTF8.GetBytes(json) };
    }
}
