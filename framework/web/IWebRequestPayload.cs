namespace Palvane.Web;

/// <summary>Data of a request: either a query in the address or a body.</summary>
public interface IWebRequestPayload
{
    string Payload { get; }

    string ContentType { get; }

    string DefaultMethod { get; }

    /// <summary>Whether the data is added to the address instead of being sent as the body.</summary>
    bool AttachToUri { get; }

    byte[]? BinaryData { get; }
}
