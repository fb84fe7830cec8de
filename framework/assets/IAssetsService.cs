using Palvane.Assets;

namespace Palvane;

/// <summary>
/// Downloads remote content. Resources and their variants are named in the configuration; if no variant is given, the default one is
/// used. Temporary resources are identified by an address and a version number.
/// </summary>
[ServiceTypeKey("servicesFacade/servicesConfig/assetsServiceType", "Palvane.Assets.AssetsService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAssetsService : ICoreService
{
    void AddDefaultVariant(string variant);

    List<string> GetDefaultVariants();

    bool IsDownloadingResource(string resource, string? variant = null);

    IAssetRequest? GetCurrentDownloadRequest(string resource, string? variant = null);

    void CancelDownload(string resource, string? variant = null);

    bool IsResourceUpToDate(string resource, string? variant = null);

    void DeleteCachedResource(string resource, string? variant = null);

    /// <summary>Downloads the resource if necessary, without loading it.</summary>
    void DownloadResource(
        string resource,
        string? variant = null,
        Action<float>? progressChangedTo = null,
        Action<IAssetFileDownloadRequest>? succeeded = null,
        Action<IAssetFileDownloadRequest>? failed = null);

    void DownloadTemporaryResource(
        string? url,
        uint version,
        Action<float>? progressChangedTo = null,
        Action<IAssetFileDownloadRequest>? succeeded = null,
        Action<IAssetFileDownloadRequest>? failed = null);

    bool IsTemporaryResourceUpToDate(string url, uint version);

    void DeleteTemporaryResource(string url);

    /// <summary>Path of the cached file, even if it does not exist yet.</summary>
    string GetCachedResourcePath(string resource, string? variant = null);

    string? GetCachedTemporaryResourcePath(string url);

    /// <summary>Whether the cached copy of an asset bundle is up to date.</summary>
    bool IsBundleUpToDate(string resource, string? variant = null);

    void DeleteCachedBundle(string resource, string? variant = null);

    void DownloadBundle(
        string resource,
        string? variant = null,
        Action<float>? progressChangedTo = null,
        Action<IAssetFileDownloadRequest>? succeeded = null,
        Action<IAssetFileDownloadRequest>? failed = null);

    ITextureRequest LoadTexture(
        string resource,
        string? variant = null,
        Action<ITextureRequest>? ended = null,
        Action<ITextureRequest>? progressUpdated = null);

    ITextureRequest LoadTemporaryTexture(
        string url,
        uint version,
        TextureLoadArgs? args = null,
        Action<ITextureRequest>? ended = null,
        Action<ITextureRequest>? progressUpdated = null);

    IBundleRequest LoadBundle(
        string resource,
        string? variant = null,
        Action<IBundleRequest>? ended = null,
        Action<IBundleRequest>? progressUpdated = null);

    IBundleRequest LoadTemporaryBundle(
        string url,
        uint version,
        Action<IBundleRequest>? ended = null,
        Action<IBundleRequest>? progressUpdated = null);
}
