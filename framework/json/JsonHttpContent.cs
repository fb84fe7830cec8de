using System.Text;

namespace Palvane.Serialization.Json;

/// <summary>A request body that holds an object as compact JSON.</summary>
public class JsonHttpContent(object? content, Encoding? encoding = null)
    : StringContent(Palvane.Json.SerializeToString(content), encoding ?? Encoding.UTF8, "application/json");
