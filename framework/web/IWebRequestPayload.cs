namespace Palvane.Web;

/// <summary>What a request carries: a query behind the address, or a body.</summary>
public interface IWebRequestPayload
{
    string Payload { get; }

    string ContentType { get; }

    string DefaultMethod { get; }

    /// <summary>The payload stands behind the address.</summary>
    bool AttachToUri { get; }

    byte[]? BinaryData { get; }
}
