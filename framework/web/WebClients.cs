using System.Net;

namespace Palvane.Web;

/// <summary>The clients that all requests share. Each request keeps its own time.</summary>
internal static class WebClients
{
    public static HttpClient Plain { get; } = Create(DecompressionMethods.None);

    public static HttpClient Decompressing { get; } = Create(DecompressionMethods.GZip | DecompressionMethods.Deflate);

    private static HttpClient Create(DecompressionMethods decompression) =>
        new(new SocketsHttpHandler { AutomaticDecompression = decompression, PooledConnectionLifetime = TimeSpan.FromMinutes(5) })
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };
}
