/*
 * Streams an HTTP response into a file and reports the result through events and properties.
 * StartDownload checks the target and creates its folder on the caller's thread, then runs
 * Download on the thread pool. Fetch does the transfer and returns an error text with a status,
 * where a null text means success. Download or FailRequest then stores the result and raises
 * Succeded or Failed, followed by Executed. Completed is never set back, so use a new instance for
 * each download.
 */
using Palvane.Utility;

namespace Palvane.Web;

/// <summary>Downloads one address to a file on another thread. Reports its end exactly once.</summary>
public class FileDownloadRequest
{
    public const int DefaultTimeout = 60_000;

    /// <summary>
    /// Cancelled only by CancelDownload, never by the timeout, so Fetch can tell the two apart.
    /// </summary>
    private readonly CancellationTokenSource _cancellation = new();
    private readonly int _timeout;

    /// <summary>
    /// Creates a download. The timeout in milliseconds starts again with each received byte. Below 1, the default is used.
    /// </summary>
    public FileDownloadRequest(string fileUrl, string destinationPath, int timeout = DefaultTimeout)
    {
        FileUrl = fileUrl;
        DestinationPath = destinationPath;
        _timeout = timeout < 1 ? DefaultTimeout : timeout;
    }

    public FileDownloadRequest(string fileUrl, string destinationPath, TargetDirectory targetDirectory, int timeout = DefaultTimeout)
        : this(fileUrl, FileUtility.GetGlobalPathToFile(destinationPath, targetDirectory), timeout)
    {
    }

    /// <summary>Creates a download that saves the file under the name it has in the address.</summary>
    public FileDownloadRequest(string fileUrl, TargetDirectory targetDirectory, int timeout = DefaultTimeout)
        : this(fileUrl, fileUrl[(fileUrl.LastIndexOf('/') + 1)..], targetDirectory, timeout)
    {
    }

    /// <summary>
    /// Raised after DownloadProgressChanged, when the whole percentage changes. Without a content
    /// length from the server, neither event is raised.
    /// </summary>
    public event Action<float>? DownloadProgressChangedTo;

    public event Action? DownloadProgressChanged;

    public event Action? Succeded;

    public event Action? Failed;

    /// <summary>Raised after the download has ended, following the event for success or failure.</summary>
    public event Action? Executed;

    /// <summary>
    /// Read when an instance is created; a later change doesn't affect existing requests.
    /// </summary>
    public static bool DispatchEventsToMainThreadByDefault { get; set; }

    public string FileUrl { get; }

    public string DestinationPath { get; }

    public bool OverwriteIfExists { get; set; }

    /// <summary>Maximum size in bytes. Larger downloads fail, so that a server can't fill the disk.</summary>
    public long LargestSize { get; set; } = 128 << 20;

    public bool DispatchEventsInMainThread { get; set; } = DispatchEventsToMainThreadByDefault;

    /// <summary>Progress from 0 to 1.</summary>
    public float DownloadProgress { get; private set; }

    /// <summary>
    /// Also true after a failure; Error is null only if the download succeeded or hasn't ended.
    /// </summary>
    public bool Completed { get; private set; }

    public string? Error { get; private set; }

    public int StatusCode { get; private set; }

    /// <summary>The content type as the server sent it.</summary>
    internal string? ContentType { get; private set; }

    /// <summary>
    /// Subscribe to the events before this call, because an existing file or a folder error can
    /// raise Failed and Executed before it returns.
    /// </summary>
    public void StartDownload()
    {
        try
        {
            if (!OverwriteIfExists && File.Exists(DestinationPath))
            {
                FailRequest(
                    $"Destination target file ({DestinationPath}) exists. Set OverwriteIfExists to true, if you want to enable file overwrites.",
                    FileDownloaderStatusCode.FileAlreadyExist
                );
                return;
            }
            CreateFolder();
        }
        catch (IOException error) when (IsDiskFull(error))
        {
            Log.ErrorFormat("Can't start download, because disk is full. HResult: {0}, Message: {1} ", error.HResult, error.Message);
            FailRequest("There is no space on the disk.", FileDownloaderStatusCode.NoSpaceOnDisk);
            return;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            FailRequest("IOException: " + error.Message, FileDownloaderStatusCode.UnknownError);
            return;
        }
        Task.Run(Download).LogFailure();
    }

    /// <summary>
    /// Doesn't wait for the end. The running transfer stops with an exception, which Fetch turns
    /// into the status WebRequestCanceled.
    /// </summary>
    public void CancelDownload() => _cancellation.Cancel();

    private async Task Download()
    {
        var (error, status) = await Fetch().ConfigureAwait(false);
        if (error is not null)
        {
            FailRequest(error, status);
            return;
        }
        Completed = true;
        StatusCode = FileDownloaderStatusCode.Success;
        ExecuteEvent(Succeded);
        ExecuteEvent(Executed);
    }

