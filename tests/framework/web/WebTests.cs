/*
 * Runs web requests and file downloads against a TestServer and checks their events, status and
 * content. Send and Download subscribe to a request's events, start it, wait on the run and return
 * the event names in order of arrival, so one string shows which events fired and how often. The
 * path in the address selects the server's behaviour, such as a status code or a stalled answer.
 * xUnit creates a new instance for each test case, so run, server and recorded requests aren't
 * shared.
 */
using Palvane.Serialization.Json;
using Palvane.Web;

namespace Framework.Tests.Web;

public sealed class WebTests : IDisposable
{
    private readonly FrameworkRun _run = new();
    private readonly TestServer _server = new();
    /// <summary>
    /// Must not exist when Download_completes_once starts, because a download without
    /// OverwriteIfExists is refused if its target is there.
    /// </summary>
    private readonly string _file;

    public WebTests() => _file = Path.Combine(Folders.Cache, "download");

    public void Dispose()
    {
        _server.Dispose();
        _run.Dispose();
    }

    [Fact]
    public void Queries_and_bodies_are_sent()
    {
        // The ampersand inside a value has to become %26, or the server would read "2" as another
        // parameter.
        var query = UrlEncodedPayload.CreateFromDictionary(new Dictionary<string, string> { ["a"] = "x y", ["b"] = "1&2" });
        Assert.Equal("?a=x%20y&b=1%262", query.Payload);

        var get = new WebRequest(_server.Address + "path", query);
        get.SetRequestHeader("X-Test", "header");
        Assert.Equal("Succeeded Executed callback", Send(get));
        Assert.Equal((200, "answer", true), (get.Response!.Code, get.Response.Text, get.Response.Success));

        Send(new WebRequest(_server.Address + "post", JsonPayload.CreatePostFromObject(new Dictionary<string, string> { ["é"] = "x" })));

        // The JSON text has 9 characters but 10 bytes, since é takes two in UTF-8. The two spaces
        // before "header" enclose the empty body of the GET.
        Assert.Equal(
            ["GET /path?a=x%20y&b=1%262 application/x-www-form-urlencoded 0  header", "POST /post application/json 10 {\"é\":\"x\"}"],
            _server.Requests
        );
    }

    [Fact]
    public void Content_headers_are_accepted()
    {
        // .NET counts both as content headers and refuses them in a request's own header
        // collection. "0" isn't a valid date for Expires either.
        var request = new WebRequest(_server.Address + "path");
        request.SetRequestHeader("Content-Language", "de");
        request.SetRequestHeader("Expires", "0");
        Assert.Equal("Succeeded Executed callback", Send(request));

        var malformed = new WebRequest("no address");
        // A bad address is reported by Send, not by the constructor. Asking for a response header
        // afterwards gives null instead of throwing.
        Assert.Throws<UriFormatException>(() => malformed.Send());
        Assert.Null(malformed.GetResponseHeader("Date"));
    }

    [Fact]
    public void Endless_responses_are_aborted()
    {
        // One byte over the limit is enough to make the request fail.
        _server.Files["long"] = (null, new byte[WebClients.LargestAnswer + 1]);
        Assert.Equal("Failed Executed callback", Send(new WebRequest(_server.Address + "long")));

        var download = new FileDownloadRequest(_server.Address + "long", _file)
        {
            LargestSize = 1 << 20,
            DispatchEventsInMainThread = true,
        };
        Assert.Equal("Failed Executed", Download(download));
        // The file may overshoot the 1 MiB limit, but must stay within 2 MiB. It also has to
        // exist, because Length throws for a missing file.
        Assert.InRange(new FileInfo(_file).Length, 0, 2 << 20);
    }

    [Theory]
    [InlineData("404", 404, "answer")]
    [InlineData("503", 503, "answer")]
    [InlineData("silent", 0, null)]
    public void Failed_request_reports_the_response(string path, int code, string? text)
    {
        var request = new WebRequest(_server.Address + path) { Timeout = 500, DispatchEventsInMainThread = true };

        Assert.Equal("Failed Executed callback", Send(request));
        Assert.False(request.Response!.Success);
        Assert.NotNull(request.Response.Message);
        // The "silent" case passes code 0 to skip this check, as the stalled answer never
        // completes.
        if (code > 0)
            Assert.Equal((code, text), (request.Response.Code, request.Response.Text));
    }

    /// <summary>
    /// StatusCode isn't the HTTP status: 404 is reported as 400 and 503 as 500, a stalled download
    /// gives 2, and 0 means success.
    /// </summary>
    [Theory]
    [InlineData("file", 0, "Succeded Executed")]
    [InlineData("404", 400, "Failed Executed")]
    [InlineData("503", 500, "Failed Executed")]
    [InlineData("silent", 2, "Failed Executed")]
    public void Download_completes_once(string path, int status, string events)
    {
        var request = new FileDownloadRequest(_server.Address + path, _file, 400) { DispatchEventsInMainThread = true };

        Assert.Equal(events, Download(request));
        Assert.Equal(status, request.StatusCode);
        Assert.Equal(status == 0, request.Error is null);
        if (status == 0)
            Assert.Equal(("answer", 1f), (File.ReadAllText(_file), request.DownloadProgress));
    }

    [Fact]
    public void Download_keeps_existing_files_and_can_be_cancelled()
    {
        File.WriteAllText(_file, "old");
        var refused = new FileDownloadRequest(_server.Address + "file", _file);
        Assert.Equal("Failed Executed", Download(refused));
        Assert.Equal(102, refused.StatusCode);
        // The existing file is noticed before anything is sent, so the server sees no request.
        Assert.Empty(_server.Requests);

        var cancelled = new FileDownloadRequest(_server.Address + "silent", _file)
        {
            OverwriteIfExists = true,
            DispatchEventsInMainThread = true,
        };
        Assert.Equal("Failed Executed", Download(cancelled, cancelled.CancelDownload));
        // Here 401 is the request's own code for a cancelled download; the server never answers
        // with that status.
        Assert.Equal((401, "Request has been cancelled."), (cancelled.StatusCode, cancelled.Error));
    }

    private string Send(WebRequest request)
    {
        var told = new List<string>();
        request.Succeeded += () => told.Add("Succeeded");
        request.Failed += () => told.Add("Failed");
        request.Executed += () => told.Add("Executed");
        request.Send(() => told.Add("callback"));
        _run.Await(() => told.Contains("callback"));
        return string.Join(' ', told);
    }

    private string Download(FileDownloadRequest request, Action? meanwhile = null)
    {
        var told = new List<string>();
        request.Succeded += () => told.Add("Succeded");
        request.Failed += () => told.Add("Failed");
        request.Executed += () => told.Add("Executed");
        request.StartDownload();
        // Runs after the start and before the first wait, so a cancellation meets a download in
        // progress.
        meanwhile?.Invoke();
        _run.Await(() => told.Contains("Executed"));
        // The condition is never true, so this waits the full 0.2 seconds. An event raised twice
        // would then show up in the result.
        _run.Await(() => false, 0.2);
        return string.Join(' ', told);
    }
}
