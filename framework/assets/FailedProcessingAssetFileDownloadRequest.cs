/*
 * Reports a download as done and failed from the moment it is created, so callers can handle it
 * like any other request. Starting or cancelling it does nothing.
 */
namespace Palvane.Assets;

/// <summary>Represents a download that could not start.</summary>
public class FailedProcessingAssetFileDownloadRequest(string? fileUrl) : IAssetFileDownloadRequest
{
    public bool IsDone => true;

    public bool IsSuccessful => false;

    public int StatusCode { get; set; }

    public string Error => "Request failed during processing.";

    public string? DestinationPath => null;

    public string? DownloadedFileLocation => null;

    public string FileUrl { get; } = fileUrl ?? "";

    /// <summary>
    /// None of the callbacks is called, so the outcome must be read from the properties.
    /// </summary>
    public void StartDownload(
        Action<float>? progressChangedTo,
        Action<IAssetFileDownloadRequest>? succeeded,
        Action<IAssetFileDownloadRequest>? failed
    )
    {
    }

    public void StartDownload()
    {
    }

    public void CancelDownload()
    {
    }
}
