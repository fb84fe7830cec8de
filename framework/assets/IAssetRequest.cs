namespace Palvane.Assets;

/// <summary>Downloads an asset and, unless only a download was requested, loads it into memory.</summary>
public interface IAssetRequest
{
    IAssetFileDownloadRequest? FileDownloadRequest { get; }

    AssetRequestState State { get; }

    bool IsDone { get; }

    bool IsSuccessful { get; }

    string? Error { get; }

    /// <summary>One of the codes in <see cref="AssetsRequestStatusCode"/>.</summary>
    int StatusCode { get; }

    /// <summary>Progress from 0 to 1.</summary>
    float Progress { get; }

    void CancelDownload();
}
