namespace Palvane.Web;

/// <summary>The result of an HTTP request.</summary>
public class WebResponse
{
    public string? Text { get; internal set; }

    /// <summary>The error message.</summary>
    public string? Message { get; internal set; }

    /// <summary>The HTTP status, or 0 if there was no response.</summary>
    public int Code { get; internal set; }

    public bool Success { get; internal set; }
}
