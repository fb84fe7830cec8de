/*
 * Finds out where an asset can be taken from, and downloads or loads it. For a configured
 * resource, Find picks the variant, and loading then tries the packaged copy, the cache and the
 * server in this order. Temporary files are known only by url and version, so they have no variant
 * and no packaged copy. Download ties a request to its file download and notes it in the variant's
 * DownloadRequest, which blocks a second download of that variant. Initialize has to run before
 * resources are looked up, because it reads the configuration and cleans the cache by it.
 */
using Palvane.Utility;

namespace Palvane.Assets;

/// <summary>
/// BundleRequest starts its loading routine on Core.BehaviourHost without a null check, so the host
/// has to exist before bundles are loaded.
/// </summary>
[RequiredServices(typeof(IBehaviourHostService))]
public class AssetsService : CoreService, IAssetsService
{
    private readonly List<string> _defaultVariants = [];
    /// <summary>
    /// Starts as an empty node, so a lookup before Initialize ends in the ArgumentException of
    /// FindResource and not in a null reference.
    /// </summary>
    private AssetsConfigNode _configNode = new();

    public virtual void AddDefaultVariant(string variant) => _defaultVariants.Add(variant);

    /// <summary>
    /// Hands out the service's own list, not a copy: a change made by the caller also changes which
    /// variants Find picks.
    /// </summary>
    public virtual List<string> GetDefaultVariants() => _defaultVariants;

    public virtual bool IsDownloadingResource(string resource, string? variant = null) =>
        Find(resource, variant).Variant.DownloadRequest is not null;

    public virtual IAssetRequest? GetCurrentDownloadRequest(string resource, string? variant = null) =>
        Find(resource, variant).Variant.DownloadRequest;

    public virtual void CancelDownload(string resource, string? variant = null)
    {
        if (Find(resource, variant).Variant.DownloadRequest is { } request)
        {
            // A request that has moved on to Loading has no download left to stop, so it is left
            // alone without a warning.
            if (request.State == AssetRequestState.Downloading)
                request.CancelDownload();
        }
        else if (variant is null)
        {
            Log.WarningFormat("There is no asset download request being active for the resource: {0}.", resource);
        }
        else
        {
            Log.WarningFormat("There is no asset download request being active for the resource: {0} with variant {1}.", resource, variant);
        }
    }

    public virtual bool IsResourceUpToDate(string resource, string? variant = null) => IsUpToDate(Find(resource, variant));

    /// <summary>
    /// Deletes the file together with its meta file. If FindFile finds nothing, the path without
    /// extension is used, which still reaches a meta file whose data file is gone.
    /// </summary>
    public virtual void DeleteCachedResource(string resource, string? variant = null)
    {
        var path = Find(resource, variant).CachePath;
        Cache.DeleteFile(Cache.FindFile(path)?.Path ?? path, deleteEmptyParentDirectories: true);
    }

    public virtual void DownloadResource(
        string resource,
        string? variant = null,
        Action<float>? progressChangedTo = null,
        Action<IAssetFileDownloadRequest>? succeeded = null,
        Action<IAssetFileDownloadRequest>? failed = null)
    {
        var target = Find(resource, variant);
        var url = GetUrl(target);
        // The order matters: the former place is searched only if neither the package nor the
        // cache has a copy that is new enough. A successful move counts as a cached copy, so
        // nothing is downloaded.
        if (IsUpToDate(target) || TryMoveFromLegacyPath(target))
        {
            ReportCached(url, Cache.FindFile(target.CachePath)?.Path ?? target.CachePath, progressChangedTo, succeeded);
            return;
        }
        var download = new AssetFileDownloadRequest(url, target.CachePath, target.Variant.requiredVersion, _configNode.timeout);
        // The second caller is not attached to the running download. It gets progress 1 and then
        // the failure callback with AlreadyDownloading, both before this method returns.
        if (target.Variant.DownloadRequest is not null)
        {
            download.Finalize(false);
            download.StatusCode = AssetsRequestStatusCode.AlreadyDownloading;
            progressChangedTo?.Invoke(1);
            failed?.Invoke(download);
            return;
        }
        // Nobody loads this request into memory. It exists so that the variant has a
        // DownloadRequest that can be queried and cancelled while the file is downloading.
        var request = new AssetRequest();
        Download(request, download, target, done => request.Finish(true), progressChangedTo, succeeded, failed);
    }

