using System.Net;

namespace Palvane.Web;

/// <summary>HTTP clients that all requests share. Each request has its own timeout.</summary>
public static class WebClients
{
    /// <summary>Maximum size in bytes of a response that is kept in memory. Larger responses count as failed.</summary>
    public const int LargestAnswer = 8 << 20;

    internal static HttpClient Plain { get; } = Create(DecompressionMethods.None);

    internal static HttpClient Decompressing { get; } = Create(DecompressionMethods.GZip | DecompressionMethods.Deflate);

    private static HttpClient Create(DecompressionMethods decompression) =>
        new(new SocketsHttpHandler { AutomaticDecompression = decompression, PooledConnectionLifetime = TimeSpan.FromMinutes(5) })
        {
            Timeout = Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = LargestAnswer,
        };
}
