/*
 * Builds a query string from a dictionary and presents it as a payload that WebRequest appends to
 * its address, which is why it carries no body data.
 */
using System.Text;

namespace Palvane.Web;

public class UrlEncodedPayload : IWebRequestPayload
{
    public string Payload { get; private init; } = "";

    public string ContentType => "application/x-www-form-urlencoded";

    public string DefaultMethod => "GET";

    public bool AttachToUri => true;

    public byte[]? BinaryData => null;

    /// <summary>Creates the part of an address that contains these parameters. Values are percent-encoded, keys are not.</summary>
    public static UrlEncodedPayload CreateFromDictionary(IReadOnlyDictionary<string, string>? parameters)
    {
        var query = new StringBuilder();
        // The first pair gets '?' and later ones '&': a = "1" and b = "x y" give "?a=1&b=x%20y".
        // Null counts as no parameters.
        foreach (var (key, value) in parameters ?? new Dictionary<string, string>())
            query.Append(query.Length == 0 ? '?' : '&').Append(key).Append('=').Append(Uri.EscapeDataString(value));
        return new UrlEncodedPayload { Payload = query.ToString() };
    }
}