    public virtual void DownloadTemporaryResource(
        string? url,
        uint version,
        Action<float>? progressChangedTo = null,
        Action<IAssetFileDownloadRequest>? succeeded = null,
        Action<IAssetFileDownloadRequest>? failed = null)
    {
        if (string.IsNullOrEmpty(url))
        {
            Log.ErrorFormat("Invalid url `{0}`.", url);
            progressChangedTo?.Invoke(1);
            failed?.Invoke(new FailedProcessingAssetFileDownloadRequest(url));
            return;
        }
        // Both conditions are needed, because the path is returned for an outdated copy too: with
        // version 2 in the cache and 3 requested, path is set but isUpToDate is false. The call
        // also marks the file as used, which delays its removal by ClearCache.
        if (Cache.GetCachedFilePathForUrl(url, version, out var isUpToDate) is { } path && isUpToDate)
        {
            ReportCached(url, path, progressChangedTo, succeeded);
            return;
        }
        Log.InfoFormat("Downloading resource \"{0}\" from remote server...", url);
        // Starts the file download directly, without an AssetRequest, so this download is not
        // recorded on a variant.
        CreateTemporaryDownload(url, version).StartDownload(progressChangedTo, succeeded, failed);
    }

    public virtual bool IsTemporaryResourceUpToDate(string url, uint version) =>
        Cache.GetCachedFilePathForUrl(url, version, out var isUpToDate) is not null && isUpToDate;

    public virtual void DeleteTemporaryResource(string url)
    {
        if (Cache.FindFile(AssetsUtility.GetTemporaryCachePathForUrl(url)) is { } file)
            Cache.DeleteFile(file.Path, deleteEmptyParentDirectories: true);
    }

    /// <summary>
    /// Returns a path even if nothing is cached; it then lacks the file extension. The version is
    /// not checked, so the file can also be older than required.
    /// </summary>
    public virtual string GetCachedResourcePath(string resource, string? variant = null)
    {
        var path = Find(resource, variant).CachePath;
        return FileUtility.GetGlobalPathToFile(Cache.FindFile(path)?.Path ?? path, Cache.CacheTargetDirectory);
    }

    /// <summary>
    /// Returns null if nothing is cached, unlike GetCachedResourcePath. An outdated copy still
    /// counts as cached.
    /// </summary>
    public virtual string? GetCachedTemporaryResourcePath(string url) =>
        Cache.FindFile(AssetsUtility.GetTemporaryCachePathForUrl(url)) is { } file
            ? FileUtility.GetGlobalPathToFile(file.Path, Cache.CacheTargetDirectory)
            : null;

    public virtual bool IsBundleUpToDate(string resource, string? variant = null) => IsResourceUpToDate(resource, variant);

    public virtual void DeleteCachedBundle(string resource, string? variant = null) => DeleteCachedResource(resource, variant);

    public virtual void DownloadBundle(
        string resource,
        string? variant = null,
        Action<float>? progressChangedTo = null,
        Action<IAssetFileDownloadRequest>? succeeded = null,
        Action<IAssetFileDownloadRequest>? failed = null) => DownloadResource(resource, variant, progressChangedTo, succeeded, failed);

    public virtual ITextureRequest LoadTexture(
        string resource,
        string? variant = null,
        Action<ITextureRequest>? ended = null,
        Action<ITextureRequest>? progressUpdated = null)
    {
        // Looks up the target first, so that an unknown resource or variant throws before a
        // request exists.
        var target = Find(resource, variant);
        var request = CreateTextureRequest(new TextureLoadArgs(), ended, progressUpdated);
        LoadResource(request, target);
        return request;
    }

    public virtual ITextureRequest LoadTemporaryTexture(
        string url,
        uint version,
        TextureLoadArgs? args = null,
        Action<ITextureRequest>? ended = null,
        Action<ITextureRequest>? progressUpdated = null)
    {
        var request = CreateTextureRequest(args ?? new TextureLoadArgs(), ended, progressUpdated);
        LoadTemporaryResource(request, url, version);
        return request;
    }

    public virtual IBundleRequest LoadBundle(
        string resource,
        string? variant = null,
        Action<IBundleRequest>? ended = null,
        Action<IBundleRequest>? progressUpdated = null)
    {
        var target = Find(resource, variant);
        var request = CreateBundleRequest(ended, progressUpdated);
        var name = target.Variant.resourceName;
        // A bundle in memory takes precedence over the package, the cache and the server, and
        // requiredVersion is not compared with it. An empty resourceName turns this shortcut off.
        if (name.Length > 0 && AssetBundle.Loaded.FirstOrDefault(bundle => bundle.Name == name) is { } loaded)
        {
            Log.InfoFormat("Loading asset bundle \"{0}\" from memory...", name);
            request.Bundle = loaded;
            request.Finish(true);
        }
        else
        {
            LoadResource(request, target);
        }
        return request;
    }

