using System.Globalization;

namespace Palvane.Assets;

/// <summary>Paths of cached files, relative to the persistent data folder.</summary>
public static class AssetsUtility
{
    public const string ResourcesRelativePath = "AssetBundles";
    public const string TemporaryFilesRelativePath = "Temp";

    private const int MaximumNameLength = 100;

    public static string GetFilePathInCache(string relativePath)
    {
        relativePath = relativePath.TrimStart('/');
        if (!IsInsideCache(relativePath))
            throw new ArgumentException($"The path \"{relativePath}\" leaves the cache.");
        return $"{ResourcesRelativePath}/{relativePath}";
    }

    /// <summary>
    /// Whether a path stays inside the cache. File names come from the configuration, which a remote patch may have changed.
    /// </summary>
    internal static bool IsInsideCache(string relativePath) => !relativePath.Split('/', '\\').Contains("..");

    internal static string GetVariantPath(AssetsResource resource, AssetsResourceVariant variant) =>
        variant.identifier.Length == 0 ? resource.identifier : $"{resource.identifier}/{variant.identifier}";

    /// <summary>Path of a variant in the cache, without an extension.</summary>
    public static string GetVariantCachePath(AssetsResource resource, AssetsResourceVariant variant) =>
        GetFilePathInCache(GetVariantPath(resource, variant));

    /// <summary>Path in the cache for a file that is downloaded from this address, without an extension.</summary>
    public static string GetTemporaryCachePathForUrl(string url)
    {
        var name = url[(url.LastIndexOf('/') + 1)..];
        var dot = name.LastIndexOf('.');
        if (dot >= 0)
            name = name[..dot];
        if (name.Length > MaximumNameLength)
            name = name[..MaximumNameLength];
        name = string.Concat(name.Select(static character => Path.GetInvalidFileNameChars().Contains(character) ? '_' : character));
        var hash = GetTextHash(url);
        return string.Create(CultureInfo.InvariantCulture, $"{TemporaryFilesRelativePath}/{name}_{(hash < 0 ? unchecked(-hash) : hash)}");
    }

    public static string CombineUri(string baseUrl, string relativePath)
    {
        if (string.IsNullOrEmpty(baseUrl))
            throw new ArgumentException("Server url cannot be empty.");
        return $"{baseUrl.TrimEnd('/')}/{relativePath.TrimStart('/')}";
    }

    /// <summary>Returns a hash of the text. The names of cached files contain it, so the calculation must never change.</summary>
    public static int GetTextHash(string text)
    {
        unchecked
        {
            int even = 5381, odd = 5381;
            for (var i = 0; i < text.Length && text[i] != '\0'; i++)
            {
                if (i % 2 == 0)
                    even = even * 33 ^ text[i];
                else
                    odd = odd * 33 ^ text[i];
            }
            return even + odd * 1566083941;
        }
    }
}