    private async Task<(string? Error, int Status)> Fetch()
    {
        // Fires on cancellation by the caller or when the timeout passes without data.
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(_cancellation.Token);
        // Stays at this value if no response arrives, so that the last catch block has a status to
        // analyze.
        var httpStatus = FileDownloaderStatusCode.BadWebRequest;
        // True only while the file or its folder is being accessed. The catch blocks use it to
        // tell a save error from a network error.
        var isSaving = false;
        try
        {
            silence.CancelAfter(_timeout);
            // Returns once the headers are there, so the body isn't held in memory and the size
            // limit can stop it early.
            using var response = await WebClients.Plain
                .GetAsync(FileUrl, HttpCompletionOption.ResponseHeadersRead, silence.Token).ConfigureAwait(false);
            httpStatus = (int)response.StatusCode;
            response.EnsureSuccessStatusCode();
            // Reads the header unparsed, so that a malformed content type is kept too.
            ContentType = response.Content.Headers.NonValidated.TryGetValues("Content-Type", out var type) ? type.ToString() : null;
            await using var body = await response.Content.ReadAsStreamAsync(silence.Token).ConfigureAwait(false);
            isSaving = true;
            // Creates the folder again, because an empty folder may have been deleted while the request was waiting.
            CreateFolder();
            // Without a buffer, data goes out in WriteAsync, where isSaving is true, and not in a
            // later flush that would be taken for a network error.
            await using var file = new FileStream(DestinationPath, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
            isSaving = false;
            var buffer = new byte[81920];
            for (long received = 0; await body.ReadAsync(buffer, silence.Token).ConfigureAwait(false) is > 0 and var count;)
            {
                isSaving = true;
                await file.WriteAsync(buffer.AsMemory(0, count), silence.Token).ConfigureAwait(false);
                isSaving = false;
                // Restarts the timeout after each block, so a slow download can go on as long as
                // data keeps coming.
                silence.CancelAfter(_timeout);
                received += count;
                // Counts the bytes received, so the limit also holds without a content length. A
                // file of exactly LargestSize passes; the block that exceeds it has already been
                // written.
                if (received > LargestSize)
                    return ($"The file is larger than {LargestSize} bytes.", FileDownloaderStatusCode.BadWebRequest);
                // Integer division gives whole percentages: 81,920 of 1,000,000 bytes is 8. The
                // product is a long, so large files don't overflow it.
                if (response.Content.Headers.ContentLength is > 0 and var length)
                    ReportProgress((int)(received * 100 / length));
            }
            return default;
        }
        catch (OperationCanceledException)
        {
            // Both causes arrive as the same exception; only the caller's own source shows which
            // it was.
            return _cancellation.IsCancellationRequested
                ? ("Request has been cancelled.", FileDownloaderStatusCode.WebRequestCanceled)
                : (FileDownloaderStatusCode.GetMessage(FileDownloaderStatusCode.Timeout), FileDownloaderStatusCode.Timeout);
        }
        catch (IOException error) when (isSaving && IsDiskFull(error))
        {
            Log.Error("Can't start download, because disk is full");
            return ("There is no space on the disk to download the file", FileDownloaderStatusCode.NoSpaceOnDisk);
        }
        catch (Exception error) when (isSaving)
        {
            var kind = error is IOException ? "IO exception" : "exception";
            return ($"Unhandled {kind} during file download.\n{error} ", FileDownloaderStatusCode.FileSaveFailed);
        }
        catch (Exception error)
        {
            var inner = error.InnerException is { } cause ? " InnerException: " + cause.Message : "";
            return (error.Message + inner, FileDownloaderStatusCode.AnalyzeHttpStatusCode(httpStatus));
        }
    }

    private void CreateFolder()
    {
        // A bare file name has no folder part, so nothing is created. An existing folder is left
        // as it is.
        if (Path.GetDirectoryName(DestinationPath) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
    }

    private void ReportProgress(int percentage)
    {
        var progress = percentage / 100f;
        // Many blocks can fall within the same percentage, which is then reported once. Nothing is
        // raised for 0, the starting value.
        if (progress == DownloadProgress)
            return;
        DownloadProgress = progress;
        ExecuteEvent(DownloadProgressChanged);
        // Keeps the current subscribers and value, because the call may run later on the main
        // thread, when DownloadProgress has moved on.
        if (DownloadProgressChangedTo is { } handler)
            ExecuteEvent(() => handler(progress));
    }

    private void FailRequest(string message, int status)
    {
        Error = message;
        // Makes sure that a failure never carries the status for success.
        StatusCode = status == FileDownloaderStatusCode.Success ? FileDownloaderStatusCode.UnknownError : status;
        Completed = true;
        ExecuteEvent(Failed);
        ExecuteEvent(Executed);
    }

    /// <summary>
    /// With dispatch on, a call from another thread is queued for the main thread and this method
    /// returns before the handler runs. Otherwise the handler runs here and delays the download.
    /// </summary>
    private void ExecuteEvent(Action? handler)
    {
        if (DispatchEventsInMainThread)
            ThreadUtility.ExecuteOnMainThread(handler);
        else
            handler?.Invoke();
    }

    /// <summary>
    /// Recognizes a full disk by either of two error codes, converted to HResults, or by the
    /// message text where the codes don't match.
    /// </summary>
    private static bool IsDiskFull(IOException error) =>
        error.HResult == FileUtility.GetHResultFromErrorCode(39)
        || error.HResult == FileUtility.GetHResultFromErrorCode(112)
        || error.Message.Contains("No space left on device", StringComparison.Ordinal);
}
