using System.Net;

namespace Palvane.Web;

/// <summary>The clients that all requests share. Each request keeps its own time.</summary>
public static class WebClients
{
    /// <summary>Bytes of an answer that is kept in memory. A longer one counts as a failed request.</summary>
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