    public virtual IBundleRequest LoadTemporaryBundle(
        string url,
        uint version,
        Action<IBundleRequest>? ended = null,
        Action<IBundleRequest>? progressUpdated = null)
    {
        var request = CreateBundleRequest(ended, progressUpdated);
        LoadTemporaryResource(request, url, version);
        return request;
    }

    protected override void Initialize()
    {
        // Keeps the present node if there is no configuration service or it yields no node.
        _configNode = Core.Config?.GetDeserializedPropertyTree<AssetsConfigNode>(AssetsConfigNode.NodeKey).OrNone() ?? _configNode;
        _defaultVariants.Clear();
        // Has to follow the reading of the configuration, which decides what files stay and how
        // long temporary ones are kept.
        ClearCache();
    }

    protected override void Deinitialize()
    {
        _defaultVariants.Clear();
        CancelAllDownloads();
    }

    private void CancelAllDownloads()
    {
        // Finds running downloads through the variants, so it reaches those of configured
        // resources.
        foreach (var variant in _configNode.resources.SelectMany(static resource => resource.GetVariants()))
            if (variant.DownloadRequest is { State: AssetRequestState.Downloading } request)
                request.CancelDownload();
    }

    private static TextureRequest CreateTextureRequest(
        TextureLoadArgs args,
        Action<ITextureRequest>? ended,
        Action<ITextureRequest>? progressUpdated
    )
    {
        var request = new TextureRequest(args);
        // The handlers are attached before loading starts, because LoadResource can already finish
        // the request, for example with AlreadyDownloading.
        request.Finished += ended;
        request.ProgressUpdated += progressUpdated;
        return request;
    }

    private static BundleRequest CreateBundleRequest(Action<IBundleRequest>? ended, Action<IBundleRequest>? progressUpdated)
    {
        var request = new BundleRequest();
        request.Finished += ended;
        request.ProgressUpdated += progressUpdated;
        return request;
    }

    /// <summary>
    /// Gives callers the same callbacks as a real download, progress 1 and then success, but before
    /// the calling method returns. Version and timeout are 0 because this request is finalized
    /// without being started.
    /// </summary>
    private static void ReportCached(
        string url,
        string path,
        Action<float>? progressChangedTo,
        Action<IAssetFileDownloadRequest>? succeeded
    )
    {
        var request = new AssetFileDownloadRequest(url, path, 0, 0);
        request.Finalize(true);
        progressChangedTo?.Invoke(1);
        succeeded?.Invoke(request);
    }

    /// <summary>
    /// The cheap checks come first, so the package is searched only if the configured version
    /// suffices. Version 3 in the package serves a required version 2; version 1 does not.
    /// </summary>
    private static bool IsPackaged(AssetsResourceVariant variant) =>
        variant.streamingAssetsPath.Length > 0
        && variant.versionInStreamingAssets >= variant.requiredVersion
        && FileUtility.FileExists(variant.streamingAssetsPath, TargetDirectory.StreamingAssets);

    private static bool IsUpToDate(Target target) =>
        IsPackaged(target.Variant) || Cache.IsCachedVersionUpToDate(target.CachePath, target.Variant.requiredVersion);

    /// <summary>
    /// Moves a cached file from its former place. Older versions of the game stored files under their paths on the server.
    /// </summary>
    private static bool TryMoveFromLegacyPath(Target target)
    {
        // Without a server path there is no former place: the result would be the resource folder
        // itself.
        if (target.Variant.serverRelativePath.Length == 0)
            return false;
        // A server path "/ui/menu.bundle" gives "AssetBundles/ui/menu.bundle" as the former place.
        var legacyPath = AssetsUtility.GetFilePathInCache(target.Variant.serverRelativePath);
        // Equal paths mean that the file is already where it belongs, so there is nothing to move.
        // A copy that is too old is not moved either, since it would have to be downloaded anyway.
        if (legacyPath == target.CachePath || !Cache.IsCachedVersionUpToDate(legacyPath, target.Variant.requiredVersion))
            return false;
        Log.InfoFormat("Moving resource \"{0}\"{1} to the new path...", target.Resource.identifier, target.VariantText);
        Cache.MoveFile(legacyPath, target.CachePath);
        // MoveFile returns no result, so the new place is checked for both the file and its meta
        // file.
        return Cache.ContainsFile(target.CachePath);
    }

