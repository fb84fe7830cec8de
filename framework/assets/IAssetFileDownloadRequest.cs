namespace Palvane.Assets;

/// <summary>The download of one file into the cache.</summary>
public interface IAssetFileDownloadRequest
{
    bool IsDone { get; }

    bool IsSuccessful { get; }

    /// <summary>One of the codes in <see cref="AssetsRequestStatusCode"/>.</summary>
    int StatusCode { get; set; }

    string? Error { get; }

    /// <summary>The full path to which the file is saved.</summary>
    string? DestinationPath { get; }

    /// <summary>
    /// Path of the downloaded file below <see cref="Cache.CacheTargetDirectory"/>. Null if the file already existed and was not downloaded.
    /// </summary>
    string? DownloadedFileLocation { get; }

    string FileUrl { get; }

    void StartDownload(
        Action<float>? progressChangedTo,
        Action<IAssetFileDownloadRequest>? succeeded,
        Action<IAssetFileDownloadRequest>? failed
    );

    void StartDownload();

    void CancelDownload();
}
