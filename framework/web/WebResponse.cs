namespace Palvane.Web;

/// <summary>How a request ended.</summary>
public class WebResponse
{
    public string? Text { get; internal set; }

    /// <summary>What went wrong.</summary>
    public string? Message { get; internal set; }

    /// <summary>The HTTP status; 0 when nothing answered.</summary>
    public int Code { get; internal set; }

    public bool Success { get; internal set; }
}
