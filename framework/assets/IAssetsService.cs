using Palvane.Assets;

namespace Palvane;

/// <summary>
/// Brings remote content to the device. Resources and their variants are named in the configuration; without a variant the
/// default one is meant. Temporary resources are any address with a version number.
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

    /// <summary>Makes sure that the resource is on the device, without loading it.</summary>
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

    /// <summary>Where the file lies or would lie.</summary>
    string GetCachedResourcePath(string resource, string? variant = null);

    string? GetCachedTemporaryResourcePath(string url);

    /// <summary>The same as for any resource; so are the deletion and the download of a bundle.</summary>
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
