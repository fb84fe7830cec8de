namespace Palvane.Assets;

/// <summary>Brings an asset to the device, and into memory if it is more than a download.</summary>
public interface IAssetRequest
{
    IAssetFileDownloadRequest? FileDownloadRequest { get; }

    AssetRequestState State { get; }

    bool IsDone { get; }

    bool IsSuccessful { get; }

    string? Error { get; }

    /// <summary>One of <see cref="AssetsRequestStatusCode"/>.</summary>
    int StatusCode { get; }

    /// <summary>0 to 1.</summary>
    float Progress { get; }

    void CancelDownload();
}