    /// <summary>
    /// The comparison is case-sensitive, and the first of several resources with the same
    /// identifier wins.
    /// </summary>
    private AssetsResource FindResource(string resource) => _configNode.resources.Find(other => other.identifier == resource)
        ?? throw new ArgumentException($"Could not find resource named \"{resource}\" in Assets config.");

    /// <summary>
    /// Turns the names into a resource and one variant, or throws an ArgumentException. A named
    /// variant is searched only in the list, so naming one for a resource without a list fails.
    /// </summary>
    private Target Find(string resource, string? variant)
    {
        var found = FindResource(resource);
        if (variant is not null)
        {
            return new Target(found, found.variants.Find(other => other.identifier == variant)
                ?? throw new ArgumentException($"Variant with identifier \"{variant}\" does not exist in \"{resource}\" resource."));
        }
        if (!found.HasVariants)
            return new Target(found, found.defaultVariant);
        // The order of the resource's variants decides, not the order in which defaults were
        // added. With the defaults "hd", "sd" and the variants "sd", "hd", the result is "sd".
        return new Target(
            found,
            found.variants.Find(other => _defaultVariants.Contains(other.identifier))
                ?? throw new ArgumentException(
                    $"Resource with identifier \"{resource}\" contains at least one variant. None from default variants were found. Use GetVariant with variantName instead."
                )
        );
    }

    private string GetUrl(Target target)
    {
        // The variant's own server wins if it has an url; otherwise the common one is used.
        // CombineUri throws if the chosen url is empty.
        var server = target.Variant.customServerConfig.url.Length > 0 ? target.Variant.customServerConfig : _configNode.serverConfig;
        return AssetsUtility.CombineUri(server.url, target.Variant.serverRelativePath);
    }

    private AssetFileDownloadRequest CreateTemporaryDownload(string url, uint version) =>
        new(url, AssetsUtility.GetTemporaryCachePathForUrl(url), version, _configNode.timeout);

    private void LoadResource(AssetRequest request, Target target)
    {
        var (resource, variant) = target;
        if (IsPackaged(variant))
        {
            // A newer packaged copy is used all the same, and this only leaves a warning in the
            // log.
            if (variant.requiredVersion < variant.versionInStreamingAssets)
            {
                Log.WarningFormat(
                    "Resource \"{0}\"{1} version in streaming assets is higher than required. It can cause unexpected error in future updates.",
                    resource.identifier,
                    target.VariantText
                );
            }
            Log.InfoFormat("Loading resource \"{0}\"{1} from streaming assets...", resource.identifier, target.VariantText);
            request.Load(variant.streamingAssetsPath, TargetDirectory.StreamingAssets);
            return;
        }
        if (TryMoveFromLegacyPath(target) || Cache.IsCachedVersionUpToDate(target.CachePath, variant.requiredVersion))
        {
            Log.InfoFormat("Loading resource \"{0}\"{1} from local cache...", resource.identifier, target.VariantText);
            // The condition above has just found this file, so the result is not null. FindFile is
            // needed again because CachePath has no extension.
            request.Load(Cache.FindFile(target.CachePath)!.Path, Cache.CacheTargetDirectory);
            return;
        }
        // The request fails at once and does not wait for the running download, so the caller has
        // to try again later.
        if (variant.DownloadRequest is not null)
        {
            request.StatusCode = AssetsRequestStatusCode.AlreadyDownloading;
            // Error and status are set before Finish, so that handlers of the end can read them.
            request.Error =
                "Another request is already downloading the resource variant. Check if any request is downloading the variant before starting the download. ";
            request.Finish(false);
            return;
        }
        var download = new AssetFileDownloadRequest(GetUrl(target), target.CachePath, variant.requiredVersion, _configNode.timeout);
        // The downloaded file is loaded through the global folder, whereas the cache branch above
        // passes a path relative to the cache folder.
        Download(request, download, target, done => request.Load(done.DestinationPath!, TargetDirectory.Global));
    }

    private void LoadTemporaryResource(AssetRequest request, string url, uint version)
    {
        if (Cache.GetCachedFilePathForUrl(url, version, out var isUpToDate) is { } path && isUpToDate)
        {
            Log.InfoFormat("Will load resource '{0}' from local cache under path '{1}'.", url, path);
            request.Load(path, Cache.CacheTargetDirectory);
            return;
        }
        Log.InfoFormat("Will download resource '{0}' from remote server.", url);
        Download(request, CreateTemporaryDownload(url, version), null, done => request.Load(done.DestinationPath!, TargetDirectory.Global));
    }

