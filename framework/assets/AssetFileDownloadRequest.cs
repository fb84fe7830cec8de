/*
 * Downloads one file into the cache. The inner FileDownloadRequest writes to an unfinished file,
 * which OnSucceeded moves to its final path, describes in a metadata file and renames to fit its
 * content type, or which OnFailed deletes. Each of these paths calls Finalize before the caller's
 * callback, so that the callback can already read the result and the status code.
 */
using System.Globalization;
using Palvane.Utility;
using Palvane.Web;

namespace Palvane.Assets;

public class AssetFileDownloadRequest : IAssetFileDownloadRequest
{
    /// <summary>
    /// Gives each request its own number. For the path "a/b", the first request writes to "a/b.0",
    /// followed by the extension for unfinished files.
    /// </summary>
    private static int _count;

    private readonly FileDownloadRequest _fileDownload;
    private readonly string _unfinishedPath;
    private readonly uint _version;
    /// <summary>
    /// Changes when OnSucceeded appends an extension, and DestinationPath changes with it.
    /// </summary>
    private string _relativeSavePath;
    private bool _isStarted;
    private Action<IAssetFileDownloadRequest>? _succeeded;
    private Action<IAssetFileDownloadRequest>? _failed;

    public AssetFileDownloadRequest(string url, string relativeSavePath, uint version, int timeout)
    {
        // Downloads to a file with a unique name, because several requests may download the same file, and a failed one must not damage the
        // existing copy.
        _unfinishedPath = string.Create(CultureInfo.InvariantCulture, $"{relativeSavePath}.{_count++}{Cache.UnfinishedExtension}");
        _fileDownload = new FileDownloadRequest(url, _unfinishedPath, Cache.CacheTargetDirectory, timeout)
        {
            DispatchEventsInMainThread = true,
            OverwriteIfExists = true,
        };
        _relativeSavePath = relativeSavePath;
        _version = version;
    }

    public virtual bool IsDone { get; private set; }

    public virtual bool IsSuccessful { get; private set; }

    public virtual int StatusCode { get; set; }

    public virtual string? Error => _fileDownload.Error;

    public virtual string DestinationPath => FileUtility.GetGlobalPathToFile(_relativeSavePath, Cache.CacheTargetDirectory);

    /// <summary>
    /// Null until the download has succeeded. Relative to the cache directory, unlike
    /// DestinationPath.
    /// </summary>
    public virtual string? DownloadedFileLocation { get; private set; }

    public virtual string FileUrl => _fileDownload.FileUrl;

    /// <summary>Starts the download. It can only be started once. The callbacks run on the main thread.</summary>
    public virtual void StartDownload(
        Action<float>? progressChangedTo,
        Action<IAssetFileDownloadRequest>? succeeded,
        Action<IAssetFileDownloadRequest>? failed)
    {
        // Checked before _isStarted, because a request that has finished was also started and
        // would otherwise log the wrong reason.
        if (IsDone)
        {
            Log.Error("The download process has already been finalized.");
            return;
        }
        if (_isStarted)
        {
            Log.Error("The download process has already been started");
            return;
        }
        _isStarted = true;
        _succeeded = succeeded;
        _failed = failed;
        _fileDownload.DownloadProgressChangedTo += progressChangedTo;
        _fileDownload.Succeded += OnSucceeded;
        _fileDownload.Failed += OnFailed;
        _fileDownload.StartDownload();
    }

    public virtual void StartDownload() => StartDownload(null, null, null);

    public virtual void CancelDownload() => _fileDownload.CancelDownload();

    internal void Finalize(bool success)
    {
        IsDone = true;
        IsSuccessful = success;
        StatusCode = AssetsRequestStatusCode.AnalyzeFileDownloaderStatusCode(_fileDownload.StatusCode);
    }

    /// <summary>
    /// An empty result means that the file keeps its name. The whole text must match, so
    /// "image/png; q=1" would give an empty result too.
    /// </summary>
    private static string GetExtension(string? contentType) => contentType switch
    {
        "video/mp4" => ".mp4",
        "text/html" => ".html",
        "image/png" => ".png",
        "image/gif" => ".gif",
        "image/jpg" or "image/jpeg" => ".jpg",
        _ => "",
    };

    private void OnSucceeded()
    {
        var extension = GetExtension(_fileDownload.ContentType);
        // The old copy is removed only here, when the new one is complete, so a failed download
        // leaves it in place.
        FileUtility.DeleteFile(_relativeSavePath, Cache.CacheTargetDirectory);
        FileUtility.MoveFile(_unfinishedPath, _relativeSavePath, Cache.CacheTargetDirectory);
        try
        {
            // The metadata belong to the path without the extension and record the extension that
            // is appended below.
            Cache.CreateFileMeta(_relativeSavePath, _version, _fileDownload.ContentType, extension);
        }
        catch (InvalidOperationException)
        {
            Log.ErrorFormat(
                "Could not create meta file for asset '{0}' in version '{1}'. The file might be corrupted.",
                _relativeSavePath,
                _version
            );
            // The new file has already been moved and stays in the cache, but the caller is told
            // that the request failed.
            Finalize(false);
            _failed?.Invoke(this);
            return;
        }
        // A picture of the type "image/png" that was saved as "a/b" becomes "a/b.png". A file that
        // already has this name, such as one from an earlier download, is deleted first.
        if (extension.Length > 0)
        {
            FileUtility.DeleteFile(_relativeSavePath + extension, Cache.CacheTargetDirectory);
            FileUtility.MoveFile(_relativeSavePath, _relativeSavePath + extension, Cache.CacheTargetDirectory);
            _relativeSavePath += extension;
        }
        DownloadedFileLocation = _relativeSavePath;
        Finalize(true);
        _succeeded?.Invoke(this);
    }

    private void OnFailed()
    {
        // Deletes only this request's own file, and parent directories that are empty without it.
        // An existing copy has a different name and is not affected.
        Cache.DeleteFile(_unfinishedPath, deleteEmptyParentDirectories: true);
        Finalize(false);
        _failed?.Invoke(this);
    }
}
