/*
 * Defines the numeric results of a download, maps an HTTP status to one of them and turns a result
 * into English text.
 */
namespace Palvane.Web;

/// <summary>Result codes of downloads.</summary>
public static class FileDownloaderStatusCode
{
    public const int Success = 0;
    public const int UnknownError = 1;
    public const int Timeout = 2;
    public const int FileSaveFailed = 100;
    public const int NoSpaceOnDisk = 101;
    public const int FileAlreadyExist = 102;
    public const int BadWebRequest = 400;
    public const int WebRequestCanceled = 401;
    public const int ServerError = 500;

    /// <summary>
    /// Returns null for a code that has no constant here, so the caller has to handle a missing
    /// text.
    /// </summary>
    public static string? GetMessage(int statusCode) => statusCode switch
    {
        Success => "File has been successfully downloaded.",
        UnknownError => "Unknown file downloading error.",
        Timeout => "Request timed out.",
        FileSaveFailed => "Unknown error while saving file on disk.",
        NoSpaceOnDisk => "Not enough space on disk to save file.",
        FileAlreadyExist => "Destination target file exists. Set OverwriteIfExists to true, if you want to enable file overwrites",
        BadWebRequest => "Invalid web request.",
        WebRequestCanceled => "Web request has been cancelled.",
        ServerError => "Unknown server error.",
        _ => null,
    };

    /// <summary>
    /// Statuses outside 200-299 and 500-599 become BadWebRequest, redirects and 0 included: 204
    /// gives 0, 503 gives 500, and 302 and 404 both give 400.
    /// </summary>
    public static int AnalyzeHttpStatusCode(int httpStatus) => httpStatus switch
    {
        >= 200 and < 300 => Success,
        >= 500 and < 600 => ServerError,
        _ => BadWebRequest,
    };
}