    /// <summary>
    /// Runs the file download on behalf of the request. On success, complete decides what follows:
    /// DownloadResource finishes the request, the load methods go on to load the file. Target is
    /// null for temporary files, which have no variant to mark.
    /// </summary>
    private static void Download(
        AssetRequest request,
        AssetFileDownloadRequest download,
        Target? target,
        Action<IAssetFileDownloadRequest> complete,
        Action<float>? progressChangedTo = null,
        Action<IAssetFileDownloadRequest>? succeeded = null,
        Action<IAssetFileDownloadRequest>? failed = null)
    {
        if (target is not null)
        {
            Log.InfoFormat("Downloading resource \"{0}\"{1} from remote server...", target.Resource.identifier, target.VariantText);
            // Set before the download starts, because the callbacks clear it again; in the reverse
            // order, an early end could leave the variant marked as downloading.
            target.Variant.DownloadRequest = request;
        }
        // CancelDownload and CancelAllDownloads act only in this state, so it is set before the
        // start.
        request.State = AssetRequestState.Downloading;
        request.FileDownloadRequest = download;
        download.StartDownload(
            progress =>
            {
                request.Progress = progress;
                progressChangedTo?.Invoke(progress);
            },
            done =>
            {
                // A cancelled request has already reported its end.
                if (!request.IsDone)
                    complete(done);
                Release();
                succeeded?.Invoke(done);
            },
            done =>
            {
                // Frees the variant before anyone hears of the failure, so that a handler can
                // start the download again right away.
                Release();
                // A request that is already done must not be finished twice, but the failed
                // callback below is still invoked for it.
                if (!request.IsDone)
                {
                    request.Error = done.Error;
                    request.StatusCode = done.StatusCode;
                    request.Finish(false);
                }
                failed?.Invoke(done);
            });

        void Release()
        {
            target?.Variant.DownloadRequest = null;
        }
    }

    private void ClearCache()
    {
        // Partial files have no meta file to be found by, so they are searched by their extension
        // before the cached files are checked.
        Cache.DeleteUnfinishedFiles(AssetsUtility.ResourcesRelativePath);
        Cache.DeleteUnfinishedFiles(AssetsUtility.TemporaryFilesRelativePath);
        // Cache paths without extension, the same form as BasePath below. A variant "hd" of
        // "icons" gives "AssetBundles/icons/hd".
        var configured = _configNode.resources
            .SelectMany(static resource => resource.GetVariants(), AssetsUtility.GetVariantCachePath)
            .ToHashSet();
        foreach (var file in Cache.GetFilesInDirectory(AssetsUtility.ResourcesRelativePath))
        {
            if (configured.Contains(file.BasePath))
                continue;
            Log.InfoFormat("Removed undefined assets resource from the cache: {0}", file.Path);
            Cache.DeleteFile(file.Path, deleteEmptyParentDirectories: true);
        }
        var retention = TimeSpan.FromDays(_configNode.temporaryResourcesRetention);
        foreach (var file in Cache.GetFilesInDirectory(AssetsUtility.TemporaryFilesRelativePath))
        {
            // With a retention of 7 days, a file used exactly 7 days ago stays. If only the meta
            // file is left, .NET reports a time in the year 1601 for the missing file, so the
            // leftover is deleted too.
            if (Clock.UtcNow - Cache.GetLastAccessTimeToFile(file.Path) <= retention)
                continue;
            Log.InfoFormat("Removed unused assets temporary file from the cache: {0}", file.Path);
            Cache.DeleteFile(file.Path, deleteEmptyParentDirectories: false);
        }
    }

    /// <summary>
    /// Pairs a variant with its resource, because the cache path and the log texts need the
    /// identifiers of both.
    /// </summary>
    private sealed record Target(AssetsResource Resource, AssetsResourceVariant Variant)
    {
        public string CachePath => AssetsUtility.GetVariantCachePath(Resource, Variant);

        /// <summary>
        /// Starts with a space so that it can follow the resource name directly in log texts; it is
        /// empty for a variant without identifier.
        /// </summary>
        public string VariantText => Variant.identifier.Length == 0 ? "" : $" variant \"{Variant.identifier}\"";
    }
}
