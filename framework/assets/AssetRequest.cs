/*
 * Holds the state and the result of a request for an asset. It ends through Finish, or through
 * CancelDownload while the file is being downloaded. Both record the result first and then call
 * End, which resets the state and calls RaiseFinished. A subclass has to override Load, because
 * the version here only throws.
 */
using Palvane.Utility;

namespace Palvane.Assets;

public class AssetRequest : IAssetRequest
{
    public IAssetFileDownloadRequest? FileDownloadRequest { get; internal set; }

    public virtual AssetRequestState State { get; internal set; }

    public virtual bool IsDone { get; private set; }

    public virtual bool IsSuccessful { get; private set; }

    public virtual string? Error { get; set; }

    public virtual int StatusCode { get; set; }

    public virtual float Progress { get; set; }

    public virtual void Finish(bool success)
    {
        IsSuccessful = success;
        if (success)
        {
            Log.Info("Asset request has been completed.");
        }
        else if (string.IsNullOrEmpty(Error))
        {
            // Used only if no error text was set. Whoever knows the cause must set Error and
            // StatusCode before calling Finish, which then leaves both unchanged.
            StatusCode = AssetsRequestStatusCode.UnknownError;
            Error = "Unknown texture request error.";
            Log.Error("Asset request finished with an unknown error.");
        }
        else
        {
            Log.ErrorFormat("Asset request finished with an error: \"{0}\".", Error);
        }
        End();
    }

    public virtual void CancelDownload()
    {
        // End sets the state to Idle, so this check also keeps a finished request from ending a
        // second time.
        if (State != AssetRequestState.Downloading)
        {
            Log.Warning("Cannot cancel request which is currently not downloading file.");
            return;
        }
        FileDownloadRequest?.CancelDownload();
        IsSuccessful = false;
        StatusCode = AssetsRequestStatusCode.ClientClosedRequest;
        Error = "Client closed the request.";
        End();
    }

    /// <summary>Loads a local file into memory and finishes the request.</summary>
    internal virtual void Load(string path, TargetDirectory targetDirectory)
    {
        // Comes before the exception, so that the request does not keep a busy state.
        State = AssetRequestState.Idle;
        Exceptions.Throw(new ArgumentException($"Unsupported AssetRequest type: {GetType().FullName}."));
    }

    /// <summary>Notifies everyone who waits for the request.</summary>
    protected virtual void RaiseFinished()
    {
    }

    private void End()
    {
        // Also becomes 1 after a failure or a cancellation, so it shows that the request has ended
        // and not that it succeeded.
        Progress = 1;
        IsDone = true;
        State = AssetRequestState.Idle;
        // Must come last, so that everyone who is notified sees the final values.
        RaiseFinished();
    }
}
